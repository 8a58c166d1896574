import { createClient, type HttpFailure, type Refusal } from '@/platform/http/client'
import { bool, object, raw, text } from '@/platform/json/fields'
import { type Of, record } from '@/platform/json/record'
import { fail, mapResult, ok, type Result } from '@/platform/result/result'
import { groceryAddresses } from '../core/grocery-addresses'
import { groceryHeaders } from '../core/grocery-headers'
import { nested, rows } from '../goods/product-fields'

/** Somebody who may take the buyer's orders. */
export const ReceiverEntity = record({
  /** Its id with the service; empty for a new one. */
  hash: text(),
  name: text(),
  phone: text(),
  isDefault: bool('is_default'),
  /** Chosen for the present checkout. */
  isSelected: bool('is_selected'),
})
export type ReceiverEntity = Of<typeof ReceiverEntity>

export const nameAndPhoneNumberText = ({ name, phone }: ReceiverEntity): string =>
  [name, phone].filter((text) => text !== '').join(' - ')

type Answer<T> = Promise<Result<T, HttpFailure | Refusal>>

/** The buyer's receivers. The service marks the one with the given name and phone. */
export async function getReceivers({
  name = '',
  phone = '',
  receiverId = '',
} = {}): Answer<readonly ReceiverEntity[]> {
  const chosen = name && phone ? { name, phone, ...(receiverId && { receiver_id: receiverId }) } : {}
  return mapResult(await receiversClient.get(path, { query: chosen, as: Receivers }), receiversOf)
}

/** Adds a receiver, or changes the one that has its hash. Answers with the receiver as it is saved. */
export function saveReceiver({ hash, name, phone, isDefault }: ReceiverEntity): Answer<ReceiverEntity> {
  const body = { is_default: isDefault, phone, name, ...(hash && { hash }) }
  return receiversClient[hash ? 'put' : 'post'](path, body, { as: ReceiverEntity })
}

/** Answers with the receivers that are left. */
export async function deleteReceiver(hash: string): Answer<readonly ReceiverEntity[]> {
  return mapResult(await receiversClient.delete(path, { query: { hash }, as: Receivers }), receiversOf)
}

const path = '/og-address'

const Receivers = record({ receivers: rows(ReceiverEntity) })
const receiversOf = ({ receivers }: Of<typeof Receivers>) => receivers

const Envelope = record({
  status: nested(record({ code: raw() })),
  result: nested(record({ data: object(), metaData: nested(record({ error: text() })) })),
})

const receiversClient = createClient<Refusal>({
  base: groceryAddresses.OG_BAPI_URL,
  headers: groceryHeaders,
  timeout: 10_000,
  open(answer) {
    const { status, result } = Envelope.read(answer)
    if (status.code === 0) return ok(result.data)
    return fail({ kind: 'refused', code: String(status.code), message: result.metaData.error, answer })
  },
})
