/*
 * Runs the dish page in a browser against mocked answers and checks what the buyer sees together
 * with what was asked of the server. openCatalogue opens an address, optionally with handlers that
 * replace the usual answers, and gives back the screen and the helpers that look at requests and
 * events. Two of the tests open a sheet directly through openPage.
 */
import { HttpResponse, http } from 'msw'
import { ogAnswer } from 'sandbox/answers/grocery/core'
import { openCatalogue } from 'sandbox/testing/open-catalogue'
import { expect, test, vi } from 'vitest'
import { openPage } from '@/grocery/base/grocery-pages'

/**
 * Dishes with ids and names counted from 0, so dishes(20) ends with Món 19.
 */
const dishes = (count: number) =>
  Array.from({ length: count }, (_, place) => ({ id: `${place}`, name: `Món ${place}` }))

test('a dish is opened and its ingredients bought; the cart agrees', async () => {
  const { screen, card, asked, eventsOf } = await openCatalogue('danh-sach-mon-an?source_page_id=og_home&x=1')
  await screen.getByRole('button', { name: 'Trứng chiên cà chua' }).first().click()
  await expect.element(screen.getByRole('heading', { name: 'Trứng chiên cà chua' })).toBeVisible()
  const egg = card('Trứng gà tươi vỉ 10 quả')
  await egg.getByRole('button', { name: 'Chọn mua' }).click()
  await egg.getByRole('button', { name: 'Thêm' }).click()
  await card('Cà chua bi hộp 300g').getByRole('button', { name: 'Chọn mua' }).click()
  // The first tap puts one in the cart and the stepper's plus makes it two; with one pack of
  // tomatoes the bar counts 3.
  await expect.element(egg.getByLabelText('Số lượng')).toHaveTextContent('2')
  const pay = screen.getByRole('button', { name: 'Đặt mua (3) 78.300đ' })
  await expect.element(pay.last()).toBeVisible()

  // The values stand in the order of the names asked for, with a dash for a missing one: page 0,
  // the extra x from the address, and no source_page_id, which is not passed on to the list.
  expect(asked('/dish/dishes', 'page', 'x', 'source_page_id')[0]).toBe('0 1 -')
  expect(asked('/dish/ingredients/2', 'page_id', 'source_parent_dish_id')).toEqual(['og_dish 2'])
  expect((await eventsOf('og_item_impression'))[0]).toMatchObject({ parent_dish_id: '2', page_id: 'og_dish' })

  // Closing the sheet must leave the cart as it was, so the same total is expected again on the
  // page below.
  await screen.getByRole('button', { name: 'Đóng', exact: true }).last().click()
  await expect.element(screen.getByRole('dialog')).not.toBeInTheDocument()
  await expect.element(pay.last()).toBeVisible()
})

test('a later page that fails leaves the list as it is', async () => {
  const { screen, asked } = await openCatalogue(
    'danh-sach-mon-an',
    http.get('*/dish/dishes', ({ request }) =>
      request.url.includes('page=0')
        ? ogAnswer({ list: dishes(20), api_session: 's0' })
        : HttpResponse.error(),
    ),
  )
  await expect.element(screen.getByText('Món 0')).toBeVisible()
  await expect.element(screen.getByText('Không còn món ăn nào')).toBeInTheDocument()
  await expect.element(screen.getByText('Món 19')).toBeInTheDocument()
  // Exactly two requests: the second carries the session s0 from the first answer, and the failure
  // isn't tried again.
  expect(asked('/dish/dishes', 'page', 'api_session')).toEqual(['0 -', '1 s0'])
})

test('the ids of dishes can’t lead to another address', async () => {
  const { asked } = await openCatalogue('danh-sach-mon-an')
  void openPage('WidgetDishProductBottomSheet', { dishId: '../../cart?a', dishName: 'X', pageId: 'og_dish' })
  // Slashes and the question mark are percent-encoded, so the whole id stays one path segment and
  // can't begin a query.
  await vi.waitFor(() => expect(asked('/dish/ingredients/..%2F..%2Fcart%3Fa')).toHaveLength(1))
})

// One case has a product and one has none; the title from the answer must show in both.
test.each([
  ['có hàng', [{ product_id: '1', product_name: 'Trà' }], 'Trà'],
  ['hết hàng', [], 'Hiện tại không có sản phẩm nào'],
])('similar products are asked for with the query of the action: %s', async (_, list, expected) => {
  const { screen, asked } = await openCatalogue(
    'danh-sach-mon-an',
    http.get('*/product/suggest/list', () => ogAnswer({ title: 'Thử món này', list })),
  )
  // The query string in params has to reach the server as separate values, next to the page id.
  void openPage('ProductBottomSheet', { pageId: 'og_listing', params: 'tag=106&product=9' })
  await expect.element(screen.getByText('Thử món này')).toBeVisible()
  await expect.element(screen.getByText(expected)).toBeVisible()
  expect(asked('/product/suggest/list', 'page_id', 'tag', 'product')).toEqual(['og_listing 106 9'])
})
