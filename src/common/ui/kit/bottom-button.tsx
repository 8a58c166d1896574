import { RoundedButton } from './rounded-button'

interface BottomButtonProps {
  label: string
  /** Without it the button is grey. */
  onPress?: (() => void) | undefined
  /** Grey and deaf, while its last press is being worked on. */
  disabled?: boolean
  /** Keeps clear of the system's bar at the bottom of the screen, on a ground of its own. */
  bottomPadding?: boolean
  /** The ground behind the button, as a CSS colour. */
  backgroundColor?: string
  /** The room around it. None is added below where the screen keeps a bar there. */
  margin?: number
  sideMargin?: number
}

/** The red button at the foot of a page. */
export function BottomButton({
  label,
  onPress,
  disabled = false,
  bottomPadding = false,
  backgroundColor = bottomPadding ? '#f2f2f2' : undefined,
  margin = 12,
  sideMargin = margin,
}: BottomButtonProps) {
  return (
    <div
      className={`flow-root w-full ${bottomPadding ? 'pb-[env(safe-area-inset-bottom)]' : ''}`}
      style={{ background: backgroundColor }}
    >
      <div
        className="grid"
        style={{
          margin: `${margin}px ${sideMargin}px max(0px, ${margin}px - ${margin} * env(safe-area-inset-bottom))`,
        }}
      >
        <RoundedButton
          actionText={label}
          onTapActionButton={disabled ? undefined : onPress}
          colors="bg-brand text-white"
          disabledColors="bg-surface text-faint"
          className="h-48 rounded-4 text-14 font-bold"
        />
      </div>
    </div>
  )
}
