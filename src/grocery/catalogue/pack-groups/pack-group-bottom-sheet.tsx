/*
 * Shows a collection of packs in a sheet as high as the screen, to be dragged shut. The link's
 * parameters choose the collection; a cubit owned by the sheet asks for its pages and also
 * provides the title and description. The heading and description stay in place while the products
 * scroll below them.
 */
import { useRef } from 'react'
import { useDragShut } from '@/common/ui/popup/use-drag-shut'
import { Scroller } from '@/common/ui/scroll/scroller'
import type { ArgumentsOf } from '@/grocery/base/grocery-pages'
import { ProductCollection } from '@/grocery/base/listing-sheets/product-collection'
import { ProductCollectionCubit } from '@/grocery/base/listing-sheets/product-collection-cubit'
import { SheetHeading } from '@/grocery/base/ui/sheet-heading'
import { readText } from '@/platform/json/readers'
import { useBloc, useOwnBloc } from '@/platform/state/use-bloc'
import { fetchPackGroup } from './fetch-pack-group'

/** The packs of a product, to be bought without leaving the page below. */
export default function PackGroupBottomSheet({ parameters }: ArgumentsOf<'PackGroupBottomSheet'>) {
  // Ties the drag gesture to the section, so both must use this same ref.
  const sheet = useRef<HTMLElement>(null)
  const collection = useOwnBloc(
    () =>
      new ProductCollectionCubit({
        sourcePageId: readText(parameters.source_page_id),
        tag: 'PackGroupBottomSheet',
        // The parameters stay the same for each page; only the page and cursor come from the
        // cubit's request.
        fetch: (request) => fetchPackGroup(parameters, request),
      }),
  )
  // Both may be empty, as before the first answer: the sheet is then labelled 'Mua chung' and the
  // paragraph is left out.
  const { title, description } = useBloc(collection)
  useDragShut(sheet, true)

  return (
    <section
      ref={sheet}
      aria-label={title || 'Mua chung'}
      className="mt-[env(safe-area-inset-top)] flex h-dvh min-h-0 flex-col rounded-t-8 bg-white pt-16 pb-[env(safe-area-inset-bottom)]"
    >
      <SheetHeading title={title} showBottomBorder />
      {description && <p className="mx-16 mt-16 mb-8 line-clamp-2 shrink-0 text-body">{description}</p>}
      <div className="min-h-0 grow">
        <Scroller>
          <ProductCollection collection={collection} />
        </Scroller>
      </div>
    </section>
  )
}
