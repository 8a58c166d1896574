import { reportError } from '@/platform/report/report-error'

export interface TokenExpiredHandler {
  onUserTokenExpired(): Promise<void>
}

const lifetime = 15 * 60_000
const handlers = new Set<TokenExpiredHandler>()
let lastReset: number | undefined
let isBusy = false

export function registerTokenExpiredHandler(handler: TokenExpiredHandler): void {
  handlers.add(handler)
}

/**
 * Lets the handlers renew the user's tokens when the last renewal is more than 15 minutes ago. Requests that come
 * meanwhile, the handlers' own among them, don't wait.
 */
export async function renewTokens(): Promise<void> {
  lastReset ??= Date.now()
  if (isBusy || Date.now() - lastReset <= lifetime) return
  isBusy = true
  for (const handler of handlers) {
    try {
      await handler.onUserTokenExpired()
    } catch (error) {
      reportError(error)
    }
  }
  lastReset = Date.now()
  isBusy = false
}
