import { trackingFirebaseEvent } from '@/common/tracking/tracking-manager'
import { showToast } from '@/common/ui/toast/show-toast'
import { addCalendarEvent } from '@/platform/device/add-calendar-event'
import { DateTime } from '@/platform/format/date-time'
import { Throttling } from '@/platform/time/throttling'
import { remindOfDeal } from '../base/products/sale-api'
import type { SaleSlot } from '../base/products/sale-records'
import type { SaleLanding } from './sale-landing'
import { saleAddress } from './sale-link'
import type { SaleProduct, SaleProducts } from './sale-products'
import { saleReminders } from './sale-reminders'

interface WantedReminder {
  landing: SaleLanding
  slot: SaleSlot
  /** The list that the deal stands in, and its place there. */
  products: SaleProducts
  product: SaleProduct
  position: number
}

/**
 * Puts a coming deal into the phone's calendar. Once it stands there, the deal counts as saved, wherever the buyer has
 * scrolled or gone meanwhile. The second of two quick taps does nothing.
 */
export async function remindOfProduct(wanted: WantedReminder): Promise<void> {
  await taps.throttle(async () => {
    const { landing, slot, products, product, position } = wanted
    if (saleReminders.has(slot.id, product.id) || isAwaited(product.id)) return
    trackingFirebaseEvent('deal_page_product_remind', {
      deal_type: landing.sale === 'flash' ? '0' : '4',
      percent_off: product.promotionPercent,
      current_remind_quantity: product.reminders,
      product_position: position,
    })
    asked.set(product.id, Date.now())
    const isAdded = await addToCalendar(wanted)
    asked.delete(product.id)
    if (saleReminders.has(slot.id, product.id)) return
    if (!isAdded) return showToast('Không thêm được vào lịch', { status: 'error' })
    saleReminders.add(slot.id, product.id)
    void remindOfDeal(product.id)
    products.update((state) => ({
      ...state,
      items: state.items.map((item) =>
        item.id === product.id ? { ...item, reminders: item.reminders + 1 } : item,
      ),
    }))
    if (!confirmed.has(landing))
      showToast('Chúng tôi sẽ gửi thông báo đến bạn 5 phút trước khi khung giờ diễn ra')
    confirmed.add(landing)
  })
}

async function addToCalendar({ landing: { sale, state }, slot, product }: WantedReminder): Promise<boolean> {
  const startAt = startOf(slot)
  if (startAt === undefined) return false
  const { slots } = state.session
  const next = slots[slots.findIndex(({ start }) => start === slot.start) + 1]
  const event = {
    title: `[Zorvo Flash Sale] ${product.name}`,
    description: saleAddress(sale, { slotId: `${slot.id ?? ''}`, fromItem: product.id }),
    startAt,
    endAt: (next && startOf(next)) ?? startAt + THREE_HOURS,
  }
  return (await addCalendarEvent('event', event)) !== undefined
}

/** Seconds since 1970. The service tells the country's time, wherever the phone is. */
function startOf({ start }: SaleSlot): number | undefined {
  const epoch = DateTime.parse(`${start}+07:00`)?.epoch
  return epoch === undefined ? undefined : epoch / 1000
}

const THREE_HOURS = 10_800
const taps = new Throttling(1000)
/** When the calendar was asked for the deals that it hasn't answered for yet. */
const asked = new Map<string, number>()
/** A calendar that is silent for long won't answer any more: then another tap counts. */
const isAwaited = (id: string) => Date.now() - (asked.get(id) ?? 0) < 10_000
/** They say only once that the buyer will be reminded. */
const confirmed = new WeakSet<SaleLanding>()
