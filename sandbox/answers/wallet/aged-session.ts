import { http } from 'msw'
import { walletRefusal } from './core'

/** The wallet's tokens last for two minutes, so that their renewal can be seen. */
export default [
  http.all('https://*.tirsel.example/*', ({ request }) => {
    const isTokenCall = /login\/aia|user_token/.test(request.url)
    if (isTokenCall || Date.now() < end || !request.headers.has('authorization')) return undefined
    return walletRefusal(0, 'jwt expired')
  }),
]

/** The buyer has new tokens. */
export function signIn(): void {
  end = Date.now() + 120_000
}

let end = Number.POSITIVE_INFINITY
