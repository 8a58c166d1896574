import { session } from '@/common/session/session'
import { parseWhole } from '@/platform/json/readers'

/** The region that the wallet's services are told. */
export const walletRegionId = (): number => parseWhole(session.grelbyStation.state?.regionId ?? '') ?? 1
