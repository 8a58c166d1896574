/*
 * Shows the product's pictures in a square pager, with a counter, a badge and a share button on
 * top, and opens the full view on a tap. The two pagers are kept in step: the full view receives
 * the tapped place and the rectangle of this pager, and reports each change of page back. This
 * pager then jumps there, and the scroll that follows updates the counter through `onPageChanged`.
 */
import { memo, useRef, useState } from 'react'
import type { ProductDetail } from '@/grocery/base/goods/product-detail'
import { SharedLinkButton } from '@/grocery/base/share/shared-link-button'
import { BadgeLabel } from '@/grocery/base/ui/badge-label'
import { GroceryPicture } from '@/grocery/base/ui/grocery-picture'
import { rootNavigator } from '@/platform/navigation/navigator'
import type { PDBloc } from '../pd-bloc'
import { shareTracking } from '../pd-tracking'
import { ImagePager, type PagerHandle } from './image-pager'
import { ProductImageView } from './product-image-view'

interface DetailImageSliderProps {
  page: PDBloc
  detail: ProductDetail
}

/** The product's pictures, as wide as the screen. A tap shows them in full. */
export function DetailImageSlider({ page, detail }: DetailImageSliderProps) {
  const { id: productId, images, name, badgeBottom, metaData, sharedMission } = detail
  // Counts from 0, and the counter adds one: with five pictures, index 2 reads "3/5".
  const [index, setIndex] = useState(0)
  const pager = useRef<PagerHandle>(null)

  // The rectangle is measured at the tap, so it reflects how far the page is scrolled at that
  // moment.
  const open = (place: number) =>
    void rootNavigator.push(
      <ProductImageView
        page={page}
        initialIndex={place}
        from={pager.current?.element?.getBoundingClientRect()}
        onPageChanged={(shown) => pager.current?.jumpTo(shown)}
      />,
      { seeThrough: true, transition: 'fade', duration: 200, name: 'ProductImageView' },
    )

  return (
    <section aria-label="Hình ảnh sản phẩm" className="relative aspect-square bg-surface">
      <ImagePager ref={pager} images={images} onPageChanged={setIndex}>
        {(image, place) => (
          <Picture image={image} name={`${name}, ảnh ${place + 1}`} onTap={() => open(place)} />
        )}
      </ImagePager>
      {images.length > 0 && (
        <span className="absolute bottom-16 left-16 h-20 rounded-10 bg-surface px-8 text-11 leading-20 text-body">
          {index + 1}/{images.length}
        </span>
      )}
      {badgeBottom.text && (
        <span className="pointer-events-none absolute inset-x-64 bottom-16 flex justify-center">
          <BadgeLabel {...badgeBottom} backgroundColor={badgeBottom.bgColor} />
        </span>
      )}
      <div className="absolute right-16 bottom-16">
        <SharedLinkButton
          productId={productId}
          metaData={metaData}
          mission={sharedMission}
          {...shareTracking(page, detail)}
        />
      </div>
    </section>
  )
}

interface PictureProps {
  image: string
  name: string
  onTap: () => void
}

/**
 * `onTap` is a new function on every render, so the usual comparison would never match and each
 * change of the counter would render all pictures again. Leaving it out keeps an older handler in
 * use. That works because its place is fixed and `open` reaches the pager through a ref; a handler
 * that read changing state would see old values.
 */
const Picture = memo(
  function Picture({ image, name, onTap }: PictureProps) {
    return (
      <button type="button" onClick={onTap} className="block size-full">
        <GroceryPicture url={image} alt={name} fit="cover" className="aspect-square w-full" />
      </button>
    )
  },
  (one, other) => one.image === other.image && one.name === other.name,
)
