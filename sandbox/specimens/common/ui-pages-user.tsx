/*
 * Shows location banners, the login page, a video player and buttons for picking a city and
 * viewing photos. Most are static views with handlers that do nothing. The video is the exception:
 * Course keeps state and changes the host while it is on screen.
 */
import { type ReactNode, useRef, useState } from 'react'
import { LoginPage } from '@/common/session/login-page'
import { showPhotoViewerPage } from '@/common/ui/media/photo-viewer-page'
import { type VideoHandle, VideoPlayer } from '@/common/ui/media/video-player'
import { fakeHost } from '@/platform/host/fake-host'
import { LocationManualBanner, LocationUserBanner } from '@/utilities/base/location/location-banner'
import { showPickLocationPage } from '@/utilities/base/location/pick-location-page'
import { sampleVideoAddress } from '../../answers/common/sample-video'
import { emoji } from '../../pictures'
import { SpecimenButton } from '../../specimen-button'

const nothing = () => {}
/**
 * One landscape, one portrait and one square picture, so the viewer has to fit each shape.
 */
const photos = [
  emoji('bus', { width: 800, height: 500, background: '#e7effe' }),
  emoji('oncoming-bus', { width: 500, height: 800, background: '#fef2f2' }),
  emoji('seat', { width: 800, height: 800, background: '#eaf6ee' }),
]
const Screen = ({ children }: { children: ReactNode }) => <div className="-m-16 h-560">{children}</div>

/** A course's video, which the host finds once it is asked for. */
function Course() {
  // Null until the player has mounted and exposed its handle, so the Play button calls it with
  // `?.` and does nothing before then.
  const video = useRef<VideoHandle>(null)
  // Serves as the player's key. When it goes from "false" to "true", React discards the player and
  // mounts a new one, which can look up its link again with the host in place. Nothing sets it
  // back, so a second tap on Find doesn't remount.
  const [hasHost, setHasHost] = useState(false)
  const find = () => {
    // Must come before the state change, or the new player could mount while the host still has no
    // address to give.
    fakeHost({ '/video-links': { resolve: sampleVideoAddress } })
    setHasHost(true)
  }
  return (
    <div className="flex flex-col gap-8">
      <VideoPlayer key={String(hasHost)} ref={video} link="https://videos.zorvo.example/khoa-hoc" />
      <div className="flex gap-8">
        <SpecimenButton onTap={find}>Find</SpecimenButton>
        <SpecimenButton onTap={() => video.current?.playFullscreen()}>Play</SpecimenButton>
      </div>
    </div>
  )
}

export default {
  'Location, being found': <LocationUserBanner text="Đang tìm..." onTap={nothing} />,
  'Location, found': (
    <LocationUserBanner text="214 Kim Mã, Phường Kim Mã, Quận Ba Đình, Hà Nội" onTap={nothing} />
  ),
  'Location, chosen by hand': <LocationManualBanner text="Hồ Chí Minh" onTap={nothing} onLocate={nothing} />,
  'Login before a service': (
    <Screen>
      <LoginPage
        loginContent={<p className="text-14">Đăng nhập để đặt hoa và theo dõi đơn hàng của bạn.</p>}
        verifyContent={<p className="text-14">Liên kết ví Tirsel để thanh toán.</p>}
      >
        <p className="p-16 text-14">Hoa tươi mỗi ngày</p>
      </LoginPage>
    </Screen>
  ),
  Video: <Course />,
  Pages: (
    <div className="flex flex-wrap gap-8">
      <SpecimenButton onTap={() => showPickLocationPage(2)}>Pick a city</SpecimenButton>
      <SpecimenButton onTap={() => showPhotoViewerPage({ images: photos, initialIndex: 1 })}>
        Photos
      </SpecimenButton>
    </div>
  ),
}
