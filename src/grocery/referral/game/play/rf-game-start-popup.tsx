/*
 * Draws the opening card of the game and the hint beneath it, and keeps no state of its own. The
 * card's texts, pictures and action come in through card, while isSkip and onSkipChanged leave the
 * tick of the checkbox with the parent, so a change shows once the parent passes the new value
 * back. Description, button, checkbox and hint are each left out when the field that they depend
 * on is empty. A tap on the button goes out through onFollow.
 */
import { HtmlView } from '@/common/ui/media/html-view'
import { ZVResourceImage } from '@/common/ui/media/zv-resource-image'
import { GroceryPicture } from '@/grocery/base/ui/grocery-picture'
import { linkOf } from '../game-records'
import { ReferralGameButton } from '../referral-game-button'
import { Shaking } from '../shaking'
import { GameCard, Prize } from './game-card'
import type { RFGamePopup } from './play-popup'

interface RFGameStartPopupProps {
  card: RFGamePopup
  isSkip: boolean
  /**
   * Gets the new state of the checkbox, not a wish to toggle it, so the parent can store the value
   * as it comes.
   */
  onSkipChanged: (isSkip: boolean) => void
  onFollow: (link: string) => void
}

/** What can be won, and how. */
export function RFGameStartPopup({ card, isSkip, onSkipChanged, onFollow }: RFGameStartPopupProps) {
  // May yield nothing to follow. The button depends on the label alone, so a card with a label and
  // no link still shows it, and the check in onTap then keeps onFollow from being called without a
  // link.
  const link = linkOf(card.action)
  return (
    <>
      <GameCard background={card.background} className="mx-35 max-[350px]:mx-8 mt-32 aspect-306/329">
        <HtmlView html={card.title} className="text-16 leading-22 font-bold" />
        <Prize value={card.value} unit={card.unit} className="text-[80px]" />
        {card.description && <HtmlView html={card.description} className="mt-24 mb-15" />}
        {card.action.label && (
          <div className="mt-4">
            <ReferralGameButton label={card.action.label} onTap={() => link && onFollow(link)} />
          </div>
        )}
        {card.skipCheckbox.text && (
          <label className="mt-24 flex max-w-full items-center gap-8 text-[#f4a66e]">
            <input
              type="checkbox"
              checked={isSkip}
              onChange={({ target }) => onSkipChanged(target.checked)}
              className="peer sr-only"
            />
            <svg
              viewBox="0 0 14 14"
              aria-hidden="true"
              className="size-14 shrink-0 rounded-2 border-2 border-current *:invisible peer-checked:*:visible"
            >
              <path d="M2 7l3.5 3.5L12 3.5" fill="none" stroke="currentColor" strokeWidth="2.5" />
            </svg>
            <span className="truncate">{card.skipCheckbox.text}</span>
          </label>
        )}
      </GameCard>
      {card.guidelineImage && (
        <div className="mt-37 flex flex-col items-center gap-12 text-white">
          <Shaking>
            <GroceryPicture
              url={card.guidelineImage}
              width={64}
              height={64}
              placeholder={<ZVResourceImage image="icon_logo_zorvo" width={64} height={64} />}
            />
          </Shaking>
          <p>{card.guidelineText}</p>
        </div>
      )}
    </>
  )
}
