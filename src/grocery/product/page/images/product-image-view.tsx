/*
 * Lays the pictures over a black ground, with the close button above and the payment bar below.
 * The pager tells which picture is current, and that goes both to the counter here and to the page
 * below. Each picture reports taps, slides and closing: a tap hides or shows the controls, a slide
 * fades the ground and hides them for its duration, and closing ends the view.
 */
import { type ReactNode, useEffect, useLayoutEffect, useRef, useState } from 'react'
import { CloseButton } from '@/common/ui/kit/close-button'
import { precacheImages } from '@/grocery/base/resources/precache-images'
import { ImagePlaceHolder } from '@/grocery/base/ui/grocery-picture'
import { useClose } from '@/platform/navigation/use-route'
import { useBloc } from '@/platform/state/use-bloc'
import { DetailBottomPayment } from '../payment/detail-bottom-payment'
import type { PDBloc } from '../pd-bloc'
import { ImagePager } from './image-pager'
import { ZoomablePicture } from './zoomable-picture'

interface ProductImageViewProps {
  page: PDBloc
  initialIndex: number
  /** Where the picture stands on the page below: it comes from there. */
  from: DOMRect | undefined
  onPageChanged: (place: number) => void
}

/** A product's pictures over the whole screen, to look at closely. It can be bought from here, too. */
export function ProductImageView({ page, initialIndex, from, onPageChanged }: ProductImageViewProps) {
  // Taken from the bloc, so the view follows its state; without a detail the list is empty and the
  // counter is left out.
  const images = useBloc(page, { select: ({ detail }) => detail?.images ?? [] })
  const [currentPage, setCurrentPage] = useState(initialIndex)
  const [isImageOnly, setIsImageOnly] = useState(false)
  // Besides hiding the controls, this lifts the pager's clipping, which would cut off a picture
  // that is slid beyond the row.
  const [isSliding, setIsSliding] = useState(false)
  const ground = useRef<HTMLDivElement>(null)
  const place = useRef<HTMLDivElement>(null)
  const close = useClose()

  useEffect(() => {
    // At either end one neighbour doesn't exist: for index 0, `images[-1]` is `undefined` and is
    // filtered out below.
    const neighbours = [images[initialIndex - 1], images[initialIndex + 1]]
    void precacheImages(neighbours.filter((image) => image !== undefined))
  }, [images, initialIndex])

  // biome-ignore lint/correctness/useExhaustiveDependencies: only when it opens
  useLayoutEffect(() => {
    const to = place.current?.getBoundingClientRect()
    if (!to || !from) return
    // The distance between the two middles. If the picture's middle was at 290 and is now at 350,
    // the shift is -60: it starts 60 pixels higher and glides down. A layout effect sets this up
    // before the first paint, so the picture doesn't flash at its final place.
    const shift = from.top + from.height / 2 - (to.top + to.height / 2)
    place.current?.animate([{ transform: `translateY(${shift}px)` }, { transform: 'none' }], {
      duration: 200,
      easing: 'ease-out',
    })
  }, [])

  const slide = (share: number) => {
    setIsSliding(share > 0)
    // Written straight to the element, since a slide reports on every move. The state above
    // changes only when a slide begins or ends, so the moves between don't render the view anew.
    if (ground.current) ground.current.style.opacity = String(1 - share)
  }
  const isInfoHidden = isImageOnly || isSliding
  return (
    <section aria-label="Xem ảnh sản phẩm" className="relative size-full overflow-hidden">
      <div ref={ground} className="absolute inset-0 bg-black" />
      <div
        ref={place}
        className="absolute inset-x-0 top-[calc(44px+env(safe-area-inset-top))] bottom-[calc(143px+env(safe-area-inset-bottom))]"
      >
        <ImagePager
          images={images}
          initialIndex={initialIndex}
          onPageChanged={(shown) => {
            // Makes the picture that was left no longer current, which sets it back to its normal
            // size.
            setCurrentPage(shown)
            onPageChanged(shown)
          }}
          className={isSliding ? 'overflow-visible!' : ''}
        >
          {(image, index) => (
            <ZoomablePicture
              url={image}
              alt={`Ảnh ${index + 1}`}
              placeholder={<ImagePlaceHolder />}
              isCurrent={index === currentPage}
              onTap={() => setIsImageOnly(!isImageOnly)}
              onSlide={slide}
              onClose={() => close()}
            />
          )}
        </ImagePager>
      </div>
      <Info isHidden={isInfoHidden} className="top-0 left-0 pt-[env(safe-area-inset-top)]">
        <CloseButton className="mx-16 my-10 text-white drop-shadow-[0_0_4px_rgb(0_0_0/54%)]" />
      </Info>
      <Info isHidden={isInfoHidden} className="inset-x-0 bottom-0">
        {images.length > 0 && (
          <span className="mb-16 ml-16 inline-block h-20 rounded-10 bg-surface px-8 text-11 leading-20 text-body">
            {currentPage + 1}/{images.length}
          </span>
        )}
        <DetailBottomPayment page={page} />
      </Info>
    </section>
  )
}

interface InfoProps {
  /**
   * Also makes the part `inert`, because something merely transparent would still take taps and
   * focus.
   */
  isHidden: boolean
  className: string
  children: ReactNode
}

/** Steps back while the buyer looks at the picture alone. */
const Info = ({ isHidden, className, children }: InfoProps) => (
  <div
    inert={isHidden}
    className={`absolute transition-opacity duration-150 ${isHidden ? 'opacity-0' : ''} ${className}`}
  >
    {children}
  </div>
)
