/*
 * Draws one day of the check-in row as a single button: the gift card, a piece of the progress
 * line and the day's label. The same gift record drives all three parts through isCurrent,
 * isReceived and isSpecial, and a tap hands that record back to the owner. No state is kept here,
 * so a check-in shows once the owner passes a changed gift.
 */
import { GroceryPicture } from '@/grocery/base/ui/grocery-picture'
import { type DailyCheckInGiftItem, isSpecial } from './daily-check-in-board-entity'

interface DailyGiftItemProps {
  gift: DailyCheckInGiftItem
  isFirst: boolean
  isLast: boolean
  /**
   * Gets the whole gift, and only from a tappable day, since a disabled button fires no click.
   */
  onPressed: (gift: DailyCheckInGiftItem) => void
}

/** One day: its gift, its part of the line that joins the days, and its name. */
export function DailyGiftItem({ gift, isFirst, isLast, onPressed }: DailyGiftItemProps) {
  const { isCurrent, isReceived, label } = gift
  // Today can be tapped until its gift is received, while a special gift can be tapped on any day,
  // before and after it is received.
  const isTappable = (isCurrent && !isReceived) || isSpecial(gift)
  return (
    <button
      type="button"
      disabled={!isTappable}
      aria-current={isCurrent && 'date'}
      onClick={() => onPressed(gift)}
      className="block w-full text-center"
    >
      <GiftItemCard gift={gift} />
      <ProgressBar {...{ gift, isFirst, isLast }} />
      <span
        className={`block truncate text-12 leading-14 font-bold ${isCurrent ? 'text-[#3aaa35]' : 'text-body'}`}
      >
        {label}
      </span>
    </button>
  )
}

/**
 * Built of spans because it stands inside a button. The line above the picture keeps its height
 * when it has no text, so the cards of special and ordinary days line up.
 */
function GiftItemCard({ gift }: { gift: DailyCheckInGiftItem }) {
  const { isCurrent, isReceived, giftImage, backgroundImage, value } = gift
  return (
    <span
      className={`relative isolate mx-2 block overflow-hidden rounded-8 border bg-surface pt-6 pb-10 ${isCurrent ? 'border-success' : 'border-transparent'}`}
    >
      {backgroundImage && (
        <GroceryPicture
          url={backgroundImage}
          fit="fill"
          className="absolute inset-0 -z-1 size-full"
          placeholder={null}
        />
      )}
      <span className="block h-14 text-11 leading-14 tracking-[0.4px] whitespace-nowrap text-body">
        {isSpecial(gift) && !isReceived && 'Lên đến'}
      </span>
      <GroceryPicture url={giftImage} className="mx-auto aspect-square w-[calc(100%-24px)]" />
      <span
        className={`block px-2 text-14 leading-18 font-bold whitespace-nowrap ${isCurrent ? 'text-success' : 'text-body'}`}
      >
        +{value}
      </span>
    </span>
  )
}

/** Green as far as the buyer has come, with a ring on today. */
function ProgressBar({ gift, isFirst, isLast }: Omit<DailyGiftItemProps, 'onPressed'>) {
  const { isCurrent, isReceived } = gift
  const isReached = isReceived || isCurrent
  // A received past day is all green and a coming day all pale. Today has both halves with the
  // ring between them, but a special gift received today drops the pale half, so its line is full
  // and the ring moves to the right end.
  const isPending = !isReceived || (isCurrent && !isSpecial(gift))
  return (
    <span
      // The parts overlap, or a hair of white would show between them.
      className={`relative my-6 flex h-8 items-center gap-2 ${isFirst ? 'ml-2' : '-ml-1'} ${isLast ? 'mr-2' : '-mr-1'}`}
    >
      {isReached && <span className={`h-4 grow bg-[#3aaa35] ${isFirst ? 'rounded-l-full' : ''}`} />}
      {isPending && <span className={`h-4 grow bg-[#bbf3b9] ${isLast ? 'rounded-r-full' : ''}`} />}
      {isCurrent && (
        <span
          className={`absolute size-8 rounded-full border-[1.5px] border-success bg-white ${isPending ? 'left-1/2 -translate-x-1/2' : 'right-0'}`}
        />
      )}
    </span>
  )
}
