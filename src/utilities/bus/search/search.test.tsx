import { HttpResponse, http } from 'msw'
import buyer from 'sandbox/answers/common/buyer'
import help from 'sandbox/answers/common/help'
import redeem from 'sandbox/answers/common/redeem'
import buses from 'sandbox/answers/utilities/buses'
import calendar from 'sandbox/answers/utilities/calendar'
import catalogue from 'sandbox/answers/utilities/catalogue'
import { answerWith } from 'sandbox/testing/answer-with'
import { beforeAll, expect, test, vi } from 'vitest'
import { page, userEvent } from 'vitest/browser'
import { render } from 'vitest-browser-react'
import { drag, line } from '@/common/ui/scroll/finger'
import { CalendarDay } from '@/platform/format/calendar-day'
import { fakeHost } from '@/platform/host/fake-host'
import { rootNavigator } from '@/platform/navigation/navigator'
import { NavigatorView } from '@/platform/navigation/navigator-view'
import { Overlays } from '@/platform/navigation/overlays'
import { pause } from '@/platform/time/timer'
import { openPage } from '../../base/utility-pages'
import { pageFor } from '../../entry'

beforeAll(() =>
  Promise.all([import('../bus-service'), import('./bus-home-page'), import('./bus-trips-page')]),
)

const button = (name: string | RegExp) => page.getByRole('button', { name, exact: true })
const today = CalendarDay.today()
const good = (data: unknown) => HttpResponse.json({ error: { status: 1 }, data })

/** A search that has been sent and waits for its answer. */
interface Search {
  page: number
  date: string
  answer: (response: Response) => void
}

const trips = ({ date, page }: Search) =>
  good({
    buses: [
      {
        company: { name: `Xe ngày ${date}, trang ${page}` },
        route: { schedules: [{ trip_code: `${date} ${page}` }] },
      },
    ],
    totalPages: 2,
  })

test('a link opens its trips once; whatever order answers come in, only trips of the day on show are listed', async () => {
  fakeHost({ '/native': { actionGetUserInfo: { user_id: 'mai', access_token: 'mai' } } })
  const { requests, add } = answerWith(...buyer, ...redeem, ...help, ...catalogue, ...calendar, ...buses)
  const searches: Search[] = []
  let sendConfig = () => {}
  add(
    http.get(
      '*/bus-ticket/v1/user/configs',
      () => new Promise<undefined>((resolve) => (sendConfig = () => resolve(undefined))),
      {
        once: true,
      },
    ),
    http.post('*/bus-ticket/v1/bus/search', async ({ request }) => {
      const { page, date } = (await request.json()) as Search
      return new Promise<Response>((answer) => searches.push({ page, date, answer }))
    }),
  )
  const next = async () => {
    await vi.waitFor(() => expect(searches).not.toHaveLength(0))
    return searches.shift() as Search
  }

  const url = `https://zorvo.example/tien-ich/ve-xe?diemdi=29_;_HCM&diemden=1290&ngaydi=${today.format('dd/MM/yyyy')}&nhaxe=101,102`
  rootNavigator.restart(pageFor({ url }), { address: url })
  await render(
    <div className="relative h-812">
      <NavigatorView navigator={rootNavigator} />
      <Overlays />
    </div>,
  )
  await vi.waitFor(() => expect(requests.some(({ url }) => url.endsWith('/user/configs'))).toBe(true))
  expect(searches).toHaveLength(0)
  sendConfig()
  const first = await next()
  expect(requests.find(({ url }) => url.endsWith('/bus/search'))?.body).toMatchObject({
    from: 29,
    to: 1290,
    date: today.toString(),
    sortField: 'fare',
    sortType: 'asc',
    filters: [{ id: 'companies', option: ['101', '102'] }],
  })
  first.answer(trips(first))
  await expect.element(page.getByText(`Xe ngày ${today}, trang 1`)).toBeVisible()

  await button('Quay lại').last().click()
  await expect.element(button(/^Điểm đến\s*Đà Lạt/)).toBeVisible()
  await expect.element(button(/^Ngày đi/)).toHaveTextContent(today.format('dd/MM/yyyy'))
  expect(rootNavigator.state).toHaveLength(1)
  await button('Tìm vé rẻ').click()
  const again = await next()
  again.answer(trips(again))

  const days = [1, 2, 3].map((later) => today.plus(later))
  const tapped: Search[] = []
  for (const day of days) {
    await button(new RegExp(day.format('dd/MM'))).click()
    tapped.push(await next())
  }
  const [one, two, three] = tapped as [Search, Search, Search]
  three.answer(trips(three))
  await expect.element(page.getByText(`Xe ngày ${days[2]}, trang 1`)).toBeVisible()
  two.answer(good({ totalPages: 2 }))
  one.answer(trips(one))

  const up = line({ x: 200, y: 600 }, { x: 200, y: 400 })
  await drag(up)
  ;(await next()).answer(new HttpResponse(null, { status: 503 }))
  await expect.element(page.getByRole('alert')).toBeVisible()
  // A drag ends a moment after the finger is lifted; the one that saw the failure asks no more.
  const askAgain = async () => {
    await pause(200)
    await drag(up)
    expect(searches).toHaveLength(1)
  }
  await vi.waitFor(askAgain, { interval: 300, timeout: 15_000 })
  const second = await next()
  expect(second).toMatchObject({ page: 2, date: String(days[2]) })
  second.answer(trips(second))
  await expect.element(page.getByText(`Xe ngày ${days[2]}, trang 2`)).toBeVisible()
  expect(page.getByText('Xe ngày').all()).toHaveLength(2)

  await button(new RegExp(days[1]?.format('dd/MM') ?? '')).click()
  ;(await next()).answer(good({ totalPages: 2 }))
  await expect.element(page.getByText('Không tìm thấy chuyến xe nào')).toBeVisible()
  expect(page.getByText('Xe ngày').all()).toHaveLength(0)
})

