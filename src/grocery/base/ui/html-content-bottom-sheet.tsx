/*
 * Opens a bottom sheet with a heading, a server's HTML and one button that closes it. The caller
 * passes plain props to a function, which wraps them in the component and hands that to
 * `showSheet`. Only the HTML scrolls: the heading and the button keep their height, so the way out
 * stays in view under a long text.
 */
import { type ButtonStyle, WideButton } from '@/common/ui/kit/buttons'
import { HtmlView } from '@/common/ui/media/html-view'
import { showSheet } from '@/common/ui/popup/show-sheet'
import { useClose } from '@/platform/navigation/use-route'
import { goToInternalDeepLink } from '../core/grocery-channel'
import { SheetHeading } from './sheet-heading'

interface HtmlContentBottomSheetProps {
  title?: string | undefined
  /** HTML of a server. */
  content?: string | undefined
  /** Without it the app opens the links. */
  onLinkTap?: (link: string) => void
  buttonText: string
  /** The space around the button. */
  buttonClassName?: string
  buttonStyle?: ButtonStyle
}

/** Shows rules or a description, which are read and closed. */
export const showHtmlContentBottomSheet = (props: HtmlContentBottomSheetProps) =>
  showSheet(<HtmlContentBottomSheet {...props} />, { label: props.title ?? '' })

/**
 * The defaults also stand in for props passed as `undefined`, so callers can hand on optional
 * fields of a server's answer as they are.
 */
function HtmlContentBottomSheet({
  title = '',
  content = '',
  buttonText,
  buttonClassName = 'px-16 py-8',
  buttonStyle = 'Primary',
  onLinkTap = (link) => void goToInternalDeepLink(link),
}: HtmlContentBottomSheetProps) {
  const close = useClose()
  return (
    <section className="flex min-h-0 flex-col pt-16">
      <SheetHeading title={title} showBottomBorder />
      <div className="min-h-0 overflow-y-auto overscroll-contain px-16 py-8">
        <HtmlView html={content} onLinkTap={onLinkTap} className="leading-20 [&_td]:align-top" />
      </div>
      <div className={`shrink-0 border-t border-line ${buttonClassName}`}>
        <WideButton style={buttonStyle} label={buttonText} onTap={() => close()} />
      </div>
    </section>
  )
}
