/*
 * Follows what belongs to a buyer through changes of session.user: stored values, files, holders
 * in memory and answers still under way. Both tests begin as a guest, sign in as one buyer and
 * then bring another, so that the takeover and the removal are both seen.
 */
import { HttpResponse, http } from 'msw'
import { answerWith } from 'sandbox/testing/answer-with'
import { expect, test, vi } from 'vitest'
import { createClient } from '@/platform/http/client'
import { Cubit } from '@/platform/state/cubit'
import { files } from '@/platform/storage/files'
import { preferences } from '@/platform/storage/preferences'
import { buyerChanged, buyerFiles, buyerPreferences, ofBuyer, whileBuyerStays } from './buyer'
import { UserInfo } from './host-records'
import { session } from './session'

const mai = UserInfo.make({ userId: '100200', accessToken: 'secret-mai', phone: '0901234567' })
const lan = UserInfo.make({ userId: '100300', accessToken: 'secret-lan' })

test('what is kept for a buyer goes with them, what is the device’s stays, and a guest who signs in keeps theirs', async () => {
  preferences.set('listing', 'grid')
  buyerPreferences.set('searches', ['sữa'])
  session.user.update(mai)
  expect(buyerPreferences.texts('searches')).toEqual(['sữa'])
  await buyerFiles.write('block', new Blob(['Mai']))
  // The place comes from the user id when there is one, so a new token leads to the same place and
  // settleBuyer returns before it removes anything.
  session.user.update({ ...mai, accessToken: 'renewed' })
  expect(await (await buyerFiles.read('block'))?.text()).toBe('Mai')
  expect(JSON.stringify(localStorage)).not.toMatch(/100200|secret|090/)

  for (const next of [lan, undefined]) {
    session.user.update(mai)
    buyerPreferences.set('searches', ['sữa'])
    session.user.update(next)
    expect([buyerPreferences.texts('searches'), preferences.keys()]).toEqual([[], ['listing']])
    expect(await buyerFiles.read('block')).toBeUndefined()
    // settleBuyer doesn't wait for the removal of files, so they may still be listed for a moment
    // after the update.
    await vi.waitFor(async () => expect(await files.list('buyer/')).toEqual([]))
  }
})

test('holders and late answers are the buyer’s, too', async () => {
  const cart = ofBuyer(new Cubit<readonly string[]>([]))
  const heard = vi.fn()
  const stop = buyerChanged.listen(heard)
  let answer = () => {}
  answerWith(
    http.get('*', async () => {
      await new Promise<void>((resolve) => {
        answer = resolve
      })
      return HttpResponse.json('Mai')
    }),
  )
  const client = createClient({ base: () => 'https://shop.example/', around: whileBuyerStays })
  const ask = async (next: UserInfo | undefined) => {
    answer = () => {}
    // The server's handler replaces this function when the request arrives. Only then does the
    // buyer change, so the answer is surely still under way.
    const noAnswer = answer
    const asked = client.get('cart')
    await vi.waitFor(() => expect(answer).not.toBe(noAnswer))
    session.user.update(next)
    answer()
    return asked
  }

  cart.update(['sữa'])
  // A guest had no token, so signing in isn't a change of buyer: the answer gets through and the
  // cart stays.
  expect(await ask(mai)).toEqual({ ok: true, value: 'Mai' })
  expect([cart.state, heard.mock.calls.length]).toEqual([['sữa'], 0])
  expect(await ask(lan)).toEqual({ ok: false, failure: { kind: 'cancelled' } })
  expect([cart.state, heard.mock.calls.length]).toEqual([[], 1])
  stop()
})
