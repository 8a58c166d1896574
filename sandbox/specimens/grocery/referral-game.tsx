/*
 * Opens the referral game's landing page, its play popup and its history, and draws its button.
 * The three openers share prepare, which has to run first because it sets the phone, the session's
 * station and the faults the page will meet. The popup is also shaken by made-up motion events, so
 * it can be played on a machine without a motion sensor.
 */
import { GrelbyStationInfo } from '@/common/session/host-records'
import { session } from '@/common/session/session'
import { openPage } from '@/grocery/base/grocery-pages'
import { goToUrl } from '@/grocery/base/links/go-to-url'
import { ReferralGameButton } from '@/grocery/referral/game/referral-game-button'
import { gamePopup } from '../../answers/grocery/game-referral'
import { choose } from '../../choices'
import { connectPhone } from '../../connect-phone'
import { hostState } from '../../host-state'
import { SpecimenButton } from '../../specimen-button'

type Faults = Partial<Parameters<typeof choose>[0]>

function prepare(faults: Faults = {}) {
  connectPhone()
  // Relies on hostState already holding a station; the session gets a fresh reading of it on each
  // tap.
  session.grelbyStation.update(GrelbyStationInfo.read(hostState.state.grelbyStation))
  choose({ network: 'good', failing: '', failsOnce: false, ...faults })
}

/**
 * Calling it without faults passes undefined on, which makes prepare fall back to its own empty
 * default. The landing page is reached through its link, the history by page name.
 */
const open = (faults?: Faults) => {
  prepare(faults)
  return goToUrl('https://zorvo.example/grelby/zed-ide-vodu-davodi')
}

const openHistory = (faults?: Faults) => {
  prepare(faults)
  return openPage('ogReferralGameHistoryPage')
}

/** Opens the popup, and shakes the phone two seconds later. */
function play(faults?: Faults) {
  prepare(faults)
  void openPage('ogReferralGamePlayPopup', { rfGamePlayPopupData: gamePopup })
  // Counts from the tap, not from the popup's appearance, as openPage is not awaited. The two
  // seconds leave the popup time to appear and start listening.
  setTimeout(shake, 2000)
}

/**
 * Sends 60 events in one go, with x going 0, 9, 0, 9 while y and z stay put, so each event differs
 * from the one before by 9 along one axis. Listeners run inside the loop, with almost no time
 * between two events, and must be on window before it starts.
 */
function shake() {
  for (let x = 0; x < 60; x++)
    window.dispatchEvent(
      new DeviceMotionEvent('devicemotion', {
        accelerationIncludingGravity: { x: (x % 2) * 9, y: 0, z: 9.8 },
      }),
    )
}

export default {
  ReferralGameLandingPage: (
    <div className="flex flex-wrap gap-8">
      <SpecimenButton onTap={() => open()}>Trò chơi</SpecimenButton>
      <SpecimenButton onTap={() => open({ network: 'slow' })}>Đang tải</SpecimenButton>
      <SpecimenButton onTap={() => open({ failing: 'game-referral/activities' })}>
        Không có hoạt động
      </SpecimenButton>
    </div>
  ),
  'ReferralGamePlayPopup, shaken by itself': (
    <div className="flex flex-wrap gap-8">
      <SpecimenButton onTap={() => play()}>Mở quà</SpecimenButton>
      <SpecimenButton onTap={() => play({ failing: 'shake-package' })}>Hụt quà</SpecimenButton>
    </div>
  ),
  ReferralGameHistoryPage: (
    <div className="flex flex-wrap gap-8">
      <SpecimenButton onTap={() => openHistory()}>Lịch sử</SpecimenButton>
      <SpecimenButton onTap={() => openHistory({ failing: 'activities-tabs', failsOnce: true })}>
        Lỗi một lần
      </SpecimenButton>
    </div>
  ),
  ReferralGameButton: <ReferralGameButton label="Mời bạn ngay" onTap={() => {}} />,
}
