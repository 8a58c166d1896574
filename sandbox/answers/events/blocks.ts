/*
 * Supplies the blocks of a sample event page together with answers to services that such blocks
 * call. The two halves meet in the addresses and voucher codes: a block names a code or a url, and
 * a handler below recognises it and replies with a matching state. Products are computed from
 * their place in a row, so the same place gives the same product in each answer. Nothing is stored
 * between calls, and handlers are tried in the order of the list.
 */
import { HttpResponse, http } from 'msw'
import { readList, readMap, readReal, readText } from '@/platform/json/readers'
import { emoji } from '../../pictures'
import sales from './sales'
import { shops } from './shop'

/**
 * Ends in a slash, so the paths appended to it start without one.
 */
const site = 'https://zorvo.example/'
/**
 * Seconds, not milliseconds; the times of vouchers and reminders are all built on it.
 */
const now = () => Math.floor(Date.now() / 1000)
/**
 * Six entries, which product picks from with % 6. A picture added here stays unused until that
 * number is raised too.
 */
const pictures = ['cooking', 'pot-of-food', 'tomato', 'carrot', 'broccoli', 'basket']

/**
 * The fields in more are spread last and can therefore replace the ones above. The code is what
 * ties a voucher to the handlers: the info call looks up its status by code, and the wallet call
 * decides by it whether saving succeeds.
 */
const voucher = (code: string, background: string, more: object = {}) => ({
  code,
  voucher_id: code.toLowerCase(),
  voucher_type: 1,
  cashback_campaign_id: '12',
  title: `Mã ${code}`,
  image: emoji('ticket', { background, width: 456, height: 212 }),
  ...more,
})

/**
 * A function, so that each call of livelyBlocks counts from the present moment. The sale starts in
 * two hours, the same moment the info handler reports as start_time, and lasts half an hour, since
 * 9000 - 7200 is 1800 seconds.
 */
const reminder = () => ({
  schedule_title: 'Mã giảm giá trở lại',
  schedule_note: 'Giảm đến 50%',
  schedule_time_from: now() + 7200,
  schedule_time_to: now() + 9000,
  schedule_alert_before: 15,
})

/**
 * Names and backgrounds are matched by place, so a sixth name needs a sixth colour. The three
 * kinds of image slider share this one list, the single one taking just its first three entries.
 */
const slides = ['fire', 'rocket', 'trophy', 'wrapped-gift', 'party-popper'].map((name, place) => ({
  image: emoji(name, {
    background: ['#FFE3D3', '#DCEBFF', '#FFF3C4', '#FDE8E8', '#E3F6E9'][place] ?? '',
    width: 750,
    height: 300,
  }),
  image_width: 750,
  image_height: 300,
  title: `Ưu đãi ${place + 1}`,
  url: `${site}su-kien/uu-dai-${place + 1}`,
}))

