import { http } from 'msw'
import answers from 'sandbox/answers/wallet/bills'
import { walletAnswer } from 'sandbox/answers/wallet/core'
import history from 'sandbox/answers/wallet/history'
import home from 'sandbox/answers/wallet/home'
import { walletPhone } from 'sandbox/testing/wallet-phone'
import { expect, test, vi } from 'vitest'
import { page } from 'vitest/browser'
import { rootNavigator } from '@/platform/navigation/navigator'
import { openPage } from '../base/wallet-pages'

const button = (name: string | RegExp) => page.getByRole('button', { name, exact: true }).last()

test.each(['left', 'opened anew'])(
  'bills being paid ask before they are paid again: %s',
  { retry: 0 },
  async (how) => {
    localStorage.clear()
    const phone = await walletPhone([...history, ...home, ...answers], {
      user: { balance: 1_000_000 } as never,
    })
    void openPage('billing_payment_input', { kind: 'water-bill' })
    const confirmed: unknown[] = []
    phone.add(
      http.post('*/bill/water/verify', async ({ request }) => {
        confirmed.push(await request.json())
        await new Promise(() => {})
        return walletAnswer({})
      }),
    )
    const pay = async () => {
      await page.getByRole('textbox', { name: 'Mã khách hàng' }).fill('PD13')
      await button('Tiếp tục').click()
      await expect.element(page.getByText('152.500đ')).toBeVisible()
      await button('Thanh toán').click()
    }
    await pay()
    await page.getByLabelText('Mã xác thực', { exact: true }).fill('123456')
    await vi.waitFor(() => expect(confirmed).toHaveLength(1), { timeout: 20000 })
    if (how === 'left') {
      for (let i = 0; i < 4 && rootNavigator.state.at(-1)?.name !== 'billing_payment_input'; i++) {
        rootNavigator.back()
        await new Promise((r) => setTimeout(r, 800))
      }
    } else {
      phone.launch({ token: 'sandbox', deepLink: 'https://zorvo.example/tirsel/home_page' })
      await page.getByRole('button', { name: 'Hóa đơn' }).click()
      await page.getByRole('button', { name: 'Nước', exact: true }).click()
    }
    await pay()
    await expect.element(page.getByText('Thanh toán lại?')).toBeVisible()
    expect(confirmed).toHaveLength(1)
  },
)
