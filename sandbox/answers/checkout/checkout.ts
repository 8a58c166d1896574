/*
 * Answers the checkout page and the saving of an order. Both requests go through the same
 * reckoning: the goods, the carrier's fee, the chosen insurances and the vouchers become signed
 * lines, and the total is the sum of those lines. The page gets the whole answer, while saving
 * takes only the total from it and hands that to placeOrder, which does remember the order. The
 * small helpers at the end are constants, so they may be used only once the module has loaded, as
 * the handlers do.
 */
import { getResponse, HttpResponse, http } from 'msw'
import type { JsonObject } from '@/platform/json/json-object'
import { readList, readMap, readText } from '@/platform/json/readers'
import { emoji, pictureHost } from '../../pictures'
import { addressesOfBuyer } from '../address/address-book'
import pictures from '../pictures'
import { bulkyRefusal, carriers, installmentBanks, payLater, payments, vouchers } from './offers'
import { cardKey, placeOrder } from './orders'

/*
 * The marketplace's checkout. As the real one, it keeps nothing: each answer is reckoned from what the request tells.
 * The shop decides what is sold: 5001 goods, 5002 e-vouchers, 5003 goods to a buyer without an address, 5004 goods for
 * which cash on delivery needs the code 1234.
 */

const products = [
  {
    product_id: 81,
    hash: 'sandbox-product',
    name: 'Bộ ấm trà men rạn 6 chén',
    price: '420000',
    final_price: '349000',
    qty: 1,
    is_valid: true,
    option_data: [
      { name: 'Màu', value: 'Xanh ngọc' },
      { name: 'Cỡ', value: 'Vừa' },
    ],
    image_resize: { image_100x100: emoji('teapot', { background: '#DDF5EA' }) },
    insurances: [
      {
        insurance_type: 1,
        premiums: 10_000,
        vat_fee_amount: 1000,
        qty: 1,
        total_amount: 11_000,
        insurance_code: 'ROI_VO',
      },
    ],
  },
  {
    product_id: 82,
    hash: 'sandbox-product-2',
    name: 'Khay gỗ tre',
    price: '59000',
    final_price: '59000',
    qty: 1,
    is_valid: true,
    image_resize: { image_100x100: emoji('bento-box', { background: '#FFF6D6' }) },
  },
]

/**
 * Prices are text, as in the goods above; sum turns them into numbers.
 */
const tickets = [
  {
    product_id: 91,
    hash: 'sandbox-ticket',
    name: 'Vé buffet tối cuối tuần',
    price: '399000',
    final_price: '299000',
    qty: 1,
    is_valid: true,
    image_resize: { image_100x100: emoji('admission-tickets', { background: '#E7EFFE' }) },
  },
]

/**
 * Describes each type of insurance once. The goods name it by the same insurance_type and code.
 */
const insurances = [
  { insurance_type: 1, code: 'ROI_VO', title: 'Bảo hiểm rơi vỡ', description: 'Đền 100% nếu vỡ khi giao' },
]

/**
 * The same block is sent whatever shop_id was asked; the special numbers change the goods, the
 * addresses and the code for cash, not this.
 */
const shop = {
  shop_id: 5001,
  external_id: '9001',
  name: 'Gốm Bát Tràng',
  telephone: '02437654321',
  logo: emoji('amphora', { background: '#FDEBE3' }),
}

/**
 * With nothing chosen, shop 5001 gives 349000 + 59000 for goods, 15000 for delivery and 5000 off
 * by the automatic voucher: 418000. Shop 5002 has no delivery line: 299000 - 5000 = 294000.
 */
