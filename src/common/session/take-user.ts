import { isNotEmpty } from '@/platform/format/empty'
import { actionGetZorvoUserInfo, actionLoginZorvo } from '@/platform/host/native-methods'
import { tryParseJson } from '@/platform/json/json'
import { isJsonObject, type JsonObject } from '@/platform/json/json-object'
import { answerOrReturn } from '@/platform/navigation/answer-or-silence'
import { router } from '@/platform/navigation/router'
import { isSameBuyer, settleBuyer } from './buyer'
import { UserInfo } from './host-records'
import { session } from './session'

/* The one way in for who is signed in. Nothing else writes `session.user`. */

/**
 * Takes over whom the app names, in a route or in an answer: an object, or JSON in a text. `{}`, null and an empty text
 * name nobody. False when nothing was told, so that nobody knows whether the last user is still there.
 */
export const takeUser = (told: unknown): boolean => take(told, ++words)

/** Asks the app who is signed in, and takes that over. False when it doesn't tell within a moment: nothing changes then. */
export async function askForUser(ask = askApp): Promise<boolean> {
  const word = ++words
  return take(await ask(), word)
}

/** Lets the app sign the buyer in. Nothing changes when they turn back. */
export async function signInByApp({ screenName = '' } = {}): Promise<void> {
  if (router.dev) return void (await askForUser())
  const asked = actionLoginZorvo(screenName)
  const isSignedIn = await answerOrReturn(asked)
  // An app that keeps silent may have signed them in all the same, or do so yet.
  if (isSignedIn !== false) await askForUser()
  if (isSignedIn === undefined) void asked.then((isLate) => isLate && askForUser())
}

/** Notes what the module itself has learnt of the present user. */
export function amendUser(change: Partial<UserInfo>): void {
  session.user.update((user) => user && { ...user, ...change })
}

/** `source`: see `developerLogin`. */
export const askApp = async (source?: number): Promise<unknown> =>
  router.dev ? (await import('./developer-login')).developerLogin(source) : actionGetZorvoUserInfo()

// An answer counts as of its question: a login or logout since then is newer.
let words = 0
let newest = 0

function take(told: unknown, word: number): boolean {
  if (word < newest) return true
  const value = typeof told === 'string' ? tryParseJson(told.trim() || 'null') : told
  if (value !== null && !isJsonObject(value)) return false
  newest = word
  session.user.update((present) => userIn(value, present))
  settleBuyer()
  return true
}

/** What the app leaves out of the same user stays: its answers tell less than its routes. */
function userIn(told: JsonObject | null, present: UserInfo | undefined): UserInfo | undefined {
  const user = UserInfo.read(told)
  if (!isNotEmpty(user.accessToken)) return undefined
  if (!present || !isSameBuyer(present, user)) return user
  const news = Object.entries(UserInfo.fields)
    .filter(([name, { key = name }]) => (told?.[key] ?? undefined) !== undefined)
    .map(([name]) => [name, user[name as keyof UserInfo]])
  return { ...present, ...Object.fromEntries(news) }
}
