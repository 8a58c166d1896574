import { inEnvelope, wholeGroceryClient } from '@/grocery/base/core/grocery-client'
import { walletRegionId } from '@/grocery/base/grelby-wallet/wallet-service'
import { GrelbyWalletDetail, TransactionEntity } from './wallet-records'

/** The wallet, and the addresses of what explains it. */
export const fetchGrelbyWalletDetail = () =>
  wholeGroceryClient.get('/grelby-wallet/detail', {
    query: { version: 1, region_id: walletRegionId() },
    as: inEnvelope(GrelbyWalletDetail),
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
