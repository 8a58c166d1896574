/*
 * Plays a web video in a sandboxed frame. The id is taken from the block's address and goes into
 * both the path and the query of the player's address.
 */
import { webVideoId, webVideoPlayer } from '@/common/ui/media/web-video-player'
import { text } from '@/platform/json/fields'
import { type Of, record } from '@/platform/json/record'
import { type BlockProps, eventBlock } from '../../base/blocks/event-block'

const VideoData = record({ url: text(), name: text() })

/** A film of the video service, which starts by itself and begins again at its end. */
function VideoBlock({ data: { url, name } }: BlockProps<Of<typeof VideoData>>) {
  const id = webVideoId(url)
  // An address that yields no id draws nothing, not even an empty frame.
  if (!id) return null
  // `URLSearchParams` escapes the values itself, `origin` among them; the id in the path needs its
  // own `encodeURIComponent`.
  const query = new URLSearchParams({
    autoplay: '1',
    loop: '1',
    // Only lists are looped.
    playlist: id,
    playsinline: '1',
    cc_load_policy: '1',
    cc_lang_pref: 'en',
    rel: '0',
    origin: location.origin,
  })
  return (
    <iframe
      title={name || 'Video'}
      src={`${webVideoPlayer}/${encodeURIComponent(id)}?${query}`}
      allow="autoplay; encrypted-media; fullscreen; picture-in-picture"
      sandbox="allow-scripts allow-same-origin allow-presentation"
      referrerPolicy="strict-origin-when-cross-origin"
      className="block aspect-video w-full bg-ink"
    />
  )
}

export default eventBlock('video', VideoData, VideoBlock)
