/*
 * Takes a photo with a camera that the caller hands in, and closes with it as a Blob once the
 * buyer agrees. The page switches between two views by a single state: without a photo it shows
 * the live picture, with one it shows that photo for approval. Refusing clears the photo and so
 * leads back to the live picture. Both views share a frame that lays its bars over the picture.
 */
import { type ReactNode, useCallback, useEffect, useRef, useState } from 'react'
import { trackingScreen } from '@/common/tracking/tracking-manager'
import { CloseButton } from '@/common/ui/kit/close-button'
import { usePhotoGestures } from '@/common/ui/media/use-photo-gestures'
import { setSystemOverlays } from '@/platform/device/screen'
import { useClose } from '@/platform/navigation/use-route'
import { useBloc } from '@/platform/state/use-bloc'
import { useOneAtATime } from '@/platform/state/use-one-at-a-time'
import { type Camera, takePicture } from './camera'
import { TurnIcon } from './photo-icons'

/** The camera over the whole screen, and the photo that was taken: the buyer keeps it or takes another. */
export default function CameraPage({ camera }: { camera: Camera }) {
  const [photo, setPhoto] = useState<Blob>()
  // Runs once for the page, not for each view, so going back and forth between finder and photo
  // neither tracks the screen again nor makes the system bars flicker. Leaving the page brings the
  // top bar back.
  useEffect(() => {
    trackingScreen('pavo_camera_picker_screen')
    void setSystemOverlays(['bottom'])
    return () => void setSystemOverlays(['top', 'bottom'])
  }, [])
  // The finder is unmounted while a photo is reviewed. After a refusal it mounts with a new video
  // element, to which its effect attaches the stream again.
  return photo ? (
    <Review photo={photo} onRefuse={() => setPhoto(undefined)} />
  ) : (
    <Finder camera={camera} onTake={setPhoto} />
  )
}

function Finder({ camera, onTake }: { camera: Camera; onTake: (photo: Blob) => void }) {
  // Changes when the camera does, which makes the effect below hand the new stream to the video.
  const stream = useBloc(camera)
  const video = useRef<HTMLVideoElement>(null)
  // A stream is an object and not an address, so it is set on the element itself through the ref.
  useEffect(() => {
    if (video.current) video.current.srcObject = stream
  }, [stream])
  const take = useOneAtATime(async () => {
    // The width is 0 until the video knows its size. A tap before that takes nothing, and the
    // finder simply stays, as it does when no picture comes back.
    const photo = video.current?.videoWidth ? await takePicture(video.current) : null
    if (photo) onTake(photo)
  })
  const turn = useOneAtATime(() => camera.turn())
  return (
    <Screen
      header={<CloseButton className="m-10" />}
      picture={<video ref={video} autoPlay playsInline muted className="size-full object-cover" />}
      footer={
        <>
          <p className="bg-[#0f1e29]/60 px-16 py-8 text-center text-white">
            Đặt sản phẩm trên một mặt phẳng, đảm bảo góc chụp chính diện, không mờ, không tối và không bị chói
            sáng.
          </p>
          <div className="relative flex h-80 items-center justify-center bg-black">
            <button
              type="button"
              aria-label="Chụp ảnh"
              onClick={take}
              className="flex size-48 items-center justify-center rounded-full bg-white text-black active:scale-90"
            >
              <span className="size-40 rounded-full border-2 border-black" />
            </button>
            {camera.hasOthers && (
              <button
                type="button"
                aria-label="Đổi máy ảnh"
                onClick={turn}
                className="absolute right-0 p-16 text-white"
              >
                <TurnIcon />
              </button>
            )}
          </div>
        </>
      }
    />
  )
}

function Review({ photo, onRefuse }: { photo: Blob; onRefuse: () => void }) {
  const close = useClose<Blob>()
  const place = useRef<HTMLDivElement>(null)
  usePhotoGestures(place, place, onRefuse)
  // Works as a ref with a cleanup: the image gets an object URL when it mounts, and the URL is
  // revoked when it goes or the photo changes. `useCallback` keeps the function the same between
  // renders; a new one each time would make React revoke the URL and load the image again. Without
  // the revoking, the URL would hold the photo in memory.
  const show = useCallback(
    (image: HTMLImageElement) => {
      image.src = URL.createObjectURL(photo)
      return () => URL.revokeObjectURL(image.src)
    },
    [photo],
  )
  return (
    <Screen
      picture={
        <div ref={place} className="size-full overflow-hidden">
          <div className="size-full">
            <img ref={show} alt="Ảnh vừa chụp" className="size-full object-cover" />
          </div>
        </div>
      }
      footer={
        <div className="flex h-60 items-center justify-between bg-black text-16 font-medium text-white">
          <button type="button" onClick={onRefuse} className="p-16">
            Hủy
          </button>
          <button type="button" onClick={() => close(photo)} className="p-16">
            Đồng ý
          </button>
        </div>
      }
    />
  )
}

interface ScreenProps {
  /**
   * May be left out, as the review does; the black bar keeps its height all the same.
   */
  header?: ReactNode
  picture: ReactNode
  footer: ReactNode
}

/**
 * The picture fills the whole screen, and the bars cover its edges instead of shrinking it. Both
 * bars grow by the safe area, so their content stays clear of notches and the home indicator. The
 * browser's own panning and zooming is turned off over the picture.
 */
const Screen = ({ header, picture, footer }: ScreenProps) => (
  <div className="relative size-full bg-black text-14 text-white">
    <div className="absolute inset-0 touch-none">{picture}</div>
    <header className="absolute inset-x-0 top-0 flex min-h-44 items-center bg-black pt-[env(safe-area-inset-top)]">
      {header}
    </header>
    <footer className="absolute inset-x-0 bottom-0 bg-black pb-[env(safe-area-inset-bottom)]">
      {footer}
    </footer>
  </div>
)