function answer(body: JsonObject): JsonObject {
  const shopId = readText(body.shop_id)
  const isTicket = shopId === '5002'
  const current = readText(body.current_carrier) || 'ecom_shipping_standard'
  // An unknown carrier becomes an empty map, for which feeOf gives 0.
  const carrier = carriers.find(({ carrier_code }) => carrier_code === current) ?? {}
  const sent = readList(body.current_products).map(readMap)
  const goods: readonly JsonObject[] = isTicket ? tickets : products
  // The request's insurances win over the product's own, matched by hash, because only they carry
  // the buyer's is_selected. An empty list from the request is kept as well; just a missing one
  // falls back to the product's.
  const chosen = goods.map((product) => ({
    ...product,
    insurances: sent.find(({ hash }) => hash === product.hash)?.insurances ?? product.insurances ?? [],
  }))
  // The product's own insurances have no is_selected, so they are offered without being charged
  // until the request sends them back as selected.
  const insured = chosen
    .flatMap((product) => readList(product.insurances).map(readMap))
    .filter(({ is_selected }) => is_selected)
  const info = voucherInfo(readMap(body.current_voucher))
  // The delivery line stays for goods even when the fee is 0, but the insurance line appears only
  // when something is insured.
  const lines = [
    line('sub_total', 'Tổng tiền hàng', sum(goods, 'final_price')),
    ...(isTicket ? [] : [line('delivery_fee', 'Phí giao hàng', feeOf(carrier))]),
    ...(insured.length > 0 ? [line('insurance', 'Bảo hiểm', sum(insured, 'total_amount'))] : []),
    ...info.selected.map((voucher) => line('voucher', voucher.voucher_text, -voucher.voucher_value)),
  ]
  // Values are absolute amounts in text, so the sign must be multiplied back in. The floor keeps
  // vouchers from taking the total below zero.
  const total = Math.max(
    0,
    lines.reduce((all, { sign, value }) => all + sign * Number(value), 0),
  )
  const payment = readMap(body.current_payment_method)
  const addresses = addressesOfBuyer({ isNew: shopId === '5003' })
  // The id that was sent is kept without looking it up among the addresses. Without one the first
  // address is current, and the optional access covers an empty list.
  const addressId = readText(body.current_address_id) || readText(addresses[0]?.address_id)
  // A refusal also sets is_error and disable_save_order, yet the rest of the answer stays
  // complete, so the page can still be drawn.
  const errors = current === 'ecom_shipping_bulky' ? [bulkyRefusal] : []

  return {
    is_error: errors.length > 0,
    errors,
    data: {
      customer_data: {
        customer: { is_otp_phone: false, first_name: 'Mai', last_name: 'Nguyễn', telephone: '0901234567' },
        bad_buyer_info: { otp_cod: shopId === '5004' },
        client_info: { client_ip: '203.0.113.7' },
        customer_address: addresses,
        current_address_id: addressId,
        receive_email_info: isTicket ? { receive_email: 'mai.nguyen@example.com' } : null,
      },
      products_checkout: { products: chosen, product_hashes: body.product_hashes, insurances },
      shop_info: shop,
      shipping_info: isTicket
        ? null
        : {
            list_carrier: carriers,
            current_carrier: current,
            free_shipping_message: 'Mua thêm <b>92.000đ</b> để được miễn phí giao hàng',
            delivery_time_option_id: body.delivery_time_option_id ?? 0,
          },
      payment_info: {
        current_payment_data: payment.method
          ? { ...payments.find(isSameMethod(payment)), ...payment }
          : payments[0],
        grouped_payment_methods: { is_linked: true, show_payment: payments, paylater: payLater },
        message_hint: 'Giảm thêm <b>10.000đ</b> khi trả bằng ví Tirsel',
        installment_banks: installmentBanks,
      },
      total_info: { grand_total: String(total), total_detail: lines },
      voucher_info: info.written,
      customer_note: body.customer_note ?? '',
      disable_save_order: errors.length > 0,
      order_type: isTicket ? 3 : 1,
      is_hide_shipping_address_block: isTicket,
      is_hide_shipping_method_block: isTicket,
      ticket_info: isTicket ? { start_date: '1767200400', end_date: '1924966800' } : null,
      token_info: cardKey,
      installment_term_condition: {
        agree_label: 'Tôi đồng ý với <a href="zorvo://terms">điều khoản trả góp</a>',
        term_condition_title: 'Điều khoản trả góp',
        term_condition_content: '<p>Ngân hàng chuyển đơn hàng sang trả góp trong 7 ngày làm việc.</p>',
      },
      link_survey: 'https://zorvo.example/khao-sat',
    },
  }
}

