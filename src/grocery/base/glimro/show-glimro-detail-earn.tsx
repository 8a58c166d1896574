/*
 * Opens a bottom sheet that lists products with the points they earn, followed by the total, a
 * note in HTML and a button that closes the sheet. The data comes in whole as a `GlimroInfo`, so
 * nothing is loaded here. The list starts cut to what the window's height allows, and one piece of
 * state switches between that cut and the full list.
 */
import { useState } from 'react'
import { WideButton } from '@/common/ui/kit/buttons'
import { ExpandableList } from '@/common/ui/kit/expandable-list'
import { HtmlView } from '@/common/ui/media/html-view'
import { useClose } from '@/platform/navigation/use-route'
import { GroceryPicture } from '../ui/grocery-picture'
import { MoreToggle } from '../ui/more-toggle'
import { SheetHeading } from '../ui/sheet-heading'
import { showOGBottomSheet } from '../ui/show-og-bottom-sheet'
import { GlimroBadge } from './glimro-badge'
import type { GlimroInfo, GlimroProduct } from './glimro-info'

export const showGlimroDetailEarn = (glimro: GlimroInfo) =>
  showOGBottomSheet(<GlimroDetailEarnPage glimro={glimro} />, { label: titleOf(glimro) })

/**
 * Serves both the sheet's label and its visible heading, so the two can't differ when the server
 * sends no title and the fallback steps in.
 */
const titleOf = ({ titleEarnGlimro }: GlimroInfo) => titleEarnGlimro || 'Chi tiết điểm Glimro'

/** The points that the order earns, and with which products. */
export function GlimroDetailEarnPage({ glimro }: { glimro: GlimroInfo }) {
  const close = useClose()
  // Lives in the page, so a newly opened sheet starts with the short list again.
  const [isExpanded, setIsExpanded] = useState(false)
  const { glimroProducts: products, titleGlimroEarn, totalGlimroEarn, totalGlimroEarnString } = glimro
  // How many products show before expanding: at least 4 on a low window, and no more than there
  // are. A window 800 high gives (768 - 370) / 64 = 6.2, so 6 of 10 products show, with the toggle
  // below. With 3 products the result is 3, which equals the length, so the toggle is left out.
  // The 0.96 matches the section's height of 96dvh; change both together.
  const fitting = Math.min(Math.max(Math.floor((window.innerHeight * 0.96 - 370) / 64), 4), products.length)
  return (
    <section className="flex h-[96dvh] min-h-0 flex-col">
      <SheetHeading title={titleOf(glimro)} showBottomBorder />
      <div className="min-h-0 grow overflow-y-auto overscroll-contain py-8">
        <ul className="divide-y divide-line">
          {products.slice(0, isExpanded ? undefined : fitting).map((product, place) => (
            // biome-ignore lint/suspicious/noArrayIndexKey: the products have no ids, and their order stays
            <Product key={place} product={product} />
          ))}
        </ul>
        {fitting < products.length && (
          <MoreToggle isExpanded={isExpanded} onToggle={() => setIsExpanded(!isExpanded)} />
        )}
        <div className="mx-16 mt-8 flex justify-between gap-8 border-t border-line py-16">
          <strong>{titleGlimroEarn || 'Số Glimro sau khi đơn hàng hoàn tất'}</strong>
          <GlimroBadge text={totalGlimroEarnString || String(totalGlimroEarn)} />
        </div>
        <HtmlView
          html={glimro.infoGlimroEarnHtml}
          className="mx-16 rounded-8 bg-info-tint p-12 text-body [&_ul]:list-disc [&_ul]:pl-16"
        />
      </div>
      <div className="shrink-0 border-t border-line px-16 py-8">
        <WideButton label="Đã hiểu" onTap={() => close()} />
      </div>
    </section>
  )
}

/**
 * One row of the list. The sourcing title shows only along with its products, as the expandable
 * part is left out when there are none. A quantity of 2 reads "x2", while 0 gives an empty text
 * instead of "x0".
 */
function Product({ product }: { product: GlimroProduct }) {
  const { title, products } = product.clientSourcingInfo
  return (
    <li className="px-16 py-12">
      <div className="flex gap-8">
        <GroceryPicture
          url={product.productImage}
          alt=""
          width={48}
          height={48}
          fit="cover"
          className="rounded-4"
        />
        <div className="min-w-0 grow">
          <p className="truncate">{product.productName}</p>
          <HtmlView html={product.totalPriceHtml} className="mt-4" />
        </div>
        <HtmlView html={product.glimroHtml} className="shrink-0 text-right" />
      </div>
      {products.length > 0 && (
        <ExpandableList
          isExpanded={false}
          arrow={{ side: 'left', offset: 16 }}
          title={title}
          items={products.map(({ productName, quantity, price }) => ({
            name: productName,
            price,
            originalPrice: '',
            quantityText: quantity ? `x${quantity}` : '',
            badges: [],
            isDisabled: false,
          }))}
        />
      )}
    </li>
  )
}
