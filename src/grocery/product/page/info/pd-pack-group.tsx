/*
 * Shows the packs as a row of chips that scrolls sideways, with the current product's chip marked
 * and brought into view. A tap on another chip opens that pack's link with this page's origin
 * attached, and then closes this page once it is no longer on top.
 */
import { useEffect, useRef } from 'react'
import { HtmlView } from '@/common/ui/media/html-view'
import type { PackGroupDetailInfo, PackProduct } from '@/grocery/base/goods/product-detail'
import type { ArgumentsOf } from '@/grocery/base/grocery-pages'
import { goToUrl } from '@/grocery/base/links/go-to-url'
import { useNavigator, useRoute } from '@/platform/navigation/use-route'

interface PDPackGroupProps {
  packGroup: PackGroupDetailInfo
  /**
   * Compared with the productId of each pack. If none matches, no chip is marked and the row stays
   * unscrolled.
   */
  selectedProductId: string
  /** Where this page was opened from: the way back from the other pack leads there, too. */
  source: ArgumentsOf<'ogProductDetail'>
}

/** The product's packs, each a product of its own: another one takes this page's place. */
export function PDPackGroup({ packGroup, selectedProductId, source }: PDPackGroupProps) {
  const row = useRef<HTMLUListElement>(null)
  const navigator = useNavigator()
  const route = useRoute()

  // Runs once after the first drawing, when the chips are in the document and can be measured.
  // Later changes don't move the row under the buyer's finger.
  useEffect(() => {
    const chip = row.current?.querySelector<HTMLElement>('[aria-current]')
    // The list is positioned, so offsetLeft counts from its own edge. A chip at 140 scrolls the
    // row to 132 and keeps 8 free before it. The first chip, at 16, gives 8 and falls short of the
    // 16 needed to scroll, and a missing chip gives -8.
    const place = (chip?.offsetLeft ?? 0) - 8
    if (place >= 16) row.current?.scrollTo({ left: place, behavior: 'smooth' })
  }, [])

  const open = ({ deeplink }: PackProduct) => {
    const { sourcePageId = '', isFromDeeplink = false, isFromLivestream = false } = source
    void goToUrl(deeplink, {
      source_page_id: sourcePageId,
      is_from_deeplink: isFromDeeplink,
      is_from_livestream: isFromLivestream,
    })
    // The link above isn't awaited, so this looks at the stack straight after the call. If nothing
    // has come on top of this page by then, it stays open.
    if (!navigator.isTop(route)) navigator.close(route)
  }
  return (
    <section className="pt-16">
      <h2 className="px-16 font-bold text-body">{packGroup.label}</h2>
      <ul
        ref={row}
        className="relative mt-8 flex h-44 gap-8 overflow-x-auto px-16 [scrollbar-width:none] [&::-webkit-scrollbar]:hidden"
      >
        {packGroup.packGroupProducts.map((pack) => (
          <li key={pack.productId} className="shrink-0">
            <ItemPDPackGroup
              pack={pack}
              isSelected={pack.productId === selectedProductId}
              onTap={() => open(pack)}
            />
          </li>
        ))}
      </ul>
    </section>
  )
}

interface ItemPDPackGroupProps {
  pack: PackProduct
  isSelected: boolean
  onTap: () => void
}

/**
 * The attribute must be undefined, not false, for the other chips: React would write
 * aria-current="false", and the row's search for [aria-current] would stop at the first chip. A
 * tap on the selected chip is dropped, so the page doesn't open itself again.
 */
const ItemPDPackGroup = ({ pack: { name, savingMessage }, isSelected, onTap }: ItemPDPackGroupProps) => (
  <button
    type="button"
    aria-current={isSelected || undefined}
    onClick={() => !isSelected && onTap()}
    className={`flex h-full max-w-240 flex-col items-center justify-center gap-2 rounded-4 border bg-white px-8 py-4 leading-16 text-ink ${isSelected ? 'border-brand' : 'border-line-strong'}`}
  >
    <HtmlView html={name} className="max-w-full truncate" />
    {savingMessage && <HtmlView html={savingMessage} className="max-w-full truncate" />}
  </button>
)
