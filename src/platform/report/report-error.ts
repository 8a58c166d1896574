import { setting } from '../settings/setting'

/**
 * Records an error that nobody expected. The module keeps running.
 *
 * Reports go to the address in the setting `errorReportUrl`, as JSON; without one, to the console only.
 */
export function reportError(error: unknown, context: object = {}): void {
  console.error(error)
  const { message, stack } = error instanceof Error ? error : { message: String(error), stack: undefined }
  if (recent.has(message) || recent.size >= mostReports) return
  recent.add(message)
  const url = setting('errorReportUrl', '')
  if (!url) return
  const report = JSON.stringify({
    message: masked(message),
    stack: masked(stack ?? ''),
    fatal: false,
    ...context,
  })
  // `sendBeacon` still leaves when the module is being closed.
  navigator.sendBeacon(url, new Blob([report], { type: 'application/json' }))
}

/** Reports whatever nothing else caught. */
export function reportUncaughtErrors(): void {
  addEventListener('error', (event) => reportError(event.error ?? event.message))
  addEventListener('unhandledrejection', (event) => reportError(event.reason))
}

// A fault in a loop must not flood the service.
const mostReports = 50
const recent = new Set<string>()

/** Errors may quote addresses and payloads: long runs of letters and digits can be tokens, digits can be cards. */
const masked = (text: string) =>
  text.replace(/\b[\w-]{24,}(\.[\w-]+)*\b/g, '***').replace(/\b\d(?:[ -]?\d){11,18}\b/g, '***')
