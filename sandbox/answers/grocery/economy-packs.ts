/*
 * Answers the saving pack requests through msw: tabs, packs on sale, packs bought, one pack's
 * detail and a change of delivery days. What is sold comes from savingPacks, and what was bought
 * comes from the shared orders, filtered by bought(). The builders spread rowOfPack first and lay
 * their own fields over it, so that order matters. Changed days are written into the shared order
 * itself, and later answers read them from there.
 */
import { http } from 'msw'
import type { JsonObject } from '@/platform/json/json-object'
import { readInt, readList, readMap, readText } from '@/platform/json/readers'
import { emoji, icon } from '../../pictures'
import { ogAnswer } from './core'
import { type Order, orderOf, orders } from './order-store'
import { addPackOrders } from './sample-orders'
import {
  deliveries,
  deliveriesOn,
  rowOfPack,
  type SavingPack,
  savingPackOf,
  savingPacks,
} from './saving-packs'

/*
 * Two packs have something in their way: for "Gói hải sản cuối tuần" the station is to be changed, and "Gói bữa cơm gia
 * đình" isn't sold any more.
 */

export default [
  http.get('*/api/v2/saving-campaigns/config', () =>
    ogAnswer({
      tabs: [
        { title: 'Gói đang bán', name: 'all', total_packages: String(savingPacks.length) },
        { title: 'Gói của bạn', name: 'purchased', total_packages: String(bought().length) },
      ],
      deep_link: 'https://zorvo.example/tin-tuc/goi-hoi-vien',
      initial_tab: 'all',
    }),
  ),
  http.get('*/api/v2/saving-campaigns', () =>
    ogAnswer({
      list: [
        section('Mỗi tuần một giỏ', 'Hàng tươi đến điểm nhận của bạn, bốn lần.', savingPacks.slice(0, 3)),
        section('Cho cả nhà', '', savingPacks.slice(3)),
      ],
    }),
  ),
  http.get('*/api/v2/saving-campaigns/bought-package', () =>
    ogAnswer({ list: bought().map(rowOfBought), empty_saving_packages: nothingBought }),
  ),
  http.get('*/api/v2/saving-packages/:id', ({ params, request }) => {
    // The query decides which view is given: with an order found, detailOf adds the buyer's parts,
    // and without one it adds the purchase steps.
    const order = orderOf(new URL(request.url).searchParams.get('order_number'))
    return ogAnswer(detailOf(savingPackOf(params.id), order))
  }),

  // Other changes are those of any order, and so is the answer.
  http.post('*/api/v1/order/update/:number', async ({ params, request }) => {
    // This handler returns nothing, so msw goes on to the next handler that matches. The body is
    // read from a clone because a request's body can be read just once, and the later handler
    // still needs it.
    const order = orderOf(params.number)
    const days = readList(readMap(await request.clone().json()).delivery_timestamp_list)
    // Orders without a pack and updates without dates are left alone. Object.assign changes the
    // stored order in place, which is how the new days reach the detail and the list of bought
    // packs.
    if (order?.pack && days.length > 0) Object.assign(order, deliveriesOn(order.pack.id, days.map(readInt)))
  }),
]

/**
 * Paid orders for a pack that weren't cancelled. Delivered ones stay in, so callers that mean a
 * running pack must also test isDelivered.
 */
function bought(): readonly Order[] {
  // Runs before orders is read, so the filter sees what it puts there. It runs again with each
  // call of bought(), which for a section means once per pack.
  addPackOrders()
  return orders.filter(({ pack, isPaid, isCancelled }) => pack && isPaid && !isCancelled)
}

/**
 * The name doubles as the id, so two sections need different names.
 */
const section = (name: string, description: string, packs: readonly SavingPack[]): JsonObject => ({
  id: name,
  region_id: '1',
  name,
  description,
  packages: packs.map((pack) => {
    // A pack is blocked while an order for it is still under way. Once that order is delivered,
    // both flags turn false and the pack can be chosen again.
    const isBought = bought().some((order) => order.pack?.id === pack.id && !order.isDelivered)
    return { ...rowOfPack(pack), is_bought: isBought, is_disable: isBought }
  }),
})

/**
 * Built from the order, not from the catalogue: the pack is looked up by the id the order holds,
 * and order_number leads back to the buyer's view of the detail.
 */
const rowOfBought = (order: Order): JsonObject => ({
  ...rowOfPack(savingPackOf(order.pack?.id)),
  is_bought: true,
  is_delivery_completed: order.isDelivered ?? false,
  order_number: order.number,
  receipt_infos: [receivedInfo(order)],
  price_per_receipt: '',
  tracking_internal: {},
})

/**
 * There are two states and no count in between. If deliveries is 4, the text says 4/4 after
 * delivery, and 0/4 followed by the order's deliveryText before it.
 */
const receivedInfo = ({ isDelivered, deliveryText }: Order): JsonObject => ({
  icon_url: emoji('package', { width: 32 }),
  text: isDelivered
    ? `Đã nhận <b>${deliveries}/${deliveries} lần</b>`
    : `Đã nhận <b>0/${deliveries} lần</b> · ${deliveryText}`,
})

