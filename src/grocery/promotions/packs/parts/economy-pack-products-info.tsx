/*
 * Shows small pictures of a pack's products beside a text of at most two lines. Without images the
 * list is left out and the text takes the whole width.
 */
import { GroceryPicture } from '@/grocery/base/ui/grocery-picture'

interface EconomyPackProductsInfoProps {
  images: readonly string[]
  text: string
}

/** The first products of a pack, and what they are in words. */
export const EconomyPackProductsInfo = ({ images, text }: EconomyPackProductsInfoProps) => (
  <div className="flex items-center gap-8 rounded-8 border border-line p-8">
    {images.length > 0 && (
      <ul className="flex shrink-0 gap-4">
        {images.slice(0, mostImages).map((image, place) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: a pack may hold a product twice
          <li key={place} className="relative overflow-hidden rounded-4">
            <GroceryPicture url={image} width={48} height={48} fit="contain" />
            {place === mostImages - 1 && images.length > mostImages && (
              <span className="absolute inset-0 flex items-center justify-center bg-muted/40 font-bold text-white">
                +{images.length - mostImages}
              </span>
            )}
          </li>
        ))}
      </ul>
    )}
    <p className="line-clamp-2 min-w-0 grow text-12 leading-16 text-body">{text}</p>
  </div>
)

/**
 * With five images, three are drawn and the third is covered by "+2", the number not drawn; with
 * three there is no count. It is read while rendering, after the module has run, so it may stand
 * below its use.
 */
const mostImages = 3
