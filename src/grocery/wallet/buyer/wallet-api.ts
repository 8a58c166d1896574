import { session } from '@/common/session/session'
import { GroceryEnvelope, wholeGroceryClient } from '@/grocery/base/core/grocery-client'
import { parseWhole } from '@/platform/json/readers'
import type { Codec } from '@/platform/json/record'
import {
  GrelbyWalletDetailEntity,
  GrelbyWalletInfoEntity,
  TopupEntity,
  TransactionEntity,
} from './wallet-records'

/** The wallet, and the addresses of what explains it. */
export const fetchGrelbyWalletDetail = () =>
  wholeGroceryClient.get('/grelby-wallet/detail', {
    query: { version: 1, region_id: regionId() },
    as: inEnvelope(GrelbyWalletDetailEntity),
  })

/** The balances alone. */
export const fetchGrelbyWallet = () =>
  wholeGroceryClient.get('/grelby-wallet/balance', {
    query: { version: 1 },
    as: inEnvelope(GrelbyWalletInfoEntity),
  })

export interface ListTransactionParams {
  /** Seconds since 1970; both 0 for all times. */
  start: number
  end: number
  skip: number
}

export const fetchListTransaction = ({ start, end, skip }: ListTransactionParams) =>
  wholeGroceryClient.get('/grelby-wallet/histories', {
    query: { start, end, skip },
    as: inEnvelope(TransactionEntity),
  })

interface TopupParams {
  amount: number
  note: string
  phone: string
}

/** Asks for somebody who collects the money at the buyer's home. */
export const topup = ({ amount, note, phone }: TopupParams) =>
  sendTopup({ note, phone, amount, region_id: regionId() })

/** Whether money can be collected from the buyer, and how much. */
export const checkTopup = () => sendTopup({ is_check_before_top_up: true, region_id: regionId() })

const sendTopup = (body: object) =>
  wholeGroceryClient.post('/grelby-wallet/top-up', body, { as: inEnvelope(TopupEntity) })

const regionId = (): number => parseWhole(session.grelbyStation.state?.regionId ?? '') ?? 1

/** These services bring data with any code; only an answer that has neither data nor success is a failure. */
const inEnvelope = <T>(of: Codec<T>): Codec<T> => ({
  read(answer) {
    const { code, data } = GroceryEnvelope.read(answer)
    if (code !== 1 && Object.keys(data).length === 0) throw new TypeError('the answer holds no data')
    return of.read(data)
  },
  write: of.write,
})
