/*
 * Takes the buyer's yes or no to an offer, asks for confirmation or a written reason, and sends it
 * through the filing handed in by the caller. Both answers end in one shared step, which tracks
 * the outcome, shows a failure and decides whether the claim has to be read again. A refusal can
 * go another way: when the detail asks for it, the claim form opens instead of the reason dialog.
 * Reasons are kept for each shown claim until an answer to that claim succeeds.
 */
import { useState } from 'react'
import { showBilvoDialog } from '@/common/ui/dialog/show-bilvo-dialog'
import { showCard } from '@/common/ui/dialog/show-card'
import { TextField } from '@/common/ui/input/text-field'
import { BigButton } from '@/common/ui/kit/buttons'
import { withSpinner } from '@/common/ui/state/with-spinner'
import { useClose } from '@/platform/navigation/use-route'
import { openPage } from '../../base/care-pages'
import { careFailureText, careMayHaveActed } from '../../base/services/care-failure'
import { showCareMessage } from '../../base/ui/show-care-message'
import { orderOf } from '../base/claim-detail'
import { failureParameters, trackClaim } from '../base/claim-tracking'
import type { Filing } from '../base/use-filing'
import { sendAcceptance, sendRefusal } from './judgement-api'
import { reloadClaim } from './reload-claim'
import type { ShownClaim } from './shown-claim'

/* The buyer's answer to what the shop proposes. Both complete with true when it may have changed the claim. */

export async function acceptOffer(shown: ShownClaim, filing: Filing): Promise<boolean> {
  const id = shown.state.detail?.claim.id
  if (!id) return false
  const choice = await showBilvoDialog({
    title: 'Xác nhận',
    content: (
      <>
        Bạn xác nhận <b className="text-brand">ĐỒNG Ý</b> với phương án thỏa thuận này?
      </>
    ),
    leftButtonBuilder: { buttonText: 'Hủy' },
    rightButtonBuilder: { buttonText: 'Xác nhận' },
  })
  // Any choice but 'right' ends in false before a request is made, so nothing is tracked or
  // reloaded.
  return choice === 'right' && send(shown, 'accept_judgement', () => filing(sendAcceptance(id)))
}

export async function refuseOffer(shown: ShownClaim, filing: Filing): Promise<boolean> {
  const { detail } = shown.state
  if (!detail) return false
  // With popupAction 2 no reason is asked and no denial is sent from here; the claim form takes
  // over.
  if (detail.popupAction === byNewClaim) return fileNewClaim(shown)
  const reason = await showCard<string>(<RefusalDialog written={refusals.get(shown)} />, {
    label: refusalTitle,
  })
  if (reason === undefined) return false
  // Stored before sending, so that after a failure the next dialog opens with the same text.
  refusals.set(shown, reason)
  return send(shown, 'deny_judgement', () => filing(sendRefusal(detail.claim.id, reason)))
}

/** What buyers have written: who has to send it again finds it there. */
const refusals = new WeakMap<ShownClaim, string>()

/**
 * The request comes as a function, so the claim id is read before it starts and tracking names the
 * claim that was answered, whatever the state holds afterwards.
 */
async function send(
  shown: ShownClaim,
  event: 'accept_judgement' | 'deny_judgement',
  request: () => ReturnType<typeof sendAcceptance>,
): Promise<boolean> {
  const claim_id = shown.state.detail?.claim.id
  const answer = await request()
  if (answer.ok) {
    // An acceptance that succeeds drops a stored reason too, as the offer is then answered.
    refusals.delete(shown)
    trackClaim(event, { claim_id, status: 'success' })
  } else {
    const { failure } = answer
    trackClaim(event, { claim_id, status: 'fail', ...failureParameters(failure) })
    if (failure.kind !== 'cancelled') await showCareMessage(careFailureText(failure))
    if (!careMayHaveActed(failure)) return false
    // Without an answer it may have arrived all the same: the claim itself tells.
  }
  // Reached after a success, but also after a failure that may have acted: the buyer has then seen
  // an error text and the result is still true.
  reloadClaim(shown)
  return true
}

const byNewClaim = 2

/** Where a proposal is turned down by another claim, that needs the one before. */
async function fileNewClaim(shown: ShownClaim): Promise<boolean> {
  const { detail } = shown.state
  if (!shown.state.history) {
    const answer = await withSpinner(shown.loadHistory())
    // A falsy answer is not taken for a failure here; the check on the earlier judgement below
    // stops the flow if the history is still missing.
    if (answer && !answer.ok) {
      await showCareMessage(careFailureText(answer.failure))
      return false
    }
  }
  // The || makes an empty order number fall back to the claim's own, which ?? would not do.
  const orderNumber = detail && (orderOf(detail)?.number || detail.claim.orderNumber)
  if (!shown.state.history?.earlier || !orderNumber) {
    await showCareMessage('Không thể thực hiện!')
    return false
  }
  // A falsy result from the form leaves the claim as it was, without a reload.
  if (!(await openPage('claimForm', { orderNumber, orderType: 'other' }))) return false
  reloadClaim(shown)
  return true
}

const refusalTitle = 'Gửi lý do từ chối'

/**
 * The reason is tested trimmed but handed over as typed: three spaces raise the error, while "
 * late " is sent with its spaces. Cancelling closes without a value, which the caller takes as no
 * refusal.
 */
function RefusalDialog({ written = '' }: { written?: string | undefined }) {
  const close = useClose<string>()
  const [reason, setReason] = useState(written)
  const [isRefused, setIsRefused] = useState(false)
  return (
    <div className="p-16 text-14 text-body">
      <h2 className="mb-16 text-16 font-medium text-ink">{refusalTitle}</h2>
      <p className="mb-12">
        Bạn <b className="text-brand">TỪ CHỐI</b> phương án thỏa thuận từ Shop? Vui lòng cung cấp thêm lý do
        để Zorvo có thể hỗ trợ bạn tốt nhất.
      </p>
      <TextField
        rows={5}
        placeholder="Mô tả chi tiết lý do"
        value={reason}
        onChange={(text) => {
          setReason(text)
          setIsRefused(false)
        }}
        error={isRefused ? 'Vui lòng nhập chi tiết lý do yêu cầu khiếu nại.' : undefined}
      />
      <div className="mt-24 flex justify-end gap-12">
        <BigButton style="Secondary" label="Hủy" onTap={() => close()} />
        <BigButton label="Gửi" onTap={() => (reason.trim() ? close(reason) : setIsRefused(true))} />
      </div>
    </div>
  )
}
