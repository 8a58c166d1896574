/*
 * Answers the mock requests about a seller's shop: its header, its menu of pages, its voucher, and
 * following it. The header and menu handlers find the shop through shopIn and fall back to
 * missing() when there is none. A page is a list of typed blocks, many of which carry the url and
 * query for a list of their own. The follow handler keeps merchant ids in the followed set, which
 * the header handler reads, so a follow shows in the like count of the next header.
 */
import { HttpResponse, http } from 'msw'
import { emoji, icon } from '../../pictures'

const web = 'https://zorvo.example/'
const lists = 'https://shop-api.zorvo.example/lists/'

/**
 * A key serves as the username in requests and as the last part of shop_url. The entries differ in
 * what a page has to cope with: nha-mo has empty pictures and a numeric rating, rau-sach has a
 * logo but no cover, and lumo has no shop_level.
 */
export const shops = {
  lumo: {
    name: 'Lumo Official Store',
    merchant_id: 4321,
    shop_logo: emoji('sun', { background: '#FFF4D6' }),
    shop_cover: emoji('cityscape', { background: '#2E6F9E', width: 750, height: 322 }),
    like: 12_560,
    rating: '4.8',
    shop_type: 2,
    online_status: 'online',
  },
  'nha-mo': {
    name: 'Nhà Mơ – đồ gốm và vải thủ công cho gia đình',
    merchant_id: 777,
    shop_logo: '',
    shop_cover: '',
    like: 0,
    rating: 0,
    shop_type: 1,
    shop_level: 4,
    online_status: 'offline',
  },
  'rau-sach': {
    name: 'Rau Sạch Đà Lạt',
    merchant_id: 778,
    shop_logo: emoji('leafy-green', { background: '#E3F6E9' }),
    shop_cover: '',
    like: 320,
    rating: '4.9',
    shop_type: 1,
    shop_level: 2,
    online_status: 'online',
  },
}
type ShopName = keyof typeof shops

/** Those whom the buyer follows. */
const followed = new Set<string>()

/** A shop may be asked for by its name or its merchant id. */
const shopIn = (request: Request): ShopName | undefined => {
  const query = new URL(request.url).searchParams
  const names = Object.keys(shops) as ShopName[]
  // Either parameter is enough, and the first match in the order of shops wins: username=rau-sach
  // with seller_admin_id=4321 gives lumo. An absent parameter is null and equals nothing here, so
  // a request with neither gives undefined.
  return names.find(
    (name) =>
      name === query.get('username') || String(shops[name].merchant_id) === query.get('seller_admin_id'),
  )
}

const sorts = [
  { name: 'Phổ biến', type: 'popular', query: 'sort=popular' },
  { name: 'Mới nhất', type: 'new', query: 'sort=new' },
  {
    name: 'Giá',
    type: 'price',
    // The direction follows without a separator.
    query: 'sort=price&order=',
    option: { increase: 'asc', decrease: 'desc' },
  },
]

/**
 * Used on Lumo's home page, on its product page and in smallMenu, so it holds no order itself;
 * inOrder gives it one in each place.
 */
const productList = {
  type: 'product_list',
  data: {
    title: 'Tất cả sản phẩm',
    url: `${lists}products`,
    query: 'list=all',
    sort: sorts,
    filter: [{ text: 'Chỉ sản phẩm đang giảm giá', query: 'sale=1' }],
  },
}

const banner = (picture: string, background: string, target: object) => ({
  image: emoji(picture, { background, width: 686, height: 224 }),
  ...target,
})

const toCollection = {
  link: `${web}shop/lumo/bo-suu-tap/am-thanh`,
  link_type: 2,
  link_id: 'am-thanh',
  link_mobile: `${lists}products?list=sound&collection_name=${encodeURIComponent('Âm thanh')}`,
}

/**
 * The position in this array is the order on the page: slide_banner gets 0 and productList 9. The
 * 'shop=4321' in the queries repeats Lumo's merchant_id by hand, so the two have to change
 * together.
 */
const home = [
  {
    type: 'slide_banner',
    data: {
      items: [
        banner('headphone', '#CDE7F7', toCollection),
        banner('fire', '#FBD5C5', { link: `${web}shop/lumo/today-sale`, link_type: 3 }),
      ],
    },
  },
  { type: 'discount_code', data: { title: 'Mã giảm giá', url: `${lists}vouchers`, query: 'shop=4321' } },
  { type: 'zor_live', data: { title: 'ZorLive', url: `${lists}live`, query: 'shop=4321' } },
  {
    type: 'today_sale',
    data: { title: 'Deal hôm nay', url: `${lists}today`, query: 'shop=4321', listing_link: '' },
  },
  { type: 'video', data: { link: 'https://www.youtube.com/watch?v=lumo-tai-ng' } },
  {
    type: 'product_collection',
    data: {
      title: 'Âm thanh',
      collection_id: 'am-thanh',
      collection_name: 'Âm thanh',
      url: `${lists}products`,
      query: 'list=sound',
    },
  },
  { type: 'single_banner', data: banner('wrapped-gift', '#E4D7F5', { link: `${web}su-kien/sieu-sale` }) },
  {
    type: 'product_collection',
    data: {
      title: 'Sản phẩm nổi bật',
      collection_id: 'noi-bat',
      collection_name: 'Nổi bật',
      product_item_type: 'vertical_product_slide',
      url: `${lists}products`,
      query: 'list=best',
    },
  },
  {
    type: 'top_products',
    data: {
      title: 'Bán chạy nhất',
      collection_id: 'ban-chay',
      collection_name: 'Bán chạy',
      url: `${lists}products`,
      query: 'list=top',
    },
  },
  productList,
]

