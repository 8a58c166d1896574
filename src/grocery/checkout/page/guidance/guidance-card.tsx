import type { ReactNode } from 'react'
import { CloseButton } from '@/common/ui/kit/close-button'
import { StatusIcon } from '@/common/ui/kit/status-icon'

interface GuidanceCardProps {
  children: ReactNode
  onClose: () => void
}

/** What the page explains, on white. */
export const GuidanceCard = ({ children, onClose }: GuidanceCardProps) => (
  <div role="dialog" aria-label="Hướng dẫn" className="flex w-330 max-w-full gap-12 rounded-8 bg-white p-12">
    <StatusIcon status="information" />
    <div className="min-w-0 grow">{children}</div>
    <CloseButton onClose={onClose} size={16} className="text-muted" data-testid="close_speacial_label" />
  </div>
)
