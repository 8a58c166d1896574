/*
 * Drives the password pages in a browser against mocked answers, from the form through the code to
 * the value that the page closes with. Each test keeps the promise of `openPage` and awaits it
 * only after the last step, since it settles when the page closes. What was sent is read from the
 * recorded requests.
 */
import { HttpResponse, http } from 'msw'
import passwords from 'sandbox/answers/wallet/passwords'
import { walletUser } from 'sandbox/answers/wallet/session'
import { walletPhone } from 'sandbox/testing/wallet-phone'
import { expect, test } from 'vitest'
import { page } from 'vitest/browser'
import { openPage } from '../base/wallet-pages'

const button = (name: string) => page.getByRole('button', { name, exact: true })
const field = (name: string) => page.getByLabelText(name, { exact: true })

test('another password needs the old one, whichever is typed last; a wrong one is sent once', async () => {
  const { host, requests } = await walletPhone(passwords)
  const answer = openPage('change_login_password')
  await field('Nhập mật khẩu mới').fill('Abc123!')
  await field('Xác nhận mật khẩu mới').fill('Abc123')
  await expect.element(page.getByRole('alert')).toHaveTextContent('Mật khẩu đăng nhập không giống nhau')
  // Both new entries match now, so the missing old password alone keeps the button disabled.
  await field('Xác nhận mật khẩu mới').fill('Abc123!')
  await expect.element(button('Cập nhật')).toBeDisabled()
  await field('Nhập mật khẩu cũ').fill('sai')
  await button('Cập nhật').click()
  await expect.element(page.getByText('Mật khẩu cũ không đúng')).toBeVisible()
  await button('Đóng').last().click()
  // That status means the end of the session elsewhere.
  expect([requests.length, host.callsOf('moveTo')]).toEqual([1, []])

  // Only the old password is typed again: the form has kept the new one through the refusal.
  await field('Nhập mật khẩu cũ').fill('Cu123!')
  await button('Cập nhật').click()
  await field('Mã xác thực').fill('000000')
  await expect.element(page.getByRole('alert')).toHaveTextContent('Mã OTP không đúng (69)')
  // A refused code leaves the page open, so a second one can be typed into the same field.
  await field('Mã xác thực').fill('123456')
  expect(await answer).toBe('Abc123!')
  expect(requests.at(-1)?.body).toEqual({ old_pincode: 'Cu123!', pincode: 'Abc123!', otp: '123456' })
})

test('a password for transactions has six digits, and is set for whom the order names', async () => {
  const { requests } = await walletPhone(passwords)
  const owner = { accountId: 77, phone: '0988888888', isMerchant: true }
  const answer = openPage('create_transaction_password', owner)
  await field('Nhập mật khẩu mới').fill('13524')
  await field('Xác nhận mật khẩu mới').fill('13524')
  await expect.element(button('Cập nhật')).toBeDisabled()
  // The seventh digit is dropped: 1352467 becomes 135246, which matches the second field and is
  // what the page closes with.
  await field('Nhập mật khẩu mới').fill('1352467')
  await field('Xác nhận mật khẩu mới').fill('135246')
  await button('Cập nhật').click()
  await field('Mã xác thực').fill('123456')
  expect(await answer).toBe('135246')
  // `isMerchant` makes the request go out with the merchant's token, while the account and phone
  // in the body are the owner's.
  expect(requests.at(-1)?.headers.authorization).toBe('merchant-token')
  expect(requests.at(-1)?.body).toMatchObject({ AccountId: 77, Mobile: owner.phone, ConfirmCode: '123456' })
})

const setPin = async (pin: string) => {
  await field('Nhập mật khẩu mới').fill(pin)
  await field('Xác nhận mật khẩu mới').fill(pin)
  await button('Cập nhật').click()
  await field('Mã xác thực').fill('123456')
}

test('no answer to the code that sets a password: whether that holds is looked up, or told as unknown', async () => {
  const { add, requests } = await walletPhone(passwords, { user: { account: { isActivePwd2: false } } })
  // Plays a service that has stored the password but whose answer gets lost: the flag turns true,
  // then the connection fails.
  const lose = () => {
    walletUser.account = { isActivePwd2: true }
    return HttpResponse.error()
  }
  // The pattern fits the confirming call of both creating and changing, so each of them loses its
  // answer.
  add(http.post('*-level-2-confirm-otp', lose))
  const created = openPage('create_transaction_password')
  await setPin('135246')
  expect(await created).toBe('135246')

  // The flag is true before this change as well as after it, so it can't show which password
  // holds, and the user is told so.
  const changed = openPage('change_transaction_password')
  await field('Nhập mật khẩu cũ').fill('135246')
  await setPin('246135')
  await expect.element(page.getByText(/Mật khẩu mới có thể đã được lưu/)).toBeVisible()
  await button('Đóng').last().click()
  expect(await changed).toBeUndefined()
  // One confirming call for each password: neither was repeated after its answer got lost.
  expect(requests.filter(({ url }) => url.endsWith('confirm-otp'))).toHaveLength(2)
})
