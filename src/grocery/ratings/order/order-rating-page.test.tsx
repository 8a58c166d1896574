/*
 * Drives the rating page in a real browser, from opening it by name to the body of the request
 * that saves. Each test calls open, which sets up the answers, puts a page beneath and waits for
 * the form; it hands back the promise of the page's result and a reader of the saved ratings. The
 * helpers find buttons by the names a buyer would hear, so the tests depend on roles and labels
 * rather than on components.
 */
import { HttpResponse, http } from 'msw'
import { ogAnswer, ogRefusal } from 'sandbox/answers/grocery/core'
import { addPages } from 'sandbox/testing/add-pages'
import { answerWith } from 'sandbox/testing/answer-with'
import { expect, test, vi } from 'vitest'
import { page } from 'vitest/browser'
import { render } from 'vitest-browser-react'
import { openPage, openPageAlone } from '@/grocery/base/grocery-pages'
import { pickPhotos } from '@/platform/device/photos'
import { fakeHost } from '@/platform/host/fake-host'
import { rootNavigator } from '@/platform/navigation/navigator'
import { NavigatorView } from '@/platform/navigation/navigator-view'
import { Overlays } from '@/platform/navigation/overlays'

// Without a factory the module is mocked automatically, so no picker opens and a test that adds
// photos must first say what pickPhotos gives.
vi.mock('@/platform/device/photos')

const egg = { product_id: '7', product_name: 'Trứng' }
const milk = { product_id: '8', product_name: 'Sữa' }
/**
 * The ids come as a numeric string, as other text and as a number. In what is sent, '41' has
 * become 41 and 'x' has become -1.
 */
const comments = {
  star4: [
    { id: '41', name: 'Giá tốt' },
    { id: 'x', name: 'Dễ đặt' },
  ],
  star2: [{ id: 21, name: 'Giao trễ' }],
}

async function open({ products = [egg, milk], totalStars = 0, isAlone = false } = {}) {
  fakeHost()
  // The first handler that matches answers, so the one for all addresses must stay last; it makes
  // unexpected requests fail.
  const services = answerWith(
    http.get('*/api/v1/rating/order/:number', () =>
      ogAnswer({
        station_info: { text: 'Nhận tại', full_address: '214 Kim Mã' },
        product_list: products,
        comment_type_v2: { general_rating: comments },
        rating_success_message: 'Cảm ơn chị',
      }),
    ),
    http.post('*/rating/order/add', () => HttpResponse.json({ code: '1', data: true })),
    http.all('*', () => HttpResponse.error()),
  )
  rootNavigator.restart(<p>Trang trước</p>)
  await render(
    <div className="relative isolate h-dvh">
      <NavigatorView navigator={rootNavigator} />
      <Overlays />
    </div>,
  )
  // Not awaited here, as it settles only when the page closes.
  const closed = (isAlone ? openPageAlone : openPage)('ogOrderRating', { orderNumber: '11,12', totalStars })
  await expect.element(page.getByText('214 Kim Mã')).toBeVisible()
  const saved = () =>
    services.requests.filter(({ url }) => url.endsWith('/order/add')).map(({ body }) => body)
  // An async function would wait for a promise returned directly, so closed travels inside an
  // object.
  return { ...services, closed, saved }
}

/**
 * Names must match exactly, since 'Tốt' is also part of 'Rất tốt'. A section can hold the same
 * name more than once, and a click needs a single element, hence the first.
 */
const face = (section: string, name: string) =>
  page.getByRole('region', { name: section }).getByRole('button', { name, exact: true }).first()
const productFace = (product: string, name: string) =>
  page.getByRole('listitem', { name: product }).getByRole('button', { name, exact: true })
const button = (name: string) => page.getByRole('button', { name, exact: true })
const overall = 'Đánh giá tổng quan'
const quality = 'Chất lượng sản phẩm'

test('sends what belongs to the chosen stars, and keeps the rest for a change of mind', async () => {
  const { closed, saved, requests } = await open()
  // The comma is encoded, so two joined order numbers remain one segment of the path.
  expect(requests[0]?.url).toMatch(/\/rating\/order\/11%2C12\?version=4\.4$/)
  await button('Gửi đánh giá').click()
  await expect.element(page.getByRole('alert')).toHaveTextContent('vui lòng chọn mức độ hài lòng')

  // Each number of stars keeps its own comments. Those picked at 4 survive the detour to 2 and
  // come back, while the one picked at 2 stays behind and isn't sent.
  await face(overall, 'Tốt').click()
  await button('Giá tốt').click()
  await button('Dễ đặt').click()
  await face(overall, 'Chưa tốt').click()
  await button('Giao trễ').click()
  await face(overall, 'Tốt').click()
  await face(quality, 'Tạm ổn').click()
  await productFace('Sữa', 'Tệ').click()
  await page.getByRole('textbox').fill('Nhanh')
  await button('Gửi đánh giá').click()

  expect(await closed).toBe('did_taped_close')
  await expect.element(page.getByText('Cảm ơn chị')).toBeVisible()
  // The station was never rated and is null. The products have 3 stars as a whole and milk has 1;
  // egg has none of its own and is left out.
  expect(saved()).toEqual([
    {
      comment: 'Nhanh',
      images: [],
      order_number: '11,12',
      is_anonymous: false,
      section_rating: {
        general: { star: 4, comment_ids: [41, -1] },
        station: null,
        product: { star: 3, comment_ids: [], products: [{ id: '8', star: 1 }] },
      },
      version: '4.4',
    },
  ])
})

