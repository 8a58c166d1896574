/*
 * Shows the station's address and the delivery time, with a way to the map and a reminder for the
 * phone's calendar. The station's data decides which of these appear: the map needs coordinates,
 * and the reminder needs both a time note and a usable start. The Zalo group is placed by whether
 * the buyer is new. Saving the reminder changes only the state of its own button.
 */
import { useState } from 'react'
import { HtmlView } from '@/common/ui/media/html-view'
import { ZVResourceImage } from '@/common/ui/media/zv-resource-image'
import {
  type CheckoutResultEntity,
  displayedStationAddress,
  type OrderStationInfo,
} from '@/grocery/base/orders/checkout-result-entity'
import { launchMap } from '@/grocery/base/station/launch-map'
import { canShowZaloGroup, ZaloInfo } from '@/grocery/base/station/zalo-info'
import { trackStationDetailClick, trackStationDetailNoMapPopup } from '@/grocery/base/tracking/station-events'
import { showToastMessage } from '@/grocery/base/ui/show-toast-message'
import { addCalendarEvent } from '@/platform/device/add-calendar-event'
import { readInt, readText } from '@/platform/json/readers'
import { ShippingTag } from '../parts/shipping-tag'

/** Where and when the buyer gets the order. */
export function PickUpBlock({ result }: { result: CheckoutResultEntity }) {
  const { orderStationInfo: station, isNewBuyer } = result
  // The way to the map is offered only if both coordinates are above zero: 10.7 and 106.7 show the
  // button, 0 and 0 don't.
  const { zaloGroup, latitude, longitude, deliveryTimeNote } = station
  // Made once and placed at one of two spots: above the station for a new buyer, below it for
  // others. If the group can't be shown, this is false and React draws nothing at either spot.
  const group = canShowZaloGroup(zaloGroup) && <ZaloInfo zaloGroup={zaloGroup} className="w-full" />
  return (
    <div className="flex flex-col gap-16 px-16 pt-16">
      {isNewBuyer && group}
      <section className="relative pt-20">
        <ShippingTag title={station.stationTitle} isD2d={station.isD2d} />
        <div className="flex flex-col gap-8 rounded-4 bg-surface px-12 pt-24 pb-12 text-12">
          <div className="flex items-start gap-8">
            <ZVResourceImage image="icon16_store" width={16} height={16} />
            <p className="min-w-0 grow text-body">{displayedStationAddress(station)}</p>
            {latitude > 0 && longitude > 0 && (
              <button type="button" onClick={() => void showWay(station)} className={link}>
                Chỉ đường
              </button>
            )}
          </div>
          {deliveryTimeNote && (
            <div className="flex items-start gap-8">
              <ZVResourceImage
                image="icon16_calendar"
                width={16}
                height={16}
                iconColor="var(--color-muted)"
              />
              <HtmlView html={deliveryTimeNote} className="min-w-0 grow text-body" />
              <Reminder result={result} />
            </div>
          )}
        </div>
      </section>
      {!isNewBuyer && group}
    </div>
  )
}

// The whole height of a finger, around a small text.
const link = 'relative shrink-0 text-info after:absolute after:-inset-x-8 after:-inset-y-12'

async function showWay({ stationCode, latitude, longitude }: OrderStationInfo): Promise<void> {
  // Counted before the map is tried, so a press counts even when no map opens.
  trackStationDetailClick({ action: 'direction', stationCode })
  if (!(await launchMap(latitude, longitude))) trackStationDetailNoMapPopup()
}

/** Puts the day into the phone's calendar, once. */
function Reminder({ result: { orderCalendarInfo: event } }: { result: CheckoutResultEntity }) {
  // Kept in this component alone, so the button can be pressed again once the block is mounted
  // anew.
  const [isSaved, setIsSaved] = useState(false)
  // The hooks must run on each render, so the return for a missing start comes only after them,
  // further down.
  const startAt = readInt(event.delivery_timestamp)
  const save = async () => {
    // The event ends 300 after its start, in the same unit: a start of 1000 gives an end of 1300.
    const id = await addCalendarEvent('online_grocery_app', {
      title: readText(event.title),
      description: readText(event.description),
      startAt,
      endAt: startAt + 300,
    })
    // Without an id nothing counts as saved: no notice appears, and the button stays enabled for
    // another try.
    if (!id) return
    showToastMessage('Bạn sẽ không quên đâu, Zorvo sẽ gửi thông báo nhắc bạn.', 'snackbarDarkSuccess')
    setIsSaved(true)
  }
  // A start of 0 or less gives no day to save, so there is no button, though the time note beside
  // it stays.
  if (startAt < 1) return null
  return (
    <button
      type="button"
      disabled={isSaved}
      onClick={() => void save()}
      className={`${link} disabled:text-[#449460]`}
    >
      {isSaved ? 'Đã lưu nhắc nhở' : 'Nhắc lấy hàng'}
    </button>
  )
}
