/*
 * Puts a fixed Vietnamese label and an arrow into a button that hands its press to onTap.
 */
import { BouncingButton } from '../motion/bouncing-button'
import { ArrowPill } from './keyboard-arrow-icon'

export const ViewDetailButton = ({ onTap }: { onTap: () => void }) => (
  <BouncingButton onPressed={onTap} scaleFactor={0.9}>
    <span className="flex items-center justify-center gap-8 p-12 text-12 text-muted">
      Xem chi tiết
      <ArrowPill />
    </span>
  </BouncingButton>
)
