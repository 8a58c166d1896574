/*
 * Centres a picture above at most two lines of text, for places without content.
 */
import { ImageEx } from '@/common/ui/media/image-ex'

interface NoItemsProps {
  /**
   * Becomes the file name of a PNG in the event package.
   */
  picture?: 'shopping_bags' | 'live_streaming'
  children: string
}

/** Says that a tab has nothing to show. */
export const NoItems = ({ picture = 'shopping_bags', children }: NoItemsProps) => (
  <div className="flex flex-col items-center gap-16 px-16 py-64 text-center text-14 text-[#686868]">
    <ImageEx url={`assets/shop_home/${picture}.png`} packageName="event" className="size-92" />
    <p className="line-clamp-2">{children}</p>
  </div>
)
