import { GroceryPicture } from '@/grocery/base/ui/grocery-picture'
import type { RedEnvelopeButton } from './red-envelope-popup-entity'

interface PictureButtonProps {
  button: RedEnvelopeButton
  onTap: (button: RedEnvelopeButton) => void
  /** Its height, and the look of its text. */
  className?: string
}

/** A button whose face is a picture. */
export const PictureButton = ({ button, onTap, className = '' }: PictureButtonProps) => (
  <button
    type="button"
    onClick={() => onTap(button)}
    className={`relative flex items-center justify-center active:brightness-92 ${className}`}
  >
    <GroceryPicture url={button.image} placeholder={null} className="h-full" />
    <span className="absolute inset-x-8 truncate text-center">{button.text}</span>
  </button>
)
