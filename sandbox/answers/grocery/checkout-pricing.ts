/*
 * Turns one checkout request into the priced answer for the screen, together with the raw pieces
 * that an order is made from. Data runs one way: the lines give the goods' total, the voucher is
 * judged against it, points are capped by what the voucher leaves, and the grand total then
 * decides how the payment methods are offered. Gifts join the sum after the cap, so they don't
 * raise the points that can be spent. The same calculation serves both showing the checkout and
 * saving it, which keeps the two totals in step.
 */
import { formatCurrency, formatCurrencyD } from '@/platform/format/money'
import type { JsonObject } from '@/platform/json/json-object'
import { readBool, readInt, readList, readMap, readText } from '@/platform/json/readers'
import { buyer } from '../../host-state'
import { emoji } from '../../pictures'
import { rewardsFor } from './cart-rewards'
import { carriersFor, doorFee } from './checkout-delivery'
import { costOf, type Lines, lineOf, linesOf, sectionsOf } from './checkout-lines'
import { paymentIcons, paymentMethods, walletDetail } from './checkout-payments'
import { vouchersFor } from './checkout-vouchers'
import { deliveries, type SavingPack, savingPackOf } from './saving-packs'

/** What one point is worth. */
const pointValue = 100

/** The checkout for a request. The service keeps nothing: everything comes from the request and the buyer's cart. */
export async function priced(request: JsonObject) {
  const isFirst = readBool(request.is_first_load_checkout)
  const lines = linesOf(request)
  const reqPackage = readMap(request.req_package)
  // Goods only. Gifts, delivery and reductions stay out, because the voucher thresholds, the
  // points cap and the small-order message all go by this sum.
  const subTotal = lines.reduce((sum, { good, quantity }) => sum + costOf(good, quantity), 0)
  const { isD2d, station, carriers } = await carriersFor(request)
  // A payment type named in the request wins. Only a first load without one gets the preset below;
  // a later request without one is passed on as it came.
  const chosen = readMap(request.current_payment_method)
  // The last order was paid with the e-wallet.
  const asked =
    isFirst && chosen.payment_type === undefined ? { payment_type: 3, payment_method: 15 } : chosen
  // The vouchers see `asked` in place of the request's own method, since a voucher can depend on
  // the payment type. With the plain request, a first load would be judged without a type, and a
  // voucher tied to type 3 would be refused although the preset satisfies it.
  const { discount, info: voucher_info } = vouchersFor(
    { ...request, current_payment_method: asked },
    { subTotal, lines },
  )
  // Gifts are split off because they go into the sum and the product sections. The other reward
  // fields are spread at the end of `data`, where they would replace an earlier field of the same
  // name.
  const { gifts, ...rewards } = rewardsOf(request, lines)

  const fee = isD2d ? doorFee : 0
  // Counted in points, not money: no more than the buyer owns, and at most half of what the goods
  // cost after the voucher. With 250,000 of goods and 20,000 off, 230,000 / 100 / 2 allows 1,150
  // points. Rounding down keeps the cap a whole number.
  const mostPoints = Math.min(
    readInt(buyer.loyalty_point_total),
    Math.floor((subTotal - discount) / pointValue / 2),
  )
  // From here on the unit is money, as in the request. Under a cap of 1,150 points, a request for
  // 200,000 is cut to 115,000, while one for 50,000 stays as it is.
  const points = Math.min(readInt(request.req_glimro_amount), mostPoints * pointValue)
  const giftCost = gifts.reduce((sum, { final_price }) => sum + final_price, 0)
  // The lower bound of 0 keeps a negative total away from the payment methods and from the points
  // earned, which both work from this figure.
  const grandTotal = Math.max(0, subTotal + giftCost + fee - discount - points)
  const methods = paymentMethods(asked, grandTotal)
  // A method counts only if it is both selected and enabled. Otherwise an empty object takes its
  // place, so that reading `payment_title` further down gives undefined and doesn't throw.
  const payment = methods.find(({ is_selected, is_disable }) => is_selected && !is_disable) ?? {}
  const receiver = receiverOf(readMap(request.req_customer_info))
  const products = lines.map(lineOf)

  // The rows of `total_detail` add up to the grand total as long as that isn't held at 0: the
  // first row holds goods and gifts, delivery is added, voucher and points are taken off. The last
  // two appear only when they reduce something.
  const data = {
    customer_data: {
      customer: {
        customer_id: buyer.user_id,
        qelt_id: buyer.qelt_id,
        email: buyer.email,
        is_first_order: false,
      },
      req_customer_info: receiver,
      phone_error_message: '',
    },
    station_info: {
      station_code: station.code,
      station_name: station.name,
      station_phone: station.phone,
      full_address: station.full_address,
    },
    products_info: {
      delivery_products_info: sectionsOf(request, lines, gifts),
      products,
      total_price: String(subTotal),
      total_weight: '0',
      cabinet_type: '1',
      package_info: request.is_package ? packageInfo(savingPackOf(reqPackage.package_id)) : {},
    },
    is_package: readBool(request.is_package),
    payment_info: {
      current_payment_method: payment,
      old_payment_method: readMap(request.old_payment_method),
      show_payment_methods: methods,
      icon_payment_methods: paymentIcons,
      detail_payment_grelby_wallet: walletDetail(lines, grandTotal),
    },
    total_info: {
      sub_total: String(subTotal),
      grand_total: String(grandTotal),
      label_grand_total: 'Tổng thanh toán',
      extra_grand_total: 0,
      total_detail: [
        { label: `Tạm tính (${lines.length} sản phẩm)`, value: formatCurrencyD(subTotal + giftCost) },
        { label: 'Phí giao hàng', value: fee ? formatCurrencyD(fee) : 'Miễn phí' },
        ...(discount ? [{ label: 'Ưu đãi', value: `-${formatCurrencyD(discount)}`, is_voucher: true }] : []),
        ...(points ? [{ label: 'Điểm Glimro', value: `-${formatCurrencyD(points)}` }] : []),
        { label: 'Tích điểm', value: `+${Math.floor(grandTotal / 1000)}`, is_glimro: true },
      ],
    },
    tracking_info: { payment_method: payment.payment_title },
    tirsel_info: { is_linked: true, tirsel_id: 'T-100200', tirsel_token: buyer.tirsel_token },
    voucher_info,
    delivery_info: {
      is_d2d: isD2d,
      name: station.name,
      delivery_timestamp_selected: carriers.station.delivery_timestamp_selected,
      selected_delivery_timestamp: carriers.station.delivery_timestamp_selected,
      list_carrier: carriers,
      package_delivery_duration_note: packageDays(reqPackage),
    },
    ...(isD2d && { shipping_info: { is_d2d: true, shipping_fee: String(fee) } }),
    glimro_info: pointsInfo(lines, grandTotal, mostPoints, points),
    ignore_invalid_product: '-1',
    region_id: 1,
    info_messages: isD2d
      ? [
          {
            type: 'snackbar',
            priority: '1',
            message: 'Đơn giao tận nơi cần có người nhận.',
            snack_bar_type: 'info',
          },
        ]
      : [],
    errors: isD2d && subTotal < 100_000 ? [smallOrder] : [],
    is_from_repurchase: readBool(request.is_from_repurchase),
    is_from_onboarding: readBool(request.is_from_onboarding),
    customer_note: {
      updatable: true,
      note_hint: 'Ví dụ: gọi trước khi giao',
      note_tooltip: 'Bạn có thể nhắn điểm nhận hàng ở đây.',
      ...(request.customer_note !== undefined && {
        note: readMap(request.customer_note).note,
        is_reuse: readMap(request.customer_note).is_reuse,
      }),
    },
    message_hint: isD2d ? '' : 'Nhận tại điểm, <b>miễn phí giao hàng</b>.',
    ...rewards,
  }
  // The raw values travel beside `data` so that saving an order can use numbers and objects and
  // needn't read them back from formatted text.
  return { data, lines, grandTotal, payment, receiver, station, isD2d, subTotal, reqPackage }
}

