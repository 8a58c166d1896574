/*
 * Reads small made-up answers through the product list, the feed and the suggestions, and compares
 * only the members each case is about. The cases fix what happens to incomplete or unreadable
 * entries: some get a default, some leave an empty place and others are dropped. The last test
 * runs the sample goods through the same list reader.
 */
import { findGoods, pageOfGoods } from 'sandbox/answers/grocery/goods'
import { expect, test } from 'vitest'
import { ListFeed, toProducts } from './list-feed'
import { ListProduct } from './list-product'
import { SuggestionProductsEntity } from './suggestion-products-entity'

test('products take the algorithm tag of their list, unless they have their own or tell nothing', () => {
  // The first entry has tracking without a tag and takes 'v7', the second keeps 'own', and the
  // third sends null and so stays without one.
  const list = [
    { tracking_internal: { block_id: 'a' } },
    { tracking_internal: { algo: 'own' } },
    { tracking_internal: null },
  ]
  const answer = ListProduct.read({
    list,
    algo: 'v7',
    total: 'nhiều',
    meta_data: { share_link: 's', a: 1 },
  })
  expect(answer.products.map(({ trackingInternal }) => trackingInternal?.algo)).toEqual([
    'v7',
    'own',
    undefined,
  ])
  // A total that is no number reads as 0, and the raw data keeps `a`, which has no member of its
  // own.
  expect(answer).toMatchObject({ total: 0, metaData: { shareLink: 's', rawData: { share_link: 's', a: 1 } } })
  // The tag must not be written into the answer that was passed in.
  expect(list[0]).toEqual({ tracking_internal: { block_id: 'a' } })
})

test('a product that can’t be read leaves the others, and an object may come as an empty list', () => {
  const empty = Object.fromEntries(
    ['image_with_size', 'exceeded_limit_message', 'tracking_internal', 'promotion_info', 'meta_data'].map(
      (name) => [name, []],
    ),
  )
  // Product 2 fails because a text stands where its label view should be an object; the bare 'x'
  // is no object at all.
  const list = [{ product_id: 1, ...empty }, { product_id: 2, label_view: 'x' }, 'x', { product_id: 3 }]
  expect(ListProduct.read({ list }).products.map(({ id }) => id)).toEqual(['1', '3'])
})

test('a feed keeps the place of cells that it doesn’t know, and leaves out what has nothing to show', () => {
  const { feeds } = ListFeed.read({
    algo: 'v7',
    list: [
      { type: 'product', data: { product_id: 1, tracking_internal: {} } },
      { type: 'Product', data: { product_id: 2 } },
      {
        type: 'banner',
        data: { banners: [{ banner_url: 'b.png', banner_type: 'DEEP_LINK' }, { banner_id: 1 }] },
      },
      { type: 'collection', data: { collections: [{ title: 'Rau sạch' }, { image: 'c.png' }] } },
      {},
    ],
  })
  // Five cells stay five: the capitalised type and the cell without a type turn into empty ones.
  // Within a cell, the banner without a picture and the collection without a title are dropped.
  expect(feeds).toMatchObject([
    { kind: 'product', product: { id: '1', trackingInternal: { algo: 'v7' } } },
    { kind: 'empty' },
    { kind: 'banner', banners: [{ bannerUrl: 'b.png', type: 'DEEP_LINK' }] },
    { kind: 'collection', collections: [{ title: 'Rau sạch' }] },
    { kind: 'empty' },
  ])
  expect(toProducts(feeds).map(({ id }) => id)).toEqual(['1'])
})

test('the heading of suggestions is a plain text or an object', () => {
  const plain = SuggestionProductsEntity.read({ title: 'Mua kèm', icon_image: 'i.png' }).title
  expect(plain).toMatchObject({
    titleText: 'Mua kèm',
    iconImage: 'i.png',
    textColor: '#0F1E29',
    moreLabel: '',
  })
  const title = { text_name: 'Mua kèm', more_text: 'Xem thêm' }
  // Beside a heading object the outer icon is ignored, so the icon stays empty.
  expect(SuggestionProductsEntity.read({ title, icon_image: 'i.png' }).title).toMatchObject({
    titleText: 'Mua kèm',
    iconImage: '',
    moreLabel: 'Xem thêm',
  })
})

test('the sample goods come in pages and are found without their marks', () => {
  const page = (query: string) =>
    ListProduct.read(pageOfGoods(new Request(`https://grocery.example/list?limit=30${query}`)))
  // A page and a cursor of 1 lead to the same second page; 30 and 14 make 44 goods, so page 2 is
  // empty.
  const pages = [page(''), page('&page=1'), page('&cursor=1'), page('&page=2')]
  expect(pages.map(({ products, nextCursor }) => [products.length, nextCursor])).toEqual([
    [30, '1'],
    [14, ''],
    [14, ''],
    [0, ''],
  ])
  expect(findGoods(' trung GA ').map(({ product_name }) => product_name)).toEqual(['Trứng gà tươi vỉ 10 quả'])
})
