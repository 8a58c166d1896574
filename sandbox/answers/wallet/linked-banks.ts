/*
 * Holds the linked banks, cards and partner wallets in memory, and serves and unlinks them. Both
 * lists are built from `linkedBanks` on each request, so what `addLink` or `removeLink` changes
 * shows in the next answer. The withdrawal list renames the fields and keeps only the kinds 1 and
 * 4.
 */
import { http } from 'msw'
import type { JsonObject } from '@/platform/json/json-object'
import { bankNames, logoOf } from './bank-catalogue'
import { walletAnswer } from './core'
import { bodyOf } from './sign-in'

/**
 * Derives the whole link from the bank's id: bank 9 gets bankListID 9009 and, unless a number is
 * given, an account number ending in 1009. A bank that isn't in the catalogue gets an empty name.
 */
export function linkOf(bankID: number, card: number, number = `97040000000${1000 + bankID}`) {
  return {
    bankID,
    bankName: bankNames.get(bankID) ?? '',
    card,
    bankListID: 9000 + bankID,
    bankAccountName: 'NGUYEN THI MAI',
    bankAccountNo: number,
    imageUrl: logoOf(bankID),
    status: card === 1 ? 3 : 1,
  }
}

/** The user's banks and cards. */
export const linkedBanks = [linkOf(9, 1), linkOf(4, 1), linkOf(15, 1), linkOf(70, 3), linkOf(13, 4)]

/** The partners' wallets that are linked, by their numbers. */
export const linkedWallets = new Set([1])

/**
 * Adds a link that can be told from an earlier one to the same bank, since removal goes by
 * bankListID.
 */
export function addLink(bankID: number, card: number, number?: string): void {
  const link = linkOf(bankID, card, number)
  // With the five starting links, adding bank 9 again finds 9009 taken and uses 9100 + 5 = 9105.
  // The length is read before the push.
  const isTaken = linkedBanks.some(({ bankListID }) => bankListID === link.bankListID)
  linkedBanks.push(isTaken ? { ...link, bankListID: 9100 + linkedBanks.length } : link)
}

/**
 * Takes off a bank, a wallet or both, whichever ids the request carries; an id that is absent
 * matches nothing. CardOneClickID must be a number to match, while WalletId is converted first.
 */
function removeLink(link: JsonObject): void {
  const at = linkedBanks.findIndex(({ bankListID }) => bankListID === link.CardOneClickID)
  // Without this check, an index of -1 would make splice remove the last link.
  if (at >= 0) linkedBanks.splice(at, 1)
  linkedWallets.delete(Number(link.WalletId))
}

/** What is linked, and how it is taken off: Techcombank asks in its application. */
export default [
  http.get('*/payment/list/link-bank', () => walletAnswer({ records: linkedBanks })),
  http.post('*/account/GetListBankWithdrawable', () =>
    walletAnswer({
      records: linkedBanks
        .filter(({ card }) => card === 1 || card === 4)
        .map((bank) => ({
          BankAccountName: bank.bankAccountName,
          BankAccountNo: bank.bankAccountNo,
          BankID: bank.bankID,
          BankListID: bank.bankListID,
          BankName: bank.bankName,
          Card: bank.card,
          ImageUrl: bank.imageUrl,
          // One of them doesn't pay out today.
          ...(bank.bankID === 15
            ? { AllowWithdraw: false, UserMessage: 'Ngân hàng đang bảo trì, vui lòng quay lại sau' }
            : { UserMessage: bank.card === 1 ? 'Nhận tiền ngay' : 'Nhận tiền trong ngày làm việc' }),
        })),
    }),
  ),
  http.post('*/link/unlink-linkbank-noOtp', async ({ request }) => {
    removeLink(await bodyOf(request))
    return walletAnswer({ transactionId: 'U1' })
  }),
  http.post('*/link/do-confirmation-unbind-wallet-noOtp', async ({ request }) => {
    const link = await bodyOf(request)
    // The link is gone before the answer is chosen, even when the answer leads on to a form or
    // another application.
    removeLink(link)
    if (link.WalletId === 3) return walletAnswer({ FormData: viettelForm('unlink') })
    return walletAnswer(
      link.BankId === 4 ? { ConfirmationType: 2, Deeplink: 'techcombank://unlink' } : { TransactionID: 'U2' },
    )
  }),
]

/** Leads to a page of Viettel Money's own. */
export const viettelForm = (path: 'link' | 'unlink') =>
  btoa(
    JSON.stringify({
      ...{
        API: `https://viettel.example/${path}?${new URLSearchParams({ next: 'https://viettel.example/result?status=success' })}`,
        MerchantMsisdn: '0901234567',
        SenderMsisdn: '0901234567',
      },
      ...{
        MerchantCode: 'TIRSEL',
        OrderId: 'V1',
        Version: '2.0',
        PageResult: 'https://viettel.example/result',
      },
    }),
  )
