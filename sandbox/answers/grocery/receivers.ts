/*
 * Keeps the list of people who may collect the buyer's orders, and lets it be read, added to,
 * changed and cut. Adding and changing both go through `save`, which replaces the module's array
 * instead of altering it.
 */
import { HttpResponse, http } from 'msw'
import type { JsonObject } from '@/platform/json/json-object'
import { readMap } from '@/platform/json/readers'
import { buyer } from '../../host-state'

/** Who may take the sample buyer's orders. */
let receivers: readonly JsonObject[] = [
  { hash: 'receiver-1', name: buyer.full_name, phone: buyer.phone, is_default: true },
  { hash: 'receiver-2', name: 'Trần Văn Long', phone: '0912345678', is_default: false },
]

const answer = (data: object) => HttpResponse.json({ status: { code: 0 }, result: { data } })
const refusal = (error: string) => HttpResponse.json({ status: { code: 1 }, result: { metaData: { error } } })

/** Adds or replaces one. A phone that another one has is refused. */
function save(receiver: JsonObject) {
  // Leaving out the receiver's own earlier entry lets an edit keep its phone number without being
  // refused as a duplicate.
  const others = receivers.filter(({ hash }) => hash !== receiver.hash)
  if (others.some(({ phone }) => phone === receiver.phone))
    return refusal('Số điện thoại này đã có trong danh sách người nhận.')
  // At most one receiver stays the default: saving a new default clears the mark on the others,
  // while saving an ordinary one leaves them alone.
  const rest = others.map((other) => (receiver.is_default ? { ...other, is_default: false } : other))
  receivers = [receiver, ...rest]
  return answer(receiver)
}

/**
 * For a new receiver the hash is written after the body's fields, so one sent along is overridden.
 * A change relies on the hash in the body to find the entry.
 */
export default [
  http.get('*/og-address', ({ request }) => {
    const id = new URL(request.url).searchParams.get('receiver_id') ?? 'receiver-1'
    return answer({ receivers: receivers.map((one) => ({ ...one, is_selected: one.hash === id })) })
  }),
  http.post('*/og-address', async ({ request }) =>
    save({ ...readMap(await request.json()), hash: `receiver-${Date.now()}` }),
  ),
  http.put('*/og-address', async ({ request }) => save(readMap(await request.json()))),
  http.delete('*/og-address', ({ request }) => {
    const hash = new URL(request.url).searchParams.get('hash')
    receivers = receivers.filter((one) => one.hash !== hash)
    return answer({ receivers })
  }),
]