/** A block of each kind that has a service of its own, or moves. */
export const livelyBlocks = () => [
  {
    type: 'navigation_menu',
    data: {
      background_color: '#FFFFFF',
      active_text_color: '#E5101D',
      in_active_text_color: '#3F4B53',
      items: ['Flash sale', 'Mã giảm giá', 'Thời trang', 'Nhà bếp'].map((title, place) => ({
        title,
        links: `${site}su-kien/trang-${place}`,
        is_active: place === 0,
      })),
    },
  },
  {
    type: 'search_box',
    data: {
      search_background_color: '#FFE9E1',
      search_border_color: '#E5101D',
      button_background_color: '#E5101D',
      button_text_color: '#FFFFFF',
      search_placeholder_text: 'Bạn tìm gì hôm nay?',
      custom_query: 'is_event=1',
      tags: ['Nồi chiên', 'Rau sạch', 'Đồ chơi'].map((keyword) => ({
        keyword,
        link: `${site}tim-kiem?q=${encodeURIComponent(keyword)}`,
      })),
    },
  },
  { type: 'countdown', data: { wait_time: 90_061, text_color: '#3F4B53' } },
  { type: 'system_clock', data: {} },
  {
    type: 'flash_sale_widget',
    data: {
      url: 'flash-deal/buyer/ajax-product/',
      params: { slotId: 5, category_group_id: 0, limit: 8 },
      flash_sale_url: `${site}flash-sale`,
      header_color_from: '#E5101D',
      header_color_to: '#FF8A4C',
      countdown_background_color: '#FFFFFF',
      countdown_text_color: '#E5101D',
      view_all_text_color: '#FFFFFF',
      progress_sold_color: '#E5101D',
      waiting_sell_color: '#F9A8A7',
      background_color: '#FFF1EC',
    },
  },
  {
    type: 'voucher_info_v3',
    data: {
      type: '2',
      vouchers: [
        voucher('SALE50', '#FFD9B8'),
        voucher('HETLUOT', '#DCEBFF'),
        voucher('SAPMO', '#FFF3C4', { is_reminder: true, reminder_info: reminder() }),
      ],
    },
  },
  {
    type: 'voucher_info_v2',
    data: { type: '3', vouchers: ['MUA1', 'MUA2', 'MUA3'].map((code) => voucher(code, '#E3F6E9')) },
  },
  {
    type: 'voucher_shop_info',
    data: {
      url: '/voucher-campaign/voucher/shops',
      params: { display_type: 1 },
      url_all: `${site}su-kien/ma-giam-gia`,
      title_color: '#0F1E29',
      background_color: '#E5101D',
    },
  },
  {
    type: 'cashback_activation_button',
    data: {
      btn_text: 'Nhận mã ngay',
      cashback_campaign_id: '12',
      is_active_btn: true,
      normal_button_background_color: '#E5101D',
    },
  },
  {
    type: 'voucher_registration_button',
    data: {
      button_text: 'Đăng ký nhận mã',
      text_color: '#FFFFFF',
      button_background_color: '#0F62FE',
      active_button_text: 'Đã đăng ký',
      active_text_color: '#3F4B53',
      active_button_background_color: '#E7E8EA',
      popup_title: 'Đăng ký nhận mã mua xe',
      popup_note_1: 'Mỗi khách hàng chỉ đăng ký một lần.',
      popup_note_2: 'Thông tin phải trùng với giấy tờ xe.',
      gender_list: [{ title: 'Nam' }, { title: 'Nữ' }],
      range_year_list: { year_start: 1960, year_end: 2008 },
    },
  },
  { type: 'image_slider', data: { slider_type: 'single_slider', images: slides.slice(0, 3) } },
  { type: 'image_slider', data: { slider_type: 'focus_slider', images: slides } },
  { type: 'image_slider', data: { slider_type: 'random_slider', images: slides } },
  { type: 'video', data: { url: 'https://www.youtube.com/watch?v=samplevideo', autoplay: 1 } },
  {
    type: 'daily_sale_widget',
    data: { params: { slotId: 3, category_group_id: 2 }, daily_sale_url: `${site}su-kien/deal-soc-moi-ngay` },
  },
  {
    type: 'product_horizontal_slide',
    data: {
      title: 'Đang bán chạy',
      title_color: '#0F1E29',
      navigation_link: `${site}tim-kiem?q=ban-chay`,
      product_list: { url: 'event/products?source_block_id=42', data: { limit: 6 } },
    },
  },
  {
    type: 'slot_slider_product',
    data: {
      link: 'event/slots',
      background_color_from: '#E5101D',
      background_color_to: '#FF8A4C',
      text_color: '#FFFFFF',
      code_color: '#FFF3C4',
      voucher_rim_color: '#FFFFFF',
    },
  },
  {
    type: 'product_info',
    data: {
      image: emoji('pot-of-food', { background: '#FFF3C4', width: 750 }),
      name: 'Nồi lẩu điện đa năng 5 lít, chống dính, tặng kèm vỉ hấp',
      final_price: 450_000,
      final_price_max: 620_000,
      price_max: 890_000,
      promotion_percent: 30,
      rating_percent: 4.3,
      is_deva_rore: 1,
      button_text: 'Mua ngay',
      url_key: `${site}noi-lau.html`,
      merchant: { url: 'merchant/info?id=7' },
    },
  },
  {
    type: 'product_template',
    data: {
      product_list: { url: 'event/products?source_block_id=43', data: { limit: 10 } },
      category_data: {
        categories: ['Tất cả', 'Nhà bếp', 'Rau củ'].map((text, place) => ({
          text,
          value: place || '',
          active: place === 0,
        })),
      },
      filter: {
        filter_list: [
          {
            name: 'price',
            label: 'Giá',
            data: ['Dưới 100K', 'Trên 100K'].map((text, place) => ({ text, value: `muc-${place}` })),
          },
        ],
      },
      load_more: { button_title: 'Xem thêm sản phẩm', button_color: '#E5101D' },
    },
  },
  // As older pages have it.
  {
    type: 'product_template',
    data: {
      product_list: { url: 'event/products?source_block_id=44', data: { limit: 10 } },
      category_list: { url: 'event/categories', data: { event: 'san-deal' } },
    },
  },
  { type: 'product_template', data: { flash_deal_tab: { url: 'flash-deal/buyer/ajax-deal/' } } },
]

/**
 * Derives a whole product from its place, counted from 0. Place 3 gives id 103, product_id 5003,
 * the carrot, a final price of 92,000 and a discount of 22.5. The cycle of six also couples the
 * stock with the display: at places 3, 9, 15 and so on nothing remains and the display is burn.
 * The final price grows by 1000 a place and would pass the price of 120,000 after place 31; the
 * three announced pages end at place 29, with 118,000.
 */