/**
 * Derived from the return value, so a field added to or removed from `priced` reaches the code
 * that makes orders through the type checker.
 */
export type Priced = Awaited<ReturnType<typeof priced>>

/** The cart's rewards with what the buyer takes of them, as lines and as the checkout tells them. */
function rewardsOf(request: JsonObject, lines: Lines) {
  // Used twice: reshaped for the reward rules, which get `product_ids` under a second name, and
  // returned under `buy_a_give_b` so that the screen gets its choices back.
  const choices = readList(request.buy_a_give_b).map(readMap)
  const { rewards, configs } = rewardsFor({
    products: lines.map(({ good, quantity }) => ({
      product_id: good.product_id,
      price: good.final_price,
      quantity,
    })),
    list_selected: request.list_reward_selected,
    list_unreceived: request.list_reward_unreceived,
    promotion_product_selected: choices.map((choice) => ({
      ...choice,
      product_id_selected: choice.product_ids,
    })),
  })
  // Flattens the rewards to one entry per selected product and keeps the reward beside it, because
  // a gift line needs the reward's type and `config_id` too.
  const taken = rewards.flatMap((reward) =>
    reward.products.filter(({ is_selected }) => is_selected).map((product) => ({ reward, product })),
  )
  // A gift is charged at its subsidy price, in a quantity of one. Rewards of type 3 carry the
  // half-price label and are missing from the outer `rewards`, but `reward_info` still lists them.
  return {
    gifts: taken.map(({ reward, product }) => ({
      ...product,
      product_image: product.image,
      hash: `gift-${product.product_id}`,
      qty: '1',
      price: product.price,
      final_price: product.subsidy_price,
      is_reward: true,
      reward_type: reward.type === 3 ? '3' : '0',
      config_id: reward.config_id,
      promotion_product_label: reward.type === 3 ? 'Giảm 50%' : '',
    })),
    reward_info: {
      title: 'Ưu đãi của đơn hàng',
      see_more: 'Xem tất cả',
      list_message_suggest: [],
      rewards: rewards.map((reward) => ({
        ...reward,
        icon: emoji('wrapped-gift'),
        short_description: reward.promotion_title,
        message_suggest: reward.is_enabled && reward.type !== 3 ? '' : reward.promotion_title,
        products: reward.products.map((product) => ({ ...product, final_price: product.subsidy_price })),
      })),
      configs,
    },
    buy_a_give_b: choices,
    rewards: rewards.filter(({ type }) => type !== 3),
  }
}

