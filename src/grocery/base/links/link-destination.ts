import type { PageType } from '@/grocery/base/grocery-pages'
import type { JsonObject } from '@/platform/json/json-object'
import { type AppConfig, isOpenWebView } from '../core/app-config'
import { type GroceryLink, isOwnWebPage, segmentsOf } from './grocery-link'

/** Where a link leads. */
export type Destination =
  | InnerDestination
  | ({ kind: 'otherStation' } & OtherStation)
  /** A web page of the firm's, shown inside the wing with the buyer signed in. */
  | { kind: 'webView'; url: string }
  /** Somebody else's web page, for the browser. */
  | { kind: 'outside'; url: string }
  /** The host's to open. */
  | { kind: 'foreign'; url: string }

export type InnerDestination =
  | PageDestination
  /** The grocery knows no such page. */
  | { kind: 'unknown'; path: string; url: string; parameters: JsonObject }

/** The link names another station than the buyer's, which has to be settled first. */
export interface OtherStation {
  station: string
  destination: InnerDestination
}

export interface PageDestination {
  kind: 'page'
  page: PageType
  parameters: JsonObject
  /** The page shows goods, so the buyer first tells where to deliver; or it belongs to an account. */
  needs?: 'region' | 'login'
  /** The phone's settings for notifications open above the page. */
  opensNotificationSettings?: boolean
}

interface LinkContext {
  /** Whether the host opens the wing with the link, or the buyer follows it inside. */
  from: 'host' | 'wing'
  /** What the server last told of paths; nothing when it hasn't told yet. */
  config: AppConfig | undefined
}

export function destinationOf(link: GroceryLink, { from, config }: LinkContext): Destination {
  switch (link.kind) {
    case 'webView':
      // Who sends a link from outside can't have somebody else's page open by itself.
      if (from === 'host' && !isOwnWebPage(link.url)) {
        return { kind: 'unknown', path: '', url: '', parameters: {} }
      }
      return webPage(link.url)
    case 'malformed':
      return { kind: 'unknown', path: '', url: '', parameters: {} }
    case 'referral':
    case 'foreign': {
      const { kind, url, parameters } = link
      if (from === 'wing') return { kind: 'foreign', url }
      if (kind === 'referral') return { kind: 'page', page: 'ogHomeV2', parameters }
      return { kind: 'unknown', path: '', url: '', parameters }
    }
    case 'grocery': {
      const { path, url, parameters } = link
      if (path === '/dang-ky-doi-tac' || (config && isOpenWebView(config, path))) return webPage(url)
      return pageOf(path, { parameters, url, from }) ?? { kind: 'unknown', path, url, parameters }
    }
  }
}

const webPage = (url: string): Destination => ({ kind: isOwnWebPage(url) ? 'webView' : 'outside', url })

function pageOf(
  path: string,
  { parameters, url, from }: { parameters: JsonObject; url: string; from: LinkContext['from'] },
): PageDestination | undefined {
  const segments = segmentsOf({ pathname: path })
  if (path.includes(care)) {
    const code = segments[segments.indexOf(care) + 1 || segments.length]
    return { kind: 'page', page: 'salesman', parameters: code === undefined ? {} : { salesman_code: code } }
  }
  // These paths go on with what they are about.
  const [slug, idName] = subjects.find(([start]) => path.includes(start)) ?? [path]
  const id = segments[1]
  const named = idName && id !== undefined ? { ...parameters, [idName]: id } : parameters

  switch (slug) {
    case '/san-pham':
    case '/product':
      return {
        kind: 'page',
        page: 'ogProductDetail',
        needs: 'region',
        parameters: from === 'host' ? { ...named, deeplink: url } : named,
      }
    case '/campaign':
    case '/bo-suu-tap': {
      const page = parameters.target === 'home_feed' ? 'ogHomeV2' : 'ogCollection'
      const type = slug === '/campaign' ? 'campaign' : 'collection'
      return { kind: 'page', page, needs: 'region', parameters: { ...parameters, api_listing_type: type } }
    }
    case '/mo-cai-dat':
      return settingsPage(parameters, from)
    default: {
      const found = slugs[slug]
      if (!found || (found.only && found.only !== from)) return undefined
      const { page, needs, adds } = found
      return { kind: 'page', page, ...(needs && { needs }), parameters: { ...named, ...adds } }
    }
  }
}

