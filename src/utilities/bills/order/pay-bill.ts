import { withSpinner } from '@/common/ui/state/with-spinner'
import { confirm } from '../../base/frame/checkout'
import { isLoan } from '../bill-kind'
import { trackOrder } from '../track-bills'
import { billCheckout } from './bill-checkout'
import type { BillOrder } from './bill-order'
import { fetchSupplierFee } from './supplier-fee'

/** Lets the buyer pay what was found, for a loan with what its company adds to the amount. */
export async function payBill(order: BillOrder): Promise<void> {
  trackOrder(order)
  const { category, provider, customerId, found } = order
  const loan = { providerId: provider.providerId, customerId, amount: found.totalBillAmount ?? 0 }
  const supplierFee = isLoan(category.id) ? await withSpinner(fetchSupplierFee(loan)) : undefined
  await confirm(billCheckout({ ...order, ...(supplierFee && { supplierFee }) }))
}
