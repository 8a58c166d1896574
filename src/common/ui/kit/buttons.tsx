/** Only `Disable` greys a button out and stops its taps; one without `onTap` keeps its look. */
export type ButtonStyle = 'Primary' | 'Secondary' | 'Ghost' | 'Disable'

interface ButtonProps {
  style?: ButtonStyle
  label: string
  onTap?: (() => void) | undefined
  /** A CSS colour in place of the style's own; a disabled label stays grey. */
  textColor?: string | undefined
  /** Where it stands: width, margins, its part of a row. */
  className?: string
}

interface WideButtonProps extends ButtonProps {
  fontSize?: number
}

export const WideButton = (props: WideButtonProps) => <Button {...props} shape="h-48 w-full text-14" />
export const MediumWideButton = (props: WideButtonProps) => <Button {...props} shape="h-40 w-full text-14" />
export const SmallWideButton = (props: ButtonProps) => <Button {...props} shape="h-32 w-full text-14" />

export const BigButton = (props: ButtonProps) => <Button {...props} shape={`h-48 px-16 ${oneLine}`} />
export const MediumButton = (props: ButtonProps) => <Button {...props} shape={`h-40 px-16 ${oneLine}`} />
export const SmallButton = (props: ButtonProps) => (
  <Button {...props} shape="h-32 px-12 text-12 whitespace-nowrap" />
)

/** Where a button may be narrower than its label, the label takes two lines. */
const oneLine = 'text-14 not-[.min-w-0]:whitespace-nowrap [&.min-w-0]:px-8'

export const frame = 'flex items-center justify-center rounded-4 enabled:active:brightness-92'

export const looks: Record<ButtonStyle, string> = {
  Primary: 'bg-brand text-white',
  Secondary: 'border border-line bg-white text-muted',
  Ghost: 'bg-line text-body',
  Disable: 'bg-surface text-faint',
}

interface BaseButtonProps extends WideButtonProps {
  shape: string
}

function Button({
  style = 'Primary',
  label,
  onTap,
  textColor,
  fontSize,
  shape,
  className = '',
}: BaseButtonProps) {
  const isDisabled = style === 'Disable'
  return (
    <button
      type="button"
      disabled={isDisabled}
      onClick={() => onTap?.()}
      className={`${frame} font-bold ${looks[style]} ${shape} ${className}`}
      style={{ color: isDisabled ? undefined : textColor, fontSize }}
    >
      {label}
    </button>
  )
}
