import { bool, int, list, text } from '@/platform/json/fields'
import { type Of, record } from '@/platform/json/record'
import { groceryDataClient } from '../core/grocery-client'
import { walletRegionId } from './wallet-service'

/** What the service says to a request for money to be collected at the buyer's home, or to the question whether it could be. */
export const Topup = record({
  isValidateError: bool('is_validate_error'),
  title: text(),
  /** HTML, as is the hotline. */
  message: text(),
  hotline: text(),
  image: text(),
  actions: list(record({ label: text(), value: text(), position: int() }), 'action'),
  /** The most characters that the note may have. */
  limitNote: int('limit_note'),
  minAmount: int('min_amount'),
  maxAmount: int('max_amount'),
})
export type Topup = Of<typeof Topup>

interface TopupParams {
  amount: number
  note: string
  phone: string
}

/** Asks for somebody who collects the money at the buyer's home. */
export const topup = ({ amount, note, phone }: TopupParams) =>
  sendTopup({ note, phone, amount, region_id: walletRegionId() })

/** Whether money can be collected from the buyer, and how much. */
export const checkTopup = () => sendTopup({ is_check_before_top_up: true, region_id: walletRegionId() })

const sendTopup = (body: object) => groceryDataClient.post('/grelby-wallet/top-up', body, { as: Topup })
