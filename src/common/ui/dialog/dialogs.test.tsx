import { beforeEach, expect, test, vi } from 'vitest'
import { render } from 'vitest-browser-react'
import { rootNavigator } from '@/platform/navigation/navigator'
import { NavigatorView } from '@/platform/navigation/navigator-view'
import { pause } from '@/platform/time/timer'
import { showBilvoDialog } from './show-bilvo-dialog'
import { showBilvoDialogTitleContent } from './show-bilvo-dialog-title-content'

const left = { buttonText: 'Bỏ qua' }
const right = { buttonText: 'Đồng ý' }

let screen: Awaited<ReturnType<typeof render>>
const button = (name: string) => screen.getByRole('button', { name, exact: true })
const openCards = () => rootNavigator.state.length - 1
/** The ground takes a tap at once for the second of two. */
const notTooSoon = () => pause(300)

beforeEach(async () => {
  rootNavigator.restart(<p>Trang</p>)
  screen = await render(
    <div className="relative h-812">
      <NavigatorView navigator={rootNavigator} />
    </div>,
  )
})

test.each([
  { name: 'the single button', builder: { singleButtonBuilder: right }, tap: 'Đồng ý', answer: 'single' },
  {
    name: 'the left button',
    builder: { leftButtonBuilder: left, rightButtonBuilder: right },
    tap: 'Bỏ qua',
    answer: 'left',
  },
  {
    name: 'the right button',
    builder: { leftButtonBuilder: left, rightButtonBuilder: right },
    tap: 'Đồng ý',
    answer: 'right',
  },
  {
    name: 'a card with half of its buttons',
    builder: { rightButtonBuilder: right },
    tap: 'Đồng ý',
    answer: 'right',
  },
  { name: 'the ground of a card without buttons', builder: {}, tap: 'Đóng', answer: undefined },
])('$name answers $answer', async ({ builder, tap, answer }) => {
  const closed = showBilvoDialog({ title: 'Thông báo', ...builder })
  await expect.element(screen.getByRole('dialog', { name: 'Thông báo' })).toBeVisible()
  await notTooSoon()
  await button(tap).click({ position: { x: 20, y: 20 } })
  expect(await closed).toBe(answer)
})

test('a card is closed before its action runs, once, so that the action may show another', async () => {
  const counts: number[] = []
  const onClick = () => {
    counts.push(openCards())
    void showBilvoDialog({ title: 'Hai', singleButtonBuilder: left })
  }
  const first = showBilvoDialog({ title: 'Một', singleButtonBuilder: { ...right, onClick } })
  await button('Đồng ý').dblClick()
  expect(await first).toBe('single')
  await expect.element(screen.getByRole('dialog', { name: 'Hai' })).toBeVisible()
  expect([...counts, openCards()]).toEqual([0, 1])
})

test('a tap on the ground closes only what may be dismissed', async () => {
  const ground = { position: { x: 20, y: 20 } }
  void showBilvoDialog({ title: 'Một', singleButtonBuilder: right })
  await notTooSoon()
  await button('Đóng').click(ground)
  expect(openCards()).toBe(1)
  const closed = showBilvoDialog({ title: 'Hai', singleButtonBuilder: left, barrierDismissible: true })
  await expect.element(screen.getByRole('dialog', { name: 'Một' })).not.toBeInTheDocument()
  await notTooSoon()
  await button('Đóng').click(ground)
  expect(await closed).toBeUndefined()
})

test('a title-and-content card stays until its action closes it; without an action its button does', async () => {
  const onAskAgainChanged = vi.fn()
  const onPrimaryButton = vi.fn()
  void showBilvoDialogTitleContent({
    title: 'Thông báo',
    onAskAgainChanged,
    primaryButtonText: 'Xóa',
    onPrimaryButton,
    secondaryButtonText: 'Thoát',
  })
  await screen.getByText('Không hiển thị lại trên thiết bị này').click()
  await screen.getByRole('checkbox').click()
  expect(onAskAgainChanged.mock.calls).toEqual([[true], [false]])
  await button('Xóa').click()
  await expect.poll(() => onPrimaryButton.mock.calls.length).toBe(1)
  expect(openCards()).toBe(1)
  await button('Thoát').click()
  await expect.poll(openCards).toBe(0)
})
