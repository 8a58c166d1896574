import { HttpResponse, http } from 'msw'
import { act } from 'react'
import answers from 'sandbox/answers/events/group-buy'
import { answerWith } from 'sandbox/testing/answer-with'
import { openEventPage, pageScroller } from 'sandbox/testing/open-event-page'
import { beforeAll, expect, test, vi } from 'vitest'
import { page } from 'vitest/browser'
import { appInFront } from '@/platform/navigation/use-route'

beforeAll(() => Promise.all([import('./buying-groups-page'), import('./buying-group-page')]))

const button = (name: string | RegExp) => page.getByRole('button', { name })
const quantity = page.getByRole('textbox', { name: 'Số lượng' })

/** Lets the buyer in each time; the sandbox refuses every other purchase. */
const joined = http.post('*/join', () =>
  HttpResponse.json({ status: 1, data: { link: 'https://zorvo.example/thanh-toan?groupbuy=a' } }),
)

/** A group's page, each time with the members and the seconds of the next answer; the last one stays. */
function groupThatHas(...answers: readonly { members: readonly string[]; left: number }[]) {
  let count = 0
  return http.get('*/group-buy/group/:id/detail', () => {
    const { members = [], left } = answers[Math.min(count++, answers.length - 1)] ?? {}
    const items = members.map((name) => ({ name }))
    return HttpResponse.json({
      status: 1,
      data: {
        layout: [
          { type: 'gb_attr_group', data: { time_total: 60, time_remain: left, max_customer: 3 } },
          { type: 'gb_list_customer', data: { total: items.length, items } },
        ],
      },
    })
  })
}

test('a group that ended while the page slept is loaded once, and then less and less often', async () => {
  vi.useFakeTimers({ toFake: ['Date', 'setTimeout', 'clearTimeout'], now: Date.now() })
  const pass = (seconds: number) => act(() => vi.advanceTimersByTimeAsync(seconds * 1000))
  const { requests } = answerWith(
    groupThatHas({ members: ['Lan'], left: 3 }, { members: ['Lan', 'Huy'], left: 0 }),
  )
  await openEventPage('/nhom-mua/chi-tiet?group_id=a')
  await expect.element(page.getByText('Lan')).toBeVisible()

  vi.setSystemTime(Date.now() + 10_000)
  await pass(1)
  await expect.element(page.getByText('Huy')).toBeVisible()
  expect(requests).toHaveLength(2)
  await pass(4)
  expect(requests).toHaveLength(2)
  for (const [seconds, loads] of [
    [2, 3],
    [9, 3],
    [2, 4],
    [18, 4],
    [3, 5],
  ] as const) {
    await pass(seconds)
    await vi.waitFor(() => expect(requests).toHaveLength(loads))
  }
})

test('a refused purchase tells why; the next one gives the app exactly what the link says', async () => {
  const { requests } = answerWith(...answers)
  const host = await openEventPage('/nhom-mua?promotion_id=7')
  const buy = async () => {
    await button('Tạo nhóm mới').click()
    await button('Tiếp tục').click()
  }
  await quantity.fill('9')
  await expect.element(quantity).toHaveValue('3')
  await buy()
  await expect.element(page.getByRole('alert')).toHaveTextContent('Nhóm vừa đủ người.')
  expect(host.callsOf('actionGoToCheckout')).toEqual([])

  await quantity.fill('')
  await buy()
  await vi.waitFor(() =>
    expect(host.callsOf('actionGoToCheckout')).toEqual([
      [{ product_hash: 'a7c', groupbuy: 'nhom-1', quantity: '1' }],
    ]),
  )
  const sent = requests.filter(({ method }) => method === 'POST')
  expect(sent.map(({ body }) => body)).toEqual([{ quantity: 3 }, { quantity: 1 }])
  expect(sent[0]?.headers.authorization).toBe('mai')
})

test('who has paid in the app’s checkout comes back to the group as it is now', async () => {
  const { requests, add } = answerWith(joined, ...answers)
  const host = await openEventPage('/nhom-mua/chi-tiet?group_id=a')
  const loads = () => requests.filter(({ url }) => url.includes('/detail')).length
  await button('Tham gia').click()
  await vi.waitFor(() => expect(host.callsOf('actionGoToCheckout')).toHaveLength(1))
  appInFront.update(false)
  await vi.waitFor(() => expect(loads()).toBe(2))
  add(groupThatHas({ members: ['Mai'], left: 60 }))
  appInFront.update(true)
  await expect.element(page.getByText('Mai')).toBeVisible()
  await expect.element(button('Tham gia')).not.toBeInTheDocument()
})

