import { expect, test } from 'vitest'
import { render } from 'vitest-browser-react'
import { Avatar } from './avatar'

test.each([
  ['shop', 'SH', 'S'],
  [' ổi ', 'ỔI', 'Ổ'],
  ['🍊 Cam', '🍊 ', '🍊'],
  ['', '', ''],
])('without a picture, "%s" shows "%s", or "%s" when small', async (name, large, small) => {
  const { container } = await render(
    <>
      <Avatar name={name} />
      <Avatar name={name} isSmallAvatarSize imageUrl="" />
    </>,
  )
  expect([...container.children].map(({ textContent }) => textContent)).toEqual([large, small])
})
