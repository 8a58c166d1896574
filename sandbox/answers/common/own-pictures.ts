/*
 * Answers requests for pictures under the packages folder by turning the file name into a drawing.
 * The handler takes the last folder and the name from the address and deals with two kinds of
 * background itself. For the rest standIn chooses the address of an icon or emoji, and the picture
 * handlers answer a request for it as if the page had asked. The choice rests on ordered tables of
 * patterns in which the first match wins, so the order of their rows is part of the logic.
 */
import { getResponse, HttpResponse, http } from 'msw'
import { emoji, icon, pictureHost } from '../../pictures'
import pictures from '../pictures'

/** The firm's own icons and illustrations, which nobody supplies: each gets a drawing that suits its name. */
export default [
  http.get(`${pictureHost}/packages/*`, async ({ request }) => {
    // The extension is cut off here, which lets patterns that end in $ further down, such as _x$
    // or _cp$, test the true end of the name. An address without an extension doesn't match, so
    // name is empty and the framed picture is drawn.
    const [, folder, name = ''] = /([^/]+)\/([^/]+)\.\w+$/.exec(new URL(request.url).pathname) ?? []
    // Both background tests look at the name as it is spelled, before standIn puts it in lower
    // case, so capitals count: bgPopup matches and bgpopup doesn't.
    if (name.startsWith('bg_top_home')) return redGround()
    // These must be caught before standIn, which takes names that begin with bg_ for wide pictures
    // and would put an opaque emoji drawing where the page's own colour has to stay visible.
    if (/^bg_(pink|commission|confirmation|input_voucher|gift_code)|^bgPopup/.test(name)) return emptyGround()
    // This request never goes out to the network. It only carries the chosen address to
    // getResponse, which runs the matching handler from the list it is given, or yields undefined
    // when none matches, hence the 404.
    const drawing = new Request(standIn(name, folder === 'banners'))
    return (await getResponse(pictures, drawing)) ?? new HttpResponse(null, { status: 404 })
  }),
]

/** Lies behind white texts. */
const redGround = () =>
  new HttpResponse(
    '<svg xmlns="http://www.w3.org/2000/svg" width="375" height="234"><linearGradient id="a"><stop stop-color="#e5101d"/><stop offset="1" stop-color="#ff4651"/></linearGradient><path fill="url(#a)" d="M0 0h375v200q-187 50-375 0z"/></svg>',
    { headers: { 'Content-Type': 'image/svg+xml' } },
  )

/** Lets the colour below it show. */
const emptyGround = () =>
  new HttpResponse('<svg xmlns="http://www.w3.org/2000/svg" width="1" height="1"/>', {
    headers: { 'Content-Type': 'image/svg+xml' },
  })

/**
 * Tries the line icons first, if the name looks like one, and the illustrations otherwise. For
 * icon_24_cart the size is 24, the cart row of signs matches and a dark shopping cart 24 wide
 * comes back. For flash_sale_banner the illustrations give fire, because the flash row stands
 * above the sale row, and the word banner makes it 640 by 360.
 */
function standIn(name: string, isBanner: boolean): string {
  const text = name.toLowerCase()
  const find = (drawings: Drawings) => drawings.find(([pattern]) => pattern.test(text))?.[1]
  // Only two digits right after icon are read as the size. Without them this is NaN, which fails
  // the comparison below and gives way to the default widths through ||.
  const size = Number(/^icon_?(\d\d)/.exec(text)?.[1])
  // A name that looks like an icon but fits no row goes on to the illustrations: ic_coin finds
  // nothing in signs and ends as the coin emoji, 160 wide.
  const sign = size > 0 || /^ic_|^icon|^help$|arrow|check|close|radio/.test(text) ? find(signs) : undefined
  if (sign) return icon(sign, { width: size || 24, color: colorOf(text) })
  const drawing = find(illustrations) ?? 'framed-picture'
  // Wide drawings get a pale ground to fill their frame; the others are asked for without a
  // background.
  const isWide = isBanner || /^(bg|ban|title)_|_(bg|title)_|banner|video|tutorial/.test(text)
  return isWide
    ? emoji(drawing, { width: 640, height: 360, background: '#fef2f2' })
    : emoji(drawing, { width: size || 160 })
}