/**
 * Copies the blocks instead of writing to them, so the shared productList can be 9 at home and 0
 * on its own page.
 */
const inOrder = (blocks: readonly object[]) => blocks.map((block, order) => ({ ...block, order }))

/**
 * Entries of type menu_item_link lead away by a link and have no layout; the others bring the
 * blocks of their page.
 */
const menu = [
  { type: 'menu_item_home', name: 'Trang chủ', layout: inOrder(home) },
  { type: 'menu_item_link', name: 'Âm thanh', ...toCollection },
  { type: 'menu_item_product', name: 'Sản phẩm', layout: inOrder([productList]) },
  {
    type: 'menu_item_collection',
    name: 'Bộ sưu tập',
    layout: [
      {
        type: 'collection_list',
        order: 0,
        data: {
          title: 'Bộ sưu tập',
          url: `${lists}collections`,
          query: 'shop=4321',
          sort: sorts,
        },
      },
    ],
  },
  {
    type: 'menu_item_today_sale',
    name: 'Deal hôm nay',
    layout: [{ type: 'today_sale_list', order: 0, data: { url: `${lists}today`, query: 'shop=4321' } }],
  },
  {
    type: 'menu_item_zor_live',
    name: 'ZorLive',
    layout: [{ type: 'zor_live_list', order: 0, data: { url: `${lists}live`, query: 'shop=4321' } }],
  },
  { type: 'menu_item_link', name: 'Tới deal hôm nay', link: `${web}shop/lumo/today-sale`, link_type: 3 },
  { type: 'menu_item_link', name: 'Sự kiện của Lumo', link: `${web}su-kien/sieu-sale`, link_type: 1 },
]

const smallMenu = [{ type: 'menu_item_home', name: 'Trang chủ', layout: inOrder([productList]) }]

const actions = [
  { type: 'dropdown_menu_item_cart', title: 'Giỏ hàng', link: `${web}gio-hang` },
  { type: 'home', title: 'Trang chủ', link: web, icon: icon('house') },
  { type: 'support', title: 'Trợ giúp', link: 'https://help.zorvo.example/hc/vi', icon: icon('question') },
  { type: 'share', title: 'Chia sẻ', icon: icon('share-network') },
]

/**
 * The failure is told by status 0 in the body. The HTTP status stays 200, so a client has to look
 * inside.
 */
const missing = () => HttpResponse.json({ status: 0, message: 'Không tìm thấy Shop' })

export default [
  http.get('*/onsite-services/shop/info/widget/v2', ({ request }) => {
    const name = shopIn(request)
    if (!name) return missing()
    const shop = shops[name]
    // Ids come out of the path as text and are stored that way, so the numeric merchant_id needs
    // String() or it would never be found.
    const follower = followed.has(String(shop.merchant_id)) ? 1 : 0
    // like has to follow the spread to replace the stored number: 12_560 becomes 12_561 while the
    // buyer follows Lumo, and shops itself stays as it is.
    const info = {
      ...shop,
      like: shop.like + follower,
      shop_url: `${web}shop/${name}`,
      shop_qelt_id: `chat-${name}`,
    }
    // For the other shops the condition is false, and spreading false adds nothing, so
    // dropdown_menu is absent rather than empty.
    return HttpResponse.json({
      status: 1,
      data: { info, search_sort: sorts, ...(name === 'lumo' && { dropdown_menu: actions }) },
    })
  }),
  http.get('*/onsite-services/shop/info/menu', ({ request }) => {
    const name = shopIn(request)
    if (!name) return missing()
    const items = name === 'lumo' ? menu : smallMenu
    return HttpResponse.json({ status: 1, data: { type: 'menu', order: 0, data: { items } } })
  }),
  http.get('*/onsite-services/shop/voucher/:id', ({ params }) =>
    params.id === '4321'
      ? HttpResponse.json({
          status: 1,
          data: {
            code: 'LUMO50',
            voucher_value: 50_000,
            min_order_amount: 299_000,
            is_discount_percent: false,
            expire_date_time_stamp: Math.floor(Date.now() / 1000) + 3 * 86_400,
          },
        })
      : HttpResponse.json({ status: 0, message: 'Shop không có mã' }),
  ),
  http.post('*/mob/user/shop/:id/:action', ({ params: { id, action } }) => {
    const shop = String(id)
    if (action === 'checkLike') return HttpResponse.text(followed.has(shop) ? '1' : '0')
    // Any action besides checkLike and like ends in the delete. A repeated like counts once, since
    // followed is a set.
    if (action === 'like') followed.add(shop)
    else followed.delete(shop)
    // Says that the action went through, also after unfollowing. The state itself is told by
    // checkLike.
    return HttpResponse.text('1')
  }),
]
