/*
 * Draws buttons around an icon, either alone in a square or followed by a visible label. The
 * exported labelled buttons choose only height, padding and default style, and pass them as one
 * class string to a shared body.
 */
import type { ReactNode } from 'react'
import { type ButtonStyle, frame, looks } from './buttons'

interface IconButtonProps {
  style?: ButtonStyle
  onTap: () => void
  /** What the button does, for those who don't see its icon. */
  label: string
  icon: ReactNode
}

export const MediumIconButton = ({ style = 'Secondary', onTap, label, icon }: IconButtonProps) => (
  <button
    type="button"
    aria-label={label}
    onClick={() => onTap()}
    className={`${frame} size-40 shrink-0 ${looks[style]}`}
  >
    <Icon>{icon}</Icon>
  </button>
)

interface IconAndLabelButtonProps extends IconButtonProps {
  /** The label's classes. */
  textStyle?: string
}

export const MediumLabelledIconButton = ({ style = 'Ghost', ...props }: IconAndLabelButtonProps) => (
  <IconAndLabelButton {...props} shape={`h-40 px-16 ${looks[style]}`} />
)
export const SmallLabelledIconButton = ({ style = 'Primary', ...props }: IconAndLabelButtonProps) => (
  <IconAndLabelButton {...props} shape={`h-32 px-12 ${looks[style]}`} />
)

function IconAndLabelButton({
  onTap,
  label,
  icon,
  textStyle = 'text-14 font-bold text-ink',
  shape,
}: Omit<IconAndLabelButtonProps, 'style'> & { shape: string }) {
  // Needs no `aria-label`, because the visible text already names the button.
  return (
    <button type="button" onClick={() => onTap()} className={`${frame} gap-8 whitespace-nowrap ${shape}`}>
      <Icon>{icon}</Icon>
      <span className={textStyle}>{label}</span>
    </button>
  )
}

/**
 * A direct child larger than the box is held to its size, so a big icon can't stretch the button.
 */
const Icon = ({ children }: { children: ReactNode }) => (
  <span className="flex size-16 shrink-0 items-center justify-center *:max-h-full *:max-w-full">
    {children}
  </span>
)
