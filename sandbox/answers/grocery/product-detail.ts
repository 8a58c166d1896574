/*
 * Answers the product page: the details of a product, suggestions to go with it, and the gifts and
 * offers chosen from there. The details start from asInCart, the form a product has in the cart,
 * and detailOf adds the sections that only the page needs. Gifts and offers are not remembered
 * here: they are computed from the products and choices in each request, so the client has to send
 * its cart and earlier choices every time. Several special cases hang on how a product's name
 * begins, so renaming a product can switch them off.
 */
import { http } from 'msw'
import type { JsonObject } from '@/platform/json/json-object'
import { readInt, readList, readMap, readText } from '@/platform/json/readers'
import { emoji } from '../../pictures'
import { rewardsFor } from './cart-rewards'
import { ogAnswer, ogRefusal } from './core'
import { asInCart, findGoods, type Good, goodOf, goods, rewardOf, shelves } from './goods'
import { scene } from './home-scenes'

/** The product page: the product, what goes with it, and the offers that are chosen from there. */
export default [
  http.get('*/api/v1/product/:id/detail', ({ params }) => {
    const good = goodOf(params.id)
    return good ? ogAnswer(detailOf(good)) : ogRefusal('Sản phẩm không còn được bán')
  }),

  http.get('*/api/v1/product/suggest/list', ({ request }) => {
    const shelf = new URL(request.url).searchParams.get('shelf')
    // The shelf comes from params_suggest_product in the details, which holds the category id. An
    // unknown or missing shelf falls back to all goods.
    const own = shelves.find(({ id }) => id === shelf)?.goods ?? goods
    const others = ['tom the', 'nam rom', 'trung ga', 'muoi bien'].flatMap((name) => findGoods(name))
    // The goods found by name come first and the shelf fills up the rest to eight: if the four
    // searches find 3, up to 5 of the shelf follow.
    return ogAnswer({
      algo: 'sample',
      title: 'Mua cùng cho đủ bữa',
      icon_image: emoji('pot-of-food'),
      widget_title: 'mua_cung',
      list: [...others, ...own].slice(0, 8).map(asInCart),
    })
  }),

  http.post('*/api/v1/reward-gift-info', async ({ request }) => {
    const asked = readMap(await request.json())
    // Only the first campaign is answered, and the configs are sent back as they came.
    const ids = readList(asked.campaign_ids).map(readInt)
    return ogAnswer({
      rewards: [gifts(ids[0] ?? 0, asked)],
      message_pop: 'Quà sẽ được gửi cùng đơn hàng của chị.',
      message_unreceive: 'Chị đã từ chối quà tặng.',
      configs: readList(asked.configs),
    })
  }),

  http.post('*/api/v1/reward-offers-info', async ({ request }) => {
    const asked = readMap(await request.json())
    const id = readInt(asked.campaign_id)
    // The product may not be in the cart yet: then it brings nothing so far.
    const good = goods.find(({ offers_info }) => readInt(readMap(offers_info).campaign_id) === id)
    const lines = readList(asked.products).map(readMap)
    const isInCart = lines.some(({ product_id }) => product_id === good?.product_id)
    // The extra line has quantity 0, so rewardsFor knows of the product without it counting as
    // bought. It goes into a new list, and the one from the request stays as it is.
    const products = isInCart ? lines : [...lines, { product_id: good?.product_id, price: 0, quantity: 0 }]
    // The products given last replace those in the request, so the spread of asked has to come
    // first. The ids are compared as numbers, which is why campaign_id went through readInt.
    const offer = rewardsFor({ ...asked, products }).rewards.find(({ campaign_id }) => campaign_id === id)
    if (!offer) {
      const title = 'Ưu đãi đã kết thúc'
      const description = 'Chị xem các <b>ưu đãi khác</b> trong giỏ hàng nhé.'
      return ogAnswer({ error_info: { title, description, action: { label: 'Đã hiểu' } } })
    }
    // With no product selected the buyer has skipped the offer, and the message says so.
    const chosen = offer.products.find(({ is_selected }) => is_selected)
    const message_html = chosen ? `Đã thêm <b>${chosen.product_name}</b> vào giỏ` : 'Đã bỏ qua ưu đãi mua kèm'
    return ogAnswer({ ...offer, message_html })
  }),
]

