import { BaseOGResponse, type OGRefusal } from '@/grocery/core/og-client'
import { OGConfig } from '@/grocery/core/og-config'
import { ogHeaders } from '@/grocery/core/og-headers'
import { createClient, type HttpFailure } from '@/platform/http/client'
import { fail, ok } from '@/platform/result/result'

/**
 * The client of the checkout's services. Their code doesn't tell whether there is an answer: what the server has against
 * an order stands in the data. A "no" without any is a refusal, and so is a "yes".
 */
export const checkoutClient = createClient<OGRefusal>({
  base: OGConfig.OG_URL,
  headers: ogHeaders,
  timeout: 10_000,
  open(answer) {
    const envelope = BaseOGResponse.read(answer)
    if (Object.keys(envelope.data).length > 0) return ok(envelope.data)
    const { code, message } = envelope
    return fail({ kind: 'refused', code: String(code), message, answer, envelope })
  },
})

export type CheckoutFailure = HttpFailure | OGRefusal
