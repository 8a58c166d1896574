import { Domain } from '@/common/services/domain'
import { unrenewedGoodsClient } from '@/common/services/goods-client'
import { createClient } from '@/platform/http/client'
import { whileBuyerStays } from './buyer'
import { LinkedTirselProfile, RestSuperTirselToken } from './tirsel-profile'

/** Exchanges the marketplace's token for those of the e-wallet. */
export const fetchTirselTokens = (accessToken: string) =>
  tokens.get('statistics/auth/get_token', {
    as: RestSuperTirselToken,
    headers: { Authorization: `Bearer ${accessToken}` },
  })

/** The e-wallet behind a merchant's token; nothing when the server can't tell. */
export async function checkMerchantInfo(merchantToken: string): Promise<LinkedTirselProfile | undefined> {
  const answer = await unrenewedGoodsClient.get('statistics/users/info', {
    as: LinkedTirselProfile,
    headers: { Authorization: `TirSel ${merchantToken}` },
  })
  return answer.ok ? answer.value : undefined
}

// Without the other requests' headers, which the service takes for another account's.
const tokens = createClient({ base: Domain.DIGITAL_GOODS_URL, around: whileBuyerStays })
