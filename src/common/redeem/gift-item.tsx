/*
 * Draws one gift as a ticket whose parts depend on the gift's type. The type picks the picture,
 * what the button does and whether a link to the conditions stands beside the title. The callbacks
 * come from the caller, and a part whose callback is absent is left out.
 */
import { hexToColor } from '@/common/ui/kit/hex-to-color'
import { CodeLabels, CodeTicket, DetailsLink, ExpiryDate } from './code-ticket'
import { type GiftCode, getType } from './gift-code'

interface GiftItemProps {
  gift: GiftCode
  /** Uses the gift; without it the ticket has no button. */
  onApply?: () => void
  /** Shows the conditions. */
  onRule?: () => void
  isNew?: boolean
}

/** A gift as a ticket. */
export function GiftItem({ gift, onApply, onRule, isNew = false }: GiftItemProps) {
  const { title, content, txtColor, btnText = '', bgImage } = gift
  // A missing or unknown type counts as a game here, so such a gift shows its bgImage and its
  // button runs onApply.
  const type = getType(gift)
  // A gift code is used elsewhere: its button shows how.
  const act = type === 'giftcode' ? onRule : onApply
  // Gift codes get no link because their button already opens the conditions. The link sits in the
  // title's row, so a gift without a title shows none.
  const hasDetails = onRule && (type === 'voucher' || type === 'cashback')
  return (
    <CodeTicket
      isNew={isNew}
      picture={type === 'game' ? bgImage : undefined}
      stub={
        act && (
          <button
            type="button"
            onClick={act}
            className="h-32 w-82 truncate rounded-4 bg-line px-4 text-12 font-bold active:brightness-92"
          >
            {btnText}
          </button>
        )
      }
    >
      {title && (
        <div className="mb-4 flex items-center gap-8">
          <p className="min-w-0 grow truncate text-14 font-bold">{title}</p>
          {hasDetails && <DetailsLink onTap={onRule} />}
        </div>
      )}
      {content && (
        <h3
          className="mb-8 line-clamp-2 text-14 leading-[1.6] font-bold"
          style={{ color: hexToColor(txtColor?.replaceAll('0x', ''), 'inherit') }}
        >
          {content}
        </h3>
      )}
      <ExpiryDate {...gift} />
      <CodeLabels {...gift} />
    </CodeTicket>
  )
}
