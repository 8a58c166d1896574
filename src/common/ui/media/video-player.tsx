import { type Ref, useEffect, useImperativeHandle, useState } from 'react'
import { launchUrl } from '@/platform/device/launch-url'
import { channel } from '@/platform/host/host'
import { PlayerView } from '@/platform/media/player-view'
import { pushFullScreen } from '@/platform/media/push-full-screen'
import { VideoController } from '@/platform/media/video-controller'
import type { ControlEvent } from '@/platform/media/video-controls'
import { useNavigator } from '@/platform/navigation/use-route'
import { DefaultLoading } from '../kit/loading-indicators'

interface VideoProps {
  /** The address of the video's page. */
  link: string
  ref?: Ref<VideoHandle>
}

export interface VideoHandle {
  /** Opens the video's page elsewhere while the video itself hasn't been found. */
  playFullscreen(): void
}

/** Holds the place of a video that plays on the full screen. */
export function VideoPlayer({ link, ref }: VideoProps) {
  const navigator = useNavigator()
  const [controller, setController] = useState<VideoController>()
  useEffect(() => {
    let isGone = false
    let found: VideoController | undefined
    void mediaAddressOf(link).then((address) => {
      if (!address || isGone) return
      found = new VideoController(address)
      setController(found)
    })
    return () => {
      isGone = true
      found?.dispose()
      setController(undefined)
    }
  }, [link])

  const onUserControl = (event: ControlEvent) => {
    if (event === 'COLLAPSE') controller?.pause()
  }
  useImperativeHandle(ref, () => ({
    playFullscreen() {
      if (controller) void pushFullScreen(navigator, { controller, onUserControl, aspectRatio })
      else void launchUrl(link)
    },
  }))

  const placeholder = <DefaultLoading className="aspect-video w-full" />
  if (!controller) return placeholder
  return (
    <PlayerView
      controller={controller}
      onUserControl={onUserControl}
      aspectRatio={aspectRatio}
      placeholder={placeholder}
      showControlsInPreview={false}
    />
  )
}

const aspectRatio = 16 / 9

declare module '@/platform/host/contract' {
  interface HostCalls {
    /** The address of the film on a video site's page. */
    '/video-links resolve'(argument: [{ url: string }]): string | null
  }
}

const videoLinks = channel('/video-links')

/** The host knows where the file of a video's page lies. */
async function mediaAddressOf(link: string): Promise<string | undefined> {
  const answer = await videoLinks.call('resolve', [{ url: link }])
  return answer.ok && typeof answer.value === 'string' && answer.value ? answer.value : undefined
}
