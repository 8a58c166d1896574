import { setPreferredOrientations, setSystemOverlays } from '../device/screen'
import type { Navigator } from '../navigation/navigator'
import { useBackHandler, useClose } from '../navigation/use-route'
import { PlayerWithControls, type PlayerWithControlsProps } from './player-with-controls'

type FullScreenVideo = Pick<PlayerWithControlsProps, 'controller' | 'onUserControl' | 'aspectRatio' | 'style'>

/** Plays a video on a page of its own, on the phone's side. Completes when the viewer has left it. */
export async function pushFullScreen(navigator: Navigator, video: FullScreenVideo): Promise<void> {
  // The page's controls start it again, where it is.
  video.controller.pause()
  void setSystemOverlays([])
  // Not waited for: browsers let a video start only right after a tap.
  void setPreferredOrientations(['landscapeLeft', 'landscapeRight'])
  await navigator.push(<FullScreenPage {...video} />, { transition: 'none' })
  void setSystemOverlays(['top', 'bottom'])
  await setPreferredOrientations(['portraitUp', 'portraitDown'])
}

function FullScreenPage(video: FullScreenVideo) {
  const close = useClose()
  const pause = () => video.controller.pause()
  useBackHandler(() => {
    pause()
    return false
  })
  return (
    <div className="flex size-full items-center bg-black">
      <PlayerWithControls
        {...video}
        isFullScreen
        autoStart
        onExpandCollapse={async () => {
          pause()
          close()
        }}
      />
    </div>
  )
}
