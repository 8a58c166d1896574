/*
 * Draws the wide check-in button in a red or a grey look and hands taps to its caller. The native
 * disabled attribute stops the taps, and the same flag picks the colours. The ref reaches the
 * button element itself, so a caller can measure it.
 */
import type { Ref } from 'react'

interface DailyCheckInButtonProps {
  ref?: Ref<HTMLButtonElement>
  text: string
  isDisabled?: boolean
  onTap: () => void
}

/** A glossy pill. */
export const DailyCheckInButton = ({ ref, text, isDisabled = false, onTap }: DailyCheckInButtonProps) => (
  <button
    ref={ref}
    type="button"
    disabled={isDisabled}
    onClick={onTap}
    className={`relative w-full overflow-hidden rounded-full p-12 leading-20 font-black text-white transition-transform active:translate-y-2 ${isDisabled ? grey : red}`}
  >
    <span className="absolute top-3 left-6 h-14 w-36 rounded-full bg-[radial-gradient(closest-side,rgb(255_255_255/55%),transparent)] -rotate-12" />
    {text}
  </button>
)

const red = 'bg-linear-to-br from-brand to-warning shadow-[0_4px_#d52220] [text-shadow:0_2px_#a61a19]'
const grey = 'bg-linear-to-br from-line-strong to-faint shadow-[0_4px_#878e94] [text-shadow:0_2px_#9fa5a9]'
