import { expect, test } from 'vitest'
import { fail, ok } from '../result/result'
import { Fetched } from './fetched'

test('what has come stays when it can’t be loaded anew; a failure gives way to the next answer', async () => {
  const answers = [fail('offline'), ok(1), fail('offline'), ok(2)]
  const fetched = new Fetched(async () => answers.shift() ?? fail('over'))
  const seen: unknown[] = []
  for (let load = 0; load < 4; load++) {
    await fetched.load()
    seen.push(fetched.state)
  }
  expect(seen).toEqual([fail('offline'), ok(1), ok(1), ok(2)].map((answer) => ({ isLoading: false, answer })))
})
