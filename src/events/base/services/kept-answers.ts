import { session } from '@/common/session/session'
import { writeJson } from '@/platform/json/json'
import type { Result } from '@/platform/result/result'

interface KeptAnswer {
  answer: Promise<Result<unknown, unknown>>
  until: number
}

/**
 * Asks a service, or gives the answer that it gave to the same question in the last ten minutes. Failures aren't kept.
 * The question is an address with whatever else decides the answer.
 */
export function keepAnswer<T, F>(
  question: readonly unknown[],
  ask: () => Promise<Result<T, F>>,
  { isNew = false }: { isNew?: boolean } = {},
): Promise<Result<T, F>> {
  const key = writeJson(question)
  const known = kept.get(key)
  if (known && !isNew && Date.now() < known.until) return known.answer as Promise<Result<T, F>>
  const answer = ask()
  const own = { answer, until: Date.now() + TEN_MINUTES }
  kept.set(key, own)
  const drop = () => {
    if (kept.get(key) === own) kept.delete(key)
  }
  answer.then(({ ok }) => ok || drop(), drop)
  return answer
}

/** A page that is loaded anew, or left, asks for everything again. */
export function forgetAnswers(): void {
  kept.clear()
}

const kept = new Map<string, KeptAnswer>()
const TEN_MINUTES = 600_000

let token = session.user.state?.accessToken
session.user.subscribe((user) => {
  // Many answers tell what this buyer has saved.
  if (user?.accessToken !== token) forgetAnswers()
  token = user?.accessToken
})
