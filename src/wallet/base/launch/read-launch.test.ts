/*
 * Feeds links and launch parameters to `readLaunch` and checks the page that the wallet would open
 * first, where an empty name means that no particular page was found. An order among the
 * parameters can choose the page as well as a link can. The flavor is state shared by these tests,
 * so the one that changes it also puts it back.
 */
import { expect, onTestFinished, test } from 'vitest'
import { toBase64 } from '@/platform/format/base64'
import { writeJson } from '@/platform/json/json'
import { setFlavor } from '@/platform/settings/environment'
import { isNewer } from './offer-update'
import { readLaunch } from './read-launch'

const pageFor = (deepLink: string) => readLaunch({ token: '', deepLink }).entryPage

// Names are matched by exact case, so "BankLink" finds nothing although "bankLink" is known, and
// one slash at the end is dropped. For "cobrand" the first value decides: "19" contains a 9, "1"
// doesn't.
test.each([
  ['https://m.zorvo.example/tirsel/stand_alone_topup?ref=bao', 'topup'],
  ['zorvo://open/tirsel/link_wallet', 'bank_linking'],
  ['/tirsel/kyc/', 'kyc_personal_screen'],
  ['/tirsel/purchase_with_wallet?ref=shop&version=4.5', 'authorized'],
  ['/tirsel/cobrand?a=19&b=A1', 'vietinbank_cobrand'],
  ['/tirsel/cobrand?a=1&b=A1', ''],
  ['/tirsel/cobrand', ''],
  ['/tirsel/BankLink', ''],
  ['/topup', ''],
])('%s opens "%s"', (link, page) => expect(pageFor(link)).toBe(page))

test('testers sign in themselves, but not in production', () => {
  expect(pageFor('/tirsel/login')).toBe('')
  setFlavor('staging')
  // Runs even when the expectation below fails; otherwise the tests after it would run as staging.
  onTestFinished(() => setFlavor('production'))
  expect(['login', 'zorvoLoginView'].map((page) => pageFor(`/tirsel/${page}`))).toEqual([
    'login',
    'zorvoLoginView',
  ])
})

test('the link may stand among the parameters, with the application of a shared card', () => {
  // An empty `deepLink` gives way to `deep_link`, and the default picture's name counts as no
  // avatar.
  const parameters = {
    deep_link: '/tirsel/cobrand?a=9&b=A1',
    avatar_grelby_paylater: 'icon_user_default.png',
  }
  expect(readLaunch({ token: '', deepLink: '', parameters })).toMatchObject({
    coBrandAppId: 'A1',
    avatarUrl: '',
  })
})

// Only method 26 makes a payment without a link. Text that can't be decoded and parsed ends as an
// empty order, so it has no method.
test.each([
  ['a bank transfer', toBase64(writeJson({ PaymentMethod: 26, Buyer: 'Nguyễn' })), 'authorized'],
  ['another method', toBase64(writeJson({ PaymentMethod: 25 })), ''],
  ['no order that can be read', 'Đơn hàng', ''],
])('%s among the launch data opens "%s"', (_, TransactionData, page) => {
  const parameters = { TransactionId: 'T1', TransactionData, merchant_token: 'M' }
  const launch = readLaunch({ token: '', deepLink: '', parameters })
  expect(launch.entryPage).toBe(page)
  // The payment keeps the order still encoded, just as it came.
  expect(launch.payment).toEqual(
    page
      ? { transactionId: 'T1', transactionData: TransactionData, merchantToken: 'M', isRepayment: false }
      : undefined,
  )
})

test('versions are compared by their numbers', () => {
  // As text "1.10.0" would sort before "1.7.8"; as numbers 10 is more than 7. "2" lacks its three
  // parts, and undefined becomes an empty text.
  const newer = ['1.10.0', '2.0.0', '1.7.8', '1.7.7', '1.6.9', '2', undefined].filter((version) =>
    isNewer(version),
  )
  expect(newer).toEqual(['1.10.0', '2.0.0'])
})
