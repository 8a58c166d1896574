import { setting } from '@/platform/settings/setting'

/** Where the player of the video service lies; the video's id follows. */
export const webVideoPlayer = setting('addresses.videoPlayer', 'https://www.youtube.com/embed')

/** The id of a video that is named by itself or by one of its addresses. */
export function webVideoId(text: string): string | undefined {
  if (text.length === 11 && !text.includes('http')) return text
  for (const address of addresses) {
    const [, id] = address.exec(text.trim()) ?? []
    if (id) return id
  }
  return undefined
}

const addresses = [
  /^https:\/\/(?:www\.|m\.)?youtube\.com\/watch\?v=([\w-]{11}).*$/,
  /^https:\/\/(?:www\.|m\.)?youtube(?:-nocookie)?\.com\/embed\/([\w-]{11}).*$/,
  /^https:\/\/youtu\.be\/([\w-]{11}).*$/,
]
