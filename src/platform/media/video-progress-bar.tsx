import { type PointerEvent, useRef } from 'react'
import { useBloc } from '../state/use-bloc'
import { formatDuration } from './format-duration'
import type { VideoController } from './video-controller'

export interface VideoProgressColors {
  playedColor: string
  bufferedColor: string
  handleColor: string
  backgroundColor: string
}

interface VideoProgressBarProps {
  controller: VideoController
  colors: VideoProgressColors
  onDragStart: () => void
  onDragEnd: () => void
}

/** The bar in the style of iOS. */
export function CupertinoVideoProgressBar(props: VideoProgressBarProps) {
  return <VideoProgressBar {...props} height={5} handle="shadow-[0_1px_1px_#0003]" />
}

/** The thinner bar in the style of Android. */
export function MaterialVideoProgressBar(props: VideoProgressBarProps) {
  return <VideoProgressBar {...props} height={2} handle="" />
}

/** Shows how far a video is played and loaded, and moves it to where it is tapped or dragged. */
function VideoProgressBar({
  controller,
  colors,
  onDragStart,
  onDragEnd,
  height,
  handle,
}: VideoProgressBarProps & { height: number; handle: string }) {
  const { isInitialized, position, duration, buffered, errorDescription } = useBloc(controller)
  const drag = useRef<{ startX: number; isMoving: boolean; wasPlaying: boolean }>(undefined)

  const seekToPointer = ({ currentTarget, clientX }: PointerEvent) => {
    const { left, width } = currentTarget.getBoundingClientRect()
    controller.seekTo(Math.min(Math.max(0, (clientX - left) / width), 1) * duration)
  }
  const press = (event: PointerEvent) => {
    event.currentTarget.setPointerCapture(event.pointerId)
    drag.current = { startX: event.clientX, isMoving: false, wasPlaying: false }
    seekToPointer(event)
  }
  const move = (event: PointerEvent) => {
    const { current } = drag
    if (!current || !isInitialized) return
    if (!current.isMoving) {
      if (Math.abs(event.clientX - current.startX) < slop) return
      drag.current = { ...current, isMoving: true, wasPlaying: controller.state.isPlaying }
      controller.pause()
      onDragStart()
    }
    seekToPointer(event)
  }
  const release = () => {
    const { current } = drag
    drag.current = undefined
    if (!current?.isMoving) return
    if (current.wasPlaying) void controller.play()
    onDragEnd()
  }

  const place = (start: number, end: number) => ({
    left: `${(start / duration) * 100}%`,
    width: `${((end - start) / duration) * 100}%`,
  })
  const part = 'absolute inset-y-0 rounded-4'
  return (
    <div
      role="slider"
      tabIndex={0}
      aria-label="Vị trí phát"
      aria-valuemin={0}
      aria-valuemax={duration}
      aria-valuenow={position}
      aria-valuetext={formatDuration(position)}
      className="relative flex size-full touch-none items-center"
      onPointerDown={press}
      onPointerMove={move}
      onPointerUp={release}
      onPointerCancel={release}
      onKeyDown={({ key }) => {
        if (key === 'ArrowRight') controller.seekTo(Math.min(position + 5000, duration))
        if (key === 'ArrowLeft') controller.seekTo(Math.max(position - 5000, 0))
      }}
    >
      {errorDescription !== undefined ? (
        <span className="truncate text-12">{errorDescription}</span>
      ) : (
        <div className="relative w-full rounded-4" style={{ height, background: colors.backgroundColor }}>
          {isInitialized && duration > 0 && (
            <>
              {buffered.map(({ start, end }) => (
                <div
                  key={start}
                  data-buffered
                  className={part}
                  style={{ ...place(start, end), background: colors.bufferedColor }}
                />
              ))}
              <div className={part} style={{ ...place(0, position), background: colors.playedColor }} />
              <div
                className={`absolute top-1/2 size-12 -translate-1/2 rounded-full ${handle}`}
                style={{ left: place(position, position).left, background: colors.handleColor }}
              />
            </>
          )}
        </div>
      )}
    </div>
  )
}

// A finger that moves less than this has tapped.
const slop = 8