/**
 * Takes the colour from hints in the name, and the first row that fits wins: heart_gray is grey
 * although heart alone would be red. The underscore in _red keeps words such as credit from
 * counting as red.
 */
function colorOf(text: string): string {
  const colors: readonly (readonly [RegExp, string])[] = [
    [/grey|gray|inactive|disable|uncheck/, '#b7bbbf'],
    [/blue|info_solid/, '#0f62fe'],
    [/green|success/, '#55ba78'],
    [/_red|error|sale|heart|flame/, '#ee2624'],
    [/warning|star|alert/, '#ee6c0e'],
    [/_white/, '#fff'],
  ]
  // Names without a hint of colour get the dark grey of ordinary icons.
  return colors.find(([pattern]) => pattern.test(text))?.[1] ?? '#3f4b53'
}

/** The first that fits counts. */
type Drawings = readonly (readonly [RegExp, string])[]

/**
 * Narrow patterns must stay above the broader ones that would swallow them: uncheck before check,
 * eye_close before eye, copy_link before copy, share_facebook before share. The star row refuses a
 * star that follows a digit and an underscore, so icon_5_star finds no sign here and reaches the
 * faces for ratings among the illustrations.
 */
const signs: Drawings = [
  [/uncheck|unselect|radio|chip_/, 'circle'],
  [/alert_circle|error|badge_number/, 'warning-circle-fill'],
  [/info_solid|info_blue/, 'info-fill'],
  [/info/, 'info'],
  [/warning|alert/, 'warning-fill'],
  [/success|selected|checked|ticked|tick_circle|green_check|gray_check|quality/, 'check-circle-fill'],
  [/check/, 'check-bold'],
  [/eye_close/, 'eye-slash'],
  [/eye/, 'eye'],
  [/pin_location|address/, 'map-pin-fill'],
  [/pin|location/, 'map-pin'],
  [/map/, 'map-trifold'],
  [/circle_plus|add_circle/, 'plus-circle'],
  [/plus|add/, 'plus'],
  [/reduce|minus/, 'minus'],
  [/comment|feedback/, 'chat-dots'],
  [/note/, 'note'],
  [/copy_link/, 'link'],
  [/copy|icon_png/, 'copy'],
  [/time_3h|count_?down/, 'clock-countdown'],
  [/print/, 'printer'],
  [/mail/, 'envelope-simple'],
  [/cart/, 'shopping-cart'],
  [/time|history/, 'clock'],
  [/call|phone|topup|recharge/, 'phone'],
  [/circle_chevron_top/, 'caret-circle-up'],
  [/circle_chevron_right/, 'caret-circle-right'],
  [/chevron_(bottom|down)/, 'caret-down'],
  [/chevron_top|_up$/, 'caret-up'],
  [/back_to_home|home/, 'house'],
  [/arrow_?back|back/, 'arrow-left'],
  [/chevron|right/, 'caret-right'],
  [/direction/, 'arrow-up-right'],
  [/share_facebook/, 'facebook-logo'],
  [/share_messenger/, 'messenger-logo'],
  [/share_zalo|chat/, 'chat-circle-text'],
  [/share/, 'share-network'],
  [/camera/, 'camera'],
  [/trash|delete/, 'trash'],
  [/calendar/, 'calendar-blank'],
  [/qr_?code/, 'qr-code'],
  [/edit/, 'pencil-simple'],
  [/circle_(full_)?x|clear|close_game|remove/, 'x-circle-fill'],
  [/close|_x$/, 'x'],
  [/lock/, 'lock'],
  [/gift/, 'gift'],
  [/flag/, 'flag'],
  [/wallet|vi_grelby/, 'wallet'],
  [/sale|badge|deal/, 'seal-percent-fill'],
  [/progress/, 'spinner-gap'],
  [/download/, 'download-simple'],
  [/heart/, 'heart-fill'],
  [/user|avatar|person|contact/, 'user'],
  [/question|support|help|faq/, 'question'],
  [/filter/, 'funnel'],
  [/refresh|switch/, 'arrows-clockwise'],
  [/left_dot/, 'dot'],
  [/meatballs|more/, 'dots-three'],
  [/search/, 'magnifying-glass'],
  [/credit|bank|mortgage|membership/, 'credit-card'],
  [/policy/, 'shield-check'],
  [/delivery|truck/, 'truck'],
  [/box|similar/, 'package'],
  [/store|station|shop/, 'storefront'],
  [/grid|category/, 'squares-four'],
  [/listing|list/, 'list-bullets'],
  [/(?<!\d_)star|shine/, 'star-fill'],
  [/receipt|bill/, 'receipt'],
  [/notify|noti/, 'bell'],
  [/sun/, 'sun'],
  [/earth/, 'globe'],
  [/flame/, 'fire'],
  [/area/, 'buildings'],
]

