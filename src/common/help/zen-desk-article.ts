/*
 * Fetches one help-centre article by its id from the digital goods service and turns the answer
 * into one of three outcomes: an article, undefined when there is none, or a failure. ZenDeskBloc
 * maps these to its states, so the difference between the last two decides whether a reader is
 * offered a retry.
 */
import { Domain } from '@/common/services/domain'
import { segment } from '@/platform/http/address'
import { createClient, type HttpFailure } from '@/platform/http/client'
import { strict } from '@/platform/json/fields'
import { type Of, record } from '@/platform/json/record'
import { ok, type Result } from '@/platform/result/result'

/** An article of a help centre. */
export const ZenDesk = record({
  id: strict.int(),
  htmlUrl: strict.text('html_url'),
  createdAt: strict.date('created_at'),
  name: strict.text(),
  title: strict.text(),
  /** HTML. */
  body: strict.text(),
})
export type ZenDesk = Of<typeof ZenDesk>

const ZenDeskResponse = record({ data: strict.one(ZenDesk) })

const client = createClient({ base: Domain.DIGITAL_GOODS_URL, timeout: 60_000 })

/** Fetches an article; nothing when the help centre has none under that id. */
export async function getContent(
  id: string,
  isZorvo: boolean,
): Promise<Result<ZenDesk | undefined, HttpFailure>> {
  // The id may be any text a link or caller gave, so it is escaped: 1/../../payment becomes
  // 1%2F..%2F..%2Fpayment and stays one part of the path.
  const path = `help/${isZorvo ? 'zorvo' : 'tirsel'}/${segment(id)}`
  const answer = await client.get(path, { as: ZenDeskResponse })
  if (answer.ok) return ok(answer.value.data)
  const { failure } = answer
  // An empty answer and a 404 count as success without an article; other failures are passed on
  // unchanged.
  const isMissing = failure.kind === 'empty' || (failure.kind === 'status' && failure.status === 404)
  return isMissing ? ok(undefined) : answer
}
