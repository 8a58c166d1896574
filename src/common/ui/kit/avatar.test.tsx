/*
 * Checks the letters that Avatar shows without a picture, and that a flex row doesn't squeeze it.
 */
import { expect, test } from 'vitest'
import { render } from 'vitest-browser-react'
import { Avatar } from './avatar'

// Letters are counted by code point after trimming, so the orange, two UTF-16 units long, stays
// whole, and the space behind it counts as the second letter.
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

test.each([undefined, '/anh.png'])('a long text beside it leaves its place alone: %s', async (imageUrl) => {
  const { container } = await render(
    <div className="flex" style={{ width: 200 }}>
      <Avatar name="Lan" imageUrl={imageUrl} />
      <p>{'Phường Kim Mã, Quận Ba Đình, Hà Nội '.repeat(4)}</p>
    </div>,
  )
  // The text would fill the 200 several times over, yet the circle keeps its 40.
  expect(container.querySelector('[role=img], img')?.getBoundingClientRect().width).toBe(40)
})