/** Which vouchers the request brings, and what becomes of them. One is hidden: nobody has chosen it. */
function voucherInfo(current: JsonObject) {
  const removed = readText(current.old_voucher_code)
  const typed = readText(current.voucher_code)
  // Fills one of the three voucher slots. A typed code takes the slot if its type fits; otherwise
  // the slot keeps the code it had in the request. Typing SHOP20K thus changes the shop's slot and
  // leaves the shipping one alone.
  const brought = (key: string, kind: (type: string) => boolean) => {
    const wanted = vouchers.find(
      ({ voucher_code, voucher_type }) => voucher_code === typed && kind(voucher_type),
    )
    const code = wanted?.voucher_code ?? readText(readMap(current[key]).voucher_code)
    // The removed code is compared last, so it is dropped whether it was typed or kept. An unknown
    // code that was kept stays in its slot, with value 0 and an error message.
    if (!code || code === removed) return undefined
    const found = vouchers.find(({ voucher_code }) => voucher_code === code)
    return {
      voucher_code: code,
      voucher_text: found?.voucher_name ?? code,
      voucher_value: found?.value ?? 0,
      voucher_type: found?.voucher_type ?? '',
      error_message: found ? '' : `Mã ${code} không dùng được cho đơn hàng này`,
    }
  }
  // This code isn't in the list of vouchers, so brought can't find a value for it.
  const hidden = {
    voucher_code: 'TUDONG5K',
    voucher_text: 'Ưu đãi tự động',
    voucher_value: 5000,
    is_hidden: true,
  }
  const shipping = brought('shipping_voucher', (type) => type === 'shipping')
  const shopVoucher = brought('shop_voucher', (type) => type === 'voucher_shop')
  // Takes in each type that has no slot of its own, here "promotion" and "cashback_zorvo".
  const promotion = brought('promotion_voucher', (type) => !['shipping', 'voucher_shop'].includes(type))
  const isUnknown = typed && !vouchers.some(({ voucher_code }) => voucher_code === typed)
  const refused = { voucher_code: typed, voucher_value: 0, error_message: `Mã ${typed} không tồn tại` }
  // The page may send the hidden code back as its promotion. It must be recognised here, or it
  // would come out of brought as a code that can't be used.
  const isAutomatic = !promotion || promotion.voucher_code === hidden.voucher_code
  // An unknown typed code takes the platform's slot even if a promotion was kept there. With
  // GIAM30K instead, the hidden 5000 gives way to 30000: 408000 + 15000 - 30000 = 393000.
  const platform = isUnknown ? refused : isAutomatic ? hidden : promotion
  const selected = [shipping, platform, shopVoucher].filter((voucher) => voucher !== undefined)
  // Refused vouchers have value 0: they are left out of the lines of the total but remain in the
  // written slots, where their error message can be shown.
  return {
    selected: selected
      .filter(({ voucher_value }) => voucher_value > 0)
      .map((voucher) => ({ voucher_text: '', ...voucher })),
    written: {
      shipping_voucher: shipping ?? null,
      promotion_voucher: platform,
      shop_voucher: shopVoucher ?? null,
      voucher_wallet_list: vouchers,
      zorvo_voucher_unavailable: [
        {
          ...vouchers[1],
          voucher_code: 'GIAM99K',
          voucher_name: 'Giảm 99K',
          label_best_voucher: '',
          voucher_message: 'Mua thêm <b>591.000đ</b> để dùng mã',
        },
      ],
      shop_voucher_unavailable: null,
    },
  }
}

/**
 * The method alone isn't enough: "ecom_payment" stands for both the wallet and the bank transfer,
 * which differ in card_type. A missing card_type equals an empty one.
 */
const isSameMethod =
  ({ method, card_type }: JsonObject) =>
  (payment: JsonObject) =>
    payment.method === method && (payment.card_type ?? '') === (card_type ?? '')

/**
 * Splits a signed amount: -5000 becomes sign -1 and value "5000".
 */
const line = (field: string, label: string, amount: number) => ({
  field,
  label,
  sign: amount < 0 ? -1 : 1,
  value: String(Math.abs(amount)),
})

/**
 * The discount field is taken as the fee that remains, not as an amount to subtract: the standard
 * carrier costs 15000, and the evening one, which has no such field, 42000.
 */
const feeOf = ({ delivery_fee_discount, delivery_fee }: JsonObject) =>
  Number(delivery_fee_discount || delivery_fee || 0)

const sum = (items: readonly JsonObject[], key: string) =>
  items.reduce((all, item) => all + Number(item[key] ?? 0), 0)

export default [
  http.get(`${pictureHost}/packages/checkout/images/image_close_dialog_*`, async () => {
    const picture = emoji('shopping-bags', { width: 640, height: 360, background: '#fef2f2' })
    // Asks the sandbox's own picture handlers directly. If none of them answers, the request ends
    // as a network error.
    return (await getResponse(pictures, new Request(picture))) ?? HttpResponse.error()
  }),

  http.post<never, JsonObject>('https://checkout-api.*/checkout/info', async ({ request }) => {
    const body = await request.json()
    // Choosing this carrier makes the page's request itself fail, unlike the bulky one, whose
    // refusal comes inside a normal answer.
    if (body.current_carrier === 'ecom_shipping_down') return new HttpResponse('Bad gateway', { status: 502 })
    return HttpResponse.json(answer(body))
  }),

  http.post<never, JsonObject>('https://checkout-api.*/checkout/save-order', async ({ request }) => {
    const body = await request.json()
    const payment = readMap(body.current_payment_method)
    const needsCode = readText(body.shop_id) === '5004' && payment.method === 'cod_payment'
    // Comes before placeOrder, so a wrong or missing code leaves no order behind. Other payments
    // at this shop need no code.
    if (needsCode && body.otp_code !== '1234') {
      const message = 'Mã OTP đã hết hạn hoặc <b>không đúng</b>'
      return HttpResponse.json({ is_error: true, errors: [{ code: '410', message }] })
    }
    // The total is reckoned again from the request's choices, so the order gets the amount that
    // the page was shown for the same choices.
    const { data } = answer(body)
    return HttpResponse.json(placeOrder(payment, readText(readMap(readMap(data).total_info).grand_total)))
  }),
]
