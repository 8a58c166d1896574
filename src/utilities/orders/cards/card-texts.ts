import { formatCurrencyD } from '@/platform/format/money'
import type { Cards } from '../../base/orders/card-meta-data'
import { syntaxOf } from '../../base/orders/top-up-with-card'
import type { CardOrder } from './card-codes-api'

/** What the buyer can send of a card, with the name of each choice. */
export function textsToSend(
  { category, provider = '' }: CardOrder,
  { pin = '', serial = '' }: Cards,
): readonly { title: string; shown: string; sent: string }[] {
  const isGame = category === 'game-card'
  const syntax = syntaxOf({ category, provider, pin })?.text
  const all = [
    `${isGame ? 'Nhà phát hành' : 'Nhà mạng'}: ${provider}`,
    `Mã thẻ: ${pin}`,
    `Số Seri: ${serial}`,
    syntax && `Cú pháp: ${syntax}`,
  ]
    .filter(Boolean)
    .join('\n')
  return [
    { title: 'Gửi toàn bộ thông tin thẻ', shown: all, sent: all },
    ...(syntax ? [{ title: 'Cú pháp nạp thẻ trả trước', shown: `Cú pháp: ${syntax}`, sent: syntax }] : []),
  ]
}

/** All codes for the clipboard, a line for each. */
export const codesToCopy = (cards: readonly Cards[]): string =>
  cards
    .map(({ pin = '', serial = '', price }) => `•PIN:${pin}-SN:${serial}-${formatCurrencyD(price)}\n`)
    .join('')
