import { whileBuyerStays } from '@/common/session/buyer'
import { session } from '@/common/session/session'
import { buyerHeaders, createEventClient } from '@/events/base/services/event-client'
import type { HttpFailure, Refusal } from '@/platform/http/client'
import { list } from '@/platform/json/fields'
import { isJsonObject } from '@/platform/json/json-object'
import { readText } from '@/platform/json/readers'
import { fail, ok, type Result } from '@/platform/result/result'
import type { WheelKind } from './wheel-kind'
import { Prize, Wheel, Winner } from './wheel-records'

/** Both wheels' services: only the number 1 as "status" brings data. */
export const wheelClient = createEventClient<Refusal>({
  headers: buyerHeaders,
  around: whileBuyerStays,
  open: (answer) => (statusOf(answer) === 1 ? ok(dataOf(answer)) : refused(answer)),
})

export const fetchWheel = (wheel: WheelKind) =>
  wheelClient.get(`${services[wheel]}/wheel/detail`, { as: Wheel })

/** Who has just won. */
export const fetchWinners = (wheel: WheelKind) => winners(`${services[wheel]}/wheel/list-just-won`)

/** The greatest winners; the sale's wheel shows buyers their own place among them. */
export function fetchRanking(wheel: WheelKind) {
  if (wheel === 'missions') return fetchWinners(wheel)
  const isKnown = !!session.user.state?.accessToken.trim()
  return winners(`${services.sale}/wheel/${isKnown ? 'list-winning' : 'top-winner'}`)
}

/**
 * Spends a turn and tells what it won; nothing when it won nothing. It is sent once. Whoever gets no answer doesn't know
 * whether something was won.
 */
export const spin = (wheel: WheelKind): Promise<Result<Prize | undefined, HttpFailure | Refusal>> =>
  spinClient.post(`${services[wheel]}/wheel/reward/winning`, undefined, { timeout: 3000, as: MaybePrize })

/** Claims what a spin won whose answer didn't come in time. */
export const redeemPrize = () => wheelClient.post(`${services.sale}/wheel/reward/redeem-winning`)

export const services: Readonly<Record<WheelKind, string>> = { sale: 'lucky-sale', missions: 'lucky-wheel' }

/** A spin that won nothing is answered with 2. */
const spinClient = createEventClient<Refusal>({
  headers: buyerHeaders,
  around: whileBuyerStays,
  open: (answer) => {
    const status = statusOf(answer)
    if (status === 2) return ok(undefined)
    return status === 1 && isJsonObject(dataOf(answer)) ? ok(dataOf(answer)) : refused(answer)
  },
})

const MaybePrize = {
  read: (value: unknown) => (value === undefined ? undefined : Prize.read(value)),
  write: (prize: Prize | undefined) => prize && Prize.write(prize),
}

const Winners = list(Winner)
const winners = (path: string) => wheelClient.get(path, { as: Winners })

const statusOf = (answer: unknown) => (isJsonObject(answer) ? answer.status : undefined)
const dataOf = (answer: unknown) => (isJsonObject(answer) ? answer.data : undefined)

function refused(answer: unknown): Result<never, HttpFailure | Refusal> {
  const code = readText(statusOf(answer))
  // It has done something, or said nothing at all.
  if (code === '1' || code === '') return fail({ kind: 'empty' })
  const message = readText(isJsonObject(answer) ? answer.message : undefined)
  return fail({ kind: 'refused', code, message, answer })
}