const today = 'Giao trong <b>2 giờ</b>'

/**
 * Builds the product page. The fields taken out by name are those the page wants in another form
 * or only under a condition; the remaining ones go in first through same, so a key set further
 * down wins. Spreading false adds nothing, which is how the optional sections stay out. Points are
 * one per full 1000 of the final price: 45900 gives "45".
 */
function detailOf(good: Good): JsonObject {
  const { image, label_view, shared_mission, pack_group_info, promotion_info, ...same } = asInCart(good)
  // Recovers the picture's name from the image address, so that a path ending in
  // /emoji/leafy-green.svg gives leafy-green. The larger pictures are then drawn from the same
  // name. An address of another form gives an empty name.
  const [, picture = ''] = /\/emoji\/([\w-]+)\.svg/.exec(image) ?? []
  // new URL throws on a relative address, so the image of a good must be a full one. The
  // background is reused so that the large pictures match the small one.
  const ground = new URL(image).searchParams.get('background') ?? '#F5F5F5'
  const labels = readList(readMap(label_view).list)
  // Being sold out changes two places at once: the benefits are emptied and the warning is added.
  const isSoldOut = readInt(good.quantity) === 0
  const mission = readMap(shared_mission)
  return {
    ...same,
    images: picturesOf(picture, ground),
    labels,
    list_label: labels.flatMap(readList),
    description: descriptionOf(good, ground, picture),
    benefits: isSoldOut ? [] : benefitsOf(good),
    tag_name: 'nấu ăn & ăn vặt',
    params_suggest_product: `shelf=${good.category_id}`,
    glimro_accumulate: String(Math.floor(readInt(good.final_price) / 1000)),
    url_params: '',
    pin_header: good.category_id === '103' ? pinHeader : '',
    meta_data: { share_link: good.share_link, type: 'product', product_id: good.product_id },
    notification_info: { item_category: good.category_id, weight: '500' },
    ...(promotion_info !== undefined && { promotion_info: withBanner(good, readMap(promotion_info)) }),
    ...(isSoldOut && {
      warning_info: {
        type: '1',
        title: 'Sản phẩm tạm hết hàng',
        content: 'Hàng mới về mỗi sáng. Chị xem các món tươi khác hôm nay nhé.',
        label_button: 'Xem món khác',
      },
    }),
    ...(pack_group_info !== undefined && { pack_group_detail_info: packsOf(good) }),
    ...(good.product_name.startsWith('Mì bò') && combo),
    shared_info: {
      ...mission,
      labels:
        mission.label === undefined
          ? []
          : [mission.label, { icon: emoji('sparkles'), message: 'Bạn bè được <b>freeship</b>' }],
      mission_rule: { title: 'Thể lệ', content: '<p>Nhận thưởng khi bạn bè mua lần đầu.</p>' },
    },
  }
}

/**
 * Drawn once when the module loads and shared by all products of category 103; the other
 * categories get an empty text.
 */
const pinHeader = scene({
  ...{ width: 600, height: 88, ground: ['#E8F8EE', '#FFFFFF'], line: 'Thịt tươi mỗi sáng', size: 0.6 },
  color: '#1C5C17',
  drawings: [['cut-of-meat', 6, 0.5, 0.8]],
})

/**
 * Gives three square pictures of one product: alone, with a basket, and on a plate. The shared
 * size is spread into each, so it is changed in one place.
 */
const picturesOf = (picture: string, ground: string) => {
  const square = { width: 750, height: 750 }
  return [
    emoji(picture, { background: ground, ...square }),
    scene({
      ...square,
      ground: ['#FFFFFF', ground],
      isUpright: true,
      drawings: [
        ['basket', 0.5, 0.62, 0.62],
        [picture, 0.36, 0.36, 0.3],
        [picture, 0.64, 0.34, 0.34],
      ],
    }),
    scene({
      ...square,
      ground: [ground, '#FFFFFF'],
      drawings: [
        ['fork-and-knife-with-plate', 0.5, 0.52, 0.86],
        [picture, 0.5, 0.5, 0.42],
      ],
    }),
  ]
}

