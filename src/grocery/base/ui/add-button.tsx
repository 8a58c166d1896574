/*
 * Draws a bordered button as wide as its container, with a plus icon before the label.
 */
import { Icon } from '@/common/ui/media/icon'

interface AddButtonProps {
  label: string
  /**
   * Becomes `data-testid`; React leaves the attribute out when this is undefined.
   */
  testId?: string
  onTap: () => void
}

/** Adds one more to a list, or the first. */
export const AddButton = ({ label, testId, onTap }: AddButtonProps) => (
  <button
    type="button"
    data-testid={testId}
    onClick={onTap}
    className="flex h-40 w-full items-center justify-center gap-8 rounded-4 border border-brand bg-brand-tint font-bold text-brand"
  >
    <Icon name="plus" className="size-16" />
    {label}
  </button>
)
