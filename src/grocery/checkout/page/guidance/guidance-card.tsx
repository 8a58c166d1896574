import type { ReactNode } from 'react'
import { StatusIcon } from '@/common/ui/kit/status-icon'
import { Icon } from '@/common/ui/media/icon'

interface GuidanceCardProps {
  children: ReactNode
  onClose: () => void
}

/** What the page explains, on white. */
export const GuidanceCard = ({ children, onClose }: GuidanceCardProps) => (
  <div role="dialog" aria-label="Hướng dẫn" className="flex w-330 max-w-full gap-12 rounded-8 bg-white p-12">
    <StatusIcon status="information" />
    <div className="min-w-0 grow">{children}</div>
    <button
      type="button"
      aria-label="Đóng"
      data-testid="close_speacial_label"
      onClick={onClose}
      className="relative h-16 shrink-0 text-muted after:absolute after:-inset-12"
    >
      <Icon name="close" className="size-16" />
    </button>
  </div>
)
