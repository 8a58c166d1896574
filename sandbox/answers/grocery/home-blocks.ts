/*
 * Answers the requests of the home's blocks with sample data through msw handlers, each answer
 * wrapped by ogAnswer. Blocks of products take their page from goods.ts, which reads the paging
 * from the same request; collectionOf first narrows the goods where a collection is named. Icons,
 * banners and dishes are built once at load, while slideInfo reads the host's state anew for each
 * request. The handlers may refer to constants declared below them, since they read them only when
 * a request comes in.
 */
import { http } from 'msw'
import type { JsonObject } from '@/platform/json/json-object'
import { buyer, hostState } from '../../host-state'
import { emoji } from '../../pictures'
import { ogAnswer } from './core'
import { newBuyerVouchers } from './event-programmes'
import { feedOfGoods, type Good, goods, pageOfGoods, shelves } from './goods'
import { livestream, strip } from './home-offers'
import { scene } from './home-scenes'
import { rowOfPack, savingPacks } from './saving-packs'
import { walletTotal } from './wallet'

/**
 * Must stand above icons and banners, whose links are built with it while the module loads.
 */
const site = 'https://zorvo.example/grelby'

/** What stands in the home's blocks, by the addresses of the configuration. */
export default [
  http.get('*/config/slide-info', () => ogAnswer(slideInfo())),
  http.get('*/icon/group', () =>
    ogAnswer({
      list: [
        { title: 'Đi chợ mỗi ngày', icons: icons.slice(0, 8) },
        { title: 'Khác', icons },
      ],
    }),
  ),
  http.get('*/config/banner', () => ogAnswer({ banners, auto_play_interval: '4000' })),
  http.get('*/product/collection/list', ({ request }) => {
    // For 'livestream' and 'cold' collectionOf knows no goods, so this is a page of all of them,
    // and the answer below puts something else in its place.
    const page = pageOfGoods(request, collectionOf(request))
    const isOf = (name: string) => new URL(request.url).searchParams.get('collection') === name
    // The livestream is a single show without a list; the cold collection keeps the page's other
    // members but lists the strip with its banner card.
    return ogAnswer(isOf('livestream') ? livestream : isOf('cold') ? { ...page, list: strip } : page)
  }),
  http.get('*/product/recommend/list', ({ request }) => ogAnswer(pageOfGoods(request))),
  http.get('*/product/feed', ({ request }) => ogAnswer(feed(request))),
  http.get('*/saving-campaigns/list', () => ogAnswer({ list: savingPacks.slice(0, 3).map(rowOfPack) })),
  http.get('*/voucher/new-buyer', ({ request }) => ogAnswer(newBuyerVouchers(request))),
  http.get('*/api/v2/dish/recommend', () => ogAnswer({ list: dishes, api_session: 'sample-session' })),
]

function slideInfo(): JsonObject {
  // Read inside the function, so that a sign-in or another station shows in the next answer.
  const { user, grelbyStation } = hostState.state
  // The login flag is 'true' or 'false', unlike the '1' that flags of the products use.
  return {
    is_login: String(!!user),
    slide_infos: [
      {
        type: 'wallet_glimro',
        wallet_info: {
          icon_image: emoji('purse', { width: 32 }),
          title: 'Ví Grelby',
          balance: walletTotal(),
          deep_link: `${site}/vi-grelby`,
        },
        glimro_info: {
          icon_image: emoji('coin', { width: 32 }),
          title: 'Glimro',
          balance: buyer.loyalty_point_total,
          deep_link: `${site}/lich-su-giao-dich-glimro`,
        },
      },
      { type: 'station_info', title: grelbyStation.name, station_code: grelbyStation.code },
    ],
  }
}

