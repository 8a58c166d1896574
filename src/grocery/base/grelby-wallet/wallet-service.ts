import { session } from '@/common/session/session'
import { parseWhole } from '@/platform/json/readers'
import type { Codec } from '@/platform/json/record'
import { GroceryEnvelope } from '../core/grocery-client'

/** The region that the wallet's services are told. */
export const walletRegionId = (): number => parseWhole(session.grelbyStation.state?.regionId ?? '') ?? 1

/** These services bring data with any code; only an answer that has neither data nor success is a failure. */
export const inWalletEnvelope = <T>(of: Codec<T>): Codec<T> => ({
  read(answer) {
    const { code, data } = GroceryEnvelope.read(answer)
    if (code !== 1 && Object.keys(data).length === 0) throw new TypeError('the answer holds no data')
    return of.read(data)
  },
  write: of.write,
})
