/*
 * Carries out transfers into a Grelby wallet: finds the receiver, fetches the terms, then starts
 * and confirms the transaction. The order in `send` matters: `start` yields the transaction's id
 * and packed data, `needsCodeOf` reads from that data whether a code must be typed, and the
 * confirmation sends the same id and data back. When `send` stops before confirming, because the
 * buyer left or a problem was told, it gives undefined instead of an end.
 */
import { textFromBase64 } from '@/platform/format/base64'
import { formatCurrencyD } from '@/platform/format/money'
import { maybe, strict } from '@/platform/json/fields'
import { tryParseJson } from '@/platform/json/json'
import { record } from '@/platform/json/record'
import { fail, ok, type Result } from '@/platform/result/result'
import { codeOf, type WalletFailure } from '../base/client/open-answer'
import { clientIp, deviceId } from '../base/client/wallet-bridge'
import { walletClient } from '../base/client/wallet-client'
import { askToConfirm } from '../base/confirm/ask-to-confirm'
import { showAlert } from '../base/kit/show-alert'
import { tellFailure } from '../base/kit/tell-failure'
import { endOf, moneyEnd } from '../base/results/money-end'
import { walletSession } from '../base/session/wallet-session'
import type { ReceiverCheck } from './receiver'
import type { Transfer, TransferWay } from './transfer-way'

/** Into the wallet that somebody has at the grocery. */
export const toGrelby: TransferWay = {
  async fetchTerms({ amount }) {
    const answer = await fetchFee(amount)
    if (!answer.ok) return answer
    // The amounts for the rows fall back to 0, but the fee doesn't: a missing one fails below, so
    // that it never passes for a free transfer.
    const { received = 0, discount = 0, sent = 0, fee } = answer.value
    if (fee === undefined) return fail({ kind: 'empty' })
    return ok({
      fee,
      received,
      rows: [
        { label: 'Số tiền (Ví Grelby)', value: formatCurrencyD(received) },
        { label: 'Chiết khấu', value: formatCurrencyD(discount) },
        { label: 'Số tiền trừ (Ví Tirsel)', value: formatCurrencyD(sent) },
      ],
    })
  },

  async send(transfer, flow) {
    // Fetched once, so that start and confirmation name the same address.
    const ip = await clientIp()
    const started = await start(transfer, ip)
    // Comes before the failure is looked at: a buyer who left while the transaction was being
    // started sees no alert, and nothing gets confirmed.
    if (flow.isLeft()) return undefined
    if (!started.ok) return void (await tellFailure(started.failure))
    const { transactionId = '', data = '', confirmationType } = started.value
    // Undefined is a third answer, not a no. It ends the transfer here, since confirming without a
    // code must not rest on data that couldn't be read.
    const needsCode = needsCodeOf(data)
    if (needsCode === undefined)
      return void (await showAlert({ message: 'Đã có lỗi xảy ra. Vui lòng thử lại' }))

    // The `unknown` end goes in along with the request, so the flow holds an end with the
    // transaction's id before any answer is there.
    const confirm = (confirmCode: string) =>
      flow.sending(endOf('unknown', transactionId), async () => {
        // `data` goes back just as it came, still in Base64; `needsCodeOf` only reads from it.
        const confirmation = {
          ConfirmationType: confirmationType,
          TransactionId: transactionId,
          confirmCode,
          TransactionData: data,
          Ip: ip,
          AccountID: walletSession.state.accountId,
        }
        return moneyEnd(await confirmTransaction(confirmation), transactionId)
      })
    // No `sendCode` is given here, unlike in `toWallet`: `isSent` tells the dialog that the code
    // is already on its way.
    if (needsCode)
      return askToConfirm({ by: 'code', phone: walletSession.state.phone, isSent: true, confirm })
    const answer = await confirm('000000')
    // An answer without an `end` may carry an error. In a dialog the buyer could respond to it,
    // but none is open here, so it becomes a failed end.
    if ('end' in answer) return answer.end
    // There is no code that could be typed anew.
    return answer.error ? endOf('failure', transactionId, answer.error) : undefined
  },
}

/** Finds whose wallet at the grocery has this phone number. */
export async function findGrelbyReceiver(phone: string): Promise<Result<ReceiverCheck, WalletFailure>> {
  const answer = await walletClient('services').post(
    `${path}/get-Infoaccount-active-walletgrelby`,
    { TypeWord: 2, KeyWord: phone, AccountId: walletSession.state.accountId },
    {
      as: record({
        id: strict.int('AccountId'),
        mobile: maybe.text('Mobile'),
        name: maybe.text('FullName'),
      }),
    },
  )
  // Code "7" is an answer about the receiver, not a breakdown, so it comes back as a successful
  // check with an obstacle. Other failures are passed on unchanged.
  if (!answer.ok) return codeOf(answer.failure) === '7' ? ok({ obstacle: 'noGrelbyWallet' }) : answer
  const { id, name = '', mobile } = answer.value
  // Compared with undefined, so an id of 0 would still count as found. The number the service
  // gives wins over the typed one unless it is missing or empty.
  return id === undefined
    ? fail({ kind: 'empty' })
    : ok({ receiver: { accountId: id, name, phone: mobile || phone } })
}

const path = '/api/mobile/walletgrelby'

const fetchFee = (amount: number) =>
  walletClient('services').post(
    `${path}/get-paywallet-grelby-fee`,
    { AccountID: walletSession.state.accountId, Amount: amount },
    {
      as: record({
        received: strict.real('AmountReceiver'),
        discount: strict.real('AmountDiscount'),
        sent: strict.real('AmountSender'),
        fee: strict.real('FeeSender'),
      }),
    },
  )

/**
 * The `ByPassOTP` sent here doesn't settle whether a code is typed; `send` goes by the one packed
 * into the answer's `TransactionData`.
 */
const start = ({ receiver, amount, message }: Transfer, ip: string) =>
  walletClient('services').post(
    `${path}/set-transaction`,
    {
      MerchantID: 0,
      TransactionInfo: `Chuyển tiền vào Ví Grelby ${receiver.phone}`,
      TotalAmount: amount,
      Ip: ip,
      DeviceId: deviceId(),
      Environment: null,
      BuyerNote: message,
      DestinationId: receiver.accountId,
      VersionAIA: null,
      Signature: null,
      ByPassOTP: 1,
      AccountID: walletSession.state.accountId,
      AccountReceiverMobile: receiver.phone,
    },
    {
      as: record({
        transactionId: maybe.text('TransactionId'),
        data: strict.text('TransactionData'),
        confirmationType: maybe.int('ConfirmationType'),
      }),
    },
  )

/** Moves the money. */
const confirmTransaction = (confirmation: object) =>
  walletClient('services', { renews: 'expired' }).post(`${path}/confirm-transaction`, confirmation)

/** What the service has packed into the transaction decides, not what stands beside it. Nothing when it can't be read. */
export function needsCodeOf(data: string): boolean | undefined {
  // Covers decoding, parsing and reading alike: whatever throws on the way ends as undefined.
  try {
    const { ByPassOTP } = Packed.read(tryParseJson(textFromBase64(data)))
    // Despite the name, 1 means that a code is needed and 0 that none is. Another value, such as
    // 2, or none at all gives undefined rather than a guess.
    return ByPassOTP === 1 ? true : ByPassOTP === 0 ? false : undefined
  } catch {
    return undefined
  }
}

const Packed = record({ ByPassOTP: maybe.int() })
