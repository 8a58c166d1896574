import { firstPage } from '../../base/paying/late-payment'
import { paySale } from './pay-sale'
import type { SaleOrder } from './sale-order'

/** Lets the buyer pay for tickets that they chose before the module was loaded anew. */
export async function payLateSale(sale: SaleOrder | 'unreadable'): Promise<void> {
  await firstPage()
  await paySale(sale)
}
