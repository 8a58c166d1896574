import { setting } from '../settings/setting'
import { masked } from './masked'

/**
 * Records an error that nobody expected. The module keeps running.
 *
 * Reports go to the address in the setting `errorReportUrl`, as JSON; without one, to the console only.
 */
export function reportError(error: unknown, context: object = {}): void {
  const { message, stack = message } = error instanceof Error ? error : { message: String(error) }
  console.error(masked(stack))
  if (reported.has(stack) || reported.size >= mostReports) return
  reported.add(stack)
  try {
    send({ message, stack, fatal: false, ...context })
  } catch (fault) {
    console.error(fault)
  }
}

/** Reports whatever nothing else caught. */
export function reportUncaughtErrors(): void {
  addEventListener('error', (event) => {
    // The browser would log it with all that it quotes.
    event.preventDefault()
    // No error: what an observer has still to hear, it hears with the next frame.
    if (event.message.startsWith('ResizeObserver loop')) return
    reportError(event.error ?? event.message)
  })
  addEventListener('unhandledrejection', (event) => {
    event.preventDefault()
    reportError(event.reason)
  })
}

// A fault in a loop must not flood the service.
const mostReports = 50
const reported = new Set<string>()

function send(report: object): void {
  const url = setting('errorReportUrl', '')
  if (!url) return
  const text = JSON.stringify(report, (_, item) => (typeof item === 'string' ? masked(item) : item))
  // It still leaves when the module is being closed.
  navigator.sendBeacon(url, new Blob([text], { type: 'application/json' }))
}
