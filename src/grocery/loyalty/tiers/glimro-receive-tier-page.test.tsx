/*
 * Opens the sheet of earned points over another page and checks its rows against a mocked answer.
 * One rank comes without colours and the other with its own, so both the fallbacks and the parsing
 * of hexadecimal colours are covered.
 */
import { http } from 'msw'
import { ogAnswer } from 'sandbox/answers/grocery/core'
import { openCatalogue } from 'sandbox/testing/open-catalogue'
import { expect, test } from 'vitest'
import { openPage } from '@/grocery/base/grocery-pages'

test('ranks stand in their own colours, without a number where they earn nothing', async () => {
  const informations = [
    { tier_name: '<b>Bạc</b>', fresh: '10', non_fresh: '0' },
    { tier_name: 'Vàng', fresh: '20', non_fresh: '5', tier_bg: '#102030', text_color: '#FF0000' },
  ]
  const { screen } = await openCatalogue(
    'danh-sach-mon-an',
    http.get('*/loyalty/glimro-earn-tier', () => ogAnswer({ title: 'Glimro', informations })),
  )
  void openPage('GlimroReceiveTierPage')
  // The exact name proves that the "0" for other goods leaves no text behind.
  const silver = screen.getByRole('row', { name: 'Bạc 10 Glimro', exact: true })
  await expect.element(silver).toHaveStyle({ color: 'rgb(255, 255, 255)' })
  // Without tier_bg the gradient starts at the fallback #ffe39a, which is 255, 227, 154.
  expect(getComputedStyle(silver.element()).backgroundImage).toContain('rgb(255, 227, 154)')
  const gold = screen.getByRole('row', { name: 'Vàng 20 Glimro 5 Glimro' })
  await expect.element(gold).toHaveStyle({ color: 'rgb(255, 0, 0)' })
  // The given #102030 comes out as 16, 32, 48.
  expect(getComputedStyle(gold.element()).backgroundImage).toContain('rgb(16, 32, 48)')
})
