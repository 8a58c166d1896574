import { expect, test } from 'vitest'
import { fail, ok, type Result } from '../result/result'
import { Fetched } from './fetched'

const offline = fail({ kind: 'unreachable' as const })

test('what has come stays when it can’t be loaded anew; a failure gives way to the next answer', async () => {
  const answers = [offline, ok(1), offline, ok(2)]
  const fetched = new Fetched(async () => answers.shift() ?? offline)
  const seen: unknown[] = []
  for (let load = 0; load < 4; load++) {
    await fetched.load()
    seen.push(fetched.state)
  }
  expect(seen).toEqual([offline, ok(1), ok(1), ok(2)].map((answer) => ({ isLoading: false, answer })))
})

test('a late answer doesn’t take the place of a newer one, but its caller gets it', async () => {
  const answers: ((value: number) => void)[] = []
  const fetched = new Fetched(
    () => new Promise<Result<number, never>>((resolve) => answers.push((value) => resolve(ok(value)))),
  )
  const [first, second] = [fetched.load(), fetched.load()]
  answers[1]?.(2)
  await second
  answers[0]?.(1)
  expect(await first).toBe(1)
  expect(fetched.state).toEqual({ isLoading: false, answer: ok(2) })
})
