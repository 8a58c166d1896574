/*
 * Runs the reward section in a browser, inside the app's navigator, and checks which product ids
 * reach `added`. Each test starts with a fresh bloc that holds one campaign, and `sent` gets that
 * campaign's ids at each confirmation. One test covers the delayed add from the row, the other the
 * sheet, where ticks wait for the button.
 */
import { HttpResponse, http } from 'msw'
import { answerWith } from 'sandbox/testing/answer-with'
import { beforeEach, expect, test } from 'vitest'
import { page } from 'vitest/browser'
import { render } from 'vitest-browser-react'
import { CheckoutRewardInfo } from '@/grocery/base/orders/reward-records'
import { rootNavigator } from '@/platform/navigation/navigator'
import { NavigatorView } from '@/platform/navigation/navigator-view'
import { Provide } from '@/platform/state/provide'
import { CheckoutReward } from './checkout-reward'
import { CheckoutRewardBloc } from './checkout-reward-bloc'

/**
 * Five names, so that two lie beyond the three that the sheet shows at first; 'Mì' is the fourth.
 */
const names = ['Sữa', 'Trứng', 'Gạo', 'Mì', 'Táo']
const info = CheckoutRewardInfo.read({
  see_more: 'Xem tất cả',
  rewards: [
    {
      type: '3',
      campaign_id: 5,
      is_enabled: true,
      message_suggest: 'Mua kèm',
      short_description: 'Mua thêm 1 sản phẩm',
      products: names.map((name) => ({ product_id: name, product_name: name, campaign_id: 5 })),
    },
  ],
})

let rewards: CheckoutRewardBloc
let sent: unknown[]

beforeEach(async () => {
  // GET requests, such as those for pictures, end in a 404, so the tests don't depend on a
  // network.
  answerWith(http.get('*', () => new HttpResponse(null, { status: 404 })))
  rewards = new CheckoutRewardBloc()
  sent = []
  rewards.added.listen(([choice]) => sent.push(choice?.productIds))
  rewards.load(info)
  rootNavigator.restart(
    <Provide blocs={[rewards]}>
      <CheckoutReward />
    </Provide>,
  )
  await render(
    <div className="h-dvh">
      <NavigatorView navigator={rootNavigator} />
    </div>,
  )
})

test('a product that is tapped twice in haste is added once', async () => {
  await page.getByRole('button', { name: 'Thêm Sữa' }).dblClick()
  await expect.poll(() => sent).toEqual([['Sữa']])
  // Outlasts the 300 ms before a confirmation, so one set off by the second tap would have arrived
  // by now.
  await new Promise((resolve) => setTimeout(resolve, 400))
  expect(sent).toHaveLength(1)
})

test('in the sheet a choice counts once it is confirmed', async () => {
  const open = async () => {
    await page.getByRole('button', { name: 'Xem tất cả' }).click()
    await page.getByRole('button', { name: 'Mua thêm 1 sản phẩm' }).last().click()
  }
  const option = (name: string) => page.getByRole('radio', { name }).last()
  await open()
  await expect.element(option('Mì')).not.toBeInTheDocument()
  await page.getByRole('button', { name: 'Xem thêm' }).click()
  // The name also stands in the row behind the sheet; the last match is the one in the sheet.
  await page.getByText('Mì', { exact: true }).last().click()
  await expect.element(option('Mì')).toBeChecked()
  await page.getByRole('dialog').getByRole('button', { name: 'Đóng' }).click()
  await expect.element(page.getByRole('dialog')).not.toBeInTheDocument()

  await open()
  await page.getByText('Tôi không muốn mua thêm').click()
  await page.getByText('Trứng', { exact: true }).last().click()
  await page.getByRole('button', { name: 'Chọn mua' }).click()
  // A single entry shows that closing the sheet sent nothing for 'Mì', and that the later tap on
  // 'Trứng' replaced the refusal.
  expect(sent).toEqual([['Trứng']])
})
