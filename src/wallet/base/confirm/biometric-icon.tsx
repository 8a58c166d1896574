/*
 * Draws one stroked outline out of two path strings, chosen by the kind of biometric. It is hidden
 * from screen readers, so the text beside it has to carry the meaning.
 */
import type { Biometric } from '@/platform/device/biometrics'

interface BiometricIconProps {
  /**
   * Whatever isn't `face` gets the print, and so does undefined.
   */
  kind: Biometric | undefined
  className?: string
}

/** A finger's print or a face, in the colour of the text. */
export const BiometricIcon = ({ kind, className = 'size-24' }: BiometricIconProps) => (
  <svg
    viewBox="0 0 24 24"
    className={`shrink-0 ${className}`}
    fill="none"
    stroke="currentColor"
    strokeWidth="1.5"
    strokeLinecap="round"
    aria-hidden="true"
  >
    <path d={kind === 'face' ? face : print} />
  </svg>
)

const face =
  'M4 8V6a2 2 0 0 1 2-2h2M16 4h2a2 2 0 0 1 2 2v2M20 16v2a2 2 0 0 1-2 2h-2M8 20H6a2 2 0 0 1-2-2v-2M9 9v1.5M15 9v1.5M12 9v4h-1M9 15.5a4.5 4.5 0 0 0 6 0'
const print =
  'M6 5.5a9 9 0 0 1 12 0M4 10a8.5 8.5 0 0 1 16 0M5 16c1-2 1-3 1-4a6 6 0 0 1 12 0c0 2 0 4-.6 6M8 19c1.2-2.5 1.3-4.5 1.3-7a2.7 2.7 0 0 1 5.4 0c0 3-.3 5.7-1.5 8.500M12 12c0 3.5-.3 6-1.5 9'
