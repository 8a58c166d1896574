import { type ReactNode, useMemo } from 'react'
import { useCountdown } from '@/common/ui/countdown/use-countdown'
import { StatusIcon } from '@/common/ui/kit/status-icon'
import { saveCode } from '@/common/ui/media/code-picture'
import { ZVResourceImage } from '@/common/ui/media/zv-resource-image'
import { showToast } from '@/common/ui/toast/show-toast'
import { copyText } from '@/platform/device/copy-text'
import { formatCurrencyD } from '@/platform/format/money'
import { showCode } from '../../base/bank-transfer/show-code'
import type { TransferBank } from '../../base/bank-transfer/transfer-banks'
import { TransferCode } from '../../base/bank-transfer/transfer-code'
import { Picture } from '../../base/kit/picture'
import { showAlert } from '../../base/kit/show-alert'
import { openHelpArticle } from '../../base/kit/site-pages'
import type { Payment } from '../payment'
import { trackTransfer } from '../payment-events'
import { BankStrip } from './bank-strip'
import { drawCode } from './draw-code'
import type { TransferAccount } from './transfer-api'

interface TransferAccountViewProps {
  payment: Payment
  account: TransferAccount
  deadline: number | undefined
  banks: readonly TransferBank[]
}

/** Where the money is to go, how much, and how long there is. */
export function TransferAccountView({ payment, account, deadline, banks }: TransferAccountViewProps) {
  const { codePicture, codeText, accountNumber, amount, bankName, bankImage } = account
  const code = useMemo(() => codePicture || (codeText ? drawCode(codeText) : ''), [codePicture, codeText])

  const save = async () => {
    const isSaved = await saveCode(code)
    const result = isSaved ? 'Tải QR thành công' : 'Tải QR thất bại'
    showToast(result, { status: isSaved ? 'success' : 'error', bottom: 96 })
    if (isSaved) trackTransfer(payment, 'down_qr', result)
  }
  const enlarge = () => void showCode({ title: 'Mã QR chuyển khoản', code, onSave: () => void save() })
  const copyAccount = async () => {
    if (!(await copy(accountNumber ?? '', 'số tài khoản', 'số tài khoản'))) return
    trackTransfer(payment, 'copy_acct_no', 'Sao chép số tài khoản thành công')
  }
  return (
    <div className="flex h-full flex-col">
      <TimeLeft deadline={deadline} />
      <div className="min-h-0 grow overflow-y-auto overscroll-contain rounded-t-10 bg-white px-16 pt-16 pb-40 text-14 text-body">
        {code && (
          <>
            <TransferCode code={code} bankSign={bankName === 'VIB' ? 'vib' : 'vpbank'} onTap={enlarge} />
            <div className="flex justify-center gap-48 py-12">
              <CodeAction icon="icon16_download" label="Tải về" onTap={() => void save()} />
              <CodeAction icon="icon24_qr_code" label="Phóng to" onTap={enlarge} />
            </div>
          </>
        )}
        <dl className="flex flex-col gap-16 py-8">
          <Row label="Ngân hàng thụ hưởng">
            {bankImage && <Picture url={bankImage} alt="" width={28} height={28} />}
            {bankName || '...'}
          </Row>
          <Row
            label="Số tài khoản"
            hint="Mỗi đơn hàng sẽ có một số tài khoản riêng biệt. Không chuyển đến số tài khoản khác hoặc chuyển đến số tài khoản của đơn hàng cũ"
            onCopy={() => void copyAccount()}
          >
            <b>{accountNumber || '...'}</b>
          </Row>
          <Row
            label="Số tiền"
            hint={
              <>
                Thanh toán CHÍNH XÁC số tiền được hiển thị (đến đơn vị cuối cùng) để hệ thống xác minh đơn
                hàng tự động. Nếu chuyển sai, ngân hàng sẽ không ghi nhận và hoàn tiền về thẻ/tài khoản ngân
                hàng trong vòng tối đa 5 ngày làm việc hoặc thông qua tra soát
                <b className="block pt-8">LƯU Ý: tuỳ từng chính sách ngân hàng</b>
              </>
            }
            onCopy={() => void copy(String(amount ?? ''), 'số tiền cần thanh toán', 'số tiền')}
          >
            <b>{formatCurrencyD(amount) || '...'}</b>
          </Row>
          <Row label="Người nhận">Công Ty CP CN Zorvo</Row>
        </dl>
        <p className="my-16 rounded-8 bg-info-tint p-12">
          Vui lòng chuyển <b>ĐÚNG: số tài khoản - số tiền - và chuyển nhanh Napas 24/7 </b>để đơn hàng được
          ghi nhận thành công
        </p>
        <p>
          Các thông tin chi tiết về phương thức thanh toán chuyển khoản, vui lòng xem{' '}
          <button
            type="button"
            onClick={() => void openHelpArticle('/ho-tro/thanh-toan-chuyen-khoan')}
            className="-my-12 py-12 text-info"
          >
            tại đây.
          </button>
        </p>
        <h2 className="pt-24 pb-12 font-bold text-ink">Hỗ trợ chuyển khoản bởi tất cả các ngân hàng</h2>
        <BankStrip banks={banks} />
      </div>
    </div>
  )
}