/** The ways into the store: its categories, and what leads elsewhere. */
export const icons: readonly JsonObject[] = [
  ...shelves.map(({ id, name, image }) => icon(id, name, image)),
  {
    ...link('201', 'Giờ vàng', emoji('high-voltage', { background: '#FFF3D6' }), 'flash-sale'),
    label_image: emoji('fire', { width: 32 }),
  },
  link('202', 'Gợi ý món', emoji('pot-of-food', { background: '#FDEBE3' }), 'danh-sach-mon-an'),
  link('203', 'Gói tiết kiệm', emoji('money-bag', { background: '#E8F7EC' }), 'danh-sach-goi-hoi-vien'),
  link('204', 'Quà hôm nay', emoji('wrapped-gift', { background: '#FCE8F0' }), 'uu-dai?type=rw'),
  link('205', 'Điểm danh', emoji('coin', { background: '#FFF6D6' }), 'diem-danh-nhan-tien'),
  link('206', 'Lì xì', emoji('red-envelope', { background: '#FCE8F0' }), 'chi-tiet-li-xi'),
]

/**
 * The shelf's id serves as the icon's id and as icon_id in the link, so shelf 101 opens the list
 * with icon_id=101.
 */
function icon(id: string, name: string, image: string): JsonObject {
  const deep_link = `${site}/danh-sach-san-pham?icon_id=${id}`
  return { id, name, image, label_image: '', deep_link, params: `icon_id=${id}`, tabs: [], type: 'icon' }
}

function link(id: string, name: string, image: string, path: string): JsonObject {
  // Only the target and the type differ from a category's icon; params still holds icon_id with
  // the link's own id.
  return { ...icon(id, name, image), deep_link: `${site}/${path}`, type: 'deeplink' }
}

const wide = { width: 1080, height: 304 }

/**
 * The last banner overrides the type that banner() gave it and names icon '104', the id of the
 * fish shelf. The two must change together.
 */
const banners: readonly JsonObject[] = [
  banner(
    '1',
    'Chợ sớm giảm 20%',
    {
      ...{
        ...wide,
        ground: ['#14532D', '#4ADE80'],
        title: 'Chợ sớm giảm 20%',
        line: 'Rau củ trước 9 giờ sáng',
      },
      drawings: [
        ['leafy-green', 2.5, 0.55, 0.6],
        ['carrot', 3.05, 0.5, 0.5],
        ['tomato', 2.85, 0.75, 0.3],
      ],
    },
    'campaign?tag_id=cho-som',
  ),
  banner(
    '2',
    'Hải sản về bến',
    {
      ...{ ...wide, ground: ['#0C4A6E', '#7DD3FC'], title: 'Hải sản về bến', line: 'Tôm tươi từ 99.000đ' },
      drawings: [
        ['shrimp', 2.5, 0.5, 0.6],
        ['crab', 3.1, 0.55, 0.55],
      ],
    },
    'chuong-trinh?code=hai-san',
  ),
  banner('3', 'Bữa sáng no nê', {
    ...{ ...wide, ground: ['#9A3412', '#FDBA74'], title: 'Bữa sáng no nê', line: 'Trứng, sữa và bánh mì' },
    drawings: [
      ['egg', 2.45, 0.5, 0.5],
      ['glass-of-milk', 2.9, 0.5, 0.6],
      ['baguette-bread', 3.25, 0.6, 0.45],
    ],
  }),
  banner(
    '4',
    'Mẹo đi chợ',
    {
      ...{ ...wide, ground: ['#3F6212', '#BEF264'], title: 'Mẹo đi chợ', line: 'Giữ rau tươi cả tuần' },
      drawings: [
        ['leafy-green', 2.6, 0.5, 0.6],
        ['light-bulb', 3.2, 0.45, 0.4],
      ],
    },
    'tin-tuc/meo-vat',
  ),
  {
    ...banner('5', 'Cá và hải sản tươi', {
      ...{ ...wide, ground: ['#155E75', '#67E8F9'], title: 'Cá và hải sản', line: 'Xem cả quầy' },
      drawings: [['fish', 2.8, 0.5, 0.6]],
    }),
    banner_type: 'SCROLL_HOME_MENU',
    icon_id: '104',
  },
]

