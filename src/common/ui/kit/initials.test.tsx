/*
 * Checks which letters stand in for a name when there is no picture.
 */
import { expect, test } from 'vitest'
import { render } from 'vitest-browser-react'
import { Avatar } from './avatar'
import { LettersAvatar } from './letters-avatar'

// The double space in `a  b` makes an empty middle word, which adds no letter.
test.each([
  ['Nguyễn Văn An', 'NV'],
  ['an', 'AN'],
  ['bình', 'BÌ'],
  ['a  b', 'AB'],
  [' x', 'X'],
  ['', ''],
])('"%s" is abbreviated to "%s"', async (name, letters) => {
  const { container } = await render(<LettersAvatar name={name} />)
  expect(container.textContent).toBe(letters)
})

// The orange is two UTF-16 units but must count as one letter, or it would be cut in half.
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
