/*
 * Builds the list of payment methods that the sandbox checkout offers for an amount, next to a
 * fixed wallet balance. methodsFor sends its rows through one builder that fills in shared
 * defaults and then lays the row's own fields over them. payment.ts tests wallet orders against
 * the same balance, so the list and the order agree on what can be paid.
 */
import type { JsonObject } from '@/platform/json/json-object'
import { icon } from '../../pictures'

export const logo = (name: string, color = '#0F62FE') => icon(name, { color, width: 48 })

/** What the buyer has in the e-wallet. */
export const balance = 850_000

/**
 * Because more is spread last, a row's own status replaces the default object whole: the token row
 * ends up without isKYC and isLinked.
 */
const method = (
  type: string,
  paymentMethod: number,
  title: string,
  picture: string,
  more: JsonObject = {},
) => ({
  type,
  title,
  icon: logo(picture),
  iconDisable: logo(picture, '#A6A6B0'),
  paymentMethodId: `${type}-${paymentMethod}`,
  status: { isActive: true, isKYC: 1, isLinked: true },
  paymentMethod,
  dataPack: { source: type },
  ...more,
})

const note = (message: string, color = '#787878') => ({ description: [{ message, status: 1, color }] })

/** The ways to pay an amount. */
export function methodsFor(amount: number) {
  // An amount equal to the balance still passes: 850,000 is payable, while 850,001 disables the
  // wallet row and changes its note.
  const isShort = amount > balance
  return [
    method('wallet', 1, 'Ví Tirsel', 'wallet', {
      bankId: 0,
      info: { totalAmount: balance, mainAmount: '800000', cashbackAmount: '50000' },
      metadata: {
        ...note(isShort ? 'Số dư không đủ' : `Số dư: ${balance.toLocaleString('vi-VN')}đ`),
        isDisabled: isShort,
      },
    }),
    method('atm_linked', 2, 'Ngân hàng Sao •••• 1881', 'bank', { bankId: 5, cardToken: 'linked-1881' }),
    method('token', 3, '•••• •••• •••• 4242', 'credit-card', {
      bankId: 67,
      cardToken: 'card-4242',
      status: { isActive: true, passCVN: true, lastPayment: true },
    }),
    method('zalopay', 4, 'ZaloPay', 'device-mobile', { bankId: 101 }),
    method('momoa2a', 5, 'MoMo', 'piggy-bank', { bankId: 102 }),
    method('credit_card', 6, 'Thẻ tín dụng mới', 'credit-card', {
      metadata: { ...note('Đang bảo trì đến 22:00', '#EE2624'), isDisabled: true },
    }),
  ]
}
