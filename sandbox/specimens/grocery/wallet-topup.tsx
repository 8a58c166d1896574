import { openPage } from '@/grocery/base/grocery-pages'
import { TopupStatusPage } from '@/grocery/wallet/online/topup-status-page'
import { showQRCode } from '@/grocery/wallet/transfer/show-qr-code'
import { showTransferHelp } from '@/grocery/wallet/transfer/show-transfer-help'
import { TransferCode } from '@/grocery/wallet/transfer/transfer-code'
import { rootNavigator } from '@/platform/navigation/navigator'
import { sampleCode } from '../../answers/grocery/sample-code'
import { connectPhone } from '../../connect-phone'
import { emoji } from '../../pictures'
import { SpecimenButton } from '../../specimen-button'

const account = {
  qrAccount: sampleCode,
  virtualAccount: '9682 0901 2345 67',
  fullname: 'NGUYỄN THỊ MAI',
  bankname: 'Sao',
  bankImage: emoji('bank'),
}
const banks = ['Sao', 'Sen', 'Tre'].map((bankName) => ({
  bankName,
  image: emoji('bank'),
  deepLink: 'bank://',
}))
const doNothing = () => {}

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
  TransferCode: <TransferCode account={account} onTap={doNothing} />,
  'TransferCode, with a bank’s signs': (
    <TransferCode account={{ ...account, bankname: 'VIB' }} onTap={doNothing} />
  ),
  'TransferCode, loading': <TransferCode account={undefined} onTap={doNothing} />,
  QRCode: <SpecimenButton onTap={() => showQRCode(sampleCode, doNothing)}>Mã QR</SpecimenButton>,
  TransferHelp: <SpecimenButton onTap={() => showTransferHelp(banks)}>Giới thiệu</SpecimenButton>,
}
