import { useRef } from 'react'
import { webVideoId, webVideoPlayer } from '@/common/ui/media/web-video-player'
import { useVisibleShare } from '@/common/ui/scroll/use-visible-share'
import type { ShopBlockOf } from '../../base/shop-blocks'

/** A film of the video service. It pauses as soon as nobody sees it, and goes on from there. */
export function ShopVideo({ block: { link } }: { block: ShopBlockOf<'video'> }) {
  const player = useRef<HTMLIFrameElement>(null)
  const id = webVideoId(link)
  useVisibleShare(
    player,
    (share) => {
      if (share > 0) return
      const command = JSON.stringify({ event: 'command', func: 'pauseVideo', args: [] })
      // It tells nothing, and a player that couldn't be loaded has no address to name.
      player.current?.contentWindow?.postMessage(command, '*')
    },
    { isEnabled: id !== undefined },
  )
  if (!id) return null
  const query = new URLSearchParams({
    loop: '1',
    // Only lists are looped.
    playlist: id,
    playsinline: '1',
    rel: '0',
    // Lets us pause it.
    enablejsapi: '1',
    origin: location.origin,
  })
  return (
    <div className="px-16 py-8">
      <iframe
        ref={player}
        title="Video của Shop"
        src={`${webVideoPlayer}/${encodeURIComponent(id)}?${query}`}
        loading="lazy"
        allow="encrypted-media; fullscreen; picture-in-picture"
        sandbox="allow-scripts allow-same-origin allow-presentation"
        referrerPolicy="strict-origin-when-cross-origin"
        className="block aspect-video w-full rounded-8 bg-ink"
      />
    </div>
  )
}
