import { HtmlView } from '../media/html-view'

interface HtmlProps {
  html: string
  /** Its alignment and the room around it. */
  className?: string
  onLinkTap?: (address: string) => void
}

/** A longer text of a server in a page's own letters. */
export const HtmlArticle = ({ html, className = 'px-8 py-12', onLinkTap }: HtmlProps) => (
  <HtmlView
    html={html}
    onLinkTap={onLinkTap}
    className={`text-14 text-body [&_strong]:font-bold ${className}`}
  />
)
