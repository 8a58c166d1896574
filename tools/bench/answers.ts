import { getResponse, type RequestHandler } from 'msw'

const files = import.meta.glob<{ default?: RequestHandler[] }>(
  ['../../sandbox/answers/**/*.ts', '!**/*.test.ts'],
  { eager: true },
)
const handlers = Object.values(files).flatMap((file) => file.default ?? [])

/** The sandbox's answer to a request, given outside the browser so that it costs the page nothing. */
export const answer = (request: Request) => getResponse(handlers, request)
