import { withSpinner } from '@/common/ui/state/with-spinner'
import { firstPage } from '../../base/paying/late-payment'
import { getBuyerConfig } from '../lottery-api'
import { paySale } from './pay-sale'
import type { SaleOrder } from './sale-order'

/** Lets the buyer pay for tickets that they chose before the module was loaded anew. */
export async function payLateSale(sale: SaleOrder | 'unreadable'): Promise<void> {
  await firstPage()
  // The tickets can be paid without it.
  const config = await withSpinner(getBuyerConfig())
  await paySale(sale, { codeProduct: config.ok ? config.value.codeProduct : undefined })
}
