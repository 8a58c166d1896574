import { bool, maybe, strict, text } from '@/platform/json/fields'
import { type Of, record } from '@/platform/json/record'
import { decimalText } from '@/platform/json/text-form'
import { mapResult } from '@/platform/result/result'
import { dataOfRefusal } from '../base/client/open-answer'
import type { Renews } from '../base/client/send-in-session'
import { walletClient } from '../base/client/wallet-client'
import { walletSession } from '../base/session/wallet-session'
import { type BillKind, type Bills, billKinds, billsTotal, FoundBills, Provider } from './bills'
import type { BillSource } from './sources'

const client = (renews: Renews = 'always') => walletClient('goods', { renews })
const pathOf = (kind: BillKind) => `/bill/${billKinds[kind].path}`

const providerList = strict.rows(Provider)

export async function fetchProviders() {
  const answer = await client().get('/bill/product', {
    // They come as a bare list.
    as: {
      read: (value) => ({ providers: providerList.read(value) ?? [] }),
      write: ({ providers }: { providers: readonly Provider[] }) => providerList.write(providers),
    },
  })
  return mapResult(answer, ({ providers }) => providers)
}

export const findBills = (kind: BillKind, provider: Provider, customerId: string) =>
  client().post(`${pathOf(kind)}/query_bill`, { customerId, providerId: provider.id }, { as: FoundBills })

const RecentBill = record({
  providerId: maybe.text(),
  customerId: maybe.text(),
  customerName: maybe.text(),
})
export type RecentBill = Of<typeof RecentBill>

/** The bills of a kind that the buyer has paid. */
export async function fetchRecentBills(category: BillKind) {
  const answer = await walletClient('goods', { mayBeEmpty: true }).get('/bill/bills/history', {
    query: { category },
    as: record({ bills: strict.rows(RecentBill, 'data') }),
  })
  return mapResult(answer, ({ bills = [] }) => bills)
}

/** A code that gives back a part of the payment, as far as it has been checked. */
export interface RefundCode {
  code: string
  /** Absent while it is checked. */
  isValid?: boolean
  /** The service's number for an accepted one. */
  cid?: string
  message?: string
}

const Verdict = record({ voucherCode: text(), isValid: bool(), cid: strict.text(), message: text() })

export async function checkRefundCode(code: string, bills: Bills): Promise<RefundCode> {
  const answer = await walletClient('cashback').post(
    '/cashback/actions/1.2/redeem',
    {
      ...{ voucherCode: code, cid: null, productId: bills.provider.productId },
      ...{ totalAmount: billsTotal(bills), bankId: 0, source, version },
    },
    { as: Verdict },
  )
  const verdict = answer.ok ? answer.value : dataOfRefusal(answer.failure, Verdict)
  const { voucherCode, isValid = false, cid, message } = verdict ?? {}
  if (answer.ok) return { code: voucherCode || code, isValid, message: message ?? '', ...(cid && { cid }) }
  const reason = message || (answer.failure.kind === 'refused' && answer.failure.message)
  return { code: voucherCode || code, isValid, message: reason || 'Không thể sử dụng mã hoàn tiền' }
}

const source = 'tirsel-android-app'
const version = '102'

export const StartedBills = record({
  /** "1" wants a code, "2" a page of the bank's. */
  type: maybe.text(),
  url: maybe.text(),
  orderId: maybe.text('order_id'),
  transactionId: maybe.text('transaction_id'),
  verifyType: maybe.text('verify_type'),
})

export interface BillPayment {
  bills: Bills
  source: BillSource
  refundCode?: RefundCode | undefined
  /** The digits on the back of a saved card. Never log or save them. */
  cardCode?: string | undefined
}

/** Opens the payment; it is made once the buyer has confirmed it. */
export function startPayment({ bills, source: payer, refundCode, cardCode }: BillPayment) {
  const { phone = '', email = '' } = walletSession.state
  const { productId } = bills.provider
  const body = {
    subscriptionPhone: phone,
    subscriptionEmail: email,
    detail: bills.list.map(({ id, month, amount }) => ({ id, month, price: decimalText(amount) })),
    providerId: productId,
    productId,
    category: bills.kind,
    customerId: bills.list[0]?.customerId,
    totalAmount: billsTotal(bills),
    source,
    version,
    ...(refundCode && {
      voucherCode: refundCode.code,
      voucherInfo: { code: refundCode.code, cid: refundCode.cid, v: '1.2' },
    }),
    ...(payer.type !== 'wallet' && {
      bankId: payer.card.bankId,
      oneclickId: payer.card.id,
      cvn: cardCode,
    }),
  }
  const way = payer.type === 'wallet' ? 'wallet_account' : 'bank_account'
  return client(cardCode ? 'expired' : 'always').post(`${pathOf(bills.kind)}/${way}`, body, {
    as: StartedBills,
  })
}

/** Makes the payment, if the code is the right one. */
export const confirmPayment = (
  { bills, source: payer }: BillPayment,
  transactionId: string,
  code: string,
  verifyType: string,
) =>
  client('expired').post(`${pathOf(bills.kind)}/${payer.type === 'bankAccount' ? 'bank_verify' : 'verify'}`, {
    transaction_id: transactionId,
    authen_data: code,
    verify_type: verifyType,
  })