/**
 * Two units meet here: `used` is money and `most` is points. With `used` at 50,000 the screen
 * shows 500 points. One point is earned for each full 1,000 paid, so 234,500 earns 234. The
 * figures per product are rounded down one by one from undiscounted costs, so their sum can differ
 * from the total.
 */
const pointsInfo = (lines: Lines, grandTotal: number, most: number, used: number) => ({
  glimro: {
    title_use: 'Dùng điểm Glimro',
    glimro_use: used / pointValue,
    glimro_use_string: formatCurrency(used / pointValue),
    glimro_money: formatCurrencyD(used),
    title_earn_glimro: 'Điểm nhận được',
    title_glimro_earn: 'Tổng điểm',
    total_glimro_earn: Math.floor(grandTotal / 1000),
    total_glimro_earn_string: formatCurrency(Math.floor(grandTotal / 1000)),
    info_glimro_earn_html: 'Điểm vào tài khoản sau khi bạn <b>nhận hàng</b>.',
    glimro_products: lines.map(({ good, quantity }) => ({
      product_name: good.product_name,
      product_image: good.image,
      total_price_html: formatCurrencyD(costOf(good, quantity)),
      glimro_html: `<b>+${Math.floor(costOf(good, quantity) / 1000)}</b>`,
    })),
  },
  glimro_discount: used,
  use_glimro_amount: used,
  glimro_max: most,
  glimro_max_string: formatCurrency(most),
  glimro_vnd_convert: pointValue,
  message_hide_use_glimro: most > 0 ? '' : 'Đơn hàng này chưa dùng được điểm.',
  glimro_benefit: { title: 'Glimro là gì?', content: '<p>Điểm thưởng cho mỗi đơn hàng, 1 điểm là 100đ.</p>' },
})

/**
 * Called only when the request is for a package. The prices are sent as text, and the delivery
 * count comes from the same constant as the packs themselves.
 */
const packageInfo = ({ id, name, saving, lines, originalPrice, finalPrice }: SavingPack) => ({
  package_id: id,
  package_title: name,
  product_text: `${lines.length} món mỗi lần nhận`,
  product_images: lines.map(({ good }) => good.image),
  percent_discount: `-${saving}%`,
  total_origin_price: String(originalPrice),
  total_final_price: String(finalPrice),
  package_description: [
    { icon: emoji('calendar'), text: `Nhận hàng ${deliveries} lần, vào ngày bạn chọn` },
    { icon: emoji('package'), text: 'Đổi ngày nhận trước 1 ngày' },
  ],
})

/**
 * Counts the chosen days without looking at them: three entries give "3 ngày", and an empty list
 * gives the prompt to choose.
 */
function packageDays({ req_lead_time_list }: JsonObject): string {
  const days = readList(req_lead_time_list).length
  return days > 0 ? `Đã chọn <b>${days} ngày</b> nhận hàng` : 'Chọn ngày nhận hàng'
}

/**
 * Name and phone fall back separately to the buyer's own, so a request with only a name keeps that
 * name and takes the buyer's phone. The id has no such fallback. The station fields repeat the
 * same two values.
 */
function receiverOf(sent: JsonObject): JsonObject {
  const { receiver_id, full_name, telephone } = sent
  const name = readText(full_name) || buyer.full_name
  const phone = readText(telephone) || buyer.phone
  return {
    receiver_id: readText(receiver_id),
    full_name: name,
    telephone: phone,
    full_name_for_station: name,
    telephone_for_station: phone,
  }
}

/**
 * A notice for door delivery when the goods cost less than 100,000 before reductions. It goes into
 * `errors`, but the priced answer is still returned in full.
 */
const smallOrder = {
  type: 'section_message',
  title: 'Đơn dưới 100.000đ',
  message: 'Đơn nhỏ giao tận nơi có thể đến muộn hơn.',
  detail_message: '<p>Các đơn từ <b>100.000đ</b> được xếp giao trước.</p>',
}
