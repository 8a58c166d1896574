import { parseWhole } from '@/platform/json/readers'
import { parseAddress } from '@/platform/navigation/address'
import { type PaymentEnd, undecided } from './payment'

/**
 * How a payment ended, as the address tells that a bank's or a partner's page has come to. Nothing while it goes on:
 * the first address often names the way back for a success among its parameters.
 */
export function endOfPage(url: string): PaymentEnd | undefined {
  const address = parseAddress(url)
  if (!address) return undefined
  const query = address.searchParams
  const told = query.get('error_code')
  if (told !== null) {
    const message = query.get('error_text') ?? ''
    const code = parseWhole(told)
    if (code === undefined) return { ...undecided, ...(message && { message }) }
    return { code: code || 1, message, subCode: query.get('error_subcode') ?? '' }
  }
  const plainValues = [...query.values()].filter((value) => !/[:/?=]/.test(value))
  const isPaid = [address.pathname, ...plainValues].some((text) => /(?<!un)success/i.test(text))
  return isPaid ? { code: 1, message: 'Thanh toán thành công' } : undefined
}
