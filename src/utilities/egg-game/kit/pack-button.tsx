import { BouncingButton } from '@/common/ui/motion/bouncing-button'
import { click } from '../game-files'
import { letters } from './letters'
import { PackPicture } from './pack-picture'

interface PackButtonProps {
  /** The picture that holds the label; the label itself stands there when the pack lacks it. */
  name: string
  label: string
  /** Of the picture; its width follows. */
  height: string
  onPressed: () => void
}

/** A button of the game, drawn by its pack. */
export const PackButton = ({ name, label, height, onPressed }: PackButtonProps) => (
  <BouncingButton
    scaleFactor={0.9}
    label={label}
    className="block"
    onPressed={() => {
      click()
      onPressed()
    }}
  >
    <PackPicture
      name={name}
      className={`block w-auto max-w-none ${height}`}
      instead={<GameLabel className={height}>{label}</GameLabel>}
    />
  </BouncingButton>
)

/** What a button of the game looks like without a picture. */
export const GameLabel = ({ children, className = '' }: { children: string; className?: string }) => (
  <span
    className={`flex min-w-120 items-center justify-center rounded-full border-3 border-[#fff3b0] bg-linear-to-b from-[#ffdd5e] to-[#ff6730] px-20 text-18 text-white [text-shadow:0_1px_2px_#902f15] ${letters.title} ${className}`}
  >
    {children}
  </span>
)
