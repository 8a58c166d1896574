import type { RequestHandler } from 'msw'

const modules = import.meta.glob<{ default?: RequestHandler[] }>(
  ['./answers/**/*.ts', '!./answers/**/*.test.ts'],
  { eager: true },
)

/** Every file in `answers/` exports its own. */
export const sampleAnswers = Object.values(modules).flatMap((module) => module.default ?? [])
