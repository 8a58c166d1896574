/*
 * Holds the phone operators, their logos and a few past orders, and works out the goods of a newly
 * paid telco order. goods takes the kind of order from the URL and reads price and data or credit
 * out of the product code in the body. payment.ts merges the result into the order it stores and
 * lists the past orders after the new ones.
 */
import type { JsonObject } from '@/platform/json/json-object'
import { readInt, readText } from '@/platform/json/readers'
import { icon } from '../../pictures'

export const operators = [
  ['viettel', 'Viettel', '#EE0033'],
  ['mobifone', 'Mobifone', '#0F62FE'],
  ['vinaphone', 'VinaPhone', '#009EE0'],
  ['vietnamobile', 'Vietnamobile', '#EE6C0E'],
  ['gmobile', 'Gmobile', '#55BA78'],
] as const

/**
 * An operator that is not in the list gets the fallback blue instead of failing.
 */
export const logoOf = (operator: string) =>
  icon('cell-signal-full', {
    color: operators.find(([id]) => id === operator)?.[2] ?? '#0F62FE',
    width: 96,
  })

/**
 * Fields in more replace the derived ones: R3 would have product 'viettel-120' but carries
 * 'viettel-V120'.
 */
const order = (_id: string, category: string, provider: string, price: number, more: JsonObject) => ({
  _id,
  category,
  provider,
  providerName: operators.find(([id]) => id === provider)?.[1],
  providerImage: logoOf(provider),
  product: `${provider}-${price / 1000}`,
  pricePerItem: price,
  quantities: 1,
  ...more,
})

/** What the buyer ordered before. */
export const telcoOrders: readonly JsonObject[] = [
  order('R1', 'topup', 'viettel', 100_000, { phoneNumber: '0987654321', receiverName: 'Hoa' }),
  order('R2', 'topup', 'mobifone', 500_000, { phoneNumber: '0903111222' }),
  order('R3', 'topup-data', 'viettel', 120_000, {
    phoneNumber: '0987654321',
    product: 'viettel-V120',
    productGroup: { capacity: '60GB' },
  }),
  order('R4', 'scratch-card', 'viettel', 50_000, { quantities: 2 }),
]

/** What an order of credit, data or cards tells of its goods; nothing for others. */
export function goods(url: string, body: JsonObject): JsonObject {
  // The path segment before pay_process is the kind; anything other than topup is treated as a
  // card below.
  const kind = /topup\/v4\/(\w+)\/pay_process/.exec(url)?.[1]
  if (!kind) return {}
  const product = readText(body.card_id)
  const [, name = ''] = operators.find(([id]) => id === body.provider) ?? []
  const isData = /data|V\d|G\d/i.test(product)
  // Four results are possible: topup, topup-data, scratch-card and data-card. For instance,
  // 'viettel-V120' under topup gives topup-data.
  const category = `${kind === 'topup' ? 'topup' : isData ? 'data' : 'scratch'}${kind === 'topup' ? (isData ? '-data' : '') : '-card'}`
  const quantities = readInt(body.quantity) || 1
  // The digits of the code are the price in thousands: 'viettel-V120' costs 120,000, and a code
  // without digits counts as 50,000. Two cards of 50,000 then come to 97,000 in priceAfterPromo.
  const price = (readInt(product.replace(/\D/g, '')) || 50) * 1000
  return {
    category,
    categoryName: kind === 'topup' ? 'Nạp điện thoại' : 'Mã thẻ điện thoại',
    productName: `${name} ${price / 1000}.000đ`,
    provider: kind === 'topup' ? body.provider : name,
    providerName: name,
    providerImage: logoOf(readText(body.provider)),
    product,
    phoneNumber: body.phone,
    receiverName: body.receiver_name,
    quantities,
    pricePerItem: price,
    priceAfterPromo: price * quantities * 0.97,
    ...(kind === 'scratch_card' && {
      metadata: {
        cards: Array.from({ length: quantities }, (_, place) => ({
          telcoCode: body.provider,
          price,
          pin: `5123456789${10 + place}`,
          serial: `1000987654${10 + place}`,
          expiredDate: '31/12/2027',
        })),
      },
    }),
  }
}
