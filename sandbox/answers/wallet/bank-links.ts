/*
 * Plays the wallet's services that link banks, cards and partner wallets. Most ways have two
 * steps: an init request answers with a page, a deep link or a transaction id, and a later one
 * checks the code and stores the link. Others store it at once, since no further request would
 * tell that the partner agreed. Links go into the shared lists of linked banks and wallets, which
 * get-token-v2 reads back. What has to be remembered between two requests is kept in variables of
 * the module.
 */
import { http } from 'msw'
import { pageEnds } from '../../web-view'
import { logoOf } from './bank-catalogue'
import { walletAnswer, walletRefusal } from './core'
import { addLink, linkedBanks, linkedWallets, viettelForm } from './linked-banks'
import { bodyOf, refuseCode, wrongCode } from './sign-in'

/** VietinBank's cards that end in 51 have to be registered first. */
const registered = new Set<string>()
/**
 * The verify request names no card, so the number is kept here from the register request, which
 * has to come first. There is one slot: a second register replaces the first.
 */
let lastCard = ''

/**
 * The next address is encoded, so that its own query stays part of it: "?status=success" becomes
 * "%3Fstatus%3Dsuccess".
 */
const bankPage = (next: string) => `https://bank.example/link?${new URLSearchParams({ next })}`
const site = 'https://web.tirsel.example'
/**
 * The same string is put into the bank's page by init and looked up by check, so both have to use
 * this constant.
 */
const bidvEnd = `${site}/Business/Account/Bank/Default.aspx?status=success`

