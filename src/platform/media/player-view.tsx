import { type ReactNode, useEffect, useRef, useState } from 'react'
import { useNavigator } from '../navigation/use-route'
import { PlayerWithControls, type PlayerWithControlsProps } from './player-with-controls'
import { pushFullScreen } from './push-full-screen'
import type { VideoController } from './video-controller'
import type { ControlEvent } from './video-controls'

interface PlayerViewProps {
  /** The screen's own. When it gives one of another video, the last one is disposed here. */
  controller: VideoController
  onUserControl: (event: ControlEvent) => void
  /** Width by height. */
  aspectRatio: number
  looping?: boolean
  /** Where to begin, in milliseconds. */
  startAt?: number
  /** Lies below the video. */
  placeholder?: ReactNode
  /** Without them the video plays on the full screen only; see `pushFullScreen`. */
  showControlsInPreview?: boolean
  controlStyle?: PlayerWithControlsProps['style']
}

/** A video in a page. It waits for the viewer to play it, and moves to a page of its own and back. */
export function PlayerView({
  controller: given,
  looping = false,
  startAt,
  showControlsInPreview = true,
  controlStyle,
  ...video
}: PlayerViewProps) {
  const navigator = useNavigator()
  const [controller, setController] = useState(given)
  if (given.dataSource !== controller.dataSource) setController(given)

  const shown = useRef(controller)
  useEffect(() => {
    if (shown.current !== controller) shown.current.dispose()
    shown.current = controller
  }, [controller])
  const start = useRef(startAt)
  useEffect(() => {
    void controller.initialize().then(() => {
      if (start.current !== undefined) controller.seekTo(start.current)
    })
  }, [controller])
  useEffect(() => controller.setLooping(looping), [controller, looping])

  const { onUserControl, aspectRatio, placeholder } = video
  const fullScreen = { controller, onUserControl, aspectRatio, style: controlStyle }
  return (
    <PlayerWithControls
      {...fullScreen}
      autoStart={false}
      placeholder={placeholder}
      hasControls={showControlsInPreview}
      onExpandCollapse={() => pushFullScreen(navigator, fullScreen)}
    />
  )
}
