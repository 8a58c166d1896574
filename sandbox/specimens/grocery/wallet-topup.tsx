/*
 * Opens the online top-up form, its status page and the transfer help, each from a button. Only
 * the form goes through openTopup, which connects the phone first; the other two are opened
 * directly.
 */
import { openPage } from '@/grocery/base/grocery-pages'
import { TopupStatusPage } from '@/grocery/wallet/online/topup-status-page'
import { showTransferHelp } from '@/grocery/wallet/transfer/show-transfer-help'
import { rootNavigator } from '@/platform/navigation/navigator'
import { connectPhone } from '../../connect-phone'
import { emoji } from '../../pictures'
import { SpecimenButton } from '../../specimen-button'

/**
 * Three banks that differ only in name, with an empty help address and the same deep link.
 */
const banks = ['Sao', 'Sen', 'Tre'].map((name) => ({
  name,
  image: emoji('bank'),
  helpUrl: '',
  deepLink: 'bank://',
}))

/**
 * Without arguments the form opens with {}. The second button passes a missing amount and locks
 * the phone number, as for an order that is short by 25.000đ.
 */
function openTopup(args: { amountMissing?: string; disableChangePhoneNumber?: boolean } = {}): void {
  connectPhone()
  void openPage('GrelbyWalletTopup', args)
}

export default {
  TopupFormPage: (
    <div className="flex flex-wrap gap-8">
      <SpecimenButton onTap={() => openTopup()}>Nạp trực tuyến</SpecimenButton>
      <SpecimenButton onTap={() => openTopup({ amountMissing: '25.000đ', disableChangePhoneNumber: true })}>
        Đơn hàng còn thiếu
      </SpecimenButton>
    </div>
  ),
  'TopupStatusPage, unknown': (
    <SpecimenButton onTap={() => rootNavigator.push(<TopupStatusPage orderCode="" isForOrder={false} />)}>
      Chờ xử lý
    </SpecimenButton>
  ),
  TransferHelp: <SpecimenButton onTap={() => showTransferHelp(banks)}>Giới thiệu</SpecimenButton>,
}
