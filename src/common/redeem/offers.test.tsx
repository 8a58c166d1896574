/*
 * Runs the gift sheet and the list of codes in a real browser and follows them by their buttons.
 * The first test opens sheets through the root navigator; the second answers the list's requests
 * with prepared data. Both work on the shared finalUser and redeemPayment.
 */
import { HttpResponse, http } from 'msw'
import answers from 'sandbox/answers/common/redeem'
import { answerWith } from 'sandbox/testing/answer-with'
import { beforeEach, expect, test, vi } from 'vitest'
import { page } from 'vitest/browser'
import { render } from 'vitest-browser-react'
import { finalUser } from '@/common/session/final-user'
import { rootNavigator } from '@/platform/navigation/navigator'
import { NavigatorView } from '@/platform/navigation/navigator-view'
import { Cubit } from '@/platform/state/cubit'
import { GiftCode } from './gift-code'
import { showGiftCodeSheet } from './offers-sheet'
import { PreferentialList } from './preferential-list'
import { redeemPayment } from './redeem-payment'

/**
 * Exact, because a name otherwise also matches as part of a longer one.
 */
const button = (name: string) => page.getByRole('button', { name, exact: true })

// Both states live in their modules and outlast a test, so a code held in one would still be held
// in the next.
beforeEach(() => {
  finalUser.update({
    id: 'OK',
    user: { userStatus: 'Linked', tirselUserToken: 'u' },
    loadingCompletely: true,
  })
  redeemPayment.clear()
})

test('a gift applied from its conditions closes both sheets; a gift code is only shown', async () => {
  rootNavigator.restart(<p>Cảm ơn bạn</p>)
  await render(
    <div className="h-812">
      <NavigatorView navigator={rootNavigator} />
    </div>,
  )
  const gift = (type: string, btnText: string) =>
    GiftCode.read({ type, btnText, title: type, description: type })
  const gifts = new Cubit<readonly GiftCode[]>([gift('giftcode', 'Xem mã')])
  const onApply = vi.fn()
  const closed = showGiftCodeSheet({ heading: { title: 'Quà tặng' }, gifts, onApply })
  await button('Xem mã').click()
  await expect.element(page.getByText('Điều kiện áp dụng:')).toBeVisible()
  expect(button('Dùng ngay').elements()).toEqual([])
  // Takes away the conditions only; the sheet with the gifts stays open beneath.
  rootNavigator.pop()

  // The server has found another one meanwhile.
  gifts.update((found) => [...found, gift('voucher', 'Nhận')])
  // Only the voucher has this link, so the name finds one element although two gifts are shown.
  await button('Chi tiết').click()
  await button('Dùng ngay').click()
  await closed
  // One call, with the voucher: looking at the gift code's conditions applied nothing.
  expect(onApply.mock.calls).toEqual([[gifts.state[1]]])
  expect(rootNavigator.canPop).toBe(false)
})

test('a code of the service is held and let go on its page; without any there is no list', async () => {
  const { add } = answerWith(...answers)
  await render(<PreferentialList category="bus-ticket" />)
  await button('Áp dụng').first().click()
  await vi.waitFor(() =>
    expect(redeemPayment.state).toMatchObject({
      id: 'HoldingCode',
      couponCode: 'CB_HOAN10',
      couponValue: '10%',
    }),
  )
  await button('Bỏ chọn').click()
  await expect.element(button('Bỏ chọn')).not.toBeInTheDocument()
  // With nothing held, both tickets offer to apply again.
  expect([redeemPayment.state.id, button('Áp dụng').elements().length]).toEqual(['Prompt', 2])

  // A payment has used them up.
  add(http.get('*/list-cashback-checkout', () => HttpResponse.json({ error: { status: 1 }, data: {} })))
  // The list loads again only when the buyer leaves a loading state, so the id has to pass through
  // LOADING; going from OK to OK would request nothing.
  finalUser.update((state) => ({ ...state, id: 'LOADING' }))
  finalUser.update((state) => ({ ...state, id: 'OK' }))
  await expect.element(page.getByText('Ưu đãi dành cho bạn')).not.toBeInTheDocument()
})
