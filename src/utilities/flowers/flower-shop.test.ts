/*
 * Checks that broken kinds of gifts drop out of the config alone.
 */
import { expect, test } from 'vitest'
import { FlowerConfig } from './flower-shop'

test('a kind of gifts that the shop describes badly takes no other away', () => {
  const rose = { code: 'rose', name: 'Hoa hồng', icon: 'rose.png', link: 'https://hoa.example/rose' }
  // The icon 7 is read as text; 'rose' and null are no records and go.
  const { kinds } = FlowerConfig.read({ subCategories: [{ ...rose, icon: 7 }, 'rose', null, rose] })
  expect(kinds).toEqual([{ ...rose, icon: '7' }, rose])
})
