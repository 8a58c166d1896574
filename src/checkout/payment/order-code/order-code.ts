import { checkoutClient } from '@/checkout/base/checkout-client'
import { currentAddress } from '@/checkout/base/checkout-model'
import { checkout } from '@/checkout/base/checkout-session'
import { text } from '@/platform/json/fields'
import { parseWhole } from '@/platform/json/readers'
import { record } from '@/platform/json/record'

/** The phone that gets the code. */
export const phoneOf = ({ model } = checkout.state): string =>
  (model && currentAddress(model)?.telephone) ?? ''

/** Has a code sent; answers why it wasn't, or nothing. */
export async function sendOrderCode(): Promise<string> {
  const shopId = checkout.state.model?.shop.externalId ?? ''
  const telephone = phoneOf()
  const body = {
    ...(shopId && { merchant_external_id: parseWhole(shopId) ?? shopId }),
    ...(telephone && { telephone }),
  }
  const answer = await checkoutClient.post('cod-otp', body, { as: CodeAnswer })
  if (!answer.ok) return answer.failure.kind === 'cancelled' ? '' : failure
  return answer.value.status === '1' ? '' : answer.value.message || failure
}

const failure = 'Có lỗi xảy ra'

const CodeAnswer = record({ status: text(), message: text() })