/**
 * Here too the special rows come first, such as gift_box before gift, and short, common words such
 * as shop, sale or logo stand near the end, so that they decide only when nothing more telling
 * matched. A new row belongs above every row whose pattern also fits its names.
 */
const illustrations: Drawings = [
  [/no_flight/, 'airplane'],
  [/no_train/, 'locomotive'],
  [/map_location/, 'round-pushpin'],
  [/xskt/, 'ticket'],
  [/adult_ico/, 'person'],
  [/baby_ico/, 'baby'],
  [/buildings/, 'cityscape'],
  [/^component/, 'luggage'],
  [/gift_box/, 'wrapped-gift'],
  [/loading_br/, 'sparkles'],
  [/1_star/, 'weary-face'],
  [/2_star/, 'slightly-frowning-face'],
  [/3_star/, 'neutral-face'],
  [/4_star/, 'slightly-smiling-face'],
  [/5_star/, 'smiling-face-with-heart-eyes'],
  [/region/, 'world-map'],
  [/glimro|point|coin/, 'coin'],
  [/failed|that_bai|khong_ton_tai|truot/, 'cross-mark'],
  [/thanh_cong|success|congrat/, 'party-popper'],
  [/connection|ket_noi|disconnect/, 'satellite-antenna'],
  [/yeu_thich|heart|like|wishlist/, 'red-heart'],
  [/flash|flame|fire|hot/, 'fire'],
  [/otp|lock|verify|pci-dss|privacy|security|shield/, 'locked-with-key'],
  [/voucher|giam_gia|ticket|coupon/, 'admission-tickets'],
  [/hoa_toc|van_chuyen|delivery|truck/, 'delivery-truck'],
  [/gio_hang|cart/, 'shopping-cart'],
  [/thong_bao|notify|notification/, 'bell'],
  [/danh_gia/, 'star'],
  [/hoi_dap|questioning|chat|guid/, 'speech-balloon'],
  [/xac_nhan|dang_xu_ly|het_han|time|chua_toi|loading|clock/, 'hourglass-not-done'],
  [/dang_anh|camera/, 'camera'],
  [/don_|da_huy|tra$/, 'package'],
  [/404|khong_tim_thay|not_found|search/, 'magnifying-glass-tilted-left'],
  [/seller|share|chia_se|referral/, 'megaphone'],
  [/san_pham|product|empty|soldout|het/, 'shopping-bags'],
  [/birthday|cake/, 'birthday-cake'],
  [/gift|reward/, 'wrapped-gift'],
  [/coin|money|topup|wallet|payment|transaction/, 'coin'],
  [/wheel/, 'ferris-wheel'],
  [/handclap/, 'clapping-hands'],
  [/number_one/, 'trophy'],
  [/whistle/, 'loudspeaker'],
  [/cry|sad|sorry|error/, 'crying-face'],
  [/smile|happy|welcome|chi/, 'smiling-face-with-smiling-eyes'],
  [/profile|user|avatar/, 'bust-in-silhouette'],
  [/acecook/, 'steaming-bowl'],
  [/ba_huan/, 'egg'],
  [/_cp$|vissan/, 'cut-of-meat'],
  [/three_feather/, 'feather'],
  [/tori/, 'chicken'],
  [/vinamilk/, 'glass-of-milk'],
  [/dish|food/, 'pot-of-food'],
  [/station|store|shop/, 'convenience-store'],
  [/deal|sale|price/, 'label'],
  [/logo|zorvo|bitmap/, 'shopping-bags'],
  [/video|live/, 'clapper-board'],
]