/** Lets the buyer allow notifications, and shows the home or nothing beneath. */
function settingsPage(parameters: JsonObject, from: LinkContext['from']): PageDestination {
  const { action } = parameters
  const opensNotificationSettings = action === 'mo-thong-bao' || action === 'mo-thong-bao-trang-chu'
  if (action === 'mo-thong-bao')
    return { kind: 'page', page: 'blankPage', parameters, opensNotificationSettings }
  const home = { kind: 'page', page: 'ogHomeV2', parameters, opensNotificationSettings } as const
  return from === 'wing' ? { ...home, needs: 'region' } : home
}

const care = 'ho-tro-khach-hang'

const subjects = [
  ['/san-pham', 'product_id'],
  ['/nhiem-vu', 'mission_id'],
  ['/yeu-cau-hoa-don', 'order_number'],
] as const

interface Slug {
  page: PageType
  adds?: JsonObject
  needs?: PageDestination['needs']
  /** Known only to links of this origin. */
  only?: LinkContext['from']
}

const goods = (page: PageType, adds?: JsonObject): Slug => ({ page, needs: 'region', ...(adds && { adds }) })

const slugs: Readonly<Record<string, Slug>> = {
  '': { page: 'ogHomeV2' },
  '/gio-hang': { page: 'ogHomeV2', adds: { is_open_cart: true } },
  '/hong-bao': { page: 'ogHomeV2', adds: { open_envelope: '1' }, only: 'host' },

  '/tim-kiem': goods('ogSearch'),
  '/icon': goods('ogListing'),
  '/danh-sach-san-pham': goods('ogListing'),
  '/danh-sach-mon-an': goods('ogDishList'),
  '/feed': goods('ogFeed'),
  '/flash-sale': goods('ogFlashSaleLandingPage'),
  '/chuong-trinh': goods('ogEventLanding'),
  '/uu-dai': goods('ogPromotionalOffers'),
  '/danh-sach-goi-hoi-vien': goods('ogEconomyPackList'),
  '/goi-hoi-vien': goods('ogEconomyPackDetail'),
  '/mua-chung': { page: 'PackGroupBottomSheet', only: 'wing' },

  '/thong-tin-don-hang': { page: 'ogOrderDetail' },
  '/danh-sach-don-hang': { page: 'ogOrderList' },
  '/danh-gia-don-hang': { page: 'ogOrderRating' },
  '/yeu-cau-hoa-don': { page: 'ogIssueInvoice' },
  '/repayment': { page: 'ogRepayment' },
  '/repurchase': { page: 'ogCheckout', adds: { is_repurchase: 'true' } },

  '/vi-grelby': { page: 'ogGrelbyWallet' },
  '/uu-dai-thanh-vien': { page: 'ogLoyalty' },
  '/lich-su-giao-dich-glimro': { page: 'ogTransactionGlimro' },
  '/gioi-thieu-ban': { page: 'ogReferralBuyer' },
  '/doi-tac-gioi-thieu': { page: 'partnerReferral', needs: 'login' },
  '/danh-gia-cua-toi': { page: 'ogUserRatingPage' },
  '/ru-ban': { page: 'ogUserQRCode', needs: 'login', only: 'wing' },
  '/nhiem-vu': { page: 'ogPartnerMission' },
  '/mo-thong-bao': { page: 'ogSettingNotifications' },

  '/diem-danh-nhan-tien': goods('ogDailyCheckInPage'),
  '/vong-xoay-may-man': goods('luckyWheelLoading'),
  '/zed-ide-vodu-davodi': goods('ogReferralGameLoadingPage'),
  '/li-xi': { page: 'ogLuckyMoney', only: 'wing' },
  '/chi-tiet-li-xi': goods('luckyMoneyMain'),
  '/nhan-tien-li-xi': goods('luckyMoneyMain', { is_claim_lucky_money: true }),
}
