import { HttpResponse, http } from 'msw'
import { ogAnswer } from 'sandbox/answers/grocery/core'
import { answerWith } from 'sandbox/testing/answer-with'
import { beforeEach, expect, test, vi } from 'vitest'
import { page } from 'vitest/browser'
import { render } from 'vitest-browser-react'
import { openPage } from '@/grocery/base/grocery-pages'
import { eventsAt } from '@/grocery/base/tracking/events-at'
import { hideSnackBar } from '@/grocery/base/ui/show-snack-bar'
import { fakeHost } from '@/platform/host/fake-host'
import type { JsonObject } from '@/platform/json/json-object'
import { rootNavigator } from '@/platform/navigation/navigator'
import { NavigatorView } from '@/platform/navigation/navigator-view'
import { Overlays } from '@/platform/navigation/overlays'

beforeEach(() => hideSnackBar)

interface Answers {
  condition?: JsonObject
  warning?: string
  redeem?: JsonObject
}

async function open({ condition = { code: '1' }, warning = '', redeem = { code: '1' } }: Answers) {
  const host = fakeHost({})
  const { requests, add } = answerWith(
    http.get('*/referral/check-condition', () => HttpResponse.json(condition)),
    http.get('*/referral/check-redeem', () => ogAnswer({ message: warning })),
    http.post('*/referral/redeem', () => HttpResponse.json(redeem)),
    http.all('*', () => HttpResponse.error()),
  )
  rootNavigator.restart(<p>Trang trước</p>)
  await render(
    <div className="relative isolate h-dvh">
      <NavigatorView navigator={rootNavigator} />
      <Overlays />
    </div>,
  )
  void openPage('ReferralRedeemBottomSheet')
  const sent = () => requests.filter(({ method }) => method === 'POST').map(({ body }) => body)
  return { host, requests, add, sent }
}

const button = (name: string) => page.getByRole('button', { name, exact: true })
const field = page.getByRole('textbox', { name: 'Nhập mã giới thiệu' })
const text = (words: string) => expect.element(page.getByText(words, { exact: true }))

const voucher = (code: string) => ({
  voucher_code: code,
  voucher_name: `Giảm ${code}`,
  label_button: `Dùng ${code}`,
})

test('a code is redeemed without the spaces around it, and shows what it has brought', async () => {
  const copy = vi.spyOn(navigator.clipboard, 'writeText').mockResolvedValue()
  const vouchers = ['A', 'B', ''].map(voucher)
  const data = { referral_info: { partner_full_name: 'thu lan' }, vouchers }
  const { host, requests, sent } = await open({ redeem: { code: '1', data } })

  await field.fill('   ')
  await button('Xác nhận').click()
  await text('Mã giới thiệu không hợp lệ hoặc bạn nhập sai').toBeVisible()
  expect(requests.some(({ url }) => url.includes('check-redeem'))).toBe(false)

  await field.fill(' BAN ')
  await button('Xác nhận').click()
  await text('Thu Lan').toBeVisible()
  expect(sent()).toEqual([{ referral_code: 'BAN' }])
  expect(button('Tiếp tục mua').elements()).toEqual([])

  await button('Dùng B').click()
  await text('Bạn đã sao chép B').toBeVisible()
  expect(copy).toHaveBeenCalledWith('B')
  expect(await eventsAt(host)).toContainEqual([
    'firebase',
    'og_referral_success',
    expect.objectContaining({ action: 'click', coupon: 'B', position: '2' }),
  ])
})

test('a refused code can be corrected or taken away', async () => {
  const { sent } = await open({ redeem: { code: '0', error: { code: '7', message: 'Mã không tồn tại' } } })
  await field.fill('SAI')
  await button('Xác nhận').click()
  await text('Mã không tồn tại').toBeVisible()
  expect(button('Dán').elements()).toEqual([])

  await field.fill('SAIX')
  await text('Mã không tồn tại').toBeVisible()
  await button('Xoá Nhập mã giới thiệu').click()
  // Android's web view lets nobody read the clipboard.
  const clipboard = vi.spyOn(navigator.clipboard, 'readText').mockRejectedValue(new DOMException())
  await field.fill('DUNG')
  await button('Dán').click()
  await expect.element(field).toHaveFocus()
  await expect.element(field).toHaveValue('DUNG')
  clipboard.mockRestore()
  expect(sent()).toHaveLength(1)
})

test.each([
  ['Thoát', 0, 'Trang trước'],
  ['Nhập mã', 1, 'Đã nhập mã giới thiệu thành công'],
])('who is warned that a code brings nothing may choose "%s"', async (choice, count, seen) => {
  const { sent } = await open({ warning: 'Chỉ dành cho khách mới' })
  await field.fill('CU')
  await button('Xác nhận').click()
  await text('Chỉ dành cho khách mới').toBeVisible()
  await button(choice).click()
  await text(seen).toBeVisible()
  await expect.poll(() => page.getByRole('dialog').elements().length).toBe(count)
  expect(sent()).toHaveLength(count)
})

test('who may not redeem a code is told why', async () => {
  await open({ condition: { code: '5', message: 'Chỉ dành cho đơn đầu tiên' } })
  await text('Chỉ dành cho đơn đầu tiên').toBeVisible()
  await expect.element(field).toBeDisabled()
  expect(button('Xác nhận').elements()).toEqual([])
})

test('who opens the sheet offline tries again', async () => {
  const { add } = await open({ condition: {} })
  add(http.get('*/referral/check-condition', () => HttpResponse.error()))
  rootNavigator.pop()
  void openPage('ReferralRedeemBottomSheet')
  await text('Đã có lỗi xảy ra. Vui lòng thử lại').toBeVisible()
  add(http.get('*/referral/check-condition', () => HttpResponse.json({ code: '1' })))
  await button('Thử lại').click()
  await expect.element(field).toBeEnabled()
  expect(button('Thử lại').elements()).toEqual([])
})

test.each<[string, JsonObject, string]>([
  [
    'money',
    {
      top_up_grelby_wallets: [
        { top_up_name: '50K', label_button: 'Một' },
        { top_up_name: '20K', label_button: 'Hai' },
      ],
    },
    'Hai',
  ],
  ['several gifts', { gifts: [{ gift_name: 'Dâu tây' }, { gift_name: 'Bơ', label_button: 'Nhận' }] }, 'Nhận'],
  ['a gift', { gift: { gift_name: 'Dâu tây', label_button: 'Nhận quà' } }, 'Nhận quà'],
  ['nothing', { gift: {} }, 'Tiếp tục mua'],
])('a code that was redeemed before still shows that it brought %s', async (kind, rewards, label) => {
  const ref_info = { referral_code: 'CU', issue_type: kind === 'money' ? '1' : '3' }
  await open({ condition: { code: '-402', data: { ref_info, ...rewards } } })
  await text('CU').toBeVisible()
  await expect.element(button(label)).toBeVisible()
})
