import { getResponse, HttpResponse, http, passthrough } from 'msw'
import { setupWorker } from 'msw/browser'
import { choices, choose } from './choices'
import { logEntry } from './log'
import { pictureHost } from './pictures'
import { readBody } from './read-body'
import { sampleAnswers } from './sample-answers'

/** From now on the sample answers serve every request of this page and of the frames in it, pictures too. */
export async function answerRequests(): Promise<void> {
  if (!isSecureContext) return answerWithoutWorker()
  const worker = setupWorker(http.all('*', ({ request }) => answer(request)))
  await worker.start({ quiet: true, serviceWorker: { url: '/mockServiceWorker.js' } })
}

/**
 * Browsers have service workers only where a page is safe, which it isn't for a phone that opens it over the local
 * network. There the page's own `fetch` answers, and each frame has its own replaced before the module starts.
 */
function answerWithoutWorker(): void {
  window.answerFetchOf = (page) => {
    const { fetch, Request } = page
    page.fetch = async (input, init) => {
      const request = new Request(input, init)
      if (new URL(request.url).origin === location.origin) return fetch(request)
      const { signal } = request
      signal.throwIfAborted()
      const aborted = new Promise<never>((_, reject) => {
        signal.addEventListener('abort', () => reject(signal.reason))
      })
      const response = await Promise.race([answer(request), aborted])
      if (response.type === 'error') throw new page.TypeError('Failed to fetch')
      return response
    }
    Object.assign(page.__SETTINGS__, { pictures: pictureHost })
    // Missing there, too.
    page.crypto.randomUUID ??= () => `${Date.now()}-0-0-0-0`
  }
  window.answerFetchOf(window)
}

declare global {
  interface Window {
    answerFetchOf?: (page: Window & typeof globalThis) => void
    /** The development server puts the build's settings there. */
    __SETTINGS__: object
  }
}

async function answer(request: Request): Promise<Response> {
  if (new URL(request.url).origin === location.origin) return passthrough()
  const { method, url } = request
  const sent = { headers: Object.fromEntries(request.headers), body: await readBody(request) }
  // Pictures would fill the log.
  const done = url.startsWith(pictureHost) ? () => {} : logEntry({ kind: 'request', method, to: url, sent })

  const { network } = choices.state
  if (network === 'slow') await new Promise((resolve) => setTimeout(resolve, 3000))
  if (network === 'offline') {
    done({ label: 'offline', isFault: true })
    return HttpResponse.error()
  }
  const response = isFailing(url)
    ? new HttpResponse('This service fails', { status: 500 })
    : await getResponse(sampleAnswers, request)
  if (!response) {
    done({ label: 'nobody answers', isFault: true })
    return HttpResponse.error()
  }
  const { status, headers } = response
  const got = { headers: Object.fromEntries(headers), body: await readBody(response) }
  done({ label: String(status), isFault: status >= 400 || status === 0, got })
  return response
}

function isFailing(url: string): boolean {
  const { failing, failsOnce } = choices.state
  if (!failing) return false
  const pattern = failing.split('*').map((part) => part.replace(/[^\w/]/g, '\\$&'))
  if (!new RegExp(pattern.join('.*')).test(url)) return false
  if (failsOnce) choose({ failing: '' })
  return true
}
