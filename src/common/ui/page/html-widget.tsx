import { HtmlView } from '@/common/ui/media/html-view'

interface HtmlWidgetProps {
  html: string
  /** Its alignment and the room around it. */
  className?: string
  onLinkTap?: (address: string) => void
}

/** A longer text of a server in a page's own letters. */
export const HtmlWidget = ({ html, className = 'px-8 py-12', onLinkTap }: HtmlWidgetProps) => (
  <HtmlView
    html={html}
    onLinkTap={onLinkTap}
    className={`text-14 text-body [&_strong]:font-bold ${className}`}
  />
)
