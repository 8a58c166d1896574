import topUp from 'sandbox/answers/utilities/top-up'
import { answerWith } from 'sandbox/testing/answer-with'
import { expect, onTestFinished, test, vi } from 'vitest'
import { page } from 'vitest/browser'
import { render } from 'vitest-browser-react'
import { fakeHost } from '@/platform/host/fake-host'
import { appInFront } from '@/platform/navigation/use-route'
import { GameCardTab } from './game-card-tab'

test('an app that never tells of the site’s end doesn’t keep the buyer from going there again', async () => {
  answerWith(...topUp)
  const host = fakeHost({ '/channel/bilvo': { actionOpenBrowserGame: () => new Promise(() => {}) } })
  const link = new URL('https://the-game.zorvo.example/?ncc=garena&gia=100000')
  await render(<GameCardTab category={{ id: 'game-card' }} link={link} isCurrent />)
  const goOn = page.getByRole('button', { name: 'Tiếp tục' })
  await expect.element(goOn).toBeEnabled()
  vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout'] })
  onTestFinished(() => void vi.useRealTimers())
  await goOn.dblClick()
  await vi.waitFor(() => expect(host.callsOf('actionOpenBrowserGame')).toHaveLength(1))
  appInFront.update(false)
  appInFront.update(true)
  await vi.advanceTimersByTimeAsync(5000)
  await goOn.click()
  await vi.waitFor(() => expect(host.callsOf('actionOpenBrowserGame')).toHaveLength(2))
})
