/*
 * Keeps the placed orders in memory and answers what follows: the page after paying, and paying
 * again. Saving in the checkout and repaying both go through placeOrder, which stores an order as
 * unpaid. The result page then settles whether it is paid and stores that, and the repayment page
 * reads it. A number that isn't stored is judged by its last digit, and otherwise stands for a
 * shared sample order. Once stored, an order follows its own state instead of its digit.
 */
import { HttpResponse, http } from 'msw'
import type { JsonObject } from '@/platform/json/json-object'
import { readMap, readText } from '@/platform/json/readers'
import { emoji } from '../../pictures'
import { transactionData } from '../wallet/sample-order'

/*
 * The orders of the sandbox's buyer, as long as the page stands, and what becomes of them. Orders by other numbers exist
 * as well: they wait for their payment. Those that end in 1 have been paid, and those in 4 are unknown.
 */

interface Order {
  /** How it is paid: "cod_payment", "wallet", … */
  type: string
  /**
   * Digits in text, without separators, because it is turned into a number for the wallet and for
   * display.
   */
  total: string
  /**
   * False when placed, also when an older order is taken up again; result is what turns it true.
   */
  isPaid: boolean
}

/**
 * Keyed by the order's number as text. Entries are replaced but not removed, and the size of the
 * map gives the next number.
 */
const orders = new Map<string, Order>()

/** Where each method is paid; one without an entry is paid later, or in the e-wallet. */
const payments: Record<string, JsonObject> = {
  zalopay_payment: { payment_id: 'ZP-0001', zalo_pay_app_id: '2554' },
  momo_wallet: { payment_url: 'momo://pay?order=MM0001' },
  installment_payment: { payment_url: 'https://zorvo.example/pay/installments' },
  credit_card: { payment_url: 'https://zorvo.example/pay/card' },
  paylater_payment: { payment_url: 'https://zorvo.example/pay/later' },
}

/**
 * What the e-wallet needs to take a payment. The number and the total must be those of the stored
 * order, as the wallet's data is made from them.
 */
const inWallet = (OrderCode: string, total: string): JsonObject => ({
  merchant_token: 'sandbox-merchant',
  deep_link: 'zorvo://purchase_with_wallet',
  TransactionId: 'TX-0001',
  TransactionData: transactionData({ OrderCode, TotalAmount: Number(total) }),
  FormData: 'sandbox-form',
})

/** Places an order, or takes up an older one: the answer says how it is paid. */
export function placeOrder(payment: JsonObject, total: string, number = nextNumber()): JsonObject {
  // "ecom_payment" covers several ways to pay, so its card_type becomes the order's type: the
  // wallet is stored as "wallet", while cash stays "cod_payment".
  const method = readText(payment.method)
  const type = method === 'ecom_payment' ? readText(payment.card_type) : method
  // An older number is overwritten with the new way to pay and is unpaid again until its result is
  // asked for.
  orders.set(number, { type, total, isPaid: false })
  // Cash and bank transfer have no entry among the payments; spreading undefined adds nothing, so
  // their answers tell only the type.
  return {
    is_error: false,
    errors: [],
    increment_id: number,
    payment_type: type,
    order_status: 1,
    ...(type === 'wallet' || type === 'combined_payment' ? inWallet(number, total) : payments[type]),
  }
}

/**
 * The first order is 7100000001 if nothing is stored yet. Numbers from elsewhere that were stored
 * by result or by repaying count as well, so the series can skip. It is called before the new
 * order is stored.
 */
const nextNumber = () => String(7_100_000_001 + orders.size)

/**
 * Stands in for numbers that aren't stored. It is shared, so callers copy it rather than change
 * it.
 */
const open: Order = { type: 'wallet', total: '379000', isPaid: false }

const shop = { shop_id: 5001, name: 'Gốm Bát Tràng', logo: emoji('amphora', { background: '#FDEBE3' }) }

/**
 * The result page shows the first two, the repayment page all three.
 */
const goods = [
  { id: 81, name: 'Bộ ấm trà men rạn 6 chén', image: emoji('teapot', { background: '#DDF5EA' }) },
  { id: 82, name: 'Khay gỗ tre', image: emoji('bento-box', { background: '#FFF6D6' }) },
  { id: 83, name: 'Hộp trà sen Tây Hồ', image: emoji('teacup-without-handle', { background: '#E7EFFE' }) },
]

/**
 * Answers the page after paying, and settles the order's state on the way, so it must run for a
 * payment to count.
 */
