/*
 * Draws the card from the opened envelope: partner, amount, usage button, and whatever else the
 * answer contains. The data-part names tie it to openEnvelope, which finds elements by them: the
 * letter is scaled and grows, the text is measured for that, and the ornaments fade in. Renaming a
 * part here stops its motion without an error. The usage button reports to the parent, while the
 * other links are followed directly.
 */
import { HtmlView } from '@/common/ui/media/html-view'
import { ZVResourceImage } from '@/common/ui/media/zv-resource-image'
import { goToUrl } from '@/grocery/base/links/go-to-url'
import { GroceryPicture } from '@/grocery/base/ui/grocery-picture'
import { LiteHtml } from '@/grocery/base/ui/lite-html'
import { PictureButton } from './picture-button'
import { RedEnvelopePartnerAvatar } from './red-envelope-partner-avatar'
import type { RedEnvelopeButton } from './red-envelope-popup-entity'
import type { OpenedUsersEntity, RedEnvelopePopupPick } from './red-envelope-popup-pick'
import { Sparkles } from './sparkles'

interface RedEnvelopeContentProps {
  /**
   * Each line of openedData is also its React key, so the lines have to differ.
   */
  picked: RedEnvelopePopupPick
  /**
   * Gets the usage button itself, as it came in the answer.
   */
  onTapUsage: (button: RedEnvelopeButton) => void
  /**
   * Goes to the inner box and not to the section, so the ornaments, which lie beyond the box's
   * edges, stay independent of its look.
   */
  className: string
}

/** The card with what the buyer has received. */
export function RedEnvelopeContent({ picked, onTapUsage, className }: RedEnvelopeContentProps) {
  // The text box may shrink below its content and scroll, which makes the hidden height
  // measurable. A card 300 high with 120 hidden grows to 420, unless 612 or the window's height
  // less 132 is smaller. Its children must not shrink, or they would be squeezed instead of
  // overflowing.
  const { partner, envelopeInfo, usageButton, viewVoucherAction, openedData, openedUsers } = picked
  return (
    <section
      data-part="letter"
      aria-label="Lì xì"
      className="relative h-[calc(300*var(--unit))] w-[min(327*var(--unit),340px)] shrink-0"
    >
      <Sparkles part="ornament" places={aroundCard} size={40} />
      <div className={`${className} flex size-full flex-col px-12 pt-24 pb-16`}>
        <div
          data-part="text"
          className="flex min-h-0 flex-1 flex-col gap-24 overflow-y-auto overscroll-contain text-14 leading-18 text-muted *:shrink-0"
        >
          <div className="text-center">
            <div className="flex items-center justify-center gap-8">
              <RedEnvelopePartnerAvatar url={partner.avatar} size="32px" />
              <b className="text-ink">{partner.name}</b>
            </div>
            {partner.message && <p className="mt-4">{partner.message}</p>}
          </div>
          <div className="rounded-8 bg-white p-12 text-center">
            <strong className="text-[36px] leading-44 text-brand">{envelopeInfo.receivedAmountText}</strong>
            <p>{envelopeInfo.expirationDateText}</p>
            <p>{envelopeInfo.usageCondition}</p>
          </div>
          <PictureButton
            button={usageButton}
            onTap={onTapUsage}
            className="h-48 self-center font-bold text-white"
          />
          {viewVoucherAction.text && (
            <button
              type="button"
              onClick={() => void goToUrl(viewVoucherAction.action)}
              className="self-center font-bold text-brand"
            >
              <LiteHtml html={viewVoucherAction.text} />
            </button>
          )}
          {openedData.length > 0 && (
            <div className="flex flex-col gap-8">
              {openedData.map((line) => (
                <HtmlView key={line} html={line} onLinkTap={goToUrl} />
              ))}
            </div>
          )}
          {openedUsers.length > 0 && <OpenedUsers users={openedUsers} />}
        </div>
      </div>
      <div data-part="ornament" aria-hidden="true" className="pointer-events-none absolute inset-0">
        {coins.map(({ height, ...place }) => (
          <div key={height} className="absolute" style={place}>
            <ZVResourceImage image="img_coin" height={height} />
          </div>
        ))}
      </div>
    </section>
  )
}

/**
 * The position is a sufficient key because the rows keep no state here. A long name is cut off, so
 * that the amount keeps its room.
 */
const OpenedUsers = ({ users }: { users: readonly OpenedUsersEntity[] }) => (
  <ul className="divide-y divide-[#f6d075]">
    {users.map(({ avatar, name, receivedTime, receivedAmount }, place) => (
      <li
        // biome-ignore lint/suspicious/noArrayIndexKey: buyers may share a name
        key={place}
        className="flex gap-8 py-8 first:pt-0 last:pb-0"
      >
        <div className="size-44 shrink-0 overflow-hidden rounded-full">
          <GroceryPicture url={avatar} className="size-full" />
        </div>
        <div className="flex min-w-0 flex-1 flex-col justify-between">
          <b className="truncate text-ink">{name}</b>
          <span>{receivedTime}</span>
        </div>
        <span className="text-ink">{receivedAmount}</span>
      </li>
    ))}
  </ul>
)

/**
 * Each place names one horizontal and one vertical side; Sparkles gets them with the part name
 * under which they fade in.
 */
const aroundCard = [
  { left: 60, top: -24 },
  { right: -28, top: 86 },
  { right: -28, bottom: 80 },
  { left: 60, bottom: -32 },
  { left: -24, bottom: 56 },
  { left: -24, top: 56 },
]

/**
 * The height sizes the picture and is the React key, so no two may be equal; the rest becomes the
 * style. While the letter grows, a coin placed by top stays where it is, and the one placed by
 * bottom moves down with the lower edge.
 */
const coins = [
  { height: 32, right: -16, top: 64 },
  { height: 36, left: -20, top: 240 },
  { height: 42, right: -32, bottom: 12 },
]
