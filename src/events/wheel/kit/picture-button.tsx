import type { ReactNode } from 'react'
import type { WheelKind } from '../base/wheel-kind'
import { playClick } from './play-click'
import { WheelPicture } from './wheel-picture'

export interface PictureButtonProps {
  wheel: WheelKind
  /** As the pack names its two pictures: "back" for "back_not_press.png" and "back_press.png". */
  name: string
  onPressed: () => unknown
  /** For buttons without a text. */
  label?: string
  width: number | string
  height: number | string
  /** How far from the picture's edge the button begins to feel touches. */
  margin?: number
  isDisabled?: boolean
  className?: string
  children?: ReactNode
}

/** A button that is a picture, and another one while it is pressed. It clicks. */
export const PictureButton = ({
  wheel,
  name,
  onPressed,
  label,
  width,
  height,
  margin = 0,
  isDisabled = false,
  className = 'relative',
  children,
}: PictureButtonProps) => (
  <button
    type="button"
    aria-label={label}
    disabled={isDisabled}
    className={`group pointer-events-none! block shrink-0 transition-transform duration-50 active:scale-97 ${className}`}
    style={{ width, height }}
    onClick={() => {
      playClick(wheel)
      void onPressed()
    }}
  >
    <WheelPicture
      wheel={wheel}
      name={`buttons/not_pressed_icons/${name}_not_press.png`}
      fit="fill"
      className="absolute inset-0 size-full transition-opacity duration-50 group-active:opacity-0"
    />
    <WheelPicture
      wheel={wheel}
      name={`buttons/pressed_icons/${name}_press.png`}
      fit="fill"
      className="absolute inset-0 size-full opacity-0 transition-opacity duration-50 group-active:opacity-100"
    />
    <span className="relative flex size-full items-center justify-center">{children}</span>
    <span className="pointer-events-auto absolute" style={{ inset: margin }} />
  </button>
)
