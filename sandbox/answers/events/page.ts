/*
 * Serves event pages as a list of typed blocks with page-wide settings. The POST route looks up
 * the key in pages, calls that page's blocks function and numbers the result; the GET route uses
 * the same key for the name alone. Small builders make single blocks, and sale and station put
 * them together. Layouts are built on each request, because reminders and calendar days hold times
 * counted from now.
 */
import { HttpResponse, http } from 'msw'
import { emoji } from '../../pictures'
import { livelyBlocks } from './blocks'

const link = (path: string) => `https://zorvo.example/${path}`
/**
 * Gives seconds, whereas current_time in the page info is in milliseconds. The calendar in sale
 * uses it to show both cases: its second day ended 60 seconds ago, the others end in two and four
 * days.
 */
const now = () => Math.floor(Date.now() / 1000)

interface Block {
  type: string
  data?: object
}

const picture = (name: string, background: string, height = 200) =>
  emoji(name, { background, width: 750, height })

/**
 * more is spread last and can replace a default, as the introduction page does with url. Width and
 * height are fixed for a 750 by 300 picture, so another mobile_url needs its own.
 */
const image = (name: string, background: string, more: object = {}): Block => ({
  type: 'image',
  data: {
    mobile_url: picture(name, background, 300),
    mobile_url_width: 750,
    mobile_url_height: 300,
    url: link(`su-kien/${name}`),
    ...more,
  },
})

/**
 * The hash 'deals' on one title pairs with the url '#deals' in other_banners, so the two must
 * change together.
 */
const title = (text: string, hash = ''): Block => ({
  type: 'text_title',
  data: { text, color: '#0F1E29', hash },
})

/**
 * Starts a day from now and lasts one hour (90,000 - 86,400 = 3,600 seconds). As a function it
 * keeps the start ahead, however long the module has been loaded.
 */
const reminder = () => ({
  schedule_title: 'Siêu sale Zorvo',
  schedule_note: 'Giảm đến 50%',
  schedule_time_from: now() + 86_400,
  schedule_time_to: now() + 90_000,
  schedule_alert_before: 15,
})

/**
 * Several pages share this one object. The POST route spreads it into a new one before adding
 * blockIndex, so the pages don't affect each other.
 */
const banner = {
  type: 'main_banner',
  data: {
    banner: {
      mobile: emoji('shopping-bags', { background: '#FFD9B8', width: 750, height: 500 }),
      mobile_width: 750,
      mobile_height: 500,
      title: 'Siêu sale giữa tháng',
    },
    rules:
      '<p><b>Thời gian:</b> từ 15 đến 17 hằng tháng.</p><ul><li>Mỗi tài khoản dùng một mã cho mỗi shop.</li><li>Không cộng dồn với ưu đãi khác.</li></ul><p>Xem thêm <a href="https://help.zorvo.example/vi/articles/115001-sieu-sale">tại đây</a>.</p>',
  },
}

/** The blocks of other features stand here, too: add a line for each kind. */
const sale = (): Block[] => [
  banner,
  {
    type: 'other_banners',
    data: {
      mobile_columns: 2,
      images: ['fire', 'ticket', 'wrapped-gift', 'alarm-clock'].map((name, place) => ({
        image: emoji(name, { background: '#FDE8E8', width: 360, height: 180 }),
        image_width: 360,
        image_height: 180,
        title: ['Deal hot', 'Mã giảm giá', 'Quà tặng', 'Nhắc tôi'][place],
        url: ['#deals', link('su-kien/ma-giam-gia'), link('su-kien/qua-tang'), ''][place],
        is_reminder: place === 3,
        reminder_info: place === 3 ? reminder() : null,
      })),
    },
  },
  {
    type: 'multilink_image',
    data: {
      image: picture('rocket', '#DCEBFF', 300),
      image_width: 750,
      image_height: 300,
      links: [
        { url: link('shop/nha-xinh'), style: { top: '0%', left: '0%', width: '50%', height: '100%' } },
        { url: link('thuong-hieu'), style: { top: '0%', left: '50%', width: '50%', height: '100%' } },
      ],
    },
  },
  {
    type: 'event_calendar',
    data: {
      days: ['50%', '50%', '100%'].map((mobile_width, place) => ({
        image_url: emoji(['wrapped-gift', 'party-popper', 'trophy'][place] ?? '', {
          background: '#E3F6E9',
          width: place === 2 ? 1000 : 500,
          height: 333,
        }),
        image_url_width: 500,
        image_url_height: 333,
        mobile_width,
        navigation_link: link('su-kien/ngay-hoi'),
        end_date: now() + (place === 1 ? -60 : 86_400 * (place + 2)),
        btn_background_color: '#EE2624',
        btn_text_color: '#FFFFFF',
        schedule_title: 'Ngày hội mua sắm',
        schedule_note: 'Mở lúc 0 giờ',
        schedule_start_date: now() + 86_400,
        schedule_end_date: now() + 90_000,
        schedule_alert_before: 15,
      })),
    },
  },
  title('Deal hot hôm nay', 'deals'),
  image('fire', '#FFE3D3'),
  image('high-voltage', '#FFF3C4', { is_reminder: true, reminder_info: reminder() }),
  {
    type: 'custom_html',
    data: {
      content: `<p>Giảm thêm <b style="color: #ee2624">50.000đ</b> khi mua từ hai món. <a href="${link('su-kien/mua-nhieu')}">Xem điều kiện</a></p>`,
    },
  },
  title('Dành cho nhà bếp'),
  ...['cooking', 'tomato', 'carrot', 'broccoli'].map((name) => image(name, '#EAF6E2')),
]

