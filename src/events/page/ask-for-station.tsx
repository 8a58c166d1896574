/*
 * Keeps a buyer on a page that needs a pickup station within a loop of question and station page
 * until one of them settles it. The card resolves with true only through its search button; both
 * its other button and the back action call the leave callback.
 */
import { showCard } from '@/common/ui/dialog/show-card'
import { WideButton } from '@/common/ui/kit/buttons'
import { useBackHandler, useClose } from '@/platform/navigation/use-route'
import { openPage } from '../base/event-pages'
import type { EventPage } from '../base/page/event-page'

/** Asks until the buyer has chosen a pickup station, or leaves the page. */
export async function askForStation(page: EventPage, leave: () => void): Promise<void> {
  // Checked anew on each round: coming back from the station page without a choice brings the card
  // up again, while a disposed page ends the asking.
  while (page.state.needsStation && !page.isDisposed) {
    const wantsOne = await showCard<boolean>(<StationQuestion onLeave={leave} />, {
      label: 'Chọn quầy nhận hàng',
    })
    if (!wantsOne) return
    const station = await openPage('chooseStation')
    if (station) page.chooseStation(station)
  }
}

function StationQuestion({ onLeave }: { onLeave: () => void }) {
  const close = useClose<boolean>()
  // Going back leaves the whole event page, since merely closing the card would uncover a page
  // that still lacks its station.
  useBackHandler(() => {
    onLeave()
    return true
  })
  return (
    <div className="px-16 pt-40 pb-16">
      <h2 className="font-semibold text-16 text-ink">Freeship 0đ đi chợ online giao tại quầy</h2>
      <p className="my-16 text-14 text-body">
        Tìm quầy gửi hàng Zorvo gần nhà để được giao miễn phí và chủ động thời gian lấy hàng bạn nhé.
      </p>
      <div className="flex gap-8">
        <WideButton style="Ghost" label="Thoát" onTap={onLeave} />
        <WideButton label="Tìm quầy" onTap={() => close(true)} />
      </div>
    </div>
  )
}
