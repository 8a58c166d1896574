import { goodsClient } from '@/common/services/goods-client'
import { tirselTokenForApiDomain, tirselUserTokenForApiDomain } from '@/common/session/final-user'
import { missingToken, payingUser } from '@/common/session/goods-authorization'
import { segment } from '@/platform/http/address'
import type { HttpFailure, Refusal } from '@/platform/http/client'
import { required } from '@/platform/json/field-kinds'
import { maybe, or, strict } from '@/platform/json/fields'
import { type Of, record } from '@/platform/json/record'
import { rewriteAsJpg } from '@/platform/media/compress-to-jpg'
import { fail, type Result } from '@/platform/result/result'

/** What the buyer has asked the help centre for. */
export const HelpRequest = record({
  id: maybe.int(),
  categoryName: maybe.text(),
  name: maybe.text(),
  content: maybe.text(),
  /** "inprogress", "completed", "closed", "failed"; anything else for one that was just sent. */
  status: maybe.text(),
  statusText: maybe.text(),
  createdAt: maybe.date(),
})
export type HelpRequest = Of<typeof HelpRequest>

export async function fetchHelpRequests() {
  const Authorization = tirselTokenForApiDomain(await payingUser())
  if (!Authorization) return missingToken('Tirsel')
  return goodsClient.get('rqm/v5/request', {
    as: or(strict.rows(HelpRequest), []),
    headers: { Authorization },
  })
}

export async function closeHelpRequest(id: number) {
  const Authorization = tirselTokenForApiDomain(await payingUser())
  if (!Authorization) return missingToken('Tirsel')
  return goodsClient.put(`rqm/v5/request/close_request/${segment(id)}`, undefined, {
    headers: { Authorization },
  })
}

interface NewHelpRequest {
  /** Whom to answer, by the names that the service gives name, phone and e-mail. */
  contact: Readonly<Record<string, string>>
  content: string
  /** The service's own id of the order. */
  reservationId: string
  /** The question that the buyer comes from. */
  serviceId: string
  category: string
  images: readonly string[]
}

export async function sendHelpRequest({ contact, ...wanted }: NewHelpRequest) {
  const Authorization = tirselUserTokenForApiDomain(await payingUser())
  if (!Authorization) return missingToken('Tirsel user')
  return goodsClient.post('rqm/v5/request', { ...contact, ...wanted }, { headers: { Authorization } })
}

const mostBytes = 1_000_000

/** Stores a photo for a request, and answers its address. */
export async function uploadPhoto(
  photo: File,
): Promise<Result<string, HttpFailure | Refusal | { kind: 'tooLarge' | 'noPicture' }>> {
  // Written anew, it stands upright and no longer tells where it was taken.
  const picture = await rewriteAsJpg(photo, mostBytes)
  if (!picture) return fail({ kind: 'noPicture' })
  if (picture.size > mostBytes) return fail({ kind: 'tooLarge' })
  const Authorization = tirselUserTokenForApiDomain(await payingUser())
  if (!Authorization) return missingToken('Tirsel user')
  const form = new FormData()
  form.append('file', new File([picture], `${photo.name.replace(/\.\w+$/, '')}.jpg`, { type: picture.type }))
  return goodsClient.post('rqm/v5/request/upload', form, {
    as: required(maybe.text()),
    headers: { Authorization },
  })
}
