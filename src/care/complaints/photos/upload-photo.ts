import type { HttpFailure, Refusal } from '@/platform/http/client'
import { rewriteAsJpg } from '@/platform/media/compress-to-jpg'
import { fail, type Result } from '@/platform/result/result'
import { flavor } from '@/platform/settings/environment'
import { careClient } from '../../base/services/care-client'
import { Evidence } from '../base/claim-group'

/** Stores a photo with the claim service; a claim then names its address. */
export async function uploadPhoto(
  photo: Blob,
): Promise<Result<Evidence, HttpFailure | Refusal | { kind: 'noPicture' }>> {
  const mostBytes = flavor.state === 'production' ? 5_000_000 : 3_000_000
  // Written anew, it stands upright and no longer tells where it was taken.
  const picture = await rewriteAsJpg(photo, mostBytes, {
    quality: qualityFor(photo.size),
    enough: [1920, 1080],
  })
  if (!picture || picture.size > mostBytes) return fail({ kind: 'noPicture' })
  const form = new FormData()
  form.append('files', new File([picture], nextName(), { type: 'image/jpeg' }))
  const answer = await careClient('claims').post('upload-claim-evidence', form, { as: Evidence })
  return answer.ok && !answer.value.url ? fail({ kind: 'empty' }) : answer
}

/** Evidence is looked at, not printed: the larger the photo, the less of it is needed. */
function qualityFor(bytes: number): number {
  if (bytes < 1_000_000 || bytes >= 50_000_000) return 0.9
  if (bytes < 6_000_000) return 0.5
  return bytes < 20_000_000 ? 0.4 : 0.3
}

/** Photos are named by the moment; two of one moment mustn't share it. */
function nextName(): string {
  last = Math.max(Date.now(), last + 1)
  return `${last}.jpg`
}

let last = 0
