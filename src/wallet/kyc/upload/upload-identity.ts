import type { CalendarDay } from '@/platform/format/calendar-day'
import { reportError } from '@/platform/report/report-error'
import { fail, ok, type Result } from '@/platform/result/result'
import { IsolateRunner } from '@/platform/transfer/isolate-runner'
import { mayHaveHappened, type WalletFailure } from '../../base/client/open-answer'
import { walletClient } from '../../base/client/wallet-client'
import { verificationOf } from '../../base/session/account-info'
import { thisLaunch } from '../../base/session/of-launch'
import { refreshAccount } from '../../base/session/session-api'
import { walletEvents } from '../../base/session/wallet-events'
import { walletSession } from '../../base/session/wallet-session'

/** What is sent to verify who somebody is, by the service's names. Days are written "dd/MM/yyyy". */
export type IdentityData = Readonly<Record<string, string | number | CalendarDay | undefined>>

/** In this order: the papers' sides or pages; those that a form doesn't have stay out. */
export type IdentityPhotos = readonly (Blob | undefined)[]

export interface IdentityToWrite {
  data: Readonly<Record<string, unknown>>
  photos: IdentityPhotos
}

/** Sends a filled form with its photos, in one request. What becomes of it the wallet learns though nobody waits. */
export async function uploadIdentity(
  data: IdentityData,
  photos: IdentityPhotos,
): Promise<Result<unknown, WalletFailure>> {
  const isSameLaunch = thisLaunch()
  const body = await write({ data: plain(data), photos })
  if (body === undefined)
    return fail({ kind: 'refused', code: unreadablePhoto, message: retake, answer: undefined })
  if (!isSameLaunch()) return fail({ kind: 'cancelled' })
  const wasInReview = isInReview()
  const answer = await walletClient('mobile').post('/account/verify-certification', body)
  if (!isSameLaunch()) return answer
  if (answer.ok) walletEvents.kycChanged.send()
  else if (mayHaveHappened(answer.failure)) {
    await refreshAccount()
    // Only the answer was lost.
    if (!wasInReview && isInReview()) return ok(undefined)
  }
  return answer
}

const isInReview = () => verificationOf(walletSession.state.account) === 'inReview'

const unreadablePhoto = 'unreadablePhoto'
const retake = 'Không đọc được ảnh giấy tờ. Bạn vui lòng chụp lại nhé!'

const plain = (data: IdentityData) =>
  Object.fromEntries(
    Object.entries(data).map(([key, value]) => [
      key,
      typeof value === 'object' ? value.format('dd/MM/yyyy') : value,
    ]),
  )

/** Megabytes of text: written beside the page, which goes on moving. */
async function write(identity: IdentityToWrite): Promise<string | undefined> {
  const worker = new Worker(new URL('./identity-worker.ts', import.meta.url), { type: 'module' })
  try {
    return await new IsolateRunner<IdentityToWrite, string>(worker, identity).start()
  } catch (error) {
    reportError(error)
    return undefined
  }
}
