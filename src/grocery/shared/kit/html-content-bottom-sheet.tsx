/*
 * Shows a sheet with a title bar, a scrolling body of HTML and one wide button below it. The
 * exported function passes its props on unchanged to the component and names the sheet by the
 * title, or by an empty text without one. A tapped link goes to the caller's handler or, by
 * default, to the app's internal deep links; the button does nothing but close.
 */
import { type ZvdsBtnStyle, ZvdsBtnWide } from '@/common/ui/kit/zvds-buttons'
import { HtmlView } from '@/common/ui/media/html-view'
import { showSheet } from '@/common/ui/popup/show-sheet'
import { goToInternalDeepLink } from '@/grocery/core/og-channel-manager'
import { useClose } from '@/platform/navigation/use-route'
import { OGToolbar } from './og-toolbar'

interface HtmlContentBottomSheetProps {
  /**
   * The spelled-out `undefined` lets a caller pass on a field that may be missing without checking
   * it first.
   */
  title?: string | undefined
  /** HTML of a server. */
  content?: string | undefined
  /** Without it the app opens the links. */
  onLinkTap?: (link: string) => void
  buttonText: string
  /** The space around the button. */
  buttonClassName?: string
  buttonStyle?: ZvdsBtnStyle
}

/** Shows rules or a description, which are read and closed. */
export const showHtmlContentBottomSheet = (props: HtmlContentBottomSheetProps) =>
  showSheet(<HtmlContentBottomSheet {...props} />, { label: props.title ?? '' })

/**
 * The defaults stand in for undefined only: an empty `buttonClassName` is kept and leaves the
 * button without space around it.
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
      <OGToolbar title={title} showBottomBorder />
      <div className="min-h-0 overflow-y-auto overscroll-contain px-16 py-8">
        <HtmlView html={content} onLinkTap={onLinkTap} className="leading-20 [&_td]:align-top" />
      </div>
      <div className={`shrink-0 border-t border-line ${buttonClassName}`}>
        <ZvdsBtnWide style={buttonStyle} label={buttonText} onTap={() => close()} />
      </div>
    </section>
  )
}
