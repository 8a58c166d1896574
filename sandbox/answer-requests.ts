import { getResponse, HttpResponse, http, passthrough, type RequestHandler } from 'msw'
import { setupWorker } from 'msw/browser'
import { choices, choose } from './choices'
import { logEntry } from './log'
import { pictureHost } from './pictures'
import { readBody } from './read-body'

const modules = import.meta.glob<{ default?: RequestHandler[] }>(
  ['./answers/**/*.ts', '!./answers/**/*.test.ts'],
  { eager: true },
)
const handlers = Object.values(modules).flatMap((module) => module.default ?? [])

/** From now on the sample answers serve every request of this page and of the frames in it, pictures too. */
export async function answerRequests(): Promise<void> {
  const worker = setupWorker(http.all('*', ({ request }) => answer(request)))
  await worker.start({ quiet: true, serviceWorker: { url: '/mockServiceWorker.js' } })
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
    : await getResponse(handlers, request)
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
