/*
 * Shows a poster with a play button and swaps it for the service's embedded player on the first
 * press. From then on the two talk through window messages: once the frame has loaded it is asked
 * to report, a report of playing reaches onPlayed, and isPlaying turning false sends a pause. The
 * parent owns isPlaying; this component only tells it of a start. Once opened, the frame stays, so
 * a pause doesn't bring the poster back.
 */
import { useEffect, useEffectEvent, useRef, useState } from 'react'
import { webVideoPlayer as player } from '@/common/ui/media/web-video-player'
import { GroceryPicture } from '@/grocery/base/ui/grocery-picture'
import { tryParseJson } from '@/platform/json/json'
import { isJsonObject } from '@/platform/json/json-object'
import { setting } from '@/platform/settings/setting'

interface WebVideoProps {
  id: string
  /** Another video has been started, or the page was left, when this turns false. */
  isPlaying: boolean
  /** The buyer has started it, here or inside the player. */
  onPlayed: () => void
}

/** A video of an outside service. Its player is loaded when the buyer wants to see it. */
export function WebVideo({ id, isPlaying, onPlayed }: WebVideoProps) {
  const frame = useRef<HTMLIFrameElement>(null)
  const [isOpened, setIsOpened] = useState(false)
  // Before the first press there is no frame and nothing is sent. The origin keeps the message
  // from any other site that the frame might show.
  const tell = (message: object) =>
    frame.current?.contentWindow?.postMessage(JSON.stringify(message), new URL(player).origin)

  const hear = useEffectEvent(({ source, data }: MessageEvent) => {
    // Other windows may post messages here too; only this very frame counts. A null source is
    // turned down first, since it would equal a contentWindow that is null.
    if (!source || source !== frame.current?.contentWindow) return
    const message = typeof data === 'string' ? tryParseJson(data) : undefined
    const info = isJsonObject(message) && message.info
    // The state comes bare or inside an object: `info: 1` and `info: { playerState: 1 }` both give
    // 1.
    const state = isJsonObject(info) ? info.playerState : info
    if (state === PLAYING && !isPlaying) onPlayed()
  })
  useEffect(() => {
    if (!isOpened) return
    // hear sees the latest isPlaying and onPlayed, so the listener needn't be replaced when they
    // change.
    const listener = (event: MessageEvent) => hear(event)
    addEventListener('message', listener)
    return () => removeEventListener('message', listener)
  }, [isOpened])

  const pause = useEffectEvent(() => tell({ event: 'command', func: 'pauseVideo', args: [] }))
  // Runs on mount as well, when there is no frame yet and the pause goes nowhere.
  useEffect(() => {
    if (!isPlaying) pause()
  }, [isPlaying])

  return (
    <div className="relative mt-8 aspect-video overflow-hidden rounded-8 bg-ink">
      {isOpened ? (
        <iframe
          ref={frame}
          title="Video sản phẩm"
          src={`${player}/${id}?enablejsapi=1&playsinline=1&rel=0&autoplay=1&origin=${location.origin}`}
          // It then tells when it is started and stopped.
          onLoad={() => tell({ event: 'listening', id, channel: 'widget' })}
          allow="autoplay; encrypted-media; fullscreen; picture-in-picture"
          sandbox="allow-scripts allow-same-origin allow-presentation"
          referrerPolicy="strict-origin-when-cross-origin"
          className="size-full"
        />
      ) : (
        <button
          type="button"
          aria-label="Phát video"
          onClick={() => {
            // onPlayed is called at once, without waiting for the player's own report.
            setIsOpened(true)
            onPlayed()
          }}
          className="size-full"
        >
          <GroceryPicture
            url={`${posters}/${id}/hqdefault.jpg`}
            placeholder={null}
            fit="cover"
            className="size-full"
          />
          <span className="absolute inset-0 m-auto flex size-56 items-center justify-center rounded-full bg-black/60">
            <svg viewBox="0 0 24 24" className="size-28 fill-white" aria-hidden="true">
              <path d="M8 5v14l11-7z" />
            </svg>
          </span>
        </button>
      )}
    </div>
  )
}

const posters = setting('addresses.videoPosters', 'https://i.ytimg.com/vi')
const PLAYING = 1
