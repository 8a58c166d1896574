import { fetchPage } from './checkout-pages'

/** Loads what a payment needs as its order is sent: a new release may replace the files while the buyer pays. */
export function fetchPaymentPages(): void {
  void fetchPage('payOrder')
  void fetchPage('orderResult')
}
