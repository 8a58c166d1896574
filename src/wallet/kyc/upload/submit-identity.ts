import type { Result } from '@/platform/result/result'
import { Cubit } from '@/platform/state/cubit'
import type { WalletFailure } from '../../base/client/open-answer'
import { ofLaunch } from '../../base/session/of-launch'
import { openPage } from '../../base/wallet-pages'
import { isOnline } from '../is-online'
import { type IdentityData, type IdentityPhotos, uploadIdentity } from './upload-identity'

interface Submission {
  accountType: IdentityData['accountType']
  upload: Promise<Result<unknown, WalletFailure>>
}

/** The papers that are on their way, or have arrived while nobody looked. */
const submission = ofLaunch(new Cubit<Submission | undefined>(undefined))

/**
 * Sends a filled form with its photos, and shows what becomes of it. Who had turned back from that is led there again:
 * their papers aren't sent twice.
 */
export async function submitIdentity(
  data: IdentityData,
  takePhotos: () => Promise<IdentityPhotos>,
): Promise<void> {
  const before = submission.state
  const sent = before?.accountType === data.accountType ? before : await send(data, takePhotos)
  if (!sent) return
  const forget = () => submission.state === sent && submission.update(undefined)
  let hasArrived = false
  void sent.upload.then((answer) => {
    hasArrived = true
    if (!answer.ok) forget()
  })
  await openPage('kyc_upload', { upload: sent.upload })
  if (hasArrived) forget()
}

async function send(
  data: IdentityData,
  takePhotos: () => Promise<IdentityPhotos>,
): Promise<Submission | undefined> {
  if (!(await isOnline())) return undefined
  const photos = await takePhotos()
  if (photos.length === 0) return undefined
  const sent = { accountType: data.accountType, upload: uploadIdentity(data, photos) }
  submission.update(sent)
  return sent
}
