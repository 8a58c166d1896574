/*
 * Shows the wallet partner's history, phone book and info pages, plus the row, filter and detail
 * pieces drawn from made-up records. Buttons that open a page first pass through prepare, which
 * connects the phone and sets how the network behaves, so the page's first request already meets
 * the chosen fault. Pieces that take their data as props need no such preparation.
 */
import { openPage } from '@/grocery/base/grocery-pages'
import { recentMonths } from '@/grocery/base/history-filter/history-filter'
import { showHistoryFilter } from '@/grocery/base/history-filter/show-history-filter'
import { TopupHistory, TransactionDetailInfo } from '@/grocery/wallet/online/history/history-api'
import { TransactionDetail } from '@/grocery/wallet/online/history/topup-detail-page'
import { TopupHistoryItem } from '@/grocery/wallet/online/history/topup-history-item'
import { transactionStatuses } from '@/grocery/wallet/online/history/transaction-status'
import { choose } from '../../choices'
import { connectPhone } from '../../connect-phone'
import { icon } from '../../pictures'
import { SpecimenButton } from '../../specimen-button'

const doNothing = () => {}

/**
 * The faults are spread last, so they win over the defaults. { network: 'slow' } gives a slow
 * network with nothing failing, and no argument gives a good one. Naming all three settings keeps
 * the fault of an earlier button from reaching the next page.
 */
function prepare(faults: Partial<Parameters<typeof choose>[0]> = {}): void {
  connectPhone()
  choose({ network: 'good', failing: '', failsOnce: false, ...faults })
}
/**
 * An absent faults arrives in prepare as undefined, which selects its default {}. The faults have
 * to be set before openPage, or the first load could go through without them.
 */
function openHistory(faults?: Parameters<typeof prepare>[0]): void {
  prepare(faults)
  void openPage('GrelbyWalletTopupHistory')
}
/**
 * Same path as openHistory, but its failing specimen names 'station-phone-book', so the fault hits
 * the contacts and not the history.
 */
function openPhoneBook(faults?: Parameters<typeof prepare>[0]): void {
  prepare(faults)
  void openPage('GrelbyWalletRecentContactList')
}
/**
 * Takes no argument, so it can be given to onTap as it is, and it resets any fault left by the
 * other buttons.
 */
function openPartner(): void {
  prepare()
  void openPage('GrelbyWalletPartnerInfo')
}

/**
 * The list draws one row for each entry of transactionStatuses, so a new status shows up by
 * itself; the code doubles as key and order code. The amounts in the detail fit together: 200,000
 * topped up and a fee of 2,000 make a total of 202,000. With failsOnce, the specimens that cannot
 * load are set to fail once rather than every time.
 */
export default {
  TopupHistoryPage: (
    <div className="flex flex-wrap gap-8">
      <SpecimenButton onTap={() => openHistory()}>Lịch sử nạp</SpecimenButton>
      <SpecimenButton onTap={() => openHistory({ network: 'slow' })}>Đang tải</SpecimenButton>
      <SpecimenButton onTap={() => openHistory({ failing: 'transaction-history', failsOnce: true })}>
        Không tải được
      </SpecimenButton>
    </div>
  ),
  TopupHistoryItem: (
    <div className="divide-y divide-line">
      {transactionStatuses.map(({ code }) => (
        <TopupHistoryItem
          key={code}
          onTap={doNothing}
          item={TopupHistory.make({
            buyerPhoneNumber: '0912000111',
            totalAmount: 100_000,
            transactionStatus: code,
            transactionDate: 1_800_000_000,
            orderCode: code,
          })}
        />
      ))}
    </div>
  ),
  FilterPopup: (
    <SpecimenButton
      onTap={() =>
        showHistoryFilter(
          { status: '3' },
          { months: recentMonths({ hasPresent: true }), statuses: transactionStatuses },
        )
      }
    >
      Bộ lọc
    </SpecimenButton>
  ),
  TransactionDetail: (
    <div className="bg-surface">
      <TransactionDetail
        detail={TransactionDetailInfo.make({
          transactionId: 'GW2612310042',
          topUpAmount: 200_000,
          totalAmount: 202_000,
          topUpFee: 2000,
          transactionStatus: '3',
          transactionDate: 1_800_000_000,
          paymentTypeName: 'Ví Tirsel',
          paymentLogo: icon('wallet', { color: '#EE2624', width: 48 }),
          buyerName: 'Nguyễn Thị Lan',
          buyerPhoneNumber: '0912000111',
          isPartner: true,
          commissionAmount: 2000,
        })}
      />
    </div>
  ),
  PhoneBookPage: (
    <div className="flex flex-wrap gap-8">
      <SpecimenButton onTap={() => openPhoneBook()}>Danh bạ</SpecimenButton>
      <SpecimenButton onTap={() => openPhoneBook({ failing: 'station-phone-book', failsOnce: true })}>
        Không tải được
      </SpecimenButton>
    </div>
  ),
  PartnerInfoPage: <SpecimenButton onTap={openPartner}>Thông tin</SpecimenButton>,
}
