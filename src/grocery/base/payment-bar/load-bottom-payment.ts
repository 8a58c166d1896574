import { fetchCart } from '../cart/fetch-cart'
import { voucherSuggestion } from './voucher-suggestion-cubit'

interface LoadBottomPayment {
  /** Asks for the voucher again; otherwise that happens once for all pages. */
  isForceFetchVoucher?: boolean
  isHideVoucherSuggestion?: boolean
}

/** Brings up to date what payment bars show: the bar does it at its start, pages when they reload. */
export function loadBottomPayment({
  isForceFetchVoucher = false,
  isHideVoucherSuggestion = false,
}: LoadBottomPayment = {}): void {
  void fetchCart()
  if (!isHideVoucherSuggestion) void voucherSuggestion.init({ isForceFetchVoucher })
}