const product = (place: number) => ({
  id: 100 + place,
  product_id: 5000 + place,
  name: `Sản phẩm ${place + 1} giá tốt mỗi ngày, giao nhanh trong hai giờ`,
  image: emoji(pictures[place % 6] ?? '', { background: '#F2F3F4', width: 320 }),
  url_key: `${site}san-pham-${place + 1}.html`,
  price: 120_000,
  final_price: 89_000 + place * 1000,
  promotion_percent: 25.5 - (place % 20),
  quantity: 20,
  remain: [20, 14, 3, 0, 18, 9][place % 6],
  product_display: place % 6 === 3 ? 'burn' : 'buy_now',
  button_text: 'mua ngay',
  shoptype: place % 2 ? 2 : 1,
  has_video: place === 1,
  slot_id: 5,
})
/**
 * first shifts the row: products(3, 4) gives places 4, 5 and 6. The shops start two places apart
 * and so overlap by one product, whereas the slots start three apart and share none.
 */
const products = (count: number, first = 0) =>
  Array.from({ length: count }, (_, place) => product(first + place))

/**
 * The common reply for a voucher that was saved, used by both wallet handlers.
 */
const saved = { status: 1, message: '', data: {} }

export default [
  http.post('*/event/cashback/voucher/info-:version', async ({ request }) =>
    HttpResponse.json({
      error: 0,
      data: readList(await request.json()).map((asked) => {
        // One handler serves every version in the address. The request is a list, and the answer
        // keeps its order and repeats each code, so an entry can be matched either way.
        const { code } = readMap(asked)
        // Codes that aren't named here get status 1. It has to be ?? and not ||, because the 0 of
        // HETLUOT is a real status that || would turn into 1.
        const status = { HETLUOT: 0, SAPMO: 3, MUA3: 5 }[readText(code)] ?? 1
        // Stock and times are the same for each code, whatever its status; only the status tells
        // the vouchers apart.
        return { code, status, remain: 1250, start_time: now() + 7200, end_time: now() + 86_400 }
      }),
    }),
  ),
  http.post('*/event/cashback/wallet/add-:version', async ({ request }) => {
    const { code } = readMap(await request.json())
    // MUA1 shows the refusal for a voucher that was saved before. That is fixed to the code and
    // not remembered: any other code can be saved repeatedly and succeeds each time.
    return HttpResponse.json(code === 'MUA1' ? { status: 0, message: 'Bạn đã lưu mã này rồi.' } : saved)
  }),
  http.post('*/event/cashback/active', () =>
    HttpResponse.json({
      status: 1,
      data: { is_active_btn: false, btn_text: 'Đã nhận mã', message: 'Bạn đã tham gia chương trình.' },
    }),
  ),
  http.post('*/event/deal-soc-xe-may/save-customer/', () => HttpResponse.json({ error: 0 })),
  http.post('*/voucher-campaign/voucher/shops', () =>
    HttpResponse.json({
      status: 1,
      data: Object.entries(shops).map(([path, { name, merchant_id }], place) => ({
        campaign_id: 7,
        shop_id: merchant_id,
        shop_name: name,
        shop_url: `${site}shop/${path}`,
        voucher_code: `SHOP${place + 1}`,
        voucher_value: [50_000, 20_000, 500][place],
        min_value: 199_000,
        products: products(3, place * 2),
      })),
    }),
  ),
  http.post('*/voucher-campaign/voucher/buyer/voucher-wallet/add', () => HttpResponse.json(saved)),
  ...sales,
  http.post('*/event/products', async ({ request }) => {
    // Pages count from 1 and hold ten products, so page 2 covers places 10 to 19. The page is the
    // only field that is read: the block id in the address, the limit in the block's data and a
    // chosen category or filter leave the answer as it is. That is why the block with a limit of 6
    // also receives ten products.
    const page = readReal((await request.formData()).get('page'))
    return HttpResponse.json({
      error: 0,
      data: { num_of_paging: 3, products: products(10, (page - 1) * 10) },
    })
  }),
  http.get('*/event/categories', () =>
    HttpResponse.json({
      data: ['Đồ gia dụng', 'Chăm sóc nhà cửa'].map((text, place) => ({
        text,
        value: place + 7,
        active: place === 1,
      })),
    }),
  ),
  http.get('*/event/slots', () =>
    HttpResponse.json({
      status: 1,
      data: ['TRAGOP300', 'TRAGOP500'].map((code, group) => ({
        code,
        text: `Giảm ngay ${group ? '500k' : '300k'}`,
        period: '9h - 11h',
        url: `${site}su-kien/tra-gop`,
        products: products(3, group * 3).map(({ name, image, url_key }) => ({
          name,
          image,
          url_key,
          final_price: '4.590.000',
          price: '6.290.000',
          installment_price: '765.000',
          voucher_text: `Nhập ${code}`,
          button_text: 'Mua trả góp',
        })),
      })),
    }),
  ),
  http.get('*/merchant/info', () =>
    HttpResponse.json({
      status: 1,
      data: {
        name: 'Nhà Xinh',
        shop_url: `${site}shop/nha-xinh`,
        shop_warehouse: 'Hà Nội',
        shop_level: 4,
        online_status: 'online',
        is_deva_rore: true,
      },
    }),
  ),
]
