/*
 * Draws the control bars over the picture from two sources: the controller tells what plays, where
 * and how loud, and controls tells whether the bars are hidden. The component keeps no state
 * itself. Clicks go to methods of controls, and the view follows when either source changes. The
 * progress bar gets the controller directly and reports only the start and end of a drag to
 * controls.
 */
import { useBloc } from '../state/use-bloc'
import { formatDuration } from './format-duration'
import type { ControlsViewProps } from './player-with-controls'
import { CollapseIcon, ExpandIcon, PauseIcon, PlayIcon, SkipIcon, VolumeIcon } from './video-icons'
import { CupertinoVideoProgressBar } from './video-progress-bar'

/** Two see-through bars that float over the video, as on iOS. */
export function CupertinoControls({ controller, controls, isFullScreen }: ControlsViewProps) {
  // Position and duration are in milliseconds, as formatDuration takes them. The right-hand label
  // counts down: 65 000 long at 5 000 shows "-01:00". A volume of 0 is what counts as muted.
  const { isPlaying, position, duration, volume } = useBloc(controller)
  const { isHidden } = useBloc(controls)
  // Hidden bars stay in the page so that they can fade. Without pointer-events-none their
  // invisible buttons would still take the taps meant for the full-size button behind them.
  const fading = `transition-opacity duration-300 ${isHidden ? 'pointer-events-none opacity-0' : ''}`

  // The full-size button comes first so that the later bars lie above it and get their own clicks.
  // The spacer between the bars takes no pointer events, which leaves a tap in the middle to that
  // button.
  return (
    <div className="absolute inset-0 flex flex-col text-[#c8c8c8]">
      <button
        type="button"
        aria-label="Hiện các nút điều khiển"
        className="absolute inset-0"
        onClick={() => controls.tapPicture()}
      />
      <div className={`flex justify-between px-10 pt-10 ${fading}`}>
        <button
          type="button"
          aria-label={isFullScreen ? 'Thu nhỏ' : 'Toàn màn hình'}
          className={`px-16 text-16 ${bar}`}
          onClick={() => controls.expandCollapse()}
        >
          {isFullScreen ? <CollapseIcon /> : <ExpandIcon />}
        </button>
        <button
          type="button"
          aria-label={volume > 0 ? 'Tắt tiếng' : 'Bật tiếng'}
          className={`px-16 text-16 ${bar}`}
          onClick={() => controls.mute()}
        >
          <VolumeIcon isMuted={volume === 0} />
        </button>
      </div>
      <div className="pointer-events-none grow" />
      <div className={`m-10 flex ${bar} ${fading}`}>
        <button
          type="button"
          aria-label="Lùi 15 giây"
          className="h-full pr-6 pl-10 text-18"
          onClick={() => controls.skip(-15_000)}
        >
          <SkipIcon isForward={false} />
        </button>
        <button
          type="button"
          aria-label={isPlaying ? 'Tạm dừng' : 'Phát'}
          className="h-full px-6 text-22"
          onClick={() => controls.playPause()}
        >
          {isPlaying ? <PauseIcon /> : <PlayIcon />}
        </button>
        <button
          type="button"
          aria-label="Tới 15 giây"
          className="h-full pr-8 pl-6 text-18"
          onClick={() => controls.skip(15_000)}
        >
          <SkipIcon isForward />
        </button>
        <span className="pr-12 text-12 tabular-nums">{formatDuration(position)}</span>
        <div className="h-full min-w-0 grow">
          <CupertinoVideoProgressBar
            controller={controller}
            colors={colors}
            onDragStart={() => controls.dragStart()}
            onDragEnd={() => controls.dragEnd()}
          />
        </div>
        <span className="px-12 text-12 tabular-nums">-{formatDuration(duration - position)}</span>
      </div>
    </div>
  )
}

/**
 * The class relative is needed here: the full-size button is positioned absolutely and would
 * otherwise lie over the bars and take their clicks. Buttons in the lower bar use h-full and so
 * follow its height, 30 or 47 in landscape.
 */
const bar = 'relative h-30 items-center rounded-10 bg-[#292929b2] backdrop-blur-[10px] landscape:h-47'

/**
 * The last two of eight digits are the opacity: 78 is 120 of 255, about 47 %, 3c about 24 % and 14
 * about 8 %, so the played part stands out from the buffered one and that from the ground.
 */
const colors = {
  playedColor: '#ffffff78',
  handleColor: '#ffffff',
  bufferedColor: '#ffffff3c',
  backgroundColor: '#ffffff14',
}
