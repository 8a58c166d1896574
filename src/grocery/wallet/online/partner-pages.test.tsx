import { http } from 'msw'
import { ogAnswer, ogRefusal } from 'sandbox/answers/grocery/core'
import partner from 'sandbox/answers/grocery/wallet-partner'
import { openPages, openWallet } from 'sandbox/testing/open-wallet'
import { expect, test, vi } from 'vitest'
import { page } from 'vitest/browser'
import { openPage } from '@/grocery/base/grocery-pages'

const button = (name: string) => page.getByRole('button', { name, exact: true }).last()
const results = (content: object | boolean) => ogAnswer({ results: content })
const rows = () =>
  page
    .getByRole('listitem')
    .elements()
    .map(({ textContent }) => textContent)

test('top-ups stand below their dates, and a filter asks for others', async () => {
  const asked: string[] = []
  const topUp = (phone: string, date: string) => ({ buyer_phone_number: phone, group_date: date })
  await openWallet(
    http.get('*/transaction-history', ({ request }) => {
      const { search } = new URL(request.url)
      asked.push(search)
      return results({
        top_up_transactions: search.includes('status')
          ? []
          : [topUp('1', 'A'), topUp('2', 'A'), topUp('3', 'B')],
        total: '3',
      })
    }),
  )
  void openPage('GrelbyWalletTopupHistory')
  await expect.element(page.getByRole('heading', { name: 'B', exact: true })).toBeVisible()
  expect(rows().map((row) => row?.slice(0, 3))).toEqual(['ANạ', 'Nạp', 'BNạ'])

  await button('Bộ lọc').click()
  await button('Thất bại').click()
  const now = new Date()
  const month = { number: now.getMonth() + 1, year: now.getFullYear() }
  await button(`Tháng ${month.number}/${month.year}`).click()
  await button('Tìm kiếm').click()
  await expect.element(page.getByText('Chưa tìm thấy kết quả bạn mong muốn')).toBeVisible()
  expect(asked).toEqual([
    '?page=1&size=10',
    `?page=1&size=10&month=${month.number}&year=${month.year}&transaction_status=1`,
  ])
  await button('Thay đổi bộ lọc').click()
  await expect.element(button('Thất bại')).toHaveAttribute('aria-pressed', 'true')
  await button('Bỏ chọn').click()
  await button('Tìm kiếm').click()
  await expect.poll(rows).toHaveLength(3)
})

test('a top-up tells its details, and one that is unknown says so and closes', async () => {
  await openWallet(...partner)
  void openPage('GrelbyWalletTopupHistory')
  await page
    .getByRole('button', { name: /0912000111/ })
    .first()
    .click()
  await expect.element(page.getByText('Nguyễn Thị Lan')).toBeVisible()
  await expect.element(page.getByText('Hoa hồng ước tính')).toBeVisible()
  const closed = openPage('GrelbyWalletOrderDetail', { orderCode: 'khác' })
  await expect.element(page.getByText('Không tìm thấy giao dịch.')).toBeVisible()
  await button('OK').click()
  await closed
})

test('a contact is found without its accents, and chosen', async () => {
  await openWallet(...partner)
  const chosen = openPage('GrelbyWalletRecentContactList')
  const search = page.getByRole('searchbox', { name: 'Tìm kiếm theo tên, sđt' })
  await search.fill('xyz')
  await expect.element(page.getByText('Zorvo rất tiếc không tìm thấy kết quả nào')).toBeVisible()
  await search.fill(' do minh ')
  await page.getByText('Đỗ Minh Châu').click()
  expect(await chosen).toMatchObject({ name: 'Đỗ Minh Châu', phone: '0988444555' })
  expect(openPages()).toEqual(['ogHomeV2'])
})

test('a contact goes only once the server has taken it out', async () => {
  const answers = [false, true]
  const onRemoved = vi.fn()
  const mai = { buyer_zorvo_id: '7', buyer_name: 'Mai', buyer_phone: '0901' }
  const { requests } = await openWallet(
    http.get('*/station-phone-book', () => results({ phone_book: [], buyers: [mai] })),
    http.put('*/remove-buyer-phone/*', () => results(answers.shift() ?? false)),
  )
  void openPage('GrelbyWalletRecentContactList', { onRemoved })
  const remove = page.getByRole('button', { name: 'Xoá Mai' })
  await remove.click()
  await expect.element(page.getByText('Đã có lỗi xảy ra. Xin thử lại sau!')).toBeVisible()
  expect(onRemoved).not.toHaveBeenCalled()
  await remove.click()
  await expect.element(page.getByText('Bạn chưa lưu người nhận nào')).toBeVisible()
  expect(onRemoved).toHaveBeenCalledOnce()
  expect(requests.filter(({ url }) => url.endsWith('/remove-buyer-phone/0901'))).toHaveLength(2)
})

test('a partner who is known already is not asked for', async () => {
  const { requests } = await openWallet(http.get('*/partner-user/info', () => ogRefusal('Chưa đăng ký')))
  void openPage('GrelbyWalletPartnerInfo', { userName: 'Bảo', phone: '0901' })
  await expect.element(page.getByText('Bảo')).toBeVisible()
  expect(requests.filter(({ url }) => url.includes('/partner-user/info'))).toEqual([])
  void openPage('GrelbyWalletPartnerInfo')
  await expect.element(page.getByText('Chưa đăng ký')).toBeVisible()
})
