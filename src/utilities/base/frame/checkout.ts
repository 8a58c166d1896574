import type { ComponentType } from 'react'
import type { ProductFee } from '@/common/payment/fees'
import type { PriceChange } from '@/common/payment/make-transaction'
import type { PaymentMethod } from '@/common/payment/payment-method'
import type { DataError, Transaction } from '@/common/payment/transaction'
import type { AppliedCode } from '@/common/redeem/redeem-code'
import type { HttpFailure, Refusal } from '@/platform/http/client'
import type { Route } from '@/platform/navigation/route'
import type { Result } from '@/platform/result/result'
import type { Cubit } from '@/platform/state/cubit'
import type { Signal } from '@/platform/state/signal'
import type { Category } from '../catalogue/category'
import type { BillingInfo } from '../orders/billing-info'
import type { PurchaseFacts } from '../paying/track-payment'
import { openPage, replacePage } from '../utility-pages'
import type { Place } from './back-to'
import type { Hold } from './hold-clock'

/** What the buyer has chosen so far, as a snapshot. A new quote drops `newPrices`. */
export interface Choice {
  method?: PaymentMethod
  code?: AppliedCode
  quote?: ProductFee
  newPrices?: DataError
}

/** An order of one service, ready to be confirmed and paid. */
export interface Checkout {
  category: Category
  /** In đồng. `total` counts until there is a quote; vouchers and limits ask for the others. Getters may change it. */
  price: { total: number; original?: number; discount?: number; supplierFee?: number }
  /** `id` is what codes know the goods by. */
  product?: { id?: string; aliasId?: number }
  /**
   * Tells the goods and who gets them from all others of the category, in whatever number or seats: an order for the
   * same may be one too many.
   */
  goods: string
  Summary: ComponentType<Choice>
  /** Below the voucher: invoice, receiver, warnings. */
  Extras?: ComponentType<Choice>
  lines: (choice: Choice) => readonly BillingInfo[]
  /** False where codes don't count: none is asked for, and one that is held for another service stays held. */
  takesCodes?: false
  /** What the fee is called; the quote decides if absent. */
  feeName?: string
  /** The fee's rows, where the quote has no `detailFee`. */
  fees?: (quote: ProductFee, newPrices?: DataError) => ReadonlyMap<string, string>
  /** Of seats or fares. */
  hold?: Hold
  /** Why the service doesn't sell this to the buyer, whatever they choose. Nothing as long as it does. */
  refusal?: Cubit<string | undefined>
  /** Marks what is missing and answers false. */
  isComplete?: () => boolean
  quote: (choice: Choice) => Promise<Result<ProductFee, HttpFailure | Refusal>>
  pay: (choice: Choice) => Promise<Result<Transaction, HttpFailure | Refusal | PriceChange>>
  /** The way on after a refusal ("Chọn lại ghế"). `isOnly` when another try can't help. */
  wayOut?: (code: string) => { label: string; to: Place; isOnly?: boolean } | undefined
  /** Sent when the buyer has changed the order itself on this page: its fee is asked for anew. */
  changed?: Signal
  /** What events tell of the order beside its category and amount. */
  facts?: PurchaseFacts
  /** For the service's own events: the buyer has chosen another method, and its price is known. */
  trackMethod?: (method: PaymentMethod) => void
}

/** Lets the buyer choose how to pay, confirm and pay; `replace` gives way. Completes when that page is closed. */
export async function confirm(checkout: Checkout, { replace }: { replace?: Route } = {}): Promise<void> {
  if (replace) await replacePage('confirmPayment', { checkout }, { old: replace })
  else await openPage('confirmPayment', { checkout })
}
