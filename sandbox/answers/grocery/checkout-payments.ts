/*
 * Holds the sample payment methods and derives from them what the checkout shows and what a saved
 * order needs to be paid. paymentMethods() marks the chosen method and blocks the grocery's wallet
 * when its balance is too small, walletDetail() explains that shortfall, and paymentOf() builds
 * the payment data by type. The balance is read from the shared balances at each call, so a top-up
 * shows in the next answer.
 */
import { formatCurrencyD } from '@/platform/format/money'
import type { JsonObject } from '@/platform/json/json-object'
import { readInt } from '@/platform/json/readers'
import { icon } from '../../pictures'
import { transactionData } from '../wallet/sample-order'
import type { Good } from './goods'
import { balances } from './wallet'

const blue = '#0F62FE'
const logo = (name: string, color = blue) => icon(name, { color, width: 48 })

/**
 * Matched to the banks by place. This and logo() have to stand above methods, which uses both
 * while the module loads.
 */
const bankLogos = ['star', 'flower-lotus', 'plant', 'sun']

/**
 * The entries serve as templates: paymentMethods() copies them and adds the state of the request,
 * so no selection stays behind in this list.
 */
const methods: readonly JsonObject[] = [
  {
    payment_type: 3,
    payment_method: 15,
    payment_title: 'Ví Tirsel',
    logo: logo('wallet', '#EE2624'),
    is_linked: true,
  },
  { payment_type: 6, payment_method: 21, payment_title: 'ZaloPay', logo: logo('device-mobile') },
  {
    payment_type: 4,
    payment_method: 12,
    card_id: 4242,
    payment_title: 'Thẻ •••• 4242',
    logo: logo('credit-card'),
  },
  {
    payment_type: 4,
    payment_method: 12,
    card_id: 2,
    payment_title: 'Thẻ •••• 0002',
    logo: logo('credit-card', '#6F787E'),
    sub_title: 'Ngân hàng sẽ từ chối thẻ này',
  },
  { payment_type: 22, payment_method: 30, payment_title: 'Ví Grelby', logo: logo('piggy-bank', '#1C8717') },
  {
    payment_type: 1,
    payment_method: 1,
    payment_title: 'Tiền mặt khi nhận hàng',
    logo: logo('money', '#1C8717'),
  },
  {
    payment_type: 260,
    payment_method: 40,
    section_title: 'ỨNG DỤNG NGÂN HÀNG',
    payment_title: 'Ứng dụng ngân hàng',
    logo: logo('bank'),
    vnpay_popup: { title: 'Thanh toán nhanh bằng ứng dụng ngân hàng', image: logo('bank') },
    supported_banks: ['SAO', 'SEN', 'TRE', 'NẮNG'].map((bank_code, place) => ({
      bank_id: place + 1,
      bank_code,
      app_name: `Ngân hàng ${bank_code}`,
      andr_packid: `example.bank${place + 1}`,
      logo_link: logo(bankLogos[place] ?? 'bank'),
    })),
  },
]

/**
 * card_id is needed because the two cards share payment_type 4 and payment_method 12 and differ in
 * nothing else that the request could name.
 */
const codes = ['payment_type', 'payment_method', 'card_id'] as const

/** The methods for an amount; the one with the chosen codes is marked. */
export function paymentMethods(chosen: JsonObject, total: number): readonly JsonObject[] {
  return methods.map((method) => {
    const isSelected = codes.every((code) => readInt(method[code]) === readInt(chosen[code]))
    // Only the grocery's wallet can fall short. With a balance of 50,000 and a total of 80,000,
    // 30,000 is missing and the method is disabled with three ways to top up. A total equal to the
    // balance leaves 0 missing, and the method stays open.
    const missing = method.payment_type === 22 ? total - balances.main : 0
    return {
      ...method,
      is_selected: isSelected,
      bank_id: isSelected ? readInt(chosen.bank_id) : 0,
      ...(missing > 0 && {
        is_disable: true,
        error_message: `Số dư ${formatCurrencyD(balances.main)}, còn thiếu ${formatCurrencyD(missing)}.`,
        amount_missing: formatCurrencyD(missing),
        message_top_up: 'Nạp thêm',
        pop_up_message_top_up: [
          {
            title: 'Nạp bằng Ví Tirsel',
            icon: logo('wallet', '#EE2624'),
            sub_title: 'Tiền vào ví ngay',
            action: 'top-up-grelby-wallet-online',
          },
          {
            title: 'Nạp tại nhà',
            icon: logo('house'),
            sub_title: 'Nhân viên đến thu tiền mặt',
            action: 'top-up-grelby-wallet-home',
          },
          {
            title: 'Nạp tại điểm nhận',
            icon: logo('storefront'),
            sub_title: 'Trả tiền mặt tại quầy',
            action: 'top-up-grelby-wallet-station',
          },
        ],
      }),
    }
  })
}

/** Why the grocery's wallet can't pay the whole order. */
export const walletDetail = (lines: readonly { good: Good; quantity: number }[], total: number) => ({
  title: 'Chi tiết thanh toán',
  top_message_html: `Ví Grelby còn <b>${formatCurrencyD(balances.main)}</b>, chưa đủ cho đơn hàng này.`,
  products_detail: {
    title: 'Sản phẩm trong đơn',
    products: lines.map(({ good, quantity }) => ({
      product_name: good.product_name,
      product_image: good.image,
      price: formatCurrencyD(readInt(good.final_price)),
      detail: `Số lượng: <strong>${quantity}</strong>`,
    })),
  },
  total_detail: [
    { label: 'Tổng thanh toán', value: `<b>${formatCurrencyD(total)}</b>` },
    { label: 'Số dư Ví Grelby', value: formatCurrencyD(balances.main) },
    { label: '<b>Cần nạp thêm</b>', value: `<b>${formatCurrencyD(Math.max(0, total - balances.main))}</b>` },
  ],
})

export const paymentIcons = ['credit-card', 'bank', 'device-mobile'].map((name) => logo(name))

/** What a saved order needs to be paid with a method. */
export function paymentOf(method: JsonObject, orderNumber: string, total: number): JsonObject {
  // The id follows from the order number alone, so paying the same order again, even with another
  // method, gives the same payment_id.
  const payment = { payment_type: readInt(method.payment_type), payment_id: `payment-${orderNumber}` }
  if (payment.payment_type === 6) return { ...payment, zalo_pay_app_id: '2554' }
  // Cash and the grocery's wallet need no payment step outside, so they get the skip flag and no
  // token or address. Cards, the linked wallet and the bank apps fall through to the full set
  // below.
  if (payment.payment_type === 1 || payment.payment_type === 22) return { ...payment, is_skip_tirsel: true }
  return {
    ...payment,
    tirsel_token: 'sandbox-wallet-token',
    payment_data: transactionData({ OrderCode: orderNumber, TotalAmount: total }),
    payment_url: 'https://pay.tirsel.example/form',
    deep_link: `zorvo://wallet/pay?order=${orderNumber}`,
  }
}

/**
 * Goes by card_id alone, which has to match the card in methods whose subtitle announces the
 * refusal.
 */
export const isRefusedCard = (method: JsonObject): boolean => readInt(method.card_id) === 2