function result(number: string, code: string): JsonObject {
  // The map is asked again below, before the order is stored: the first placed order is
  // 7100000001, and its final 1 must not make it paid.
  const order = orders.get(number) ?? open
  // The wallets tell 1; a page on the web has told the service itself.
  const wasPaid = !orders.has(number) && number.endsWith('1')
  // An order stays paid once it was. Methods with a payment_url count as paid when this page is
  // reached; ZaloPay and the wallet need the code 1. The empty map is needed because "in" throws
  // on undefined, as for cash.
  const isPaid = order.isPaid || wasPaid || code === '1' || 'payment_url' in (payments[order.type] ?? {})
  // Storing the outcome keeps the order paid when the page is opened again without the code. It
  // also makes a foreign number known, so its last digit no longer counts.
  orders.set(number, { ...order, isPaid })
  const isTransfer = order.type === 'bank_transfer'
  // Placed is wider than paid: cash and transfers succeed at once, though isPaid may remain false.
  const isPlaced = isPaid || order.type === 'cod_payment' || isTransfer
  // Vietnamese grouping uses dots: "379000" becomes 379.000đ.
  const total = `<b>${Number(order.total).toLocaleString('vi-VN')}đ</b>`
  return {
    increment_id: number,
    actions: [
      { label: 'Tiếp tục mua sắm', action: 'https://zorvo.example/' },
      isPlaced
        ? { label: 'Chi tiết đơn hàng', action: `sales/order/view/order_nr/${number}` }
        : { label: 'Thanh toán lại', action: 'is_repayment' },
    ],
    tracking_data: { ecommerce_data: { order_status: isPlaced ? 'success' : 'fail' } },
    order_payment_info: {
      logo_order: emoji(isPlaced ? 'party-popper' : 'hourglass-not-done', {
        width: 375,
        height: 210,
        background: '#FEF2F2',
      }),
      title_payment: isPlaced ? 'Đặt hàng thành công' : 'Đơn hàng chưa được thanh toán',
      message_payment: isPlaced
        ? 'Cảm ơn bạn đã mua sắm tại Zorvo. <a href="zorvo://orders">Xem các đơn hàng</a>'
        : 'Bạn vui lòng thanh toán trong <b>24 giờ</b> để shop giao hàng.',
      label_order_code: 'Mã đơn hàng',
      value_order_code: `<b>${number}</b>`,
      label_payment_method: 'Phương thức thanh toán',
      value_payment_method:
        order.type === 'cod_payment' ? 'Tiền mặt' : isTransfer ? 'Chuyển khoản' : 'Trực tuyến',
      label_grand_total: 'Tổng thanh toán',
      value_grand_total: total,
      ...(isTransfer && {
        bank_transfer_info: {
          title_transfer: 'Chuyển khoản trong <b>24 giờ</b>',
          bank_logo: emoji('bank', { width: 48 }),
          label_bank_name: 'Ngân hàng',
          bank_name: 'Ngân hàng Sao Mai',
          label_owner_account: 'Chủ tài khoản',
          owner_account_name: 'CÔNG TY ZORVO',
          label_bank_account: 'Số tài khoản',
          bank_account: '<b>0011 2233 4455</b>',
          label_grand_total: 'Số tiền',
          value_grand_total: total,
          label_transfer_content: 'Nội dung',
          transfer_content: `ZORVO &amp;amp; ${number}`,
          label_guide_confirm: 'Bạn đã chuyển khoản?',
          value_guide_confirm: 'Gửi ảnh biên lai cho <a href="zorvo://care">bộ phận hỗ trợ</a>.',
        },
      }),
    },
    order_shop_product_info: [
      {
        shop_id: shop.shop_id,
        shop_name: shop.name,
        shop_logo: shop.logo,
        delivery_duration: 'Nhận hàng từ thứ Năm đến thứ Bảy',
        products: goods.slice(0, 2).map(({ id, name, image }) => ({
          product_id: id,
          product_name: name,
          product_image: image,
          product_attribute: 'Màu: <b>Xanh ngọc</b>',
        })),
      },
      { shop_id: 5009, shop_name: 'Trà Tây Hồ', products: [] },
    ],
  }
}

/**
 * The keys are last digits. Other digits find nothing, which means no refusal.
 */
const refusals: Partial<Record<string, JsonObject>> = {
  1: { code: '201', message: 'Đơn hàng này <b>đã được thanh toán</b>.' },
  4: { code: '404', message: 'Không tìm thấy đơn hàng.' },
}

