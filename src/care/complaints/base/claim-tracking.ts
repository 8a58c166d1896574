import { session } from '@/common/session/session'
import { trackingFirebaseEvent } from '@/common/tracking/tracking-manager'
import { careApp } from '../../base/care-app'
import type { CareFailure } from '../../base/services/care-client'
import { careFailureText, statusOf } from '../../base/services/care-failure'

type ClaimEvent =
  | 'accept_judgement'
  | 'call_to_chat'
  | 'create_claim'
  | 'create_claim_fail'
  | 'create_claim_success'
  | 'create_claim_with_sku'
  | 'deny_judgement'
  | 'reopen_claim'
  | 'tap_contact_zorvo'
  | 'update_claim'
  | 'view_claim_detail'
  | 'view_claim_detail_fail'
  | 'view_claim_detail_success'

/** Tells analytics what happened to a claim. All names get the wing's mark: `claim_id` is sent as "cec_claim_id". */
export function trackClaim(event: ClaimEvent, parameters: Readonly<Record<string, unknown>> = {}): void {
  const all = {
    app_name: careApp,
    environment: session.config.state?.environment,
    complain_version: '5.0.0',
    ...parameters,
  }
  trackingFirebaseEvent(`cec_${event}`, {
    pavo_mobile_core_version: '3.0.0',
    ...Object.fromEntries(Object.entries(all).map(([name, value]) => [`cec_${name}`, value])),
  })
}

/** Stands in analytics for an order or claim that nobody knows. */
export const unknownValue = 'Không xác định.'

export const failureParameters = (failure: CareFailure) => ({
  error_code: statusOf(failure),
  error_message: careFailureText(failure),
})
