import { buyerPreferences } from '@/common/session/buyer'
import { int, maybe, text } from '@/platform/json/fields'
import { record } from '@/platform/json/record'
import { fail, mapResult, ok, type Result } from '@/platform/result/result'
import { careApp } from './care-app'
import { type CareFailure, careClient } from './services/care-client'

/** Who writes to customer care. */
export interface CareUser {
  name: string
  phone: string
  email: string
  /** The account by which the chats know them; 0 when there is none. */
  qeltId: number
  /** 1 for a man, 0 for a woman; stations have none. */
  gender?: number | undefined
}

const Buyer = record({
  name: text('full_name'),
  phone: text(),
  email: text(),
  customerId: int('customer_id'),
  qeltId: int('qelt_id'),
  gender: maybe.int(),
})

const Station = record({ name: text(), phone: text(), email: text(), qeltId: int('zorvoId') })

const StationAnswer = record({ station: maybe.one(Station) })

/** A chat opens behind this: buyers don't wait for it as long as for a claim. */
const patience = 10_000

/** Asks who the token belongs to. */
export function fetchCareUser(): Promise<Result<CareUser, CareFailure>> {
  return careApp === 'station' ? fetchStation() : fetchBuyer()
}

async function fetchBuyer(): Promise<Result<CareUser, CareFailure>> {
  const answer = await careClient('user').get('user/valid', { as: Buyer, timeout: patience })
  return mapResult(answer, ({ customerId, qeltId, ...user }) => ({ ...user, qeltId: customerId || qeltId }))
}

async function fetchStation(): Promise<Result<CareUser, CareFailure>> {
  const answer = await careClient('user').get('api/Authen/verify-token', {
    as: StationAnswer,
    timeout: patience,
  })
  if (!answer.ok) return answer
  const { station } = answer.value
  return station ? ok(station) : fail({ kind: 'empty' })
}

/** The account by which the chats know the buyer, where it was asked for before; else 0. */
export const knownQeltId = (): number => buyerPreferences.number(key)

/** The account by which the chats know the buyer, asked for once; 0 when it can't be had. */
export async function fetchQeltId(): Promise<number> {
  const known = knownQeltId()
  if (known) return known
  const user = await fetchCareUser()
  if (user.ok) buyerPreferences.set(key, user.value.qeltId)
  return user.ok ? user.value.qeltId : 0
}

const key = 'QELT_ID'
