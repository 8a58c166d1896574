/*
 * Shows the buyer's wallet: the pages behind buttons, and the balances, message, rows and recharge
 * places drawn in place. The sample answers are read into records once, at load, so the pieces
 * share one wallet and one station. Only openWallet connects the phone and resets the network
 * choices; the other page buttons run with whatever connection and choices are in force at the
 * tap.
 */
import { showDateRangePicker } from '@/common/ui/dates/show-date-range-picker'
import { GroceryStation } from '@/grocery/base/core/grocery-station'
import { Topup } from '@/grocery/base/grelby-wallet/topup'
import { TopupRefusal } from '@/grocery/base/grelby-wallet/topup-refusal'
import { GrelbyWalletInfo } from '@/grocery/base/grelby-wallet/wallet-balance'
import { openPage } from '@/grocery/base/grocery-pages'
import { TopupResultPage } from '@/grocery/wallet/buyer/at-home/topup-result-page'
import { GrelbyWalletHelpScreen } from '@/grocery/wallet/buyer/guide/grelby-wallet-help-screen'
import { TransactionItem } from '@/grocery/wallet/buyer/history/transaction-item'
import { RechargeLocation } from '@/grocery/wallet/buyer/recharge/recharge-location'
import { WalletBalances } from '@/grocery/wallet/buyer/wallet-balances'
import { WalletMessage } from '@/grocery/wallet/buyer/wallet-message'
import { TransactionItemEntity } from '@/grocery/wallet/buyer/wallet-records'
import { CalendarDay } from '@/platform/format/calendar-day'
import { rootNavigator } from '@/platform/navigation/navigator'
import { collected, pageOf, tooMuch, walletInfo } from '../../answers/grocery/wallet'
import { choose } from '../../choices'
import { connectPhone } from '../../connect-phone'
import { emoji } from '../../pictures'
import { SpecimenButton } from '../../specimen-button'

/**
 * Parsed from the same kind of raw answer the host gives, so the pieces below receive a real
 * record and not a hand-written one.
 */
const info = GrelbyWalletInfo.read(walletInfo())
/**
 * Takes at most four items from the first answer; a shorter page gives fewer rows. Since read is
 * passed bare, map also hands it the index and the list, so it should be wrapped in an arrow
 * function if it ever takes a second argument.
 */
const transactions = pageOf({}).data.slice(0, 4).map(TransactionItemEntity.read)
/**
 * Has no phone field. The first RechargeLocation adds one by spread and the second uses the
 * station as it is, which shows the card with and without a number to call.
 */
const station = GroceryStation.make({
  name: 'Trạm Kim Mã',
  address: '214 Kim Mã, Phường Kim Mã, Quận Ba Đình, Hà Nội',
  note: 'Nạp tiền từ <b>07:00</b> đến <b>21:00</b>',
  distanceText: '420 m',
  imageUrl: emoji('convenience-store', { width: 320, background: '#fef2f2' }),
})
const doNothing = () => {}

/**
 * Connects and sets the choices before opening, so the first balance request meets them. {
 * failing: 'grelby-wallet', failsOnce: true } keeps the good network from the defaults and makes
 * that one request fail; a later tap on 'Ví' sets failing back to empty.
 */
function openWallet(faults: Partial<Parameters<typeof choose>[0]> = {}): void {
  connectPhone()
  choose({ network: 'good', failing: '', failsOnce: false, ...faults })
  void openPage('ogGrelbyWallet')
}
/**
 * Expects a raw answer and parses it itself. Both collected(500_000) and tooMuch can therefore be
 * passed as they are, without Topup.read at the call.
 */
const showResult = (topup: object) => rootNavigator.push(<TopupResultPage topup={Topup.read(topup)} />)

/**
 * WalletMessage is drawn only if the sample wallet has a message; otherwise the entry holds the
 * empty value itself. WalletBalances appears twice because undefined info is how it is told that
 * it is still loading. The date range picker gets its limits at the tap, from 180 days back up to
 * today, so they move on if the page stays open past midnight.
 */
export default {
  GrelbyWalletPage: (
    <div className="flex flex-wrap gap-8">
      <SpecimenButton onTap={() => openWallet()}>Ví</SpecimenButton>
      <SpecimenButton onTap={() => openWallet({ network: 'slow' })}>Đang tải</SpecimenButton>
      <SpecimenButton onTap={() => openWallet({ failing: 'grelby-wallet', failsOnce: true })}>
        Không tải được
      </SpecimenButton>
    </div>
  ),
  WalletBalances: <WalletBalances info={info} />,
  'WalletBalances, loading': <WalletBalances info={undefined} />,
  WalletMessage: info.typeMessage && <WalletMessage message={info.typeMessage} onAction={doNothing} />,
  GrelbyWalletHelpScreen: (
    <SpecimenButton onTap={() => rootNavigator.push(<GrelbyWalletHelpScreen onTopUp={doNothing} />)}>
      Hướng dẫn
    </SpecimenButton>
  ),
  ListTransactionPage: (
    <SpecimenButton onTap={() => openPage('ogListTransactionGrelbyWallet')}>Lịch sử</SpecimenButton>
  ),
  TransactionItem: (
    <div className="divide-y divide-line">
      {transactions.map((item) => (
        <TransactionItem key={item.transactionName} item={item} />
      ))}
    </div>
  ),
  DateRangePicker: (
    <SpecimenButton
      onTap={() => showDateRangePicker({ first: CalendarDay.today().plus(-180), last: CalendarDay.today() })}
    >
      Chọn ngày
    </SpecimenButton>
  ),
  RechargeLocation: (
    <div className="flex flex-col gap-12">
      <RechargeLocation
        station={{ ...station, phone: '0240000000' }}
        onDirection={doNothing}
        onCall={doNothing}
      />
      <RechargeLocation station={station} onDirection={doNothing} onCall={doNothing} />
    </div>
  ),
  TopupPage: (
    <SpecimenButton
      onTap={() =>
        openPage('TopupPage', {
          phoneNumber: '0901234567',
          limitNote: 200,
          minAmount: 100_000,
          maxAmount: 5_000_000,
        })
      }
    >
      Nạp tại nhà
    </SpecimenButton>
  ),
  TopupRefusal: (
    <div className="relative h-100">
      <TopupRefusal refusal={Topup.read(tooMuch)} onClose={doNothing} />
    </div>
  ),
  TopupResultPage: (
    <div className="flex flex-wrap gap-8">
      <SpecimenButton onTap={() => showResult(collected(500_000))}>Đã gửi</SpecimenButton>
      <SpecimenButton onTap={() => showResult(tooMuch)}>Không có nút</SpecimenButton>
    </div>
  ),
}
