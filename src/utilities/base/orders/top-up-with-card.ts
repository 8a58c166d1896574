import { showToast } from '@/common/ui/toast/show-toast'
import { copyText } from '@/platform/device/copy-text'
import { launchUrl } from '@/platform/device/launch-url'

interface CardToUse {
  category: string | undefined
  /** The operator: "Viettel" with some services, "viettel" with others. */
  provider: string | undefined
  pin: string
}

interface Syntax {
  text: string
  /** The number that takes the text by SMS. Others are dialled. */
  smsTo?: string
}

/** How a phone is topped up with a card; nothing for cards of games, and where it isn't known. */
export function syntaxOf({ category, provider, pin }: CardToUse): Syntax | undefined {
  if (category === 'scratch-card') return { text: `*100*${pin}#` }
  if (category !== 'data-card') return undefined
  const operator = provider?.toLowerCase()
  if (operator === 'viettel') return { text: `*191*68*${pin}#` }
  // The buyer puts the package's name in.
  if (operator === 'vinaphone') return { text: `DK [tengoi] ${pin}`, smsTo: '1558' }
  if (operator === 'mobifone') return { text: `DK QT ${pin}`, smsTo: '999' }
  return undefined
}

/** Lets the buyer use a card on this phone. */
export async function topUpWithCard(card: CardToUse): Promise<void> {
  const syntax = syntaxOf(card)
  if (!syntax) return
  const { text, smsTo } = syntax
  // iOS dials nothing that holds "*" or "#": there the buyer pastes it.
  const isCopied = await copyText(text)
  const written = encodeURIComponent(text)
  // With "&", iOS finds the text as well.
  const isOpen = await launchUrl(smsTo ? `sms:${smsTo}?&body=${written}` : `tel:${written}`)
  if (!isOpen)
    showToast(`${isCopied ? 'Đã sao chép cú pháp' : 'Cú pháp'}: ${text}`, { status: 'information' })
}
