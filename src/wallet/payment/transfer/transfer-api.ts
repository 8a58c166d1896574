import { strict } from '@/platform/json/fields'
import { parseWhole, readText } from '@/platform/json/readers'
import { type Of, record } from '@/platform/json/record'
import { parseAddress } from '@/platform/navigation/address'
import { walletClient } from '../../base/client/wallet-client'
import type { Payment } from '../payment'

/** Where the money for one order is to go. */
export const TransferAccount = record({
  /** The code that fills in the transfer: a picture in Base64, or the text that is in it. */
  codePicture: strict.text('qrAccount'),
  codeText: strict.text('textRenderQR'),
  accountNumber: strict.text('virtualAccount'),
  amount: strict.int(),
  bankName: strict.text('bankname'),
  bankImage: strict.text(),
  isVNPay: strict.int(),
  /** Opens the bank's application, which then pays by itself. */
  vnPay: strict.one(record({ link: strict.text('andrDeeplink') })),
})
export type TransferAccount = Of<typeof TransferAccount>

/** Opens the account for this order. The status 480 says that it isn't ready yet. */
export const fetchAccount = (payment: Payment) =>
  open.post('/api/mobile/vpbank/get-van-by-payment', bodyOf(payment), { as: TransferAccount })

/** Whether the money has arrived, and how long it may take to. */
export const fetchArrival = (payment: Payment) =>
  open.post('/api/mobile/vpbank/get-van-transaction-info', bodyOf(payment), {
    timeout: 20_000,
    as: Arrival,
  })

const Arrival = record({
  status: strict.int(),
  /** In seconds. */
  timeRemain: strict.int(),
  message: strict.text(),
  /** The shop's page for the result, which tells that among its parameters. */
  returnUrl: strict.text('returnURL'),
})
export type Arrival = Of<typeof Arrival>

/** The payment's result: 0 is paid. Nothing until there is one. */
export const resultOf = ({ returnUrl = '' }: Arrival): number | undefined =>
  parseWhole(parseAddress(returnUrl)?.searchParams.get('error_code') ?? '')

const bodyOf = ({ order }: Payment) => ({
  AccountId: order.accountId ?? -1,
  PayCheckOutID: order.payCheckoutId ?? -1,
  OrderInfoID: parseWhole(readText(order.orderInfoId)),
  Timestamp: Math.round(Date.now() / 1000),
})

const open = walletClient('open', { token: 'merchant' })
