import { redeemPayment } from '@/common/redeem/redeem-payment'
import { trackingDigitalCategory } from '@/common/tracking/digital-goods/digital-tracking'
import {
  getProductUrl,
  trackingCategoryView,
  trackingProductView,
} from '@/common/tracking/digital-goods/net-core-tracking'
import { getCouponType } from '@/common/tracking/digital-goods/payment-names'
import { logEvent } from '@/common/tracking/digital-goods/tracking-delegate'
import { todd_MM_yyyy, toddMMyyyy } from '@/platform/format/date-texts'
import { formatCurrency, normalizePrice } from '@/platform/format/money'
import { setting } from '@/platform/settings/setting'
import type { Category } from '../base/catalogue/category'
import type { Seat, TakenSeat } from './seat'
import type { Train, Wagon } from './train'
import type { TrainOrder, TrainSearch, TrainTrip } from './train-order'

/* What the trackers hear of trains. */

export function trackHome({ id = '', link }: Category, { href, searchParams }: URL): void {
  trackingDigitalCategory(id, href)
  trackingCategoryView({ id, ...(link && { link }) }, searchParams.get('ref') ?? '')
}

export const trackSearch = (search: TrainSearch) => logEvent('digital_train_searchtrain', searchFacts(search))

/** A train was tapped, the first of the list at 0. */
export const trackTrain = (index: number, isRoundTrip: boolean) =>
  logEvent('digital_train_selecttrain', { position: index + 1, round_trip: isRoundTrip })

/** Seats are held; the first of them is told. */
export const trackSeat = (seat: TakenSeat | undefined) =>
  logEvent('digital_train_selectseat', seatFacts(seat))

/** The buyer goes on from the held seats to the passengers. */
export const trackJourney = ({ search, departure }: TrainOrder) =>
  logEvent('digital_train_selectseat', { ...searchFacts(search), ...seatFacts(departure.seats[0]) })

/** The lowest prices of the first wagon that was shown last, in thousands of đồng; other wagons tell them, too. */
let lowest = { price: 0, before: 0 }

/** The seats of a wagon have come. */
export function trackSeats({ search }: TrainTrip, train: Train, wagon: Wagon, seats: readonly Seat[]): void {
  if (wagon.number === 1 && seats.length > 0) {
    lowest = {
      price: Math.min(...seats.map(({ price }) => price)),
      before: Math.min(...seats.map(({ priceBefore = 0 }) => priceBefore)),
    }
  }
  const tickets = search.passengers * (search.return ? 2 : 1)
  trackingProductView({
    item_category: search.category.id ?? 'none',
    provider: 'DSVN',
    amount: normalizePrice(lowest.before) * tickets,
    price_before_promo: normalizePrice(lowest.before),
    price: normalizePrice(lowest.price),
    round_trip: search.return ? 'Yes' : 'No',
    departure: train.fromCode ?? 'none',
    arrival: train.toCode ?? 'none',
    departure_date: todd_MM_yyyy(search.departure),
    return_date: todd_MM_yyyy(search.return) || 'none',
    international: 'No',
    class: wagon.description ?? 'none',
    product_img_src: trainPicture,
    product_url: trainUrl(search, train.fromCode, train.toCode),
  })
}

/** The picture that the trackers get for every train. */
export const trainPicture = setting('pictures.trains', 'https://static.zorvo.example/trains/trains.png')

/** Where a search is found on the web. */
export const trainUrl = (search: TrainSearch, from = '', to = '') =>
  getProductUrl('/tien-ich/ve-tau/', {
    ngaydi: toddMMyyyy(search.departure),
    ngayve: toddMMyyyy(search.return),
    diemdi: from,
    diemden: to,
    sl: String(search.passengers),
  })

function searchFacts({ from, to, departure, return: wayBack, passengers }: TrainSearch) {
  const couponCode = redeemPayment.state.couponCode || 'none'
  return {
    depart: from.code,
    arrival: to.code,
    depart_date: toddMMyyyy(departure),
    round_trip: wayBack !== undefined,
    quantities: passengers,
    coupon_code: couponCode,
    coupon_type: getCouponType(couponCode),
    ...(wayBack && { return_date: toddMMyyyy(wayBack) }),
  }
}

const seatFacts = (taken: TakenSeat | undefined) => ({
  seat_type: taken?.seat.type,
  carriage: taken?.wagon.name,
  seatcode: taken?.seat.number,
  price: taken?.seat.collected && formatCurrency(normalizePrice(taken.seat.collected)),
})