test('trips are narrowed by a price and an operator, and keep both when they are put in another order', async () => {
  fakeHost({ '/native': { actionGetUserInfo: null } })
  const { requests } = answerWith(...buyer, ...calendar, ...buses)
  const bodies = () => requests.filter(({ url }) => url.endsWith('/bus/search')).map(({ body }) => body)
  rootNavigator.restart(<p>Trang chủ</p>)
  void openPage('busTrips', {
    order: { category: {}, from: { id: '29' }, to: { id: '1290' }, day: today.plus(3) },
    filters: new Map(),
  })
  await render(
    <div className="relative h-812">
      <NavigatorView navigator={rootNavigator} />
      <Overlays />
    </div>,
  )
  await button('Bộ lọc').click()
  await expect.element(page.getByText('Tìm thấy 47 chuyến xe')).toBeVisible()
  const least = page.getByRole('slider', { name: 'Giá vé, từ' })
  ;(least.element() as HTMLElement).focus()
  await userEvent.keyboard('{ArrowRight}{ArrowRight}{ArrowRight}{ArrowRight}')
  await expect.element(least).toHaveAttribute('aria-valuetext', '200.000đ')
  await expect.element(page.getByText('Tìm thấy 47 chuyến xe')).not.toBeInTheDocument()

  await button('Chọn nhà xe').click()
  await page.getByRole('searchbox').fill('song')
  await page.getByRole('checkbox', { name: 'Nhà xe Sông Xanh' }).click()
  await button('Đồng ý').click()
  await expect.element(button('Đã chọn 1')).toBeVisible()
  await button('Xem kết quả').click()
  await vi.waitFor(() => expect(bodies()).toHaveLength(2))
  const filters = [
    { id: 'fare', option: [200_000, 2_000_000] },
    { id: 'part', option: [] },
    { id: 'companies', option: [102] },
  ]
  expect(bodies()[1]).toMatchObject({ page: 1, filters })

  const byFare = button('Giá vé, tăng dần')
  await expect.element(page.getByText('Nhà xe Sông Xanh').first()).toBeVisible()
  await byFare.click()
  await vi.waitFor(() => expect(bodies()).toHaveLength(3))
  expect(bodies()[2]).toMatchObject({ sortField: 'fare', sortType: 'desc', filters })
})
