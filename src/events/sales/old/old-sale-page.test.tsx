/*
 * Renders the old sale page from a mall link against the sandbox's answers, and follows the
 * requests for deals that it sends.
 */
import cart from 'sandbox/answers/common/cart'
import sales from 'sandbox/answers/events/sales'
import { answerWith } from 'sandbox/testing/answer-with'
import { expect, test } from 'vitest'
import { page } from 'vitest/browser'
import { render } from 'vitest-browser-react'
import OldSalePage from './old-sale-page'

test('a link to the mall’s deals shows their category first, and asks for no others', async () => {
  const { requests } = answerWith(...sales, ...cart)
  await render(
    <div className="h-812">
      <OldSalePage url="https://zorvo.example/su-kien/mall?slotId=8&trackid=T1" />
    </div>,
  )
  await expect.element(page.getByRole('tab', { name: 'Nhà bếp' })).toHaveAttribute('aria-selected', 'true')
  await expect.element(page.getByRole('button', { name: 'Nhắc nhở tôi' }).first()).toBeVisible()
  const asked = () => requests.filter(({ url }) => url.endsWith('/daily-sale/')).map(({ body }) => body)
  // A list of exactly one: the mall starts at category place 1, and a request for place 0
  // beforehand would fail here.
  expect(asked()).toEqual([
    expect.objectContaining({ special_status: 2, category_group_id: 11, track_id: 'T1', page: 1 }),
  ])
  // Another slot drops the link and its track_id with it. The special_status stays, because the
  // landing holds it apart from the link.
  await page.getByRole('tab', { name: 'Đang bán' }).click()
  await expect.element(page.getByRole('button', { name: 'Mua ngay' }).first()).toBeVisible()
  expect(asked().at(-1)).toMatchObject({ special_status: 2, category_group_id: 11 })
  expect(asked().at(-1)).not.toHaveProperty('track_id')
})
