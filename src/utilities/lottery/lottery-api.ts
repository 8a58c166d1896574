/*
 * Describes the lottery service's answers as records and offers one function for each request. A
 * record both reads the JSON and gives the TypeScript type of the same name, so a field is changed
 * in one place. Where the service's key differs from the field, it is given to the field's reader.
 * Requests about the buyer await `payingUser` for their header first; the default configuration,
 * the news and the draw results go without it.
 */
import { goodsClient } from '@/common/services/goods-client'
import { zorvoToken } from '@/common/session/final-user'
import { payingUser } from '@/common/session/goods-authorization'
import { segment } from '@/platform/http/address'
import { list, maybe, one, or } from '@/platform/json/fields'
import { type Of, record } from '@/platform/json/record'

const Picture = record({ appUrl: maybe.text() })

/** How the buying of tickets begins. */
export const SaleConfig = record({
  /** What codes know the tickets by. */
  codeProduct: maybe.text('cbId'),
  rules: maybe.one(record({ title: maybe.text(), content: maybe.text() }), 'popupDetail'),
  /** The partner's page that sells the tickets. */
  saleLink: or(maybe.text('deepLink'), ''),
  /** For buyers who aren't signed in, and for those without a linked wallet. */
  loginBanner: one(Picture),
  linkBanner: one(Picture),
})
export type SaleConfig = Of<typeof SaleConfig>

/** A draw of the provinces' lotteries. */
export const Station = record({
  code: maybe.text(),
  name: or(maybe.text(), ''),
  type: maybe.int(),
})
export type Station = Of<typeof Station>

/**
 * A rate is a plain percentage, printed as it stands with a percent sign: 12.5 shows as "12.5%".
 */
const NumberRate = record({
  number: or(maybe.text(), ''),
  /** In percent. */
  rate: maybe.real(),
})
export type NumberRate = Of<typeof NumberRate>

/**
 * Titles and winners' texts fall back to empty strings, so the tab can print them without checks.
 */
export const LotteryNews = record({
  popularTitle: or(maybe.text(), ''),
  rareTitle: or(maybe.text(), ''),
  // Spelled so by the service.
  stations: list(Station, 'provices'),
  winners: list(record({ phone: or(maybe.text(), ''), prize: or(maybe.text(), '') })),
  popularNumbers: list(NumberRate),
  rareNumbers: list(NumberRate),
})
export type LotteryNews = Of<typeof LotteryNews>

/**
 * Items are read through `String`, so the JSON number 60417 and the text "60417" both become
 * "60417". Text is the form to keep, since a leading zero belongs to a lottery number. The
 * function gives each prize a field of its own.
 */
const numbers = () => maybe.list({ read: String, write: (number: string) => number })

/** The numbers of each prize. */
export const Draw = record({
  title: maybe.text(),
  specialCode: numbers(),
  specialPrize: numbers(),
  firstPrize: numbers(),
  secondPrize: numbers(),
  thirdPrize: numbers(),
  fourthPrize: numbers(),
  fifthPrize: numbers(),
  sixthPrize: numbers(),
  seventhPrize: numbers(),
  eighthPrize: numbers(),
})
export type Draw = Of<typeof Draw>

/**
 * The draw and the notice are read independently of each other, so an answer may carry either,
 * both or neither.
 */
export const DrawResult = record({
  draw: maybe.one(Draw, 'result'),
  notice: maybe.one(
    record({ title: maybe.text(), content: maybe.text(), image: maybe.text(), btnText: maybe.text() }),
    'popupDetail',
  ),
})
export type DrawResult = Of<typeof DrawResult>

export const TicketDetail = record({ drawNumber: maybe.int(), productName: maybe.text() })

/** The tickets that the partner holds for an order. */
export const HeldTickets = record({ supplier: maybe.text(), ticketDetail: one(TicketDetail) })
export type HeldTickets = Of<typeof HeldTickets>

/**
 * Has the same shape as `getBuyerConfig`, but works before anyone has signed in, which is when the
 * prompt needs it.
 */
export const getDefaultConfig = () => goodsClient.get('lotte/v1/user/defaultConfigs', { as: SaleConfig })

export const getNews = () => goodsClient.get('lotte/v1/reservations/lottery_config', { as: LotteryNews })

export const getBuyerConfig = async () =>
  goodsClient.get('lotte/v1/user/configs', { as: SaleConfig, headers: await buyerHeaders() })

/**
 * Codes come from the partner and may hold characters with a meaning in a path. `segment` escapes
 * them: 'BC/1?' and 'ML 1' end up as `/BC%2F1%3F/ML%201`.
 */
export const getHeldTickets = async (billCode: string, orderId: string) =>
  goodsClient.get(`lotte/v1/reservations/ticket/${segment(billCode)}/${segment(orderId)}`, {
    as: HeldTickets,
    headers: await buyerHeaders(),
  })

export interface TicketToCheck {
  /** "31/12/2024" */
  date: string
  /**
   * The whole station is needed, because its code and its type are both sent.
   */
  station: Station
  number: string
  symbol: string
}

/**
 * The names cross over here: the ticket's `number` is sent as `code`, its `symbol` as
 * `specialCode`, and the station is split into code and type.
 */
export const getDrawResult = ({ date, station, number, symbol }: TicketToCheck) =>
  goodsClient.post(
    'lotte/v1/reservations/get_result',
    // Spelled so by the service.
    { date, proviceCode: station.code, code: number, specialCode: symbol, proviceType: station.type },
    { as: DrawResult },
  )

/**
 * Built anew for each request, so the token is that of the user whom `payingUser` gives at that
 * moment.
 */
const buyerHeaders = async () => ({ 'zorvo-authorization': zorvoToken(await payingUser()) })
