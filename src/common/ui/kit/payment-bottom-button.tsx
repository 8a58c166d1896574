/**
 * Draws a full-width button whose visible face is a span inside it, so the padding above the face
 * takes taps too. The design and the enabled state together pick the face's classes from a table,
 * and `ApplyBottomButton` is the same button with both left at their defaults.
 */
interface PaymentBottomButtonProps {
  text: string
  onTap?: (() => void) | undefined
  isEnable?: boolean
  isNewDesign?: boolean
}

/** The red button at the foot of a payment sheet. The room above it belongs to it. */
export function PaymentBottomButton({
  text,
  onTap,
  isEnable = true,
  isNewDesign = true,
}: PaymentBottomButtonProps) {
  // By default this is `looks.new.active`.
  const look = looks[isNewDesign ? 'new' : 'old'][isEnable ? 'active' : 'inactive']
  return (
    <button type="button" disabled={!isEnable} onClick={() => onTap?.()} className="block w-full pt-8">
      <span className={`flex h-48 items-center justify-center font-bold ${look}`}>{text}</span>
    </button>
  )
}

interface ApplyBottomButtonProps {
  text: string
  onTap: () => void
}

export const ApplyBottomButton = (props: ApplyBottomButtonProps) => <PaymentBottomButton {...props} />

const looks = {
  new: { active: 'rounded-4 bg-brand text-white', inactive: 'rounded-4 bg-surface text-faint' },
  old: {
    active: 'bg-linear-to-r from-primary to-[#ff4651] text-white',
    inactive: 'rounded-4 bg-line text-faint',
  },
}
