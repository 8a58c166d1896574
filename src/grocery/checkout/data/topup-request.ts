import { session } from '@/common/session/session'
import { parseWhole } from '@/platform/json/readers'

/** The body of a top-up of the grocery's wallet. */
export const topupRequest = ({ amount = 0, note = '', phone = '' }) => ({
  note,
  phone,
  amount,
  region_id: regionId(),
})

/** Asks whether the buyer could top up at all. */
export const topupCheck = () => ({ is_check_before_top_up: true, region_id: regionId() })

const regionId = (): number => parseWhole(session.grelbyStation.state?.regionId ?? '') ?? 1
