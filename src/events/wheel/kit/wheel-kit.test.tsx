/*
 * Tests the wheels' dialogs, tutorial, winners' line and wallet address in a real browser. Views
 * are mounted through the same rootNavigator that the dialogs are pushed on, and show restarts it
 * so that no route is left from an earlier test. appInFront is shared too, so tests that send the
 * app to the background bring it back.
 */
import { expect, test, vi } from 'vitest'
import { page } from 'vitest/browser'
import { render } from 'vitest-browser-react'
import { Domain } from '@/common/services/domain'
import { rootNavigator } from '@/platform/navigation/navigator'
import { NavigatorView } from '@/platform/navigation/navigator-view'
import { appInFront } from '@/platform/navigation/use-route'
import { showHandTutorial, wantsHandTutorial } from './hand-tutorial'
import { showNextTurn } from './turn-dialogs'
import { voucherWalletAddress } from './wheel-addresses'
import { showWheelAlert } from './wheel-dialog'
import { useWheelLifecycle } from './wheel-routes'
import { WinnersLine } from './winners-line'

/**
 * Leaves a single route, which is why the tests count one route without a dialog and two with one.
 */
const show = (view = <p>Vòng quay</p>) => {
  rootNavigator.restart(view, { name: 'wheelLanding' })
  return render(
    <div className="relative h-812">
      <NavigatorView navigator={rootNavigator} />
    </div>,
  )
}

function Wheel({ tell }: { tell: (what: string) => void }) {
  useWheelLifecycle({ onPause: () => tell('pause'), onResume: () => tell('resume') })
  return null
}

test('sound and spin go on under the wheel’s own dialogs, and pause under any other page', async () => {
  const heard: string[] = []
  await show(<Wheel tell={(what) => heard.push(what)} />)
  void showWheelAlert('sale', 'Hết lượt')
  // The dialog's route is named 'wheelDialog', and that beginning keeps it from covering the view.
  expect(heard).toEqual([])
  void rootNavigator.push(<p>Sản phẩm</p>, { name: 'product' })
  // Two reasons to pause now overlap, the product page and the background, yet 'pause' is told
  // once. Taking away the page alone changes nothing; 'resume' needs both gone.
  appInFront.update(false)
  expect(heard).toEqual(['pause'])
  rootNavigator.pop()
  expect(heard).toEqual(['pause'])
  appInFront.update(true)
  expect(heard).toEqual(['pause', 'resume'])
})

test('the dialog of the next turn ends with the wait, and goes when the buyer comes back from elsewhere', async () => {
  await show()
  // The wait is 300 ms, so the countdown itself closes the dialog with 'open'.
  const answer = showNextTurn('missions', { opensAt: Date.now() + 300, isReminded: false })
  expect(await answer).toBe('open')
  expect(rootNavigator.state).toHaveLength(1)

  const left = showNextTurn('sale', { opensAt: Date.now() + 60_000, isReminded: true })
  // Waits until the dialog is mounted and listening; it could otherwise miss the app's leaving and
  // never close. With a minute to go, the countdown cannot be what ends it.
  await expect.element(page.getByRole('button', { name: 'ĐÃ LƯU NHẮC NHỞ' })).toBeInTheDocument()
  appInFront.update(false)
  appInFront.update(true)
  expect(await left).toBeUndefined()
})

test('the first visit is shown the hand, then the products, and neither can be left early by "back"', async () => {
  await show()
  // Just these two are faked, so that animation frames and the clock go on while the steps are
  // skipped through.
  vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout'] })
  const seen = showHandTutorial('sale', { showsProducts: true })
  await expect.element(page.getByRole('button', { name: 'Tiếp tục' })).toBeInTheDocument()
  rootNavigator.back()
  vi.advanceTimersByTime(6000)
  await expect.element(page.getByText('Vuốt lên để xem sản phẩm giảm giá')).toBeInTheDocument()
  rootNavigator.back()
  // The page and the tutorial: "back" has removed neither.
  expect(rootNavigator.state).toHaveLength(2)
  vi.advanceTimersByTime(4000)
  await seen
  expect(wantsHandTutorial('sale')).toBe(false)
  expect(wantsHandTutorial('missions')).toBe(true)
})

test('the winners pass again when the next answer names the same ones', async () => {
  const onPassed = vi.fn()
  const winners = [{ fullName: 'Mai', rewardName: 'Voucher 50K' }]
  await show(<WinnersLine wheel="sale" winners={winners} onPassed={onPassed} />)
  const passing = () => document.getAnimations().find(({ playState }) => playState === 'running')
  const first = passing()
  // One winner gives (1 + 1) * 3 s, which is 6000 ms.
  expect(first?.effect?.getComputedTiming().duration).toBe(6000)
  // Jumps to the end, which fires animationend without the six seconds' wait.
  first?.finish()
  await vi.waitFor(() => expect(onPassed).toHaveBeenCalledOnce())
  // The names are the same, so only the raised pass count changes the key and starts a new
  // animation.
  await vi.waitFor(() => expect(passing()).toBeDefined())
})

/**
 * Slashes are escaped because searchParams writes them so.
 */
const introduction = '%2Fsu-kien%2Fvong-quay-so-do-gioi-thieu%2F'
const usualWallet = `${Domain.PROFILE_URL()}ma-giam-gia`
// An address without a host falls back to the profile's wallet. A source_page_id already given is
// kept, while tab is replaced for the utilities only.
test.each([
  // The settings may name none.
  ['', {}, `${usualWallet}?source_page_id=${introduction}`],
  ['', { isOfUtilities: true }, `${usualWallet}?tab=tienich&source_page_id=${introduction}`],
  ['https://zorvo.example/vi?source_page_id=a&tab=b', {}, 'https://zorvo.example/vi?source_page_id=a&tab=b'],
  [
    'https://zorvo.example/vi?tab=b',
    { isOfUtilities: true },
    `https://zorvo.example/vi?tab=tienich&source_page_id=${introduction}`,
  ],
])('the wallet of vouchers at "%s" with %o', (base, options, address) => {
  expect(voucherWalletAddress(base, options)).toBe(address)
})
