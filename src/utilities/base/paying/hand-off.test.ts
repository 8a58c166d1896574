import { expect, onTestFinished, test, vi } from 'vitest'
import { finalUser } from '@/common/session/final-user'
import { fakeHost } from '@/platform/host/fake-host'
import { Route } from '@/platform/navigation/route'
import { appInFront } from '@/platform/navigation/use-route'
import { handOff } from './hand-off'

test('what the e-wallet tells after a long silence can still reach the order’s result', async () => {
  finalUser.update({ id: 'OK', user: { userStatus: 'Linked' }, loadingCompletely: true })
  vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout'] })
  onTestFinished(() => void vi.useRealTimers())
  let answer = (_: unknown) => {}
  const wallet = new Promise((resolve) => {
    answer = resolve
  })
  fakeHost({ '/channel/router': { actionGoToTirsel: () => wallet } })
  const end = handOff({ orderId: 'DG1' } as never, undefined, new Route(undefined))
  for (const isInFront of [false, true]) appInFront.update(isInFront)
  await vi.advanceTimersByTimeAsync(4000)
  const silence = await end
  expect(silence.kind).toBe('unknown')
  answer({ error_code: '1', order_id: 'DG1' })
  const { later } = silence as { later?: Promise<unknown> }
  expect(await later).toMatchObject({ told: { walletResult: { errorCode: '1', orderId: 'DG1' } } })
})
