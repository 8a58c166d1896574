import { MessageBox } from '@/common/ui/kit/message-box'
import { BasicHtml } from '@/common/ui/media/basic-html'

interface RefundNoticeProps {
  /** May hold bold parts. Without one there is no notice. */
  message: string
  look?: 'information' | 'warning' | 'error'
  /** Shows more; the notice then says so. */
  onDetail?: (() => void) | undefined
}

/** What an order's or a claim's card says about its refund. */
export const RefundNotice = ({ message, look = 'information', onDetail }: RefundNoticeProps) =>
  message && (
    <div className="relative">
      <MessageBox
        style={styles[look]}
        isFlat
        description={<BasicHtml data={onDetail ? `${message} <strong>Xem chi tiết</strong>.` : message} />}
      />
      {onDetail && (
        <button
          type="button"
          aria-label="Xem chi tiết khiếu nại"
          onClick={onDetail}
          className="absolute inset-0"
        />
      )}
    </div>
  )

const styles = {
  information: 'sectionInformation',
  warning: 'sectionWarning',
  error: 'sectionError',
} as const
