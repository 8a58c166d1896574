import { groceryDataClient } from '@/grocery/base/core/grocery-client'
import { walletRegionId } from '@/grocery/base/grelby-wallet/wallet-service'
import { GrelbyWalletDetail, TransactionEntity } from './wallet-records'

/** The wallet, and the addresses of what explains it. */
export const fetchGrelbyWalletDetail = () =>
  groceryDataClient.get('/grelby-wallet/detail', {
    query: { version: 1, region_id: walletRegionId() },
    as: GrelbyWalletDetail,
  })

export interface ListTransactionParams {
  /** Seconds since 1970; both 0 for all times. */
  start: number
  end: number
  skip: number
}

export const fetchListTransaction = ({ start, end, skip }: ListTransactionParams) =>
  groceryDataClient.get('/grelby-wallet/histories', {
    query: { start, end, skip },
    as: TransactionEntity,
  })
