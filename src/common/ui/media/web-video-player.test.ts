import { expect, test } from 'vitest'
import { webVideoId } from './web-video-player'

test.each([
  ['dQw4w9WgXcQ', 'dQw4w9WgXcQ'],
  [' https://m.youtube.com/watch?v=dQw4w9WgXcQ&t=4 ', 'dQw4w9WgXcQ'],
  ['https://www.youtube-nocookie.com/embed/dQw4w9WgXcQ?rel=0', 'dQw4w9WgXcQ'],
  ['https://youtu.be/dQw4w9WgXcQ', 'dQw4w9WgXcQ'],
  ['http://youtu.be/dQw4w9WgXcQ', undefined],
  ['https://youtu.be/dQw4w9WgXc', undefined],
  ['https://video.example/watch?v=dQw4w9WgXcQ', undefined],
])('%s is the video %s', (text, id) => expect(webVideoId(text)).toBe(id))
