/*
 * Loads the buyer's code from the server and reports progress as states: loading first, then
 * either success with the code or an error. Each further call of fetchQRCode, such as a retry,
 * begins at loading again.
 */
import { groceryStatusClient } from '@/grocery/base/core/grocery-client'
import { text } from '@/platform/json/fields'
import { type Of, record } from '@/platform/json/record'
import { Cubit } from '@/platform/state/cubit'

const UserQRCode = record({
  title: text(),
  /** The address of a picture. */
  qrCode: text('qr_code'),
  shareLink: text('share_link'),
})
type UserQRCode = Of<typeof UserQRCode>

export type QRCodeState = { kind: 'loading' | 'error' } | { kind: 'success'; code: UserQRCode }

/** The code by which the buyer's friends come to the grocery. */
export class QRCodeCubit extends Cubit<QRCodeState> {
  constructor() {
    super({ kind: 'loading' })
  }

  async fetchQRCode(): Promise<void> {
    this.emit({ kind: 'loading' })
    const answer = await groceryStatusClient.get('/referral/affiliate', { as: UserQRCode })
    // A well-formed answer still counts as an error when the picture or the link is empty; an
    // empty title passes.
    const isUsable = answer.ok && answer.value.qrCode !== '' && answer.value.shareLink !== ''
    this.emit(isUsable ? { kind: 'success', code: answer.value } : { kind: 'error' })
  }
}
