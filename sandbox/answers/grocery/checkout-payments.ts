import { formatCurrencyD } from '@/platform/format/money'
import type { JsonObject } from '@/platform/json/json-object'
import { readInt } from '@/platform/json/readers'
import { icon } from '../../pictures'

const blue = '#0F62FE'
const logo = (name: string, color = blue) => icon(name, { color, width: 48 })

/** What the buyer has in the grocery's own wallet. */
const balance = 60_000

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
    supported_banks: [
      {
        bank_id: 1,
        bank_code: 'SAO',
        app_name: 'Ngân hàng Sao',
        andr_packid: 'example.sao',
        logo_link: logo('star'),
      },
      {
        bank_id: 2,
        bank_code: 'SEN',
        app_name: 'Ngân hàng Sen',
        andr_packid: 'example.sen',
        logo_link: logo('flower-lotus'),
      },
    ],
  },
]

const codes = ['payment_type', 'payment_method', 'card_id'] as const

/** The methods for an amount; the one with the chosen codes is marked. */
export function paymentMethods(chosen: JsonObject, total: number): readonly JsonObject[] {
  return methods.map((method) => {
    const isSelected = codes.every((code) => readInt(method[code]) === readInt(chosen[code]))
    const missing = method.payment_type === 22 ? total - balance : 0
    return {
      ...method,
      is_selected: isSelected,
      bank_id: isSelected ? readInt(chosen.bank_id) : 0,
      ...(missing > 0 && {
        is_disable: true,
        error_message: `Số dư ${formatCurrencyD(balance)}, còn thiếu ${formatCurrencyD(missing)}.`,
        amount_missing: formatCurrencyD(missing),
        message_top_up: 'Nạp thêm',
        pop_up_message_top_up: [
          {
            title: 'Nạp bằng Ví Tirsel',
            icon: logo('wallet', '#EE2624'),
            sub_title: 'Tiền vào ví ngay',
            action: 'home',
          },
          {
            title: 'Nạp tại điểm nhận',
            icon: logo('storefront'),
            sub_title: 'Trả tiền mặt tại quầy',
            action: 'station',
          },
        ],
      }),
    }
  })
}

export const paymentIcons = ['credit-card', 'bank', 'device-mobile'].map((name) => logo(name))

/** What a saved order needs to be paid with a method. */
export function paymentOf(method: JsonObject, orderNumber: string): JsonObject {
  const payment = { payment_type: readInt(method.payment_type), payment_id: `payment-${orderNumber}` }
  if (payment.payment_type === 6) return { ...payment, zalo_pay_app_id: '2554' }
  if (payment.payment_type === 1 || payment.payment_type === 22) return { ...payment, is_skip_tirsel: true }
  return {
    ...payment,
    tirsel_token: 'sandbox-wallet-token',
    payment_data: `data-${orderNumber}`,
    payment_url: 'https://pay.tirsel.example/form',
    deep_link: `zorvo://wallet/pay?order=${orderNumber}`,
  }
}

export const isRefusedCard = (method: JsonObject): boolean => readInt(method.card_id) === 2
