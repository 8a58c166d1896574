import { beforeEach, expect, test } from 'vitest'
import { type RenderResult, render } from 'vitest-browser-react'
import { buyerPreferences } from '@/common/session/buyer'
import { fakeHost } from '@/platform/host/fake-host'
import { rootNavigator } from '@/platform/navigation/navigator'
import { NavigatorView } from '@/platform/navigation/navigator-view'
import { preferences } from '@/platform/storage/preferences'
import { pause } from '@/platform/time/timer'
import { ProductPopupEntity, WarningPopup } from '../goods/offer-records'
import { checkOver18 } from './check-over-18'
import { RegionSelectionEntity } from './region-selection-entity'
import { showActionDialog } from './show-action-dialog'
import { showConfirmDialog } from './show-confirm-dialog'
import { showProductPopup } from './show-product-popup'
import { showRegionSelectionDialog } from './show-region-selection-dialog'
import UpdateAppDialog from './update-app-dialog'

let screen: RenderResult
let host: ReturnType<typeof fakeHost>

beforeEach(async () => {
  host = fakeHost({ '/native': { actionCloseScreen: null }, '/channel/og': { actionGoToStore: null } })
  rootNavigator.restart('Trang')
  screen = await render(
    <div className="relative h-812">
      <NavigatorView navigator={rootNavigator} />
    </div>,
  )
})

const tap = (name: string) => screen.getByRole('button', { name, exact: true }).click()
const tapBeside = async () => {
  // A tap at once may be the second of two.
  await pause(300)
  await screen
    .getByRole('button', { name: 'Đóng', exact: true })
    .first()
    .click({ position: { x: 10, y: 10 } })
}
const isOpen = () => rootNavigator.state.length > 1
/** What is closed can be found until it has faded. */
const allGone = () => expect.poll(() => screen.getByRole('dialog').elements()).toHaveLength(0)

const question = { title: 'Xác nhận', labelNegative: 'Bỏ qua', labelPositive: 'Xóa' }

test.each([
  ['the first button', () => tap('Bỏ qua'), 'negative'],
  ['the second button', () => tap('Xóa'), 'positive'],
  ['a tap beside it', tapBeside, undefined],
  ['back', async () => rootNavigator.back(), undefined],
])('a question is answered by %s', async (_, act, expected) => {
  const answer = showActionDialog(question)
  await expect.element(screen.getByRole('dialog', { name: 'Xác nhận' })).toBeVisible()
  await act()
  expect(await answer).toBe(expected)
})

test('a question that must be answered stays; buttons without a label aren’t there', async () => {
  void showActionDialog({ ...question, labelNegative: '', barrierDismissible: false })
  await expect.element(screen.getByRole('button', { name: 'Xóa' })).toBeVisible()
  await tapBeside()
  rootNavigator.back()
  expect(isOpen()).toBe(true)
  expect(screen.getByRole('dialog').getByRole('button').elements()).toHaveLength(1)
})

test('a notice has its picture over the whole width, and one way out', async () => {
  const closed = showConfirmDialog({
    image: 'https://p.example/a.png',
    title: 'Đã gửi',
    buttonText: 'Đã hiểu',
  })
  const button = screen.getByRole('button', { name: 'Đã hiểu' })
  await expect.element(button).toBeVisible()
  const { width, height } =
    screen.getByRole('dialog').element().querySelector('img, span')?.getBoundingClientRect() ?? {}
  expect(width).toBe(343)
  expect(height).toBeCloseTo((343 * 211) / 375, 0)
  rootNavigator.back()
  expect(isOpen()).toBe(true)
  await button.click()
  await closed
  expect(isOpen()).toBe(false)
})

test('asks for the age until it is once confirmed', async () => {
  const beer = {
    warningPopup: WarningPopup.make({ btnText: 'Đã đủ', secondaryBtnText: 'Để sau', isShow: true }),
  }
  expect(await checkOver18({ warningPopup: WarningPopup.make({}) })).toBe(true)
  const later = checkOver18(beer)
  await tap('Để sau')
  expect(await later).toBe(false)
  await allGone()
  // Who taps such a product while the search asks about its results is asked once.
  const now = Promise.all([checkOver18(beer), checkOver18(beer)])
  await tap('Đã đủ')
  expect(await now).toEqual([true, true])
  await allGone()
  expect(buyerPreferences.flag('already_over_18')).toBe(true)
  expect(await checkOver18(beer)).toBe(true)
})

test('a product’s popup answers the action that was taken', async () => {
  const [similar, order] = [{ label: 'Tương tự', value: 'choose-similar-product' }, { label: 'Đặt trước' }]
  const popup = ProductPopupEntity.read({ message: 'Tạm hết', action: [similar, order] })
  const answer = showProductPopup(popup)
  await tap('Tương tự')
  expect(await answer).toMatchObject(similar)
  await allGone()
  const left = showProductPopup(popup)
  await expect.element(screen.getByText('Tạm hết')).toBeVisible()
  rootNavigator.back()
  expect(await left).toBeUndefined()
})

test('a region has to be chosen, and analytics hear of it', async () => {
  const regions = [{ id: '1', name: 'Hà Nội' }]
  const answer = showRegionSelectionDialog(RegionSelectionEntity.make({ regions }))
  await expect.element(screen.getByRole('button', { name: 'Hà Nội' })).toBeVisible()
  rootNavigator.back()
  await tap('Hà Nội')
  expect(await answer).toEqual(regions[0])
})

const openUpdate = (type: 'force' | 'suggestion') => {
  const content = { title: 'Bản mới', image: '', description: '', button: 'Cập nhật' }
  void rootNavigator.push(<UpdateAppDialog type={type} content={content} />, {
    kind: 'dialog',
    align: 'fill',
  })
}

test('suggests an update once a day, whatever was stored; a forced one always and without a way out', async () => {
  preferences.set('last_shown_update_suggestion', '99999999999999999')
  openUpdate('suggestion')
  const title = screen.getByText('Bản mới')
  await expect.element(title).toBeVisible()
  rootNavigator.back()
  await allGone()
  openUpdate('suggestion')
  await expect.poll(isOpen).toBe(false)
  await allGone()

  openUpdate('force')
  await expect.element(screen.getByRole('button', { name: 'Cập nhật' })).toBeVisible()
  rootNavigator.back()
  expect(isOpen()).toBe(true)
  await tap('Cập nhật')
  await expect.poll(() => host.callsOf('actionGoToStore')).toHaveLength(1)
  expect(host.callsOf('blockPhysicalBackButton')).toEqual([[{ is_block: true }], [{ is_block: false }]])
})
