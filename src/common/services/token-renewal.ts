import { reportError } from '@/platform/report/report-error'

export interface TokenExpiredHandler {
  onUserTokenExpired(): Promise<void>
}

const handlers = new Set<TokenExpiredHandler>()
/** When the tokens were last renewed; before that, when the first request was made with them. */
let newSince: number | undefined
let renewals = 0
let renewing: Promise<void> | undefined

export function registerTokenExpiredHandler(handler: TokenExpiredHandler): void {
  handlers.add(handler)
}

/**
 * Lets the handlers renew the user's tokens when they are more than 15 minutes old. Requests that come meanwhile don't
 * wait. Answers how many renewals there have been.
 */
export async function renewOldTokens(): Promise<number> {
  newSince ??= Date.now()
  if (!renewing && minutesSince(newSince) > 15) await renew()
  return renewals
}

/**
 * A service has refused the tokens that there were after so many renewals: they are renewed, once for all who wait. False
 * when that was just done, and so can't help.
 */
export async function renewRefusedTokens(before: number): Promise<boolean> {
  if (renewals > before) return true
  if (renewals > 0 && minutesSince(newSince) < 1) return false
  await renew()
  return true
}

// The phone's clock may be set back.
const minutesSince = (time = 0) => Math.abs(Date.now() - time) / 60_000

function renew(): Promise<void> {
  renewing ??= askHandlers().finally(() => {
    newSince = Date.now()
    renewals++
    renewing = undefined
  })
  return renewing
}

async function askHandlers(): Promise<void> {
  for (const handler of handlers) {
    try {
      await handler.onUserTokenExpired()
    } catch (error) {
      reportError(error)
    }
  }
}
