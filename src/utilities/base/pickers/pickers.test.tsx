import { useState } from 'react'
import { expect, test, vi } from 'vitest'
import { render } from 'vitest-browser-react'
import { GiftCodeBottomSheet } from '@/common/redeem/gift-code-bottom-sheet'
import { TextField } from '@/common/ui/input/text-field'
import { showActionSheet, showTopupActionSheet } from '@/common/ui/popup/action-sheets'
import { drag, line } from '@/common/ui/scroll/finger'
import { CalendarDay } from '@/platform/format/calendar-day'
import { rootNavigator } from '@/platform/navigation/navigator'
import { NavigatorView } from '@/platform/navigation/navigator-view'
import { SavedPassenger } from '../passengers/passenger-info'
import { SavedPassengerFields, SavedPassengerOverlay } from '../passengers/saved-passenger-overlay'
import { FlexibleBottomDialog } from './flexible-bottom-dialog'

async function openPage() {
  rootNavigator.restart(<p>Trang</p>)
  return render(
    <div className="relative h-812">
      <NavigatorView navigator={rootNavigator} />
    </div>,
  )
}

test('a picker marks the first row, keeps the places of its rows, and closes itself only', async () => {
  const screen = await openPage()
  const items = [{ title: 'Ngồi mềm' }, { title: 'Ngồi cứng' }, { title: 'Nằm', subtitle: 'Khoang 4' }]
  const chosen: number[] = []
  const onSelected = (index: number) => {
    chosen.push(index)
    void rootNavigator.push(<p>Trang sau</p>)
  }
  const closed = showTopupActionSheet(
    <FlexibleBottomDialog title="Chọn ghế chiều đi" items={items} hiddenIndex={1} onSelected={onSelected} />,
  )
  await expect.element(screen.getByRole('button', { name: 'Ngồi mềm', pressed: true })).toBeVisible()
  expect(screen.getByRole('listitem').elements()).toHaveLength(2)
  await screen.getByRole('button', { name: 'Nằm Khoang 4', pressed: false }).click()
  await closed
  expect(chosen).toEqual([2])
  await expect.element(screen.getByText('Trang sau')).toBeVisible()
})

function Gifts() {
  const [isExpanded, setIsExpanded] = useState(false)
  return (
    <GiftCodeBottomSheet
      heightFactor={isExpanded ? 0.25 : 0.5}
      isExpanded={isExpanded}
      onExpand={() => setIsExpanded(true)}
    >
      <p className="h-1000">Quà của bạn</p>
    </GiftCodeBottomSheet>
  )
}

test('the first drag makes the gift sheet higher instead of scrolling it or pulling it away', async () => {
  const screen = await openPage()
  void showActionSheet(<Gifts />, { overlay: true })
  const gifts = screen.getByText('Quà của bạn')
  const top = () => Math.round(gifts.element().getBoundingClientRect().top)
  await expect.poll(() => gifts.query() && top()).toBe(406 + 77)
  await drag(line({ x: 200, y: 500 }, { x: 200, y: 700 }))
  await expect.poll(top).toBe(203 + 77)
  await screen.getByRole('button', { name: 'Đóng' }).last().click()
  await expect.element(gifts).not.toBeInTheDocument()
})

test('entering a field offers the saved passengers, typing narrows them, a tap takes one', async () => {
  const onSelected = vi.fn()
  const child = SavedPassenger.make({ lastName: 'Lê', birthday: new CalendarDay(2020, 1, 1) })
  const lan = SavedPassenger.make({ lastName: 'Nguyễn', nameAndSubName: 'Lan', phone: '0901234567' })
  const minh = SavedPassenger.make({ lastName: 'Trần', email: 'minh@a.example' })
  const screen = await render(
    <div className="h-812">
      <SavedPassengerOverlay referenceDate={new CalendarDay(2024, 6, 10)} passengers={[child, lan, minh]}>
        <SavedPassengerFields onSelected={onSelected}>
          <input aria-label="Họ" />
          <input aria-label="Điện thoại" />
        </SavedPassengerFields>
        <SavedPassengerFields taken={[lan]} onSelected={onSelected}>
          <input aria-label="Người đi cùng" />
        </SavedPassengerFields>
        <input aria-label="Ghi chú" />
      </SavedPassengerOverlay>
    </div>,
  )
  const strip = screen.getByRole('list', { name: 'Hành khách đã lưu' })
  const names = () =>
    strip
      .getByRole('button')
      .elements()
      .map((row) => row.textContent)
  await screen.getByRole('textbox', { name: 'Họ' }).click()
  await expect.poll(names).toEqual(['Nguyễn Lan', 'Trần\nminh@a.example'])
  await screen.getByRole('textbox', { name: 'Điện thoại' }).fill('999')
  await expect.element(strip).not.toBeInTheDocument()
  await screen.getByRole('textbox', { name: 'Điện thoại' }).fill('1234')
  await expect.poll(names).toEqual(['Nguyễn Lan'])
  expect(strip.element().getBoundingClientRect().height).toBeCloseTo(812 / 12, 0)
  await screen.getByRole('button', { name: 'Nguyễn Lan' }).click()
  expect(onSelected.mock.calls).toEqual([[lan, 1]])
  await expect.element(strip).not.toBeInTheDocument()
  expect(document.activeElement).toBe(document.body)
  await screen.getByRole('textbox', { name: 'Người đi cùng' }).click()
  await expect.poll(names).toEqual(['Trần\nminh@a.example'])
  await screen.getByRole('textbox', { name: 'Ghi chú' }).click()
  await expect.element(strip).not.toBeInTheDocument()
})

test.each(['button', 'textbox'] as const)(
  'a %s at the foot of a page is hit though the saved passengers below it go with the tap',
  async (role) => {
    const goOn = vi.fn(() => document.activeElement)
    const screen = await render(
      <div className="h-812">
        <SavedPassengerOverlay
          referenceDate={new CalendarDay(2024, 6, 10)}
          passengers={[SavedPassenger.make({ lastName: 'Lê' })]}
        >
          <div className="flex size-full flex-col justify-between">
            <SavedPassengerFields onSelected={() => {}}>
              <input aria-label="Họ" />
            </SavedPassengerFields>
            {role === 'button' ? (
              <button type="button" onClick={goOn}>
                Tiếp tục
              </button>
            ) : (
              <TextField label="Tiếp tục" value="" readOnly onClick={goOn} />
            )}
          </div>
        </SavedPassengerOverlay>
      </div>,
    )
    await screen.getByRole('textbox', { name: 'Họ' }).click()
    await expect.element(screen.getByRole('button', { name: 'Lê' })).toBeVisible()
    await screen.getByRole(role, { name: 'Tiếp tục' }).click()
    expect(goOn).toHaveReturnedWith(document.body)
    expect(screen.getByRole('button', { name: 'Lê' }).query()).toBeNull()
  },
)