/** A sale that ends every 45 seconds, and begins anew; the other one lasts for hours. */
function withBanner(good: Good, promotion: JsonObject): JsonObject {
  // Only goods with a progress bar get a countdown; for the others the promotion passes through
  // unchanged.
  if (good.progress_bar === undefined) return promotion
  const length = good.product_name.startsWith('Ba rọi') ? 45 : 7200
  // The time left follows from the clock alone, so nothing is stored and reloading does not
  // restart the sale. With a length of 45, second 100 leaves 100 % 45 = 10, so 35 remain. The
  // value runs from 45 down to 1 and does not reach 0.
  return {
    ...promotion,
    banner: {
      remaining_time: String(length - (Math.floor(Date.now() / 1000) % length)),
      background_image: scene({ width: 686, height: 96, ground: ['#FFE14D', '#FF9A3D'] }),
      overlay_image: scene({
        width: 360,
        height: 64,
        ground: ['#FFE14D00', '#FFE14D00'],
        line: 'FLASH SALE',
        size: 1,
        color: '#D52220',
        drawings: [['high-voltage', 4.2, 0.5, 0.8]],
      }),
    },
  }
}

const benefitsOf = (good: Good) => [
  {
    icon_url: emoji('delivery-truck'),
    text: 'Giao nhanh đến điểm nhận gần nhà',
    label: { text: '2 giờ', background_color: '#E8F1FF', text_color: '#0F62FE' },
    item_dropdown: ['Đặt trước 16 giờ nhận trong ngày', 'Miễn phí giao cho đơn từ 99.000đ'],
  },
  {
    icon_url: emoji('seedling'),
    text: good.is_support_cold_storage ? 'Giữ lạnh suốt đường đi' : 'Chọn lọc tại vườn mỗi sáng',
    item_dropdown: [],
  },
  {
    icon_url: emoji('check-mark-button'),
    text: 'Không ưng ý, hoàn tiền trong 24 giờ',
    item_dropdown: ['Chụp ảnh sản phẩm và gửi cho hỗ trợ', 'Tiền về ví trong 5 phút'],
  },
]

/**
 * Builds the description as HTML. The picture's address goes into an attribute, so each & in it is
 * written as &amp;, which the browser turns back when it reads the attribute. The video is added
 * only for names that begin with "Táo".
 */
const descriptionOf = (good: Good, ground: string, picture: string) => `
  <p><b>${good.product_name}</b> được nhập mới mỗi ngày, đóng gói gọn gàng và kiểm tra trước khi giao.</p>
  <ul><li>${today} trong nội thành</li><li>Bảo quản nơi khô mát, dùng trong 3 ngày</li><li>Sản xuất tại Việt Nam</li></ul>
  <p><img alt="" width="343" height="160" src="${scene({
    ...{
      width: 686,
      height: 320,
      ground: [ground, '#FFFFFF'],
      title: 'Tươi từ vườn',
      size: 0.15,
      color: '#1C5C17',
    },
    line: 'đến bếp nhà mình',
    drawings: [
      [picture, 1.7, 0.45, 0.6],
      ['green-salad', 1.95, 0.72, 0.38],
    ],
  }).replaceAll('&', '&amp;')}"></p>
  ${good.product_name.startsWith('Táo') ? video : ''}
  <p>Xem thêm <a href="https://zorvo.example/grelby/tin-tuc/meo-vat">mẹo chọn món ngon</a>.</p>`

const video =
  '<p><iframe src="https://www.youtube.com/embed/sample-video" width="560" height="315"></iframe></p>'

