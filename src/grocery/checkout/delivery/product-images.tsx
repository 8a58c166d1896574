import { useState } from 'react'
import { GroceryPicture } from '@/grocery/base/ui/grocery-picture'

/** The pictures of a product, one as wide as the screen. */
export function ProductImages({ images }: { images: readonly string[] }) {
  const [shown, setShown] = useState(0)
  return (
    <div className="relative">
      <ul
        onScroll={({ currentTarget: { scrollLeft, clientWidth } }) =>
          setShown(Math.round(scrollLeft / clientWidth))
        }
        className="flex aspect-square snap-x snap-mandatory overflow-x-auto overscroll-x-contain [scrollbar-width:none]"
      >
        {images.map((image, place) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: nothing keeps a picture from coming twice
          <li key={place} className="w-full shrink-0 snap-center snap-always">
            <GroceryPicture url={image} alt="" width="100%" height="100%" fit="cover" />
          </li>
        ))}
      </ul>
      {images.length > 0 && (
        <span className="absolute bottom-16 left-16 rounded-4 bg-line px-8 text-12 leading-20 text-body">
          {shown + 1}/{images.length}
        </span>
      )}
    </div>
  )
}
