import { whileBuyerStays } from '@/common/session/buyer'
import { session } from '@/common/session/session'
import { createClient, type HttpFailure, type Refusal } from '@/platform/http/client'
import { fail } from '@/platform/result/result'
import { type CareService, serviceAddress } from './care-services'
import { openCareAnswer, tellsStatus } from './open-care-answer'

export type CareFailure = HttpFailure | Refusal

interface CareClientOptions {
  /** Gives `{ data, metaData }` in place of the data alone: see `careAnswer`. */
  whole?: boolean
}

/**
 * The client for calls to one of the care services:
 *
 *     export const fetchClaim = (id: string) => careClient('claims').get(segment(id), { as: Claim })
 *
 * The value is the data in the answer's envelope; a success without any is the failure `empty`. `careFailureText` says
 * what went wrong. Nobody signed in, nothing sent: that reads like an expired login.
 */
export function careClient(service: CareService, { whole = false }: CareClientOptions = {}) {
  return createClient<Refusal>({
    base: () => serviceAddress(service),
    headers: () => ({ Authorization: session.user.state?.accessToken }),
    timeout: 120_000,
    // How it went stands in the envelope. Where that says nothing, the answer's own status has to do.
    accepts: () => true,
    around: async (request, send) => {
      if (!session.user.state?.accessToken) return fail({ kind: 'status', status: 403, answer: undefined })
      const answer = await whileBuyerStays(request, send)
      if (!answer.ok) return answer
      const { status, text } = answer.value
      const isGood = status >= 200 && status <= 299
      return isGood || tellsStatus(text) ? answer : fail({ kind: 'status', status, answer: text })
    },
    open: (answer) => openCareAnswer(answer, { whole }),
  })
}
