import { BaseCard } from '@/common/ui/kit/base-card'
import { SmallButton } from '@/common/ui/kit/buttons'
import { localTimeText } from '@/platform/format/date-texts'
import { FoldedText } from '../folded-text'
import { canClose, requestColor } from '../request-status'
import type { BookingRequest } from './booking-requests-api'

interface BookingRequestCardProps {
  request: BookingRequest
  onEnd: () => void
}

export function BookingRequestCard({ request, onEnd }: BookingRequestCardProps) {
  const { id, createdAt, name, status, content = '', type, invoiceDetail } = request
  const end = canClose(status) && (
    <SmallButton style="Ghost" label="Kết thúc yêu cầu" onTap={onEnd} className="ml-auto" />
  )
  return (
    <BaseCard radius={8} className="mb-16 p-16">
      <div className="flex justify-between gap-8 border-utility-line border-b pb-16 text-16">
        <h2 className="min-w-0 truncate font-bold">ID: {id}</h2>
        <span className="shrink-0 text-muted">{localTimeText(createdAt)}</span>
      </div>
      <h3 className="mt-16 mb-4 font-bold text-14">{name}</h3>
      <p className="mb-12 font-bold text-14" style={{ color: requestColor(status) }}>
        {statusTexts.get(status) ?? 'Đã gửi yêu cầu'}
      </p>
      {type === 'INVOICE' && invoiceDetail ? (
        <>
          <Invoice invoice={invoiceDetail} />
          <div className="mt-8 flex">{end}</div>
        </>
      ) : (
        <FoldedText text={content} lines={4} foldLabel="Rút gọn">
          {end}
        </FoldedText>
      )}
    </BaseCard>
  )
}

const statusTexts = new Map<string | undefined, string>([
  ['inprogress', 'Đang xử lý'],
  ['completed', 'Hoàn tất'],
  ['closed', 'Kết thúc'],
  ['failed', 'Thất bại'],
])

function Invoice({ invoice }: { invoice: NonNullable<BookingRequest['invoiceDetail']> }) {
  const row = (label: string, value = '') => (
    <div className="flex gap-8 py-4 text-14">
      <dt className="w-3/10 shrink-0 text-muted">{label}</dt>
      <dd className="min-w-0 grow text-right wrap-anywhere">{value}</dd>
    </div>
  )
  return (
    <>
      <dl>
        {row('Công ty', invoice.companyName)}
        {row('MST', invoice.taxCode)}
        {row('Địa chỉ', invoice.companyAddress)}
      </dl>
      <h4 className="py-4 font-bold text-14">Gửi thông tin hóa đơn cho</h4>
      <dl>
        {row('Họ và tên', invoice.contactName)}
        {row('Số điện thoại', invoice.contactPhoneNumber)}
        {row('Email', invoice.contactEmail)}
        {row('Địa chỉ', invoice.contactAddress)}
      </dl>
    </>
  )
}
