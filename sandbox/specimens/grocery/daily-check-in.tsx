/*
 * Opens the daily check-in page under chosen network and service conditions, and draws its parts
 * on their own beside it. Each entry in links carries the arguments for open, which sets the
 * station and the conditions before it goes to the page. The gift lists get their days computed
 * from a count and the position of today, and the special gifts are read from the sample answers
 * when their button is pressed.
 */
import { useState } from 'react'
import { GrelbyStationInfo } from '@/common/session/host-records'
import { session } from '@/common/session/session'
import { openPage } from '@/grocery/base/grocery-pages'
import { goToUrl } from '@/grocery/base/links/go-to-url'
import { showOGBottomSheet } from '@/grocery/base/ui/show-og-bottom-sheet'
import {
  DailyCheckInGiftItem,
  SpecialGiftDescription,
  SpecialGiftPopup,
} from '@/grocery/loyalty/check-in/daily-check-in-board-entity'
import { DailyCheckInButton } from '@/grocery/loyalty/check-in/daily-check-in-button'
import { DailyGiftList } from '@/grocery/loyalty/check-in/daily-gift-list'
import { RemindMe } from '@/grocery/loyalty/check-in/remind-me'
import { SpecialGiftDesc } from '@/grocery/loyalty/check-in/special-gift-desc'
import { specialGiftDesc, specialGiftPopup } from '../../answers/grocery/daily-check-in'
import { choose } from '../../choices'
import { hostState } from '../../host-state'
import { emoji } from '../../pictures'
import { SpecimenButton } from '../../specimen-button'

/**
 * Stands in for handlers whose effect isn't shown, so pressing a gift or a check-in button here
 * changes nothing.
 */
const act = () => {}

/** Opens the page, with these services at fault until it is opened again. */
function open(faults: Partial<Parameters<typeof choose>[0]> = {}) {
  // Read from the host state on each press, so the page gets the station as it is at that moment.
  session.grelbyStation.update(GrelbyStationInfo.read(hostState.state.grelbyStation))
  // All three settings are given before faults is spread over them. That clears what the previous
  // button chose: after 'Đang tải', a press on 'Điểm danh' puts the network back to 'good'.
  choose({ network: 'good', failing: '', failsOnce: false, ...faults })
  return goToUrl('https://zorvo.example/grelby/diem-danh-nhan-tien')
}

/**
 * The type borrows the parameters of open, so a wrong fault name fails to compile. An entry with a
 * name alone calls open() and gets no faults.
 */
const links: readonly (readonly [name: string, ...Parameters<typeof open>])[] = [
  ['Điểm danh'],
  ['Không có quà', { failing: 'checkin-board' }],
  ['Không nhận được quà', { failing: 'check-in' }],
  ['Lỗi một lần', { failing: 'landing-page', failsOnce: true }],
  ['Đang tải', { network: 'slow' }],
]

/** So many days, of which the given one is today. */
const days = (count: number, today: number, isReceived = false) =>
  Array.from({ length: count }, (_, day) =>
    DailyCheckInGiftItem.read({
      label: `Ngày ${day + 1}`,
      value: '1.000',
      is_current: String(day === today),
      is_received: String(day < today || (day === today && isReceived)),
      reward_type: day === count - 1 ? '2' : '1',
      gift_image: emoji(day === count - 1 ? 'wrapped-gift' : 'coin', { width: 120 }),
    }),
  )

/**
 * Keeps the switch's value, since RemindMe only reports a change and draws what it is given. It
 * starts off again whenever this is mounted anew.
 */
function Reminder() {
  const [isRemind, setRemind] = useState(false)
  return <RemindMe isRemind={isRemind} onChanged={setRemind} />
}

/**
 * In days the position counts from 0. For days(4, 1), day 0 is received, day 1 is current but not
 * received, and days 2 and 3 are neither. days(4, 3, true) marks today as received as well, so all
 * four are. The last day has reward type '2' and the wrapped gift, the others '1' and a coin.
 */
export default {
  DailyCheckInPage: (
    <div className="flex flex-wrap gap-8">
      {links.map(([name, ...call]) => (
        <SpecimenButton key={name} onTap={() => open(...call)}>
          {name}
        </SpecimenButton>
      ))}
    </div>
  ),
  'DailyCheckInSpecialGiftPopup, SpecialGiftDesc': (
    <div className="flex flex-wrap gap-8">
      <SpecimenButton
        onTap={() =>
          openPage('ogDailyCheckInSpecialGiftPopup', {
            specialPopUp: SpecialGiftPopup.read(specialGiftPopup),
          })
        }
      >
        Đã nhận
      </SpecimenButton>
      <SpecimenButton
        onTap={() =>
          showOGBottomSheet(<SpecialGiftDesc description={SpecialGiftDescription.read(specialGiftDesc)} />)
        }
      >
        Chưa nhận
      </SpecimenButton>
    </div>
  ),
  'DailyGiftList: four days; seven, at the third; all received': (
    <div className="flex w-343 flex-col gap-24">
      <DailyGiftList gifts={days(4, 1)} onGiftPressed={act} />
      <DailyGiftList gifts={days(7, 2)} onGiftPressed={act} />
      <DailyGiftList gifts={days(4, 3, true)} onGiftPressed={act} />
    </div>
  ),
  'DailyCheckInButton, and when there is nothing to get': (
    <div className="flex w-343 flex-col gap-16">
      <DailyCheckInButton text="Điểm danh nhận 1.000đ" onTap={act} />
      <DailyCheckInButton text="Mai quay lại chị nhé" isDisabled onTap={act} />
    </div>
  ),
  RemindMe: <Reminder />,
}