/**
 * Serves both the shop view and the buyer's view. Spreading false adds no field, so the message
 * about a running pack appears just when no order was given and one is under way. The two popups
 * hang on the ids '4' and '5', which must keep matching the packs they are meant for.
 */
function detailOf(pack: SavingPack, order?: Order): JsonObject {
  const { id, lines, saving } = pack
  const isRunning = bought().some((one) => one.pack?.id === id && !one.isDelivered)
  return {
    ...rowOfPack(pack),
    header_background_colors: ['#FFE3D3', '#FFF6F0'],
    products: lines.map(({ good }) => ({ ...good, quantity_in_cart: '1' })),
    date_receipt_text: `${deliveries} ngày bạn chọn`,
    date_receipt_description: 'Cách nhau ít nhất 3 ngày',
    total_number_deliveries: String(deliveries),
    total_number_deliveries_text: `<b>${deliveries} lần nhận</b>, giảm ${saving}%`,
    total_days: '70',
    condition_of_uses: conditions,
    station_params: 'package=1',
    ...(order ? ownParts(order) : { steps }),
    ...(!order &&
      isRunning && { purchase_error_message: 'Bạn đang có gói này. Mời bạn nhận hết hàng trước nhé.' }),
    ...(id === '4' && { station_popup: stationPopup }),
    ...(id === '5' && { stop_selling_popup: stopSelling }),
  }
}

/**
 * The numbers count from 1 while the index counts from 0, so the first step is '1' and is the
 * active one.
 */
const steps = ['Chọn gói', 'Ngày nhận', 'Thanh toán'].map((text, at) => ({
  number: String(at + 1),
  text,
  is_active: at === 0,
}))

/** What only the buyer of a pack sees. */
function ownParts(order: Order): JsonObject {
  // An order without isDelivered counts as under way, which leaves receiver and station
  // changeable. The next date is the smallest of the pack's days, so these needn't be sorted: 300,
  // 100 and 200 give '100'.
  const { number, receiver, station, isDelivered = false, deliveryText, pack } = order
  return {
    is_bought: true,
    order_number: number,
    receipt_infos: [receivedInfo(order)],
    delivery_dates: pack?.days.map(String) ?? [],
    next_delivery_date: String(Math.min(...(pack?.days ?? []))),
    delivery_history: { text: 'Lịch sử', deep_link: `/grelby/thong-tin-don-hang?order_number=${number}` },
    order_info: {
      order_number: number,
      status_icon: emoji(isDelivered ? 'check-mark-button' : 'delivery-truck', { width: 32 }),
      status_text: isDelivered ? 'Đã nhận đủ' : '<font color="#0F62FE">Đang giao theo lịch</font>',
      deep_link: `/grelby/thong-tin-don-hang?order_number=${number}`,
    },
    next_delivery_info: {
      title: isDelivered ? 'Thông tin nhận hàng' : 'Lần nhận hàng tiếp theo',
      user_icon: icon('user', { color: '#6F787E', width: 32 }),
      user_name: readText(receiver.full_name),
      user_phone: readText(receiver.telephone),
      user_info_changable: !isDelivered,
      station_icon: icon('map-pin', { color: '#6F787E', width: 32 }),
      station_name: readText(station.name),
      station_code: readText(station.code),
      region_id: '1',
      open_time: 'Mở cửa <b>7:00 - 21:00</b> mỗi ngày',
      station_changable: !isDelivered,
      date_receipt_icon: icon('calendar-blank', { color: '#6F787E', width: 32 }),
      date_receipt_text: isDelivered ? '' : deliveryText,
    },
  }
}

/**
 * The ten weeks named here belong with total_days '70' in detailOf, so change both together.
 */
const conditions = `<ul>
  <li>Gói có giá trị trong <b>10 tuần</b> kể từ ngày thanh toán.</li>
  <li>Đổi ngày, điểm nhận hoặc người nhận trước 20 giờ của ngày hôm trước.</li>
  <li>Hàng không nhận trong ngày được hoàn tiền vào Ví Grelby.</li>
</ul>
<p>Xem thêm tại <a href="https://zorvo.example/tin-tuc/goi-hoi-vien">quy định của gói hội viên</a>.</p>`

const stationPopup = {
  title: 'Tủ mát sắp đầy',
  message: 'Hải sản cần <b>tủ mát</b>, mà điểm nhận của bạn sắp hết chỗ. Bạn đổi sang điểm khác nhé?',
  action: [
    { label: 'Đổi điểm nhận', value: 'change-station', position: '1', metadata: { cabinet_type: '3' } },
    { label: 'Vẫn tiếp tục', value: 'go-to-checkout', position: '2' },
  ],
}

const stopSelling = {
  is_show: true,
  title: 'Gói đã ngừng bán',
  description: 'Mời bạn chọn gói khác hoặc xem hàng tươi hôm nay.',
  button_text: 'Về trang chủ',
}

/**
 * Sent with each answer of the bought list, also when that list has entries.
 */
const nothingBought = {
  image: emoji('package', { width: 640, height: 360, background: '#FEF6F1' }),
  title: 'Bạn chưa có gói nào',
  description: 'Mua một lần, nhận hàng tươi nhiều lần với giá tốt hơn.',
  button_text: 'Xem gói đang bán',
}
