import { Icon } from '@/common/ui/media/icon'

interface MoreToggleProps {
  isExpanded: boolean
  onToggle: () => void
  /** What it says while folded. */
  label?: string
}

/** Opens the rest of a list, and folds it back. */
export const MoreToggle = ({ isExpanded, onToggle, label = 'Xem thêm' }: MoreToggleProps) => (
  <button
    type="button"
    aria-expanded={isExpanded}
    onClick={onToggle}
    className="flex w-full items-center justify-center gap-4 py-12 text-12 font-bold text-muted"
  >
    <Icon name="chevronDown" className={`size-16 ${isExpanded ? 'rotate-180' : ''}`} />
    {isExpanded ? 'Thu gọn' : label}
  </button>
)
