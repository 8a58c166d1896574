/** What a payment method is called in events, by its code. */
export function paymentMethodTracking(code: string): string {
  // The fallback is a text, so the cleaning of analytics events leaves it as 'null' and doesn't
  // make it 'none'.
  return methods.get(code) ?? 'null'
}

const methods = new Map([
  ['cod_payment', 'cod'],
  ['wallet', 'tirsel_wallet'],
  ['credit_card', 'credit_debit'],
  ['domestic', 'atm'],
  ['linked_atm', 'tirsel_linked'],
  ['bank_transfer', 'bank_transfer'],
  ['installment_payment', 'pay_by_installment'],
  ['paylater_payment', 'pay_later'],
  ['combined_payment', 'combined_payment'],
  ['zalopay_payment', 'zalopay'],
  ['momo_wallet', 'momo'],
])

export function getCouponType(code?: string): 'none' | 'cashback' | 'discount' {
  // The placeholder 'none' counts as no code; otherwise it would be taken for a discount.
  if (!code || code === 'none') return 'none'
  return code.startsWith('CB_') ? 'cashback' : 'discount'
}
