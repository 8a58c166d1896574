/*
 * Draws one sent request: its number, time, category, status, name and folded content. Colour and
 * the right to cancel come from the request's status, unless the buyer has just cancelled it. The
 * card keeps no state; a tap on the cancel button goes to the caller through `onCancel`.
 */
import { BouncingButton } from '@/common/ui/motion/bouncing-button'
import { localTimeText } from '@/platform/format/date-texts'
import { FoldedText } from '../folded-text'
import { canClose, requestColor } from '../request-status'
import type { HelpRequest } from './help-requests-api'

interface HelpRequestCardProps {
  request: HelpRequest
  /** The buyer has just taken it back. */
  isCancelled: boolean
  onCancel: () => void
}

export function HelpRequestCard({ request, isCancelled, onCancel }: HelpRequestCardProps) {
  const { id, createdAt, categoryName, status, statusText, name, content = '' } = request
  // `isCancelled` outranks the status that came with the list. A request without a status is drawn
  // in #ff5223 with a cancel button; once cancelled, it takes the colour of 'closed' and loses the
  // button, though `request` itself is unchanged.
  return (
    <article className="my-6 rounded-8 bg-white px-14 py-10 text-14">
      <div className="flex justify-between gap-8">
        <h2 className="truncate font-bold text-ink">Mã: {id}</h2>
        <span className="shrink-0 text-muted">{localTimeText(createdAt)}</span>
      </div>
      <div className="mt-4 flex justify-between gap-8 border-line border-b pb-6 text-muted">
        {categoryName}
        <span className="shrink-0" style={{ color: requestColor(isCancelled ? 'closed' : status) }}>
          {isCancelled ? 'Đã huỷ' : statusText}
        </span>
      </div>
      <h3 className="my-6 font-bold text-ink">{name}</h3>
      <FoldedText text={content} lines={1} foldLabel="Thu gọn">
        {!isCancelled && canClose(status) && (
          <BouncingButton
            scaleFactor={0.9}
            onPressed={onCancel}
            className="ml-auto rounded-4 bg-black/10 p-8 font-bold text-12 text-body"
          >
            Huỷ yêu cầu
          </BouncingButton>
        )}
      </FoldedText>
    </article>
  )
}
