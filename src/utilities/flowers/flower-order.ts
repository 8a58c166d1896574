import { parseAddress } from '@/platform/navigation/address'

/** What the buyer has put together in the florist's shop. Amounts are in đồng. */
export interface FlowerOrder {
  /** To be paid, after the florist's discount. */
  amount: number
  originalAmount: number
  discount: number
  billCode?: string | undefined
  productCode?: string | undefined
  productName?: string | undefined
  receiverName?: string | undefined
  receiverPhone?: string | undefined
  receiverAddress: string
  /** "2024-02-09" */
  deliverTime?: string | undefined
}

/** Addresses that the shop goes to when the buyer wants to pay. They hold the order, and are never loaded. */
export const paymentStep = '^https?://[^/?#]+/([^?#]*/)?paymentGateway'

export const isPaymentStep = (address: string): boolean => new RegExp(paymentStep, 'i').test(address)

/** The order in such an address; nothing if it doesn't say what is to be paid. */
export function orderIn(address: string): FlowerOrder | undefined {
  const query = parseAddress(address)?.searchParams
  const textOf = (name: string) => {
    const value = query?.get(name)
    return value == null ? undefined : decodedAgain(value)
  }
  const amount = amountIn(textOf('amount'))
  const discount = amountIn(textOf('discount') || '0')
  if (!amount || discount === undefined) return undefined
  return {
    amount,
    originalAmount: amount + discount,
    discount,
    billCode: textOf('bill_code'),
    productCode: textOf('product_code'),
    productName: textOf('product_name'),
    receiverName: textOf('receiver_name'),
    receiverPhone: textOf('receiver_phone'),
    receiverAddress: ['receiver_add', 'receiver_add_district', 'receiver_add_province']
      .map((part) => textOf(part) ?? '')
      .join(', '),
    deliverTime: textOf('deliver_time'),
  }
}

const amountIn = (text = '') => (/^\d+(\.\d+)?$/.test(text) ? Number(text) : undefined)

/** The shop encodes some values twice. What people type has spaces or accents, which no encoded text has. */
function decodedAgain(value: string): string {
  if (!/%[\da-f]{2}/i.test(value) || !/^[!-~]+$/.test(value)) return value
  try {
    return decodeURIComponent(value.replaceAll('+', ' '))
  } catch {
    return value
  }
}