/** Links banks and cards. The code 000000 is wrong. */
export default [
  http.post('*/api/mobile/link/get-token-v2', async ({ request }) => {
    // A body can be read only once. The clone is read, so the request is still whole for the next
    // handler when this one returns undefined.
    const { AccountId } = await bodyOf(request.clone())
    // The demo shop asks for its own.
    if (AccountId === undefined) return undefined
    const banks = linkedBanks.map(({ bankID, bankListID }) => ({
      ...{ PaymentMethod: 3, BankId: bankID, IsLinked: 1, IsWallet: 0, CardOneClickId: bankListID },
    }))
    // All six wallets are listed, linked or not; the set only decides IsLinked. Wallet 3 gets the
    // CardOneClickId 8003.
    const wallets = [1, 2, 3, 4, 5, 6].map((WalletID) => ({
      PaymentMethod: 5,
      IsLinked: linkedWallets.has(WalletID) ? 1 : 0,
      IsWallet: 1,
      WalletID,
      WalletName: WalletID === 6 ? 'VNPT Money' : '',
      WalletImageUrl: logoOf(WalletID),
      CardOneClickId: 8000 + WalletID,
    }))
    return walletAnswer({ ErrorCode: 0, CardOneClicks: [...banks, ...wallets] })
  }),
  http.post('*/bankLink/init', async ({ request }) => {
    const { bankID, bankAccountNumber } = await bodyOf(request)
    if (bankID === 11) {
      const next = `${site}/linkbank/stp/result-link-bank?status=SUCCESS`
      // The encoding of the next address also keeps the form within ASCII, as btoa throws on
      // characters beyond Latin-1.
      return walletAnswer({ content: btoa(`<form action="${bankPage(next)}"></form>`) })
    }
    if (bankID === 21) return walletAnswer({ url: bankPage(bidvEnd) })
    const number = String(bankAccountNumber)
    // A number such as 970415000051 is refused with status 51 until verify has put that very
    // string into the set; after that, init gives a transaction id.
    if (number.endsWith('51') && !registered.has(number)) return walletRefusal(51, 'Thẻ chưa đăng ký')
    return walletAnswer({ transactionId: 'L1' })
  }),
  http.post('*/bankLink/finish', async ({ request }) => {
    const { otp, bankID, bankAccountNumber } = await bodyOf(request)
    if (otp === wrongCode) return refuseCode()
    addLink(Number(bankID), 1, String(bankAccountNumber))
    return walletAnswer()
  }),
  http.post('*/bankLink/check', () => {
    // The delete asks and uses up the mark in one step. If there was none, nothing is linked.
    if (!pageEnds.delete(bidvEnd)) return walletRefusal(30, 'Ngân hàng chưa xác nhận liên kết')
    addLink(21, 1)
    return walletAnswer()
  }),
  http.post('*/payment/viettin/register', async ({ request }) => {
    lastCard = String((await bodyOf(request)).card_number)
    return walletAnswer({ transactionId: 'R1' })
  }),
  http.post('*/payment/viettin/verify', async ({ request }) => {
    if ((await bodyOf(request)).otp === wrongCode) return refuseCode()
    registered.add(lastCard)
    return walletAnswer()
  }),
  http.post('*/link/init-link-account', async ({ request }) => {
    const { BankId, WalletId } = await bodyOf(request)
    // Partners agree at once: nobody tells of what is done on their pages.
    if (WalletId && WalletId !== 2) linkedWallets.add(Number(WalletId))
    // Wallets are dealt with before banks. Wallet 2 isn't linked yet at this point and waits for
    // finish-link-account; the others already are.
    if (WalletId === 3) return walletAnswer({ FormData: viettelForm('link') })
    if (WalletId === 6) return walletAnswer({ RedirectURL: bankPage('tirsel://linked') })
    if (WalletId === 2) return walletAnswer({ FormData: 'S1' })
    if (WalletId) return walletAnswer({ Deeplink: 'partner://link', BindingToken: 'b1' })
    if (BankId === 4) return walletAnswer({ Deeplink: 'techcombank://link' })
    if (BankId === 8) {
      addLink(8, 1)
      return walletAnswer({ RedirectURL: bankPage(`${site}/result_tpbank`) })
    }
    lastCard = String(BankId)
    return walletAnswer({ IsSendOTP: true, ID: 'A1' })
  }),
  http.post('*/link/finish-link-account', async ({ request }) => {
    const { OTP, BankId, WalletId } = await bodyOf(request)
    // The code is checked before anything is stored, so a wrong one leaves the links as they were.
    if (OTP === wrongCode) return refuseCode()
    if (BankId) addLink(Number(BankId), 1)
    if (WalletId) linkedWallets.add(Number(WalletId))
    return walletAnswer({ ID: 'A1' })
  }),
  http.post('*/link/napas-checkout-linkbank', async ({ request }) => {
    const { BankId, CardNumber } = await bodyOf(request)
    addLink(Number(BankId), 4, String(CardNumber))
    return walletAnswer({ FormData: `<form action="${bankPage('tirsel://napas')}"></form>` })
  }),
  http.post('*/link/get-lastest-card-one-click-id', () =>
    walletAnswer({ keydata: String(linkedBanks.at(-1)?.bankListID ?? '') }),
  ),
  http.post('*/payment/add/link-bank-new', async ({ request }) => {
    const { bankAccountNumber, bankAccountName, bankID } = await bodyOf(request)
    // Here the outcome stands in the data's code, while the envelope around it reports success: a
    // wrong account gives 3, another holder's name 4 together with the expected name, and a new
    // link 5.
    if (bankAccountNumber === '1111') return walletAnswer({ code: 3, message: 'Số tài khoản không đúng' })
    if (bankAccountName !== 'NGUYEN THI MAI') return walletAnswer({ code: 4, user_name: 'NGUYEN THI MAI' })
    addLink(Number(bankID), 1, String(bankAccountNumber))
    return walletAnswer({ code: 5 })
  }),
  http.post('*/payment/verify/link-bank', () => walletAnswer({ bankListId: '1' })),
  http.post('*/cobrand/cobrand-register-card', () =>
    walletAnswer({ DataUrl: bankPage('tirsel://cobrand'), TransactionId: 'C1' }),
  ),
]