test('who comes back from joining a group finds the list with its new numbers', async () => {
  const { add } = answerWith(joined, ...answers)
  const host = await openEventPage('/nhom-mua?promotion_id=7')
  const card = button(/Nhóm của Quốc Bảo/)
  await expect.element(card).toHaveTextContent('2/5 người')
  await card.click()
  await button('Tham gia').click()
  await vi.waitFor(() => expect(host.callsOf('actionGoToCheckout')).toHaveLength(1))
  const groups = [
    { group_id_hash: 'nhom-1', name: 'Nhóm của Quốc Bảo', max_customer: 5, current_customer: 3 },
  ]
  add(
    http.get('*/group-buy/landing/:id/info', () =>
      HttpResponse.json({
        status: 1,
        data: { layout: [{ type: 'gb_list_group', data: { items: groups } }] },
      }),
    ),
  )
  await button('Quay lại').last().click()
  await expect.element(card).toHaveTextContent('3/5 người')
})

test.each([
  ['broke off', () => HttpResponse.error()],
  ['came from a gateway', () => HttpResponse.json({ message: 'Bad gateway' }, { status: 502 })],
])('a purchase whose answer %s is unknown, and the group is looked up', async (_, answer) => {
  const { requests } = answerWith(http.post('*/join', answer), ...answers)
  const host = await openEventPage('/nhom-mua/chi-tiet?group_id=a')
  await button('Tham gia').click()
  await expect.element(page.getByRole('alert')).toHaveTextContent('Chưa rõ bạn đã vào nhóm hay chưa.')
  await vi.waitFor(() => expect(requests.filter(({ url }) => url.includes('/detail'))).toHaveLength(2))
  expect(requests.filter(({ method }) => method === 'POST')).toHaveLength(1)
  expect(host.callsOf('actionGoToCheckout')).toEqual([])
})

test('a tap uncovers the page, but nothing is bought a second time meanwhile', async () => {
  let answer = () => {}
  const answered = new Promise<void>((resolve) => {
    answer = resolve
  })
  const { requests } = answerWith(
    http.post('*/join', async () => {
      await answered
      return HttpResponse.json({ status: 0, message: 'Nhóm đã đầy.' })
    }),
    ...answers,
  )
  await openEventPage('/nhom-mua/chi-tiet?group_id=a')
  await quantity.fill('')
  await button('Tham gia').click()
  await expect.element(quantity).toHaveValue('1')
  await button('Tham gia').click()
  await button(/Đợi xíu/).click()
  await button('Tham gia').click()
  await expect.element(button(/Đợi xíu/)).toBeVisible()
  answer()
  await expect.element(page.getByText('Nhóm đã đầy.')).toBeVisible()
  await expect.element(button(/Đợi xíu/)).not.toBeInTheDocument()
  expect(requests.filter(({ method }) => method === 'POST')).toHaveLength(1)
})

test('nothing is bought a second time while the app’s checkout is on its way', async () => {
  let open = () => {}
  const checkout = new Promise<void>((resolve) => {
    open = resolve
  })
  const { requests } = answerWith(joined, ...answers)
  const host = await openEventPage('/nhom-mua/chi-tiet?group_id=a', { checkout })
  await button('Tham gia').click()
  await vi.waitFor(() => expect(host.callsOf('actionGoToCheckout')).toHaveLength(1))
  await button(/Đợi xíu/).click()
  await button('Tham gia').click()
  await expect.element(button(/Đợi xíu/)).toBeVisible()
  open()
  await expect.element(button(/Đợi xíu/)).not.toBeInTheDocument()
  expect(requests.filter(({ method }) => method === 'POST')).toHaveLength(1)
})

test('the buyer reads on through members and groups; an invitation is told with the next promotion', async () => {
  const { requests } = answerWith(...answers)
  await openEventPage('/nhom-mua/chi-tiet?group_id=moi')
  await vi.waitFor(() => {
    pageScroller().scrollTo(0, 10_000)
    expect(page.getByText('Đã tham gia 24 giờ trước').elements()).toHaveLength(1)
  })
  expect(requests.filter(({ url }) => url.includes('customers')).map(({ url }) => url.split('?')[1])).toEqual(
    ['page=2&limit=10&platform=0', 'page=3&limit=10&platform=0'],
  )

  // The app has opened this page: "back" goes where the server wants it.
  await button('Quay lại').click()
  await button('Xem thêm').click()
  await vi.waitFor(() => expect(page.getByText(/^Nhóm của/).elements()).toHaveLength(8))
  expect(requests.find(({ url }) => url.includes('landing'))?.url).toContain('invite_hash=moi')
})

test('without its promotion a page shows an error', async () => {
  const { requests } = answerWith()
  await openEventPage('/nhom-mua')
  await expect.element(page.getByText('Có lỗi xảy ra. Vui lòng thử lại!')).toBeVisible()
  expect(requests).toEqual([])
})
