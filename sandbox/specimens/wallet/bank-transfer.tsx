import { showCode } from '@/wallet/base/bank-transfer/show-code'
import { showTransferBanks } from '@/wallet/base/bank-transfer/show-transfer-banks'
import { TransferCode } from '@/wallet/base/bank-transfer/transfer-code'
import { sampleCode } from '../../answers/grocery/sample-code'
import { emoji } from '../../pictures'
import { SpecimenButton } from '../../specimen-button'

const doNothing = () => {}
const banks = ['Sao', 'Sen', 'Tre'].map((name) => ({ name, image: emoji('bank'), deepLink: '' }))
const large = { title: 'Mã QR chuyển khoản', code: sampleCode, onSave: doNothing }

export default {
  TransferCode: <TransferCode code={sampleCode} onTap={doNothing} />,
  'TransferCode, with its schemes’ signs': (
    <TransferCode code={sampleCode} bankSign="vib" onTap={doNothing} />
  ),
  'TransferCode, loading': <TransferCode code={undefined} onTap={doNothing} />,
  Popups: (
    <div className="flex gap-8">
      <SpecimenButton onTap={() => showCode(large)}>Mã QR</SpecimenButton>
      <SpecimenButton onTap={() => showTransferBanks(banks, { canSearch: true })}>Ngân hàng</SpecimenButton>
    </div>
  ),
}
