/*
 * Shows one reason of a claim as a heading, followed by its products, photos and details, and
 * leaves out each of these parts when it is empty. Everything comes from the group passed in,
 * except whether the product list is expanded, which the list itself remembers.
 */
import { useState } from 'react'
import { FramedImage } from '@/common/ui/kit/framed-image'
import { KeyboardArrowIcon } from '@/common/ui/kit/keyboard-arrow-icon'
import type { ClaimGroup } from './claim-group'
import { EvidenceStrip } from './evidence-strip'

/** A reason of a claim with its products, photos and words, to be read. */
export const ClaimGroupView = ({
  group: { reason, products, evidences, detail },
}: {
  /**
   * Asks for just the members it draws, so a caller without a `reasonId` can use it as well.
   */
  group: Pick<ClaimGroup, 'reason' | 'products' | 'evidences' | 'detail'>
}) => (
  <section className="flex flex-col gap-16 p-16 text-14 text-body">
    <h2 className="border-b border-line pb-16 text-16 font-medium text-ink">{reason}</h2>
    {products.length > 0 && (
      <div>
        <h3 className="mb-12">Sản phẩm bị ảnh hưởng</h3>
        <Products products={products} />
      </div>
    )}
    {evidences.length > 0 && (
      <div>
        <h3 className="mb-12">Hình ảnh</h3>
        <EvidenceStrip evidences={evidences} />
      </div>
    )}
    {detail && (
      <div>
        <h3 className="mb-8">Thông tin chi tiết</h3>
        <p className="whitespace-pre-line text-ink wrap-anywhere">{detail}</p>
      </div>
    )}
  </section>
)

/**
 * Five products show the first two and a button offering 3 more; with two or fewer the slice
 * already holds them all, and there is no button. Each group has its own list, so expanding one
 * leaves the others as they are.
 */
function Products({ products }: Pick<ClaimGroup, 'products'>) {
  const [isExpanded, setIsExpanded] = useState(false)
  // Keys by place hold up here because expanding only adds rows after the first two and collapsing
  // only removes those, so no row changes its place.
  return (
    <div className="rounded-4 border border-line">
      <ul className="flex flex-col gap-12 p-12">
        {(isExpanded ? products : products.slice(0, few)).map(({ name, imageUrl, quantity }, place) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: a product may have been claimed twice
          <li key={place} className="flex gap-12">
            <span className="size-40 shrink-0 overflow-hidden rounded-4">
              <FramedImage ratio="ZvdsImage11" sizeWidth={40} imageUrl={imageUrl} />
            </span>
            <div className="min-w-0 grow">
              <p className="truncate">{name}</p>
              <b>x{quantity}</b>
            </div>
          </li>
        ))}
      </ul>
      {products.length > few && (
        <button
          type="button"
          aria-expanded={isExpanded}
          onClick={() => setIsExpanded(!isExpanded)}
          className="flex w-full items-center justify-center gap-4 border-t border-line py-8 text-muted"
        >
          {isExpanded ? 'Thu gọn' : `Xem thêm ${products.length - few} sản phẩm`}
          <KeyboardArrowIcon isUp={isExpanded} size={16} />
        </button>
      )}
    </div>
  )
}

/** Shown before the buyer asks for all. */
const few = 2
