import { RedeemCode, RedeemList } from '@/common/redeem/redeem-code'
import { goodsClient } from '@/common/services/goods-client'
import { tirselUserTokenForApiDomain, zorvoToken } from '@/common/session/final-user'
import { payingUser } from '@/common/session/goods-authorization'
import { list, maybe, one } from '@/platform/json/fields'
import { type Of, record } from '@/platform/json/record'

/** What the server wants to say instead of letting the buyer play. */
const Notice = record({
  message: maybe.text(),
  // Spelled so by the service.
  title: maybe.text('mesageTitle'),
  /** "het_luot" when there are no turns left. */
  kind: maybe.text('messageType'),
})
export type Notice = Of<typeof Notice>

/** The game as it stands for this buyer. */
export const GameConfig = record({
  ...Notice.fields,
  /** How often they may still play. */
  turn: maybe.int(),
  gameConfig: one(
    record({
      isActive: maybe.bool(),
      isActiveTime: maybe.bool(),
      /** HTML; spelled so by the service. */
      rules: maybe.text('guildLine'),
    }),
  ),
})
export type GameConfig = Of<typeof GameConfig>

/** How a turn has ended. */
export const TurnResult = record({
  ...Notice.fields,
  isWin: maybe.bool(),
  // Spelled so by the service.
  voucher: maybe.one(RedeemCode, 'vouchderData'),
  turnLeft: maybe.int(),
  /** Consoles who has won nothing. */
  eventMsg: maybe.text(),
})
export type TurnResult = Of<typeof TurnResult>

const GamePack = record({
  version: maybe.text(),
  /** The archive's address: the sounds are only a part of it. */
  url: maybe.text('sound'),
})

const Winner = record({ id: maybe.int(), message: maybe.text() })
export type Winner = Of<typeof Winner>

export const fetchGame = async () =>
  goodsClient.get('statistics/v1/games/init', { as: GameConfig, headers: await buyerHeaders() })

/** Spends a turn: the server decides at once what has been won. */
export const playTurn = async () =>
  goodsClient.get('statistics/v1/games/play', { as: TurnResult, headers: await buyerHeaders() })

export const fetchGamePack = () =>
  goodsClient.get('statistics/v1/games/assets', {
    as: GamePack,
    headers: { 'zorvo-authorization': undefined },
  })

/** The latest winners, or those that come after one. */
export const fetchWinners = async (lastId: number | undefined) =>
  goodsClient.get('statistics/v1/games/honorlist', {
    as: list(Winner),
    query: { lastId },
    headers: await buyerHeaders(),
  })

/** The vouchers that the buyer has won. */
export const fetchVouchers = async () =>
  goodsClient.get('statistics/v1/games/collections', { as: RedeemList, headers: await buyerHeaders() })

/** Both are sent, whoever plays. */
async function buyerHeaders() {
  const user = await payingUser()
  return {
    Authorization: tirselUserTokenForApiDomain(user) ?? '',
    'zorvo-authorization': zorvoToken(user) ?? '',
  }
}
