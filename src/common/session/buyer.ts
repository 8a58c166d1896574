import type { ClientSettings } from '@/platform/http/client'
import { fail } from '@/platform/result/result'
import { Signal } from '@/platform/state/signal'
import { files } from '@/platform/storage/files'
import { preferences, preferencesIn } from '@/platform/storage/preferences'
import type { UserInfo } from './host-records'
import { session } from './session'

/*
 * What belongs to the present buyer, `session.user`, and goes with them. A guest who signs in stays the same buyer and
 * keeps what they did; after a logout, or when the app brings another user, nothing of the last one is left.
 */

/** Keeps small values for this buyer, as `preferences` does for the device. Never tokens. */
export const buyerPreferences = preferencesIn(() => placeOf(session.user.state))

/** Keeps larger things for this buyer, as `files` does for the device. */
export const buyerFiles = {
  read: (name: string) => files.read(placeOf(session.user.state) + name),
  write: (name: string, content: Blob) => files.write(placeOf(session.user.state) + name, content),
  remove: (name: string) => files.remove(placeOf(session.user.state) + name),
}

/** The buyer who was signed in has left, and `session.user` is already the next one, or nobody. */
export const buyerChanged = new Signal()

/** A holder of this buyer's data: it goes back to its first state when the buyer changes. */
export function ofBuyer<H extends { state: unknown; update(state: never): void }>(holder: H): H {
  const first = holder.state as never
  buyerChanged.listen(() => holder.update(first))
  return holder
}

/** Tells later whether the buyer is still the one of now. */
export function thisBuyer(): () => boolean {
  const own = changes
  return () => own === changes
}

/**
 * The same, but yes also once the buyer has left and come back. It asks the session and not the storage: the e-wallet's
 * view shares that, and may clear it.
 */
export function whoseItIs(): () => boolean {
  const buyer = session.user.state
  return () => isSameBuyer(buyer, session.user.state)
}

/** For `around` of a client that sends the buyer's token: an answer whose buyer has left reaches nobody. */
export const whileBuyerStays: NonNullable<ClientSettings<never>['around']> = async (request, send) => {
  const isHere = thisBuyer()
  const answer = await send(request)
  return isHere() ? answer : buyerLeft
}

export const buyerLeft = fail({ kind: 'cancelled' as const })

export function isSameBuyer(one: UserInfo | undefined, other: UserInfo | undefined): boolean {
  return one?.accessToken === other?.accessToken || placeOf(one) === placeOf(other)
}

const root = 'buyer/'

/** Where the buyer's things are: under a number from which nobody reads back who it is. */
const placeOf = (user: UserInfo | undefined): string =>
  `${root}${user?.accessToken ? numberOf(user.userId || user.accessToken) : 'guest'}/`

function numberOf(text: string): string {
  let number = 0x811c9dc5
  for (let index = 0; index < text.length; index++)
    number = Math.imul(number ^ text.charCodeAt(index), 0x01000193)
  return (number >>> 0).toString(36)
}

let changes = 0
let last: UserInfo | undefined
/** Nothing until the app has told who the buyer is: it may be whoever was here before. */
let place: string | undefined

session.user.subscribe((user) => (user || place !== undefined) && settleBuyer(), { now: true })

/** The app has told that the session's user is here, or nobody: what was kept for others goes. */
export function settleBuyer(): void {
  const [user, before] = [session.user.state, last]
  last = user
  if (placeOf(user) === place) return
  place = placeOf(user)
  const isSame = !before?.accessToken || isSameBuyer(before, user)
  keepOnly(place, isSame ? placeOf(before) : undefined)
  if (!isSame) leave()
}

/** The app doesn't tell who is here now: nothing of the last buyer is shown any more. What is kept waits for them. */
export function forgetBuyer(): void {
  const before = last
  place = last = undefined
  session.user.update(undefined)
  if (before?.accessToken) leave()
}

function leave(): void {
  changes++
  buyerChanged.send()
}

/** Removes what was kept for others. The present buyer takes over what they did before they signed in. */
function keepOnly(own: string, earlier: string | undefined): void {
  for (const key of preferences.keys()) {
    if (!key.startsWith(root) || key.startsWith(own)) continue
    const ownKey = earlier && key.startsWith(earlier) ? own + key.slice(earlier.length) : undefined
    if (ownKey && !preferences.has(ownKey)) preferences.set(ownKey, preferences.json(key))
    preferences.remove(key)
  }
  void removeFiles(own).catch(() => {})
}

async function removeFiles(own: string): Promise<void> {
  for (const name of await files.list(root)) if (!name.startsWith(own)) await files.remove(name)
}
