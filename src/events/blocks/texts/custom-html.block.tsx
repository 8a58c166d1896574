/*
 * Shows ready-made HTML from the block's data and takes over the taps on its links. A tapped link
 * is first reported as a click of this block and then handed to the app.
 */
import { HtmlView } from '@/common/ui/media/html-view'
import { actionDeepLinkZorvo } from '@/platform/host/native-methods'
import { text } from '@/platform/json/fields'
import { type Of, record } from '@/platform/json/record'
import { useBlockClick } from '../../base/blocks/block-context'
import { type BlockProps, eventBlock } from '../../base/blocks/event-block'

const CustomHtmlData = record({ content: text() })

/** What marketing has written itself. The app opens its links, also those to other events. */
function CustomHtml({ data: { content } }: BlockProps<Of<typeof CustomHtmlData>>) {
  const click = useBlockClick()
  const open = (link: string) => {
    click({ identifier: 'url', value: link, action: 'click_open' })
    // Nobody waits for the app's answer here, hence the `void`.
    void actionDeepLinkZorvo(link)
  }
  // Content of nothing but blanks draws no element, so its padding leaves no gap either.
  if (content.trim() === '') return null
  return <HtmlView html={content} onLinkTap={open} className="overflow-hidden p-10 [&_a]:text-[#00f]" />
}

export default eventBlock('custom_html', CustomHtmlData, CustomHtml)