/** Orders that end in 2 were paid by a card that has expired since. */
function repayment(number: string, card: JsonObject): JsonObject {
  const isPaid = orders.get(number)?.isPaid
  // A stored order that is paid gets the refusal for 1 whatever its number ends in.
  const refusal = refusals[isPaid ? 1 : number.slice(-1)]
  // The digit alone refuses only numbers that aren't stored. Thus 7100000001, placed but unpaid,
  // finds the refusal for 1 and still goes on.
  if (refusal && (isPaid || !orders.has(number)))
    return { increment_id: 0, is_error: true, errors: [refusal] }
  const { type, total } = orders.get(number) ?? open
  // Holds until the request brings a new card: number 12 first answers with an error and asks for
  // a card, then accepts it once card_one_click_id is there.
  const needsCard = number.endsWith('2') && !orders.has(number) && !card.card_one_click_id
  return {
    increment_id: Number(number),
    is_error: needsCard,
    errors: [],
    order_type: 1,
    delivery_info: {
      delivery_address: {
        first_name: 'Nguyễn',
        last_name: 'Thị Mai',
        telephone: '0901234567',
        address_type_text: 'Nhà riêng',
        full_address: '214 Kim Mã, Phường Kim Mã, Quận Ba Đình, Hà Nội',
      },
    },
    payment_info: {
      current_payment_data: card.card_one_click_id
        ? { method: 'ecom_payment', card_type: 'credit_card', card_id: card.card_one_click_id }
        : { method: 'ecom_payment', card_type: type },
      payment_method_logo: emoji('credit-card', { width: 48 }),
      payment_method_detail: readText(card.card_mask) || 'Ví Tirsel',
      require_add_new_card: needsCard,
      is_linked_tirsel_wallet: true,
      token_info: cardKey,
      ...(needsCard && {
        error: {
          message: 'Thẻ <b>•••• 1111</b> đã hết hạn.',
          error_actions: [{ label: 'Nhập thẻ khác', action: 'add-new-card' }],
        },
      }),
    },
    shop_products: [
      {
        shop_info: shop,
        products: goods.map(({ id, name, image }) => ({
          product_id: id,
          name,
          image,
          qty: 1,
          option_data: [{ name: 'Màu', value: 'Xanh ngọc' }],
        })),
      },
    ],
    total_info: {
      grand_total: total,
      total_detail: [
        { field: 'sub_total', label: 'Tổng tiền hàng', sign: 1, value: total },
        { field: 'grand_total', label: '<b>Tổng thanh toán</b>', sign: 1, value: total },
      ],
    },
  }
}

/** With what cards are encrypted for the e-wallet's token service. */
export const cardKey = {
  random_string: 'sandbox-card-key-24bytes',
  hash_key: 'sandbox-hash-key',
  merchant_id: '77',
  account_merchant_id: '78',
  customer_id: '100200',
  tirsel_token: 'sandbox-wallet-token',
}

export default [
  http.get('https://checkout-api.*/checkout/success/:number', ({ params, request }) => {
    // A missing code becomes empty text, which doesn't count as paid.
    const code = new URL(request.url).searchParams.get('code') ?? ''
    return HttpResponse.json(result(String(params.number), code))
  }),

  http.post<never, JsonObject>(
    'https://checkout-api.*/checkout/orders/repayment-info',
    async ({ request }) => {
      // String below makes the same key of a number and of text, which matters because repayment
      // answers with a number.
      const { increment_id, new_card_info } = await request.json()
      return HttpResponse.json(repayment(String(increment_id), readMap(new_card_info)))
    },
  ),

  http.post<never, JsonObject>('https://checkout-api.*/checkout/orders/repay', async ({ request }) => {
    const { increment_id, current_payment_data } = await request.json()
    const number = String(increment_id)
    // The amount comes from the stored order, not from the request; a number that isn't stored
    // costs 379000.
    const { total } = orders.get(number) ?? open
    return HttpResponse.json(placeOrder(readMap(current_payment_data), total, number))
  }),

  http.post('https://social.*/follow', () => HttpResponse.json({ followed: true })),

  http.post('*/bapi/customer/notification/check-display', () =>
    HttpResponse.json({
      result: {
        is_show: true,
        title: 'Đừng bỏ lỡ tin về đơn hàng',
        description: 'Bật thông báo để biết khi nào hàng đến.',
        label_positive: 'Bật thông báo',
        label_negative: 'Để sau',
      },
    }),
  ),
]
