/*
 * Draws the buttons, the times and the progress bar from two states: the controller's, which tells
 * how the video plays, and that of `controls`, which tells what is hidden or dragged. Taps change
 * neither here: they go to `controls`, and the view is drawn anew when a state changes. The
 * progress bar alone gets the controller itself, and tells `controls` when a drag starts and ends.
 */
import { useBloc } from '../state/use-bloc'
import { formatDuration } from './format-duration'
import type { ControlsViewProps } from './player-with-controls'
import { Spinner } from './spinner'
import { CollapseIcon, ExpandIcon, PauseIcon, PlayIcon, VolumeIcon } from './video-icons'
import { MaterialVideoProgressBar } from './video-progress-bar'

/** A bar at the foot of the video and a play button in its middle, as on Android. */
export function MaterialControls({ controller, controls, isFullScreen }: ControlsViewProps) {
  // A video that buffers counts as playing too, so the spinner takes the place of the middle
  // button while the bar still offers to pause. Muted is the same as volume 0: the controller
  // reports 0 for a muted element.
  const { isPlaying, isBuffering, position, duration, volume } = useBloc(controller)
  // The bar only fades and keeps its height, so the picture's button doesn't move; without
  // `pointer-events-none` its unseen buttons would still take taps.
  const { isHidden, isDragging } = useBloc(controls)

  return (
    <div className="absolute inset-0 flex flex-col text-body">
      {isBuffering ? (
        <div className="grow">
          <Spinner />
        </div>
      ) : (
        <button
          type="button"
          aria-label={isPlaying ? 'Hiện các nút điều khiển' : 'Phát video'}
          className="flex grow items-center justify-center"
          onClick={() => controls.tapPicture()}
        >
          <span
            className={`rounded-full bg-white p-12 text-32 transition-opacity duration-300 ${isPlaying || isDragging ? 'opacity-0' : ''}`}
          >
            <PlayIcon />
          </span>
        </button>
      )}
      <div
        className={`flex h-48 items-center bg-white text-24 transition-opacity duration-300 ${isHidden ? 'pointer-events-none opacity-0' : ''}`}
      >
        <button
          type="button"
          aria-label={isPlaying ? 'Tạm dừng' : 'Phát'}
          className="h-full px-12"
          onClick={() => controls.playPause()}
        >
          {isPlaying ? <PauseIcon /> : <PlayIcon />}
        </button>
        <span className="pr-16 text-14 whitespace-nowrap tabular-nums">
          {formatDuration(position)} / {formatDuration(duration)}
        </span>
        <div className="h-full min-w-0 grow">
          <MaterialVideoProgressBar
            controller={controller}
            colors={colors}
            onDragStart={() => controls.dragStart()}
            onDragEnd={() => controls.dragEnd()}
          />
        </div>
        <button
          type="button"
          aria-label={volume > 0 ? 'Tắt tiếng' : 'Bật tiếng'}
          className="h-full pr-8 pl-16"
          onClick={() => controls.mute()}
        >
          <VolumeIcon isMuted={volume === 0} />
        </button>
        <button
          type="button"
          aria-label={isFullScreen ? 'Thu nhỏ' : 'Toàn màn hình'}
          className="h-full pr-12 pl-8"
          onClick={() => controls.expandCollapse()}
        >
          {isFullScreen ? <CollapseIcon /> : <ExpandIcon />}
        </button>
      </div>
    </div>
  )
}

/**
 * Made once, so the progress bar gets the same object at each drawing.
 */
const colors = {
  playedColor: 'var(--color-primary)',
  handleColor: 'var(--color-primary)',
  bufferedColor: 'var(--color-faint)',
  backgroundColor: 'var(--color-line)',
}
