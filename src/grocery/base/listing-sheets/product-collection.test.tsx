/*
 * Runs a collection in a real navigator against faked server answers, from the cubit's fetch to
 * the heading and buttons on the screen. One test walks through failures and where their button
 * leads, the other through paging by cursor. The answers have to be set before the page is opened,
 * since the products load as soon as it is mounted.
 */
import { HttpResponse, http } from 'msw'
import { ogAnswer } from 'sandbox/answers/grocery/core'
import { findGoods } from 'sandbox/answers/grocery/goods'
import { answerWith } from 'sandbox/testing/answer-with'
import { expect, test, vi } from 'vitest'
import { render } from 'vitest-browser-react'
import { Scroller } from '@/common/ui/scroll/scroller'
import { rootNavigator } from '@/platform/navigation/navigator'
import { NavigatorView } from '@/platform/navigation/navigator-view'
import { useBloc, useOwnBloc } from '@/platform/state/use-bloc'
import { groceryClient } from '../core/grocery-client'
import { Campaign } from '../goods/campaign'
import { ProductCollection } from './product-collection'
import { ProductCollectionCubit } from './product-collection-cubit'

function Offers() {
  const collection = useOwnBloc(
    () =>
      new ProductCollectionCubit({
        sourcePageId: 'og_home',
        tag: 'Offers',
        fetch: ({ page, cursor }) => groceryClient.get('/offers', { query: { page, cursor }, as: Campaign }),
      }),
  )
  return (
    <Scroller>
      <h1>{useBloc(collection).title}</h1>
      <ProductCollection collection={collection} />
    </Scroller>
  )
}

function open() {
  rootNavigator.restart(<Offers />)
  return render(
    <div style={{ height: 812 }}>
      <NavigatorView navigator={rootNavigator} />
    </div>,
  )
}

test('“Thử lại” loads again; what the server has ended leads home', async () => {
  const ended = { title: 'Đã kết thúc', description: 'Hẹn bạn lần sau', type: 'ended' }
  // Each request takes the next one: a network error, an error of type 'default', then one of type
  // 'ended'. The first two offer “Thử lại”, the last “Trang chủ”.
  const answers = [
    () => HttpResponse.error(),
    () => ogAnswer({ collection_info: { error_info: { ...ended, title: 'Đang bận', type: 'default' } } }),
    () => ogAnswer({ collection_info: { error_info: ended } }),
  ]
  // MSW tries handlers in their order, so the catch-all has to come second, or it would answer
  // '/offers' as well.
  answerWith(
    http.get('*/offers', () => answers.shift()?.()),
    http.get('*', () => HttpResponse.error()),
  )
  const screen = await open()
  // A locator looks its button up anew at each click, so this one serves for both failures.
  const retry = screen.getByRole('button', { name: 'Thử lại' })
  await retry.click()
  await expect.element(screen.getByText('Đang bận')).toBeVisible()
  await retry.click()
  await expect.element(screen.getByText('Đã kết thúc')).toBeVisible()
  await screen.getByRole('button', { name: 'Trang chủ' }).click()
  await vi.waitFor(() => expect(rootNavigator.state.map(({ name }) => name)).toEqual(['ogHomeV2']))
})

test('later pages go on from the cursor and leave the title alone', async () => {
  const { requests } = answerWith(
    http.get('*/offers', ({ request }) => {
      const page = Number(new URL(request.url).searchParams.get('page'))
      // Pages 0 and 1 bring different goods and page 2 is empty, which gives the paging an end.
      const list = page < 2 ? findGoods(page === 0 ? 'tao do' : 'chuoi') : []
      // Only page 0 names the collection; the heading has to outlive the empty titles after it.
      // The cursor 'sau-0' has to come back with the request for page 1.
      return ogAnswer({ list, next_cursor: `sau-${page}`, collection_info: { title: page ? '' : 'Ưu đãi' } })
    }),
    http.get('*', () => HttpResponse.error()),
  )
  const screen = await open()
  await expect.element(screen.getByRole('article', { name: /Chuối/ })).toBeVisible()
  await expect.element(screen.getByRole('heading', { name: 'Ưu đãi' })).toBeVisible()
  const asked = () =>
    requests.filter(({ url }) => url.includes('/offers')).map(({ url }) => new URL(url).search)
  // Page 2 may be asked for only after page 1 is on the screen, hence the wait.
  await vi.waitFor(() =>
    expect(asked()).toEqual(['?page=0&cursor=', '?page=1&cursor=sau-0', '?page=2&cursor=sau-1']),
  )
})