// Opened alone, the page has nothing beneath to go back to, so closing it must leave the home as
// the only route.
test('who came by a link is thanked on the home', async () => {
  addPages('ogHomeV2')
  await open({ isAlone: true })
  await face(overall, 'Tốt').click()
  await button('Gửi đánh giá').click()
  await expect.element(page.getByText('Cảm ơn chị')).toBeVisible()
  expect(rootNavigator.state.map(({ name }) => name)).toEqual(['ogHomeV2'])
})

test('five stars hold for all that has none yet; an only product has those of the products', async () => {
  // The 3 stars given on opening count as the general ones, and 5 replaces them below. The station
  // already has 2 by then and keeps them; the unrated products take the 5, and so does the only
  // product.
  const { saved } = await open({ products: [egg], totalStars: 3 })
  await face('Điểm nhận hàng', 'Chưa tốt').click()
  await face(overall, 'Rất tốt').click()
  await expect.element(productFace('Trứng', 'Rất tốt')).toHaveAttribute('aria-pressed', 'true')
  // Rating the only product goes the other way, too: the section follows it from 5 to 4.
  await productFace('Trứng', 'Tốt').click()
  await expect.element(face(quality, 'Tốt')).toHaveAttribute('aria-pressed', 'true')
  await button('Gửi đánh giá').click()
  // The click returns before the request has been made, so the list is polled.
  await expect.poll(saved).toMatchObject([
    {
      section_rating: {
        general: { star: 5 },
        station: { star: 2 },
        product: { star: 4, products: [{ id: '7', star: 4 }] },
      },
    },
  ])
})

test('the form can be asked for once more, and the stars stay', async () => {
  const { add } = await open()
  rootNavigator.pop()
  // Fails a single request; the retry then gets the form from the handler that open has set.
  add(http.get('*/api/v1/rating/order/:number', () => HttpResponse.error(), { once: true }))
  void openPage('ogOrderRating', { orderNumber: '12', totalStars: 0 })
  // Stars can be chosen without a form, because the empty form still has a level for each number
  // of them.
  await face(overall, 'Tốt').click()
  await button('Thử lại').click()
  await expect.element(button('Giá tốt')).toBeVisible()
  await expect.element(face(overall, 'Tốt')).toHaveAttribute('aria-pressed', 'true')
})

test('photos are stored side by side; the rating waits for them and goes without those that failed', async () => {
  // With 4 stars from the start, the area with the photos is there at once.
  const { add, saved } = await open({ totalStars: 4 })
  // The test keeps the resolver, so it decides when the first upload ends.
  let store = () => {}
  const stored = new Promise<void>((resolve) => {
    store = resolve
  })
  // Taken one by one: the first request hangs until store is called, the second is refused
  // immediately.
  const answers = [stored.then(() => ogAnswer({ url: 'a.jpg' })), Promise.resolve(ogRefusal('Lớn quá'))]
  add(http.post('*/rating/image/upload', () => answers.shift()))
  const [one, other] = ['1.jpg', '2.jpg'].map((name) => new File([name], name, { type: 'image/jpeg' }))
  vi.mocked(pickPhotos).mockResolvedValue([one, other] as File[])

  await button('Thêm ảnh nữa nhé!').click()
  await expect.element(page.getByRole('alert')).toHaveTextContent('Tải ảnh lên thất bại')
  // One upload has failed, but the other still runs, and that alone blocks sending.
  await expect.element(button('Gửi đánh giá')).toBeDisabled()
  store()
  // A photo can be removed only once its upload has ended, so this button shows that the first is
  // stored.
  await expect.element(button('Xoá ảnh 1.jpg')).toBeVisible()
  // The same again: nothing is sent twice.
  await button('Thêm ảnh').click()
  await button('Xoá ảnh 2.jpg').click()

  // The refusal holds for one request. The page stays open with its state, so a second click sends
  // again; both requests are recorded, and the later one carries the stored photo alone.
  add(http.post('*/rating/order/add', () => ogRefusal('Bận'), { once: true }))
  await button('Gửi đánh giá').click()
  await expect.element(page.getByRole('alert')).toHaveTextContent('Gửi đánh giá không thành công')
  await button('Gửi đánh giá').click()
  await expect.poll(saved).toHaveLength(2)
  expect(saved()[1]).toMatchObject({ images: ['a.jpg'] })
})
