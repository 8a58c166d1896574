/*
 * Draws the card at the top of the pack page: badge, name, receipt lines and the price per
 * receipt, on a ground made from headerBackgroundColors. The price is rendered as HTML, the name
 * as plain text cut after two lines.
 */
import { Divider } from '@/common/ui/kit/divider'
import { HtmlView } from '@/common/ui/media/html-view'
import { toGradient } from '@/grocery/base/goods/to-color'
import { goToUrl } from '@/grocery/base/links/go-to-url'
import type { EconomyPackDetail } from '../economy-pack-detail'
import { ReceiptInfos } from '../parts/receipt-infos'
import { SavingBadge } from '../parts/saving-badge'

/** What the pack is, on the colours of its campaign. */
export function EconomyPackHeaderCard({ pack }: { pack: EconomyPackDetail }) {
  const { name, receiptInfos, deliveryHistory, pricePerReceipt, headerBackgroundColors } = pack
  const { text, deepLink } = deliveryHistory
  // The history link needs both its text and its deepLink. It stands inside the block of receipt
  // lines, so a pack with no lines shows no link either. Its negative margin cancels its padding,
  // which widens the tap area without moving the layout.
  return (
    <div className="p-16" style={{ background: toGradient(headerBackgroundColors) }}>
      <article className="rounded-8 bg-white p-16">
        <SavingBadge {...pack} />
        <h2 className="line-clamp-2 text-18 leading-24 font-bold">{name}</h2>
        {receiptInfos.length > 0 && (
          <div className="mt-8 flex items-start gap-8">
            <div className="min-w-0 grow">
              <ReceiptInfos lines={receiptInfos} />
            </div>
            {text && deepLink && (
              <button
                type="button"
                onClick={() => void goToUrl(deepLink)}
                className="-m-8 shrink-0 p-8 text-info"
              >
                {text}
              </button>
            )}
          </div>
        )}
        <div className="my-12">
          <Divider />
        </div>
        <HtmlView html={pricePerReceipt} />
      </article>
    </div>
  )
}

/** One colour fills the ground, more run into each other from the top. */
