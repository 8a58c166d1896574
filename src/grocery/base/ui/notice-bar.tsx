/*
 * Draws a message card with an icon, an optional title, HTML, a button and a cross. The type picks
 * the icon and, unless a style is given, the colours too; single colours can then be replaced one
 * by one. It keeps no state and no timer, so whoever shows it also has to take it away. An error
 * is announced as an alert, the other types as a status.
 */
import { SmallButton } from '@/common/ui/kit/buttons'
import { CloseButton } from '@/common/ui/kit/close-button'
import { type Status, StatusIcon } from '@/common/ui/kit/status-icon'
import { HtmlView } from '@/common/ui/media/html-view'
import type { Notice } from '../core/notices'
import { goToUrl } from '../links/go-to-url'

export type SnackBarType = Notice['type']
export type SnackBarStyle = 'dark' | 'blue' | 'orange' | 'red' | 'green'

interface SnackBarProps {
  /** Chooses the icon. */
  type: SnackBarType
  /** Chooses the colours; by default those of the type. */
  snackBarStyle?: SnackBarStyle
  title?: string | undefined
  /** May be HTML. Its links open inside the wing. */
  message?: string | undefined
  /** Without it there is no button. */
  buttonTitle?: string
  onTapButton?: () => void
  /** Without it there is no cross. */
  onClose?: (() => void) | undefined
  /** CSS colours in place of the style's own. */
  backgroundColor?: string
  /**
   * Reaches the title and the message but not the cross, which stays in the style's own text
   * colour.
   */
  textColor?: string
  iconColor?: string
  /**
   * Left out, it follows the style: only blue has a shadow.
   */
  hasShadow?: boolean
}

/** A card with a message: inside a page, or above it in a snack bar. It only draws. */
export function NoticeBar({
  type,
  snackBarStyle = styles[type],
  title,
  message,
  buttonTitle = '',
  onTapButton,
  onClose,
  hasShadow = snackBarStyle === 'blue',
  ...colors
}: SnackBarProps) {
  // An `error` without a style becomes `red`; a `success` with the style `dark` keeps its success
  // icon, but in white on the dark ground.
  const look = looks[snackBarStyle]
  // Kept in a variable because the sign inside the icon takes the same colour, and so looks cut
  // out of it.
  const backgroundColor = colors.backgroundColor ?? look.background
  return (
    <div
      data-testid="og_snack_bar_label"
      role={type === 'error' ? 'alert' : 'status'}
      className={`flex items-start rounded-8 ${hasShadow ? 'shadow-[0_3px_4px_rgb(158_158_158/50%)]' : ''}`}
      style={{ backgroundColor, color: look.text }}
    >
      <span className="shrink-0 pt-13 pl-12">
        <StatusIcon status={icons[type]} color={colors.iconColor ?? look.icon} signColor={backgroundColor} />
      </span>
      <div
        className={`flex min-h-40 min-w-0 grow flex-col items-start justify-center gap-6 py-12 pl-12 ${onClose ? '' : 'pr-12'}`}
        style={{ color: colors.textColor }}
      >
        {title && <p className="font-bold">{title}</p>}
        {message && (
          <HtmlView
            html={message}
            onLinkTap={(link) => void goToUrl(link)}
            className={`w-full ${snackBarStyle === 'dark' ? '[&_a]:text-inherit! [&_a]:underline' : ''}`}
          />
        )}
        {buttonTitle && <SmallButton style="Secondary" label={buttonTitle} onTap={onTapButton} />}
      </div>
      {onClose && <CloseButton onClose={onClose} size={16} className="m-12" />}
    </div>
  )
}

/**
 * The style for each type when the caller names none. `dark` is missing here, so it has to be
 * asked for.
 */
const styles = { info: 'blue', warning: 'orange', error: 'red', success: 'green' } as const

const icons: Record<SnackBarType, Status> = {
  info: 'information',
  warning: 'warning',
  error: 'error',
  success: 'success',
}

const body = 'var(--color-body)'
/**
 * Typed as a full record, so a new style doesn't compile until its three colours are given.
 */
const looks: Record<SnackBarStyle, { background: string; icon: string; text: string }> = {
  dark: { background: 'var(--color-ink-soft)', icon: 'white', text: 'white' },
  blue: { background: 'var(--color-info-tint)', icon: '#133096', text: body },
  orange: { background: 'var(--color-warning-tint)', icon: 'var(--color-warning)', text: body },
  red: { background: 'var(--color-brand-tint)', icon: 'var(--color-brand)', text: body },
  green: { background: '#f5fbf7', icon: 'var(--color-success)', text: body },
}