const station = (data: object): Block[] => [
  banner,
  { type: 'select_zorvo_station', data },
  image('basket', '#FFF3C4'),
  title('Rau củ trong ngày'),
  image('tomato', '#FFE3D3'),
]

/**
 * blocks is a function so that its times are fresh, while info is built once at load and suits
 * values that don't depend on the clock. A page with no blocks still answers 200, with an empty
 * layout.
 */
const pages: Readonly<Record<string, { name: string; blocks: () => Block[]; info?: object }>> = {
  'sieu-sale': {
    name: 'Siêu sale giữa tháng',
    blocks: sale,
    info: {
      float_icon_checkbox: true,
      float_icon_in_app_guidance_checkbox: true,
      float_icon_mobile_guidance: 'Bấm vào đây để săn thêm quà nhé',
      float_icon_mobile_top: { image_url: emoji('wrapped-gift', { width: 64 }) },
      float_icon_mobile_scroll: { image_url: emoji('wrapped-gift', { width: 48 }) },
      float_icon_destination_link: link('su-kien/vong-quay'),
    },
  },
  'di-cho-tai-quay': { name: 'Đi chợ online tại quầy', blocks: () => station({}) },
  'san-deal': {
    name: 'Săn deal cả ngày',
    blocks: () => [banner, ...livelyBlocks()],
    info: { theme_color: '#E5101D', background_color: '#FFF8F3' },
  },
  'da-ket-thuc': { name: 'Sự kiện cũ', blocks: () => [] },
  'vong-quay-so-do-gioi-thieu': {
    name: 'Vòng quay số đỏ',
    blocks: () => [
      image('wrapped-gift', '#FFE3D3', { url: link('su-kien/vong-quay-so-do') }),
      title('Làm nhiệm vụ, thêm lượt quay'),
    ],
  },
}

/**
 * Defaults come first in both spreads. So page.info can replace a colour, as 'san-deal' does with
 * background_color, and a block could set its own display, isFullWidth or blockIndex, which
 * otherwise counts from 1.
 */
export default [
  http.post('*/event/korvel/:key/info/', ({ params }) => {
    // An unknown key ends in a 404 here, while the GET route below answers 200 with an empty name.
    const page = pages[String(params.key)]
    if (!page) return new HttpResponse('Not found', { status: 404 })
    return HttpResponse.json({
      info: {
        background_color: '#FFFFFF',
        navigation_background_color_1: '#E5101D',
        navigation_background_color_2: '#FF4A3D',
        navigation_text_color: '#FFFFFF',
        current_time: Date.now(),
        ...page.info,
      },
      layout: page
        .blocks()
        .map((block, place) => ({ display: true, isFullWidth: true, blockIndex: place + 1, ...block })),
    })
  }),
  http.get('*/event/info/su-kien/:key', ({ params }) =>
    HttpResponse.json({
      result: { data: { name: pages[String(params.key)]?.name ?? '' }, meta_data: { webView: false } },
      status: { code: 200, message: '' },
    }),
  ),
]
