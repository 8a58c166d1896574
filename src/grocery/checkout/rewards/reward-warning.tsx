import { ZVResourceImage } from '@/common/ui/media/zv-resource-image'

interface WarningMessageProps {
  text: string
  /** The conditions are in sight. */
  isExpanded: boolean
  /** Shows and hides the conditions; without it there is no link to them. */
  onTap?: (() => void) | undefined
}

/** Says below a reward what it still takes. */
export const RewardWarning = ({ text, isExpanded, onTap }: WarningMessageProps) => (
  <p className="mt-8 flex items-center justify-center gap-4 text-12 font-medium text-warning">
    <ZVResourceImage image="icon12_warning_solid" width={12} height={12} iconColor="currentColor" />
    {text}
    {onTap && (
      <button
        type="button"
        data-testid="promotion_condition_label"
        onClick={onTap}
        className="-my-8 shrink-0 py-8 text-info"
      >
        {isExpanded ? 'Thu gọn' : 'Xem điều kiện'}
      </button>
    )}
  </p>
)
