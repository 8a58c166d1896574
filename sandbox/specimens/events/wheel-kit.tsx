/*
 * Shows the parts shared by the two lucky wheels, once for the sales' wheel and once for the one
 * with missions. One helper lays out the parts that stay on the page, and the other gives a button
 * for each dialog, menu or tutorial that opens above it. Both take the kind of wheel, pass it on
 * to nearly everything they draw or open, and branch where a part belongs to one wheel alone.
 */
import type { WheelKind } from '@/events/wheel/base/wheel-kind'
import { SaleCountdown } from '@/events/wheel/kit/countdown'
import { DownloadProgress } from '@/events/wheel/kit/download-progress'
import { showHandTutorial } from '@/events/wheel/kit/hand-tutorial'
import { showMenuTutorial } from '@/events/wheel/kit/menu-tutorial'
import { showWheelNotice } from '@/events/wheel/kit/show-wheel-notice'
import { TextButton } from '@/events/wheel/kit/text-button'
import { offerMissions, showNextTurn, showOutOfTurns } from '@/events/wheel/kit/turn-dialogs'
import { VoucherBox } from '@/events/wheel/kit/voucher-box'
import { WheelAppBar } from '@/events/wheel/kit/wheel-app-bar'
import { BoardText, showWheelAlert, showWheelDialog } from '@/events/wheel/kit/wheel-dialog'
import { showWheelMenu } from '@/events/wheel/kit/wheel-menu'
import { WinnersLine } from '@/events/wheel/kit/winners-line'
import { SpecimenButton } from '../../specimen-button'

const winners = [
  { fullName: 'Nguyễn Thị Mai', rewardName: 'Voucher 50K' },
  { fullName: 'Trần Văn Hùng', rewardName: 'Nồi chiên không dầu' },
]
/**
 * 90,061,000 ms is one day, one hour, one minute and one second, so each unit of a countdown
 * starts at 1. It is a function so that a dialog counts from the tap that opens it, not from the
 * loading of the module.
 */
const tomorrow = () => Date.now() + 90_061_000

/**
 * The flat button appears for the missions' wheel only, the countdown and the voucher box for the
 * sales' wheel only. This runs while the module loads, so both clocks count from that moment, not
 * from when the example is first seen.
 */
const views = (wheel: WheelKind) => (
  <div className="flex flex-col items-center gap-16 bg-[#9b0505] pb-16">
    <WheelAppBar wheel={wheel} className="w-full" />
    <TextButton wheel={wheel} text="CHƠI NGAY" lift={7} textSize={21} onPressed={() => {}} />
    {wheel === 'missions' && (
      <TextButton wheel={wheel} isFlat text="GIỚI THIỆU" width={90} height={30} onPressed={() => {}} />
    )}
    <WinnersLine wheel={wheel} winners={winners} onPassed={() => {}} />
    <DownloadProgress wheel={wheel} progress={0.6} />
    {wheel === 'sale' && (
      <>
        <SaleCountdown endsAt={tomorrow()} />
        <VoucherBox count={3} bestReward="Nồi chiên không dầu" endsAt={tomorrow()} />
      </>
    )}
  </div>
)

/**
 * Running out of turns differs by wheel: the sales' wheel opens its own dialog, here for a buyer
 * who hasn't checked in, while the other offers missions and needs no argument. The tour of button
 * names exists for the missions' wheel alone.
 */
const dialogs = (wheel: WheelKind) => (
  <div className="flex flex-wrap gap-8 p-16">
    <SpecimenButton onTap={() => showWheelAlert(wheel, 'Kết nối không ổn định, vui lòng thử lại nhé!')}>
      Notice
    </SpecimenButton>
    <SpecimenButton onTap={() => showNextTurn(wheel, { opensAt: tomorrow(), isReminded: false })}>
      Next turn
    </SpecimenButton>
    <SpecimenButton
      onTap={() => (wheel === 'sale' ? showOutOfTurns({ isCheckedIn: false }) : offerMissions())}
    >
      Out of turns
    </SpecimenButton>
    <SpecimenButton
      onTap={() =>
        showWheelDialog(wheel, {
          title: { text: 'Chúc mừng', picture: 'graphic_elements/title_none.png' },
          content: <BoardText>Bạn đã trúng voucher 50K</BoardText>,
          button: 'QUAY TIẾP',
          secondButton: 'DÙNG NGAY',
          hasLight: true,
        })
      }
    >
      Reward
    </SpecimenButton>
    <SpecimenButton onTap={() => showWheelMenu(wheel)}>Menu</SpecimenButton>
    <SpecimenButton onTap={() => showHandTutorial(wheel, { showsProducts: true })}>Hand</SpecimenButton>
    {wheel === 'missions' && <SpecimenButton onTap={showMenuTutorial}>Names of the buttons</SpecimenButton>}
    <SpecimenButton
      onTap={() =>
        showWheelNotice(wheel, {
          text: 'Mã giảm giá của bạn sẽ hết hạn vào',
          boldText: '09:00 01/02',
          button: { text: 'Nhắc tôi', onPressed() {} },
        })
      }
    >
      Notice below
    </SpecimenButton>
  </div>
)

/**
 * A new kind of wheel needs its own two entries here, as the kinds are written out by hand.
 */
export default {
  'The sales’ wheel: bar, buttons, winners, clocks': views('sale'),
  'Its dialogs': dialogs('sale'),
  'The wheel with missions: bar, buttons, winners': views('missions'),
  'The dialogs of the wheel with missions': dialogs('missions'),
}
