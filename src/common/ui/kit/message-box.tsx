/*
 * Draws a notice on a card: an icon, a bold title or else the description beside it, and
 * optionally a cross, a second line and a button. The style picks one entry of a table, which
 * decides the colours, the status and the kind of button. Whether the optional parts appear
 * depends only on the props, as the component keeps no state.
 */
import type { ReactNode } from 'react'
import { type ButtonStyle, SmallButton } from './buttons'
import { CardContainer } from './card-container'
import { CloseButton } from './close-button'
import { type Status, StatusIcon } from './status-icon'

export type MessageBoxStyle =
  | 'snackbarDarkWarning'
  | 'snackbarDarkSuccess'
  | 'sectionInformation'
  | 'sectionError'
  | 'sectionWarning'
  | 'pageWarning'
  | 'pageError'
  | 'globalError'

interface MessageProps {
  style: MessageBoxStyle
  title?: string | undefined
  /** Takes the title's place when there is none. A `BasicHtml` has bold parts. */
  description?: ReactNode
  /** Without it there is no button. */
  buttonLabel?: string | undefined
  onTapButton?: () => void
  /** Without it there is no cross. */
  onClose?: (() => void) | undefined
  /** Lies on the page instead of floating over it. */
  isFlat?: boolean
}

/** A notice inside a page, a form or a snack bar. It only draws; whoever shows it takes it away. */
export function MessageBox({
  style,
  title,
  description,
  buttonLabel,
  onTapButton,
  onClose,
  isFlat = false,
}: MessageProps) {
  const look = looks[style]
  // An empty title counts as none: the description then moves up beside the icon in normal weight,
  // and the lower line, which needs both texts, is left out. When `isFlat` is false the spread
  // adds nothing, so the card keeps its default shadow.
  return (
    <CardContainer color={look.background} hasBorderRadius {...(isFlat && { shadow: 'Depth_0' })}>
      <div role={look.status === 'error' ? 'alert' : 'status'} style={{ color: look.text }}>
        <div className="flex items-center justify-center">
          <StatusIcon status={look.status} color={look.icon} signColor={look.sign} />
          <div className={`ml-12 min-w-0 grow ${title ? 'font-bold' : ''}`}>{title || description}</div>
          {onClose && <CloseButton size={16} onClose={onClose} className="ml-12" />}
        </div>
        {title && description && <div className="pt-8 pl-28">{description}</div>}
        {buttonLabel && (
          <div className="flex pt-12 pl-28">
            <SmallButton
              style={look.button}
              label={buttonLabel}
              textColor={look.buttonText}
              onTap={onTapButton}
            />
          </div>
        )}
      </div>
    </CardContainer>
  )
}

interface Look {
  background: string
  text: string
  /**
   * Picks the icon, and the role too: `error` makes the notice an `alert`, which screen readers
   * announce at once, while the others are a politer `status`.
   */
  status: Status
  /**
   * Without `icon` and `sign`, `StatusIcon` is given no colours.
   */
  icon?: string
  sign?: string
  button: ButtonStyle
  buttonText?: string
}

const body = 'var(--color-body)'
/**
 * `as const` keeps `Ghost` a literal; as a plain string it wouldn't fit `ButtonStyle`.
 */
const dark = { background: 'var(--color-ink-soft)', text: 'white', button: 'Ghost' } as const
/**
 * Has no background, so each section style must add its own.
 */
const section = { text: body, button: 'Ghost' } as const
const page = { background: 'white', text: body, button: 'Secondary', buttonText: body } as const

/**
 * The `Record` makes a new style a type error until it has an entry here.
 */
const looks: Record<MessageBoxStyle, Look> = {
  snackbarDarkWarning: { ...dark, status: 'warning' },
  snackbarDarkSuccess: { ...dark, status: 'success' },
  sectionInformation: { ...section, background: '#f1f3f9', status: 'information' },
  sectionError: { ...section, background: 'var(--color-brand-tint)', status: 'error' },
  sectionWarning: { ...section, background: 'var(--color-warning-tint)', status: 'warning' },
  pageWarning: { ...page, status: 'warning' },
  pageError: { ...page, status: 'error' },
  globalError: {
    background: 'var(--color-error)',
    text: 'white',
    status: 'error',
    icon: 'white',
    sign: 'var(--color-error)',
    button: 'Ghost',
  },
}
