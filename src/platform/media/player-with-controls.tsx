import { type ReactNode, useEffect, useLayoutEffect, useRef } from 'react'
import { useLifecycle } from '../navigation/use-route'
import { useOwnBloc } from '../state/use-bloc'
import { CupertinoControls } from './cupertino-controls'
import { MaterialControls } from './material-controls'
import type { VideoController } from './video-controller'
import { VideoControls, type VideoControlsOptions } from './video-controls'

export interface PlayerWithControlsProps extends Omit<VideoControlsOptions, 'style'> {
  /** Width by height. */
  aspectRatio: number
  isFullScreen?: boolean
  placeholder?: ReactNode
  /** Without them, only the placeholder is to be seen. */
  hasControls?: boolean
  /** The phone's own, if not said otherwise. */
  style?: VideoControlsOptions['style'] | undefined
}

/** The video with its buttons, as wide as the screen; on a full screen that lies on its side, it fills it. */
export function PlayerWithControls(props: PlayerWithControlsProps) {
  const { controller, aspectRatio, isFullScreen = false, placeholder, hasControls = true } = props
  useLifecycle({ onPause: () => controller.pause() })
  return (
    <div
      className={`relative w-full overflow-hidden ${isFullScreen ? 'landscape:aspect-auto! landscape:h-full' : ''}`}
      style={{ aspectRatio }}
    >
      {placeholder}
      {hasControls && (
        <>
          <VideoSurface controller={controller} />
          <Controls key={controller.dataSource} {...props} isFullScreen={isFullScreen} />
        </>
      )}
    </div>
  )
}

/** What both looks of the controls are drawn from. */
export interface ControlsViewProps {
  controller: VideoController
  controls: VideoControls
  isFullScreen: boolean
}

function Controls({
  controller,
  isFullScreen,
  autoStart,
  style = defaultStyle,
  ...callbacks
}: PlayerWithControlsProps & { isFullScreen: boolean }) {
  const latest = useRef(callbacks)
  useLayoutEffect(() => {
    latest.current = callbacks
  })
  const controls = useOwnBloc(
    () =>
      new VideoControls({
        controller,
        style,
        autoStart,
        onUserControl: (event) => latest.current.onUserControl(event),
        onExpandCollapse: () => latest.current.onExpandCollapse(),
      }),
  )
  useEffect(() => controls.start(), [controls])
  const View = style === 'material' ? MaterialControls : CupertinoControls
  return <View controller={controller} controls={controls} isFullScreen={isFullScreen} />
}

/** The place where a controller's picture plays while nothing above shows it. */
function VideoSurface({ controller }: { controller: VideoController }) {
  const place = useRef<HTMLDivElement>(null)
  useLayoutEffect(() => (place.current ? controller.showIn(place.current) : undefined), [controller])
  return <div ref={place} className="absolute inset-0" />
}

const defaultStyle = /android/i.test(navigator.userAgent) ? 'material' : 'cupertino'