function TimeLeft({ deadline }: { deadline: number | undefined }) {
  const seconds = useCountdown(deadline ?? 0) / 1000
  const digits = (count: number) => String(count).padStart(2, '0')
  return (
    <p className="shrink-0 py-16 text-center text-14 text-white">
      <span role="timer" className="block font-bold text-24 tabular-nums">
        {deadline === undefined
          ? '...'
          : `${digits(Math.floor(seconds / 60))} phút ${digits(seconds % 60)} giây`}
      </span>
      Thời hạn thanh toán
    </p>
  )
}

async function copy(text: string, what: string, field: string): Promise<boolean> {
  const isCopied = await copyText(text)
  const message = isCopied
    ? `Sao chép thành công ${what}. Vui lòng dán vào ô ${field} trên ứng dụng ngân hàng`
    : 'Đã có lỗi xảy ra. Vui lòng thử lại!'
  showToast(message, { status: isCopied ? 'success' : 'error', bottom: 96 })
  return isCopied
}

interface RowProps {
  label: string
  hint?: ReactNode
  onCopy?: () => void
  children: ReactNode
}

const Row = ({ label, hint, onCopy, children }: RowProps) => (
  <div className="flex min-h-28 items-center gap-8">
    <dt className="flex w-[35%] shrink-0 items-center gap-6">
      {label}
      {hint && (
        <button
          type="button"
          aria-label={`${label}: giải thích`}
          // These texts are too long for a bubble.
          onClick={() => void showAlert({ title: label, message: hint })}
          className="-m-12 p-12"
        >
          <StatusIcon status="information" color="var(--color-muted)" />
        </button>
      )}
    </dt>
    <dd className="flex min-w-0 grow items-center gap-8 text-ink wrap-anywhere">
      {children}
      {onCopy && (
        <button
          type="button"
          aria-label={`Sao chép ${label.toLowerCase()}`}
          onClick={onCopy}
          className="relative ml-auto shrink-0 rounded-full bg-info-tint px-10 py-4 text-12 text-info after:absolute after:-inset-10"
        >
          Sao chép
        </button>
      )}
    </dd>
  </div>
)

interface CodeActionProps {
  icon: 'icon16_download' | 'icon24_qr_code'
  label: string
  onTap: () => void
}

const CodeAction = ({ icon, label, onTap }: CodeActionProps) => (
  <button type="button" onClick={onTap} className="flex w-80 flex-col items-center gap-6">
    <ZVResourceImage image={icon} width={24} height={24} />
    {label}
  </button>
)
