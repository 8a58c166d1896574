/*
 * Lays out the card that the lists of packs on sale and of bought packs share. The real button
 * wraps just the name, and its ::after is stretched over the article, so the card can be tapped
 * anywhere while the button is still named after the pack. That needs the article to be the
 * nearest positioned ancestor: "relative" on the heading or the button would shrink the area. The
 * content ignores the pointer so that taps reach the button, and the overlay comes last to lie on
 * top.
 */
import type { ReactNode } from 'react'
import { HtmlView } from '@/common/ui/media/html-view'
import type { EconomyPackEntity } from '../economy-pack-entity'
import { EconomyPackProductsInfo } from '../parts/economy-pack-products-info'
import { ReceiptInfos } from '../parts/receipt-infos'
import { SavingBadge } from '../parts/saving-badge'

interface PackCardProps {
  pack: EconomyPackEntity
  /** Behind the name. */
  note: ReactNode
  /** Without it the card can't be tapped. */
  onTap?: (() => void) | undefined
  /** All below the name steps back. */
  isContentDimmed?: boolean
  /** Lies over the card. */
  overlay?: ReactNode
}

/** A pack in a list: all of it can be tapped. */
export const PackCard = ({ pack, note, onTap, isContentDimmed = false, overlay }: PackCardProps) => {
  const { name, receiptInfos, productImages, productText, pricePerReceipt } = pack
  return (
    <article className="relative rounded-8 border border-line bg-white p-12">
      <SavingBadge {...pack} />
      <div className="flex items-center gap-8">
        <h3 className="flex min-w-0 grow text-16 leading-22 font-bold">
          <button
            type="button"
            disabled={!onTap}
            onClick={onTap}
            className="truncate after:absolute after:inset-0 after:rounded-8"
          >
            {name}
          </button>
        </h3>
        {note}
      </div>
      <div className={`pointer-events-none mt-8 flex flex-col gap-12 ${isContentDimmed ? 'opacity-30' : ''}`}>
        {receiptInfos.length > 0 && <ReceiptInfos lines={receiptInfos} />}
        <EconomyPackProductsInfo images={productImages} text={productText} />
        {pricePerReceipt && <HtmlView html={pricePerReceipt} />}
      </div>
      {overlay}
    </article>
  )
}