/**
 * Without a path the banner leads to the product list with its own id, as banner 3 does:
 * danh-sach-san-pham?banner=3.
 */
function banner(
  id: string,
  name: string,
  picture: Parameters<typeof scene>[0],
  path = `danh-sach-san-pham?banner=${id}`,
): JsonObject {
  // Banner 3 alone opens a sheet with its terms; the others get an empty text and are followed by
  // their url.
  const isRule = id === '3'
  return {
    banner_id: id,
    banner_url: scene(picture),
    priority: id,
    banner_type: isRule ? 'BOTTOM_SHEET' : 'DEEP_LINK',
    url: `${site}/${path}`,
    bottom_sheet_content: isRule ? '<p>Áp dụng mỗi sáng từ 6 đến 9 giờ, tại mọi trạm.</p>' : '',
    name,
  }
}

/**
 * Undefined, for a missing or unknown name, means no narrowing: pageOfGoods then takes all goods.
 */
function collectionOf(request: Request): readonly Good[] | undefined {
  switch (new URL(request.url).searchParams.get('collection')) {
    case 'flash_sale':
      // The percent is a string and must become a number before it is compared. The watermelon at
      // 13% is in, the squid at 6% is not.
      return goods.filter(({ promotion_percent }) => Number(promotion_percent) >= 10).slice(0, 12)
    case 'top_sell':
      // Every fourth product from the third on, 11 of the 44, so that the choice is spread over
      // the shelves.
      return goods.filter((_, index) => index % 4 === 2)
    case 'cheap':
      // Compares what the buyer pays now, so goods at 1.000đ for new buyers count as cheap too.
      return goods.filter(({ final_price }) => Number(final_price) < 30_000)
    case 'sharing':
      // Makes copies, as the goods are shared with the other answers and must not gain this
      // meta_data.
      return goods
        .slice(0, 8)
        .map((good) => ({ ...good, meta_data: { share_link: good.share_link, type: 'product' } }))
    default:
      return undefined
  }
}

/** All goods, with a banner and a collection among those of the first page. */
function feed(request: Request): JsonObject {
  const { list, ...page } = feedOfGoods(request)
  // An empty cursor counts as the first page, just as a missing one does.
  const isFirst = !new URL(request.url).searchParams.get('cursor')
  if (!isFirst) return { ...page, list }
  // Takes id, name and picture from the first four shelves, so reordering the shelves changes
  // these collections.
  const collections = shelves.slice(0, 4).map(({ id, name, image }) => ({
    title: name,
    more_text: 'Xem ngay',
    image,
    background_color: '#F1F8E2',
    tracking_internal: { deeplink: `${site}/bo-suu-tap?collection_id=${id}` },
  }))
  const cells = [...list]
  // The order of the two insertions matters, as the second index counts the banner already put in:
  // three products, the banner, four products, then the collections. On a page too short for these
  // places splice appends the cells at the end. The total still counts products only.
  cells.splice(3, 0, { type: 'banner', data: { banners } })
  cells.splice(8, 0, { type: 'collection', data: { collections } })
  return { ...page, list: cells }
}

const dishes = [
  dish('1', 'Canh cải nấu tôm', 'pot-of-food', 'Dễ nấu'),
  dish('2', 'Trứng chiên cà chua', 'cooking'),
  dish('3', 'Mì xào bò', 'steaming-bowl', '15 phút'),
  dish('4', 'Salad trái cây', 'green-salad'),
  dish('5', 'Cà ri gà', 'curry-rice', 'Cuối tuần'),
]

function dish(id: string, name: string, picture: string, badge?: string): JsonObject {
  // Without a badge the spread adds nothing, so badge_info is absent rather than empty, as for the
  // second dish.
  return {
    id,
    name,
    image: emoji(picture, { background: '#FFF3E6', width: 320 }),
    tracking_internal: { block_id: 'sample_dishes' },
    ...(badge && { badge_info: { text: badge, text_color: '#FFFFFF', background_color: '#E4572E' } }),
  }
}
