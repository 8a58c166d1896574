/*
 * Builds the packs from the sample goods when the module loads and shapes them for lists and
 * orders. savingPack looks up each content, lowers its price and sums the lines; savingPackOf then
 * picks a finished pack by id, rowOfPack turns it into a list row, and deliveriesOn supplies the
 * dates for an order. Prices are text inside the goods and numbers in a pack's totals.
 */
import { CalendarDay } from '@/platform/format/calendar-day'
import { DateTime } from '@/platform/format/date-time'
import { formatCurrencyD } from '@/platform/format/money'
import type { JsonObject } from '@/platform/json/json-object'
import { emoji } from '../../pictures'
import { findGoods, type Good } from './goods'

/** Goods that are paid at once and come in four deliveries. */
export interface SavingPack {
  id: string
  name: string
  /** In percent. */
  saving: number
  /** The goods of all deliveries, at the pack's prices. */
  lines: readonly { good: Good; quantity: number }[]
  /**
   * What the same goods and quantities cost outside the pack.
   */
  originalPrice: number
  finalPrice: number
}

/**
 * Has to stand above savingPacks: savingPack reads it while that list is being built.
 */
export const deliveries = 4

export const savingPacks = [
  savingPack('1', 'Gói trứng sữa 4 tuần', 15, 'Trứng', 'Sữa tươi', 'Phô mai'),
  savingPack('2', 'Gói rau sạch mỗi sáng', 20, 'Bông cải', 'Cà rốt', 'Cà chua', 'Nấm rơm', 'Bắp ngọt'),
  savingPack('3', 'Gói trái cây cả nhà', 25, 'Táo', 'Chuối', 'Xoài'),
  savingPack('4', 'Gói hải sản cuối tuần', 12, 'Tôm thẻ', 'Mực ống', 'Cá hồi', 'Cua thịt'),
  savingPack('5', 'Gói bữa cơm gia đình', 10, 'Gạo thơm', 'Ba rọi'),
]

/** The first one for an id that the store doesn't have. */
export const savingPackOf = (id: unknown): SavingPack =>
  savingPacks.find((pack) => pack.id === id) ?? (savingPacks[0] as SavingPack)

/** What lists show of a pack. */
export const rowOfPack = ({
  id,
  name,
  saving,
  lines,
  originalPrice,
  finalPrice,
}: SavingPack): JsonObject => ({
  id,
  name,
  saving_icon: emoji('money-bag', { width: 32 }),
  saving_text: `Tiết kiệm ${saving}%`,
  product_images: lines.map(({ good }) => good.image),
  products: lines.map(({ good }) => ({ image: good.image, final_price: good.final_price })),
  product_text: `${lines.length} món mỗi lần nhận: ${lines.map(({ good }) => shortName(good)).join(', ')}`,
  original_price: String(originalPrice),
  final_price: String(finalPrice),
  promotion_percent: String(saving),
  receipt_infos: [
    { icon_url: emoji('package', { width: 32 }), text: `<b>${deliveries} lần nhận</b> trong 10 tuần` },
    { icon_url: emoji('calendar', { width: 32 }), text: 'Tự chọn ngày nhận hàng' },
  ],
  price_per_receipt: `Chỉ <b><font color="#EE2624">${formatCurrencyD(finalPrice / deliveries)}</font></b> mỗi lần nhận`,
  order_number: '',
  tracking_internal: { deeplink: `https://zorvo.example/grelby/goi-hoi-vien?package_id=${id}` },
})

/** What an order holds of a pack: its days in seconds, and the next of them in words. */
export function deliveriesOn(id: string, days: readonly number[]) {
  // The earliest day counts, whatever the order of the list. There must be at least one, since
  // Math.min of nothing is Infinity.
  const next = CalendarDay.inVietnam(new DateTime(Math.min(...days) * 1000))
  return { pack: { id, days }, deliveryText: `Lần tới: <b>${next.day}/${next.month}</b>` }
}

function savingPack(id: string, name: string, saving: number, ...contents: readonly string[]): SavingPack {
  // Takes the first match of each name; a name without a match adds no line. The good's current
  // final_price becomes the price to compare with, and the pack's own is rounded to whole
  // thousands: 59000 at 15 percent off is 50.15 thousand, so 50000.
  const lines = contents
    .flatMap((content) => findGoods(content).slice(0, 1))
    .map((good) => ({
      good: {
        ...good,
        price: good.final_price,
        final_price: String(Math.round((Number(good.final_price) * (100 - saving)) / 100_000) * 1000),
        promotion_percent: String(saving),
        promotion_info: {},
      },
      quantity: deliveries,
    }))
  // By now price holds the former final_price, so the two sums differ by what the pack saves.
  const sum = (price: 'price' | 'final_price') =>
    lines.reduce((total, { good, quantity }) => total + Number(good[price]) * quantity, 0)
  return { id, name, saving, lines, originalPrice: sum('price'), finalPrice: sum('final_price') }
}

/** "Trứng gà" of "Trứng gà tươi vỉ 10 quả". */
const shortName = ({ product_name }: Good): string => product_name.split(' ').slice(0, 2).join(' ')
