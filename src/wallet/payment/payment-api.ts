import { toBase64 } from '@/platform/format/base64'
import { strict } from '@/platform/json/fields'
import { isJsonObject } from '@/platform/json/json-object'
import { parseWhole } from '@/platform/json/readers'
import { record } from '@/platform/json/record'
import { fail, ok, type Result } from '@/platform/result/result'
import { packedPage } from '../base/card-check/card-fields'
import { dataOfRefusal, errorOf, type WalletFailure } from '../base/client/open-answer'
import { clientIp } from '../base/client/wallet-bridge'
import { walletClient } from '../base/client/wallet-client'
import { walletServices } from '../base/client/wallet-services'
import { confirmationName, Order } from './order'
import type { Payment } from './payment'
import { trackAnswer, trackConfirmation, trackRequest } from './payment-events'
import { failureOf, type ServiceFailure } from './payment-failure'

/** Sends the buyer a code by SMS. */
export const sendOtp = (payment: Payment) =>
  send(payment, {
    path: '/api/mobile/v4/checkout/send-otp',
    body: Order.write(payment.order),
    place: 15,
    nameOf: (status) => (status === 1 ? 'success' : 'fail'),
  })

/** What the buyer confirms a payment with. */
export interface Proof {
  code: string
  /** What analytics call it. */
  type: string
  /** Seconds since 1970: a code of the wallet's own application belongs to its moment. */
  timestamp?: number | undefined
  /** The order with the way to confirm that was taken, where there were several. */
  data?: string
}

/** Lets the money go. */
export function confirmPayment(payment: Payment, proof: Proof) {
  trackConfirmation(payment, proof.type)
  return send(payment, {
    path: '/api/mobile/v4/checkout/confirm-payment',
    body: proofBody(payment, proof),
    place: 16,
    type: proof.type,
    movesMoney: true,
  })
}

/** Checks the password of six digits, before a code of the wallet's own application is asked for. */
export const checkPin = (payment: Payment, proof: Proof) =>
  send(payment, {
    path: '/api/mobile/v4/checkout/verify-passwordlevel2-checkout',
    body: proofBody(payment, proof),
    place: 102,
    type: proof.type,
  })

const proofBody = (payment: Payment, { code, timestamp, data }: Proof) => ({
  AccountId: buyerIdOf(payment.order),
  ConfirmCode: code,
  TransactionId: payment.transactionId,
  TransactionData: data ?? payment.data,
  Timestamp: timestamp ?? Math.round(Date.now() / 1000),
})

/** The buyer's wallet; the order holds it as text. */
export const buyerIdOf = ({ buyer }: Order): number => parseWhole(buyer?.accountId ?? '') ?? 0

/** Begins a payment by an international card: its bank wants to look at the device first. */
export async function setUpCard(
  payment: Payment,
  code: string,
): Promise<Result<{ form: string; transactionData?: string }, ServiceFailure>> {
  const answer = await send(payment, {
    path: '/api/mobile/cbs-payer/confirm-transaction-setup',
    body: {
      AccountID: payment.order.accountId,
      ConfirmCode: code,
      Ip: await clientIp(),
      TransactionData: payment.data,
    },
    place: 63,
  })
  if (!answer.ok) return answer
  try {
    return ok(CardSetup.read(answer.value.data))
  } catch (error) {
    return fail(failureOf({ kind: 'unreadable', error }, 63))
  }
}

const CardSetup = record({
  form: packedPage('FormData'),
  transactionData: strict.text('TransactionData'),
})

/** Takes the money from the card. Refused with 475, it brings a page of the card's bank. */
export const payByCard = async (payment: Payment, transactionData: string | undefined) =>
  send(payment, {
    path: '/api/mobile/cbs-payer/confirm-transaction-check-enroll',
    body: {
      AccountID: payment.order.accountId,
      Ip: await clientIp(),
      TransactionData: transactionData,
    },
    place: 65,
    movesMoney: true,
  })

/** The page on which a payment goes on that was refused with 475; nothing after any other answer. */
export function nextPage(answer: Result<unknown, ServiceFailure>) {
  return !answer.ok && answer.failure.code === onPage
    ? dataOfRefusal(answer.failure.answer, NextPage)
    : undefined
}

const onPage = 475

const NextPage = record({ html: packedPage('FormData'), url: strict.text('RedirectUrl') })

/** Begins a payment at the partner Qelt Pay. Refused with 475, it brings the address of the partner's page. */
export const setUpQeltPay = async (payment: Payment) =>
  send(payment, {
    path: '/api/mobile/qeltpay/pay',
    body: { AccountID: payment.order.accountId, Ip: await clientIp(), TransactionData: payment.data },
    place: 105,
    movesMoney: true,
  })

/** Takes what Google Pay or Apple Pay gave for the money. */
export const confirmPaySheet = (payment: Payment, token: string) =>
  send(payment, {
    path: '/api/mobile/v4/applegooglepay/confirm-payment',
    body: {
      AccountId: payment.order.accountId ?? 0,
      PaymentData: toBase64(token),
      TransactionData: payment.data,
      TransactionId: payment.transactionId,
    },
    place: 98,
    movesMoney: true,
  })

/** Asks the wallet what became of this payment: it succeeds when the order is paid. */
export const findPayment = (payment: Payment) =>
  send(payment, {
    path: '/api/mobile/v4/checkout/get-payment-transaction/checkout',
    body: { AccountId: payment.order.accountId, TransactionId: payment.transactionId },
    place: 98,
    type: confirmationName(payment.order.confirmationType),
  })

interface Step {
  path: string
  body: unknown
  place: number
  type?: string
  movesMoney?: boolean
  /** What analytics call a status. */
  nameOf?: (status: number) => string
}

/** Sends one step of a payment, once: a token that ran out doesn't bring it there again either. */
async function send(
  payment: Payment,
  { path, body, place, type, movesMoney = false, nameOf = statusName }: Step,
): Promise<Result<{ message: string; data: unknown }, ServiceFailure>> {
  const call = { endpoint: path, domain: walletServices.services() }
  trackRequest(payment, call)
  if (movesMoney) payment.isMoving = true
  const answer = await walletClient('services', { renews: 'expired', whole: true }).post(path, body)
  const error = answer.ok && errorOf(answer.value)
  if (answer.ok && error) {
    const { message = '' } = error
    trackAnswer(payment, call, { status: nameOf(1), message, type })
    return ok({ message, data: isJsonObject(answer.value) ? answer.value.data : undefined })
  }
  // Without a word about its status, nobody has said that it is paid.
  const cause: WalletFailure = answer.ok ? { kind: 'empty' } : answer.failure
  const failure = failureOf(cause, place)
  // On the page that follows, it may move at any time.
  if (movesMoney && !failure.isUnknown && failure.code !== onPage) payment.isMoving = false
  const status = cause.kind === 'refused' ? failure.code : 0
  trackAnswer(payment, call, { status: nameOf(status), message: failure.message, type })
  return fail(failure)
}

const statusName = (status: number): string => statusNames.get(status) ?? 'fail'

const statusNames = new Map([
  [1, 'success'],
  [17, 'momoCanNotAfford2'],
  [95, 'inputWrongOTP'],
  [97, 'inputWrongTransactionPassword'],
  [100, 'threeDStraiht'],
  [475, 'threeDSecureFlow'],
  [1001, 'momoCanNotAfford1'],
  [1003, 'otpExpired'],
])