/** The packs of one product have its id, with their own number behind it. */
function packsOf({ product_id }: Good): JsonObject {
  // Cuts off the pack number, so the pages of 1234 and 1234-2 both offer 1234, 1234-2 and 1234-3.
  // Without this, a pack's page would add a second number behind the first.
  const [own = ''] = product_id.split('-')
  // A saving of 0, the default, leaves the message empty, as for the single unit.
  const pack = (id: string, name: string, saving = 0) => ({
    ...{ product_id: id, name, deeplink: `/grelby/san-pham/${id}` },
    saving_message: saving > 0 ? `<font color="#1C8717">Tiết kiệm ${saving}%</font>` : '',
  })
  const packs = [pack(own, 'Lẻ 1'), pack(`${own}-2`, 'Thùng 12', 10), pack(`${own}-3`, 'Thùng 18', 15)]
  return { label: 'Chọn quy cách', pack_group_products: packs }
}

/**
 * Spread into the details of products whose name begins with "Mì bò", so its two keys become
 * fields of the answer itself. The second kind has equal prices and therefore no reduction.
 */
const combo = {
  combo_text: 'Thùng gồm 2 loại',
  combo_infos: [
    { name: 'Mì bò hầm gói 80g', price: '4200', final_price: '3700', quantity: '20', list_label: [] },
    {
      ...{ name: 'Mì bò cay gói 80g', price: '3700', final_price: '3700', quantity: '10' },
      list_label: [{ text: 'Mới', background_color: '#FFF3E0', text_color: '#B25E00' }],
    },
  ],
}

/** Gifts for two units in the cart, of which the buyer takes one. */
function gifts(campaign: number, { products, list_selected, list_unreceived }: JsonObject) {
  // Adds up quantities, not lines: one line of 2 and two lines of 1 both reach the two units
  // needed.
  const units = readList(products).reduce<number>((sum, line) => sum + readInt(readMap(line).quantity), 0)
  const is_enabled = units >= 2
  const chosen = readList(list_selected).map(readInt)
  const isDeclined = readList(list_unreceived).map(readInt).includes(campaign)
  // The campaign's own gift is selected by default until it is declined. With two units and empty
  // lists, 4001 is selected and 4002 is not. To switch, the request lists 4002 as selected and
  // 4001 as unreceived; without the second part both would be selected. Below two units nothing
  // is.
  const isSelected = (id: number) => is_enabled && (chosen.includes(id) || (id === campaign && !isDeclined))
  const gift = (id: number, name: string): JsonObject => {
    const { product_id, product_name, image, price } = rewardOf(id, name)
    return {
      ...{ campaign_id: id, product_id, product_name, image, price },
      ...{ quantity: '1', is_selected: isSelected(id), is_enabled },
    }
  }
  // The second spread has to follow gift, since it overrides the is_enabled and is_selected that
  // gift has set.
  const more = {
    ...gift(campaign + 2, 'Mật ong hoa cà phê lọ 200g'),
    ...{ is_enabled: false, is_selected: false, short_condition: 'Cần mua thêm 2 sản phẩm' },
    condition: {
      title: 'Điều kiện nhận quà',
      content: '<p>Mua từ <b>4 sản phẩm</b> trong chương trình.</p>',
    },
    action: { text: 'Mua thêm để nhận quà', deeplink: '/grelby/danh-sach-san-pham' },
  }
  // The cart knows one gift for each of its campaigns.
  const isOfCart = campaign !== 4001
  // Campaign 4001 offers three gifts and the others one. The campaign counts as unreceived only if
  // its own gift was declined and the next one was not chosen instead.
  return {
    title: 'Mua 2 tặng 1',
    type: '1',
    config_id: readText(`config-${campaign}`),
    campaign_id: String(campaign),
    is_enabled,
    enable_msg: 'Chọn 1 trong các quà dưới đây',
    unreceived: isDeclined && !chosen.includes(campaign + 1),
    condition: { title: 'Điều kiện', content: '<p>Mua từ 2 sản phẩm trong chương trình.</p>' },
    products: [
      gift(campaign, 'Chanh vàng túi 200g'),
      ...(isOfCart ? [] : [gift(campaign + 1, 'Tỏi cô đơn túi 100g'), more]),
    ],
  }
}
