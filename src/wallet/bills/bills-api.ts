import { bool, strict, text } from '@/platform/json/fields'
import { record } from '@/platform/json/record'
import { decimalText } from '@/platform/json/text-form'
import { mapResult } from '@/platform/result/result'
import { dataOfRefusal, isAnswered } from '../base/client/open-answer'
import { walletClient } from '../base/client/wallet-client'
import type { MoneyStatus } from '../base/results/use-settled'
import { walletSession } from '../base/session/wallet-session'
import { type BillKind, type Bills, billKinds, FoundBills, Provider, totalOf } from './bills'
import type { BillSource } from './sources'

const client = (renews = true) => walletClient('goods', { renews })
const pathOf = (kind: BillKind) => `/bill/${billKinds[kind].path}`

const providerList = strict.list(Provider)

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
      ...{ totalAmount: totalOf(bills), bankId: 0, source, version },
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

const Started = record({
  /** "1" wants a code, "2" a page of the bank's. */
  type: strict.text(),
  url: strict.text(),
  orderId: strict.text('order_id'),
  transactionId: strict.text('transaction_id'),
  verifyType: strict.text('verify_type'),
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
    totalAmount: totalOf(bills),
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
  return client().post(`${pathOf(bills.kind)}/${way}`, body, { as: Started })
}

/** Makes the payment, if the code is the right one. */
export const confirmPayment = (
  { bills, source: payer }: BillPayment,
  transactionId: string,
  code: string,
  verifyType: string,
) =>
  client(false).post(`${pathOf(bills.kind)}/${payer.type === 'bankAccount' ? 'bank_verify' : 'verify'}`, {
    transaction_id: transactionId,
    authen_data: code,
    verify_type: verifyType,
  })

const Steps = record({
  steps: strict.list(record({ name: strict.text('statusType') }), 'clearStatusList'),
})

/** What has become of a payment whose page was left: one that the history doesn't know was never made. */
export async function findPayment(transId: string): Promise<MoneyStatus> {
  if (!transId) return 'failure'
  const answer = await walletClient('transactions').get('/transactions/show', {
    query: { transType: 'checkout', transId },
    as: Steps,
  })
  if (!answer.ok) return answer.failure.kind === 'empty' || isAnswered(answer.failure) ? 'failure' : 'unknown'
  const last = answer.value.steps?.at(-1)?.name ?? ''
  if (last === 'finish') return 'success'
  return ['fail', 'refund', 'unfinish'].includes(last) ? 'failure' : 'unknown'
}
