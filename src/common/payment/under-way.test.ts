import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { UserInfo } from '@/common/session/host-records'
import { session } from '@/common/session/session'
import { text } from '@/platform/json/fields'
import { record } from '@/platform/json/record'
import { preferences } from '@/platform/storage/preferences'
import { keepUnderWay, underWay } from './under-way'

const signIn = (userId: string) => session.user.update(UserInfo.make({ userId, accessToken: userId }))
const holder = () => underWay('test/open', record({ goods: text(), number: text() }))
const open = () =>
  holder()
    .open()
    .map(({ what }) => `${what.goods} ${what.number}`.trim())

beforeEach(() => signIn('mai'))
afterEach(() => {
  vi.useRealTimers()
  for (const sent of holder().open()) sent.settle()
})

test('several things are under way at once, over a reload, each until its own end is seen', () => {
  const first = holder().begin({ goods: 'A', number: '' })
  holder().begin({ goods: 'B', number: '' })
  first.add({ number: '1' })
  expect(open()).toEqual(['B', 'A 1'])
  const [found] = holder().open(({ goods }) => goods === 'A')
  found?.settle()
  expect([open(), first.isOpen()]).toEqual([['B'], false])
  // What is told of it afterwards doesn't bring it back.
  first.add({ number: '2' })
  expect(open()).toEqual(['B'])
})

test('what is under way is remembered though the e-wallet’s view has cleared the storage, what has ended isn’t', async () => {
  const [first] = [holder().begin({ goods: 'A', number: '' }), holder().begin({ goods: 'B', number: '' })]
  await keepUnderWay(Promise.resolve().then(() => preferences.clear()))
  expect([open(), first.isOpen()]).toEqual([['B', 'A'], true])
  await keepUnderWay(
    Promise.resolve().then(() => {
      for (const sent of holder().open()) sent.settle()
    }),
  )
  expect(open()).toEqual([])
})

test('what one buyer has under way is none of the next one’s business', () => {
  const sent = holder().begin({ goods: 'A', number: '' })
  signIn('lan')
  expect([open(), sent.isOpen()]).toEqual([[], false])
  sent.add({ number: '1' })
  sent.settle()
  expect(open()).toEqual([])
})

test('after an hour nobody is asked about it any more, but who still waits for its end is told', () => {
  vi.useFakeTimers({ toFake: ['Date'], now: Date.now() })
  const sent = holder().begin({ goods: 'A', number: '' })
  vi.advanceTimersByTime(3_600_001)
  expect([open(), sent.isOpen()]).toEqual([[], true])
})
