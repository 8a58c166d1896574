import { baseAddress, flavor } from '@/platform/settings/environment'

const web = baseAddress('addresses.web', 'https://{env}zorvo.example/')
const shopping = baseAddress('addresses.shopping', 'https://api.{env}zorvo.example/')
const shopPages = baseAddress('addresses.shopPages', 'https://shop-api.{env}zorvo.example/')

/**
 * The base addresses of the firm's services in the present environment. Those that end in "/" may be put before a
 * relative path to make a link.
 */
export const Domain = {
  // Sites whose pages are linked to.
  WEB_URL: web,
  ZORVO_URL: web,
  /** Holds the utilities' pages, below "tien-ich". */
  MOBILE_WEB_URL: baseAddress('addresses.mobileWeb', 'https://m.{env}zorvo.example/'),
  PROFILE_URL: baseAddress('addresses.profile', 'https://profile.{env}zorvo.example/'),
  /** Sells game cards, and belongs to the utilities. */
  GAME_CARD_URL: baseAddress('addresses.gameCards', 'https://the-game.{env}zorvo.example/'),
  CHECKOUT_URL: baseAddress('addresses.checkoutWeb', 'https://checkout.{env}zorvo.example/'),

  // The marketplace's services.
  API_URL: () => (flavor.state === 'test' ? web() : shopping()),
  SHOP_API_URL: () => (flavor.state === 'test' || flavor.state === 'pilot' ? shopPages() : shopping()),
  MAPI_URL: baseAddress('addresses.mobileApi', 'https://mapi.{env}zorvo.example/'),
  OAUTH_URL: baseAddress('addresses.oauth', 'https://oauth.{env}zorvo.example/', { pilot: 'staging' }),
  CART_SERVICE_URL: baseAddress('addresses.cart', 'https://cart.{env}zorvo.example'),
  SALE_EVENT_URL: baseAddress('addresses.saleEvents', 'https://sale-event.{env}zorvo.example'),

  // Digital goods and the e-wallet.
  DIGITAL_GOODS_URL: baseAddress('addresses.digitalGoods', 'https://digital.{env}zorvo.example/'),
  GENERAL_SERVICE_URL: baseAddress('addresses.digitalGoodsGeneral', 'https://general.{env}zorvo.example/', {
    pilot: 'test',
  }),
  TIRSEL_ID_URL: baseAddress('addresses.walletId', 'https://id.{env}tirsel.example/', { staging: 'pilot' }),
  TIRSEL_SERVICES_URL: baseAddress('addresses.walletServices', 'https://services.{env}tirsel.example/', {
    pilot: 'test',
  }),

  // The address book's services.
  SHOP_HOME_URL: baseAddress('addresses.shopHome', 'https://shop-home.{env}zorvo.example'),
  CHECKOUT_API_URL: baseAddress('addresses.checkout', 'https://checkout-api.{env}zorvo.example', {
    pilot: 'production',
  }),
  /** The grocery's site; its interfaces lie below "/api/v1" and "/api/v2". */
  OG_SITE_URL: baseAddress('addresses.grocery', 'https://grocery.{env}zorvo.example', {
    pilot: 'production',
  }),
}
