import { CloseButton } from '@/common/ui/kit/close-button'
import { StatusIcon } from '@/common/ui/kit/status-icon'
import type { ErrorEntity } from '@/grocery/base/dialogs/error-entity'
import { showHtmlContentBottomSheet } from '@/grocery/base/ui/html-content-bottom-sheet'

interface SectionMessageProps {
  error: ErrorEntity
  onClose: () => void
}

/** What the server has against the chosen delivery. The order can be made nevertheless. */
export const SectionMessage = ({ error, onClose }: SectionMessageProps) => (
  <div className="bg-white px-16 pb-16">
    <div role="status" className="flex gap-12 rounded-8 bg-warning-tint p-12">
      <StatusIcon status="warning" />
      <p className="min-w-0 grow leading-18 text-body">
        {error.message}{' '}
        <button
          type="button"
          className="text-info"
          onClick={() =>
            void showHtmlContentBottomSheet({
              title: error.title,
              content: error.detailMessage,
              buttonText: 'Đã hiểu',
            })
          }
        >
          Xem chi tiết
        </button>
      </p>
      <CloseButton onClose={onClose} size={16} className="text-muted" />
    </div>
  </div>
)
