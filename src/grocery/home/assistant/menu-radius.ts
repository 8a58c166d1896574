import { getTextSpansFromHtml } from '@/grocery/base/core/get-text-spans-from-html'
import { formatDuration } from '@/platform/media/format-duration'
import { menuHeight } from './assistant-bloc'
import type { AssistantItemEntity } from './assistant-entity'

/** Of the disc that lies under the menu: it holds all entries, and their texts as far as the screen does. */
export function menuRadius(items: readonly AssistantItemEntity[], screenWidth: number): number {
  const widest = Math.max(0, ...items.map(widthOf))
  const forTexts = Math.min(widest + 5 * items.length, screenWidth - 92)
  return Math.max((158 + menuHeight(items.length)) / 2, forTexts)
}

function widthOf({ primaryMessage, secondaryMessage, ...item }: AssistantItemEntity): number {
  const countDown =
    item.remainingTime > 0
      ? 8 + measure(`${item.remainingTimeText} ${formatDuration(item.remainingTime * 1000)}`)
      : 0
  return Math.max(measure(plain(primaryMessage)), measure(plain(secondaryMessage)) + countDown)
}

const plain = (html: string) =>
  getTextSpansFromHtml(html)
    .map(({ text }) => text)
    .join('')

/** Of a line in the menu's type; the page's layout isn't needed for it. */
function measure(text: string): number {
  const context = new OffscreenCanvas(1, 1).getContext('2d')
  if (!context) return 0
  context.font = '14px Roboto, -apple-system, system-ui, sans-serif'
  return context.measureText(text).width
}
