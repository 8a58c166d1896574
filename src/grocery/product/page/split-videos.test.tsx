/*
 * Checks how a description's HTML is cut into runs of HTML and video ids, with players at the top
 * level or inside a wrapper, and with frames whose address only resembles a player's.
 */
import { expect, test } from 'vitest'
import { splitVideos } from './split-videos'

const frame = (address: string) => `<iframe src="${address}"></iframe>`
const first = frame('https://www.youtube.com/embed/first-video?rel=0')
/**
 * Has no scheme, uses the other host and ends right after the id.
 */
const second = frame('//www.youtube-nocookie.com/embed/second_one')

test.each([
  ['<p>Ngon</p><p>Rẻ</p>', [{ html: '<p>Ngon</p><p>Rẻ</p>' }]],
  [
    `<p>Ngon</p><div><b>Xem</b> 1 < 2 ${first}</div><p>Rẻ</p>${second}`,
    [
      { html: '<p>Ngon</p><b>Xem</b> 1 &lt; 2 ' },
      { videoId: 'first-video' },
      { html: '<p>Rẻ</p>' },
      { videoId: 'second_one' },
    ],
  ],
  [
    `<p>Ngon</p>${frame('https://evil.example/www.youtube.com/embed/first-video')}`,
    [{ html: '<p>Ngon</p>' }],
  ],
  [frame('https://www.youtube.com/embed/first-video/../../login'), []],
])('%s', (html, parts) => {
  expect(splitVideos(html)).toEqual(parts)
})
