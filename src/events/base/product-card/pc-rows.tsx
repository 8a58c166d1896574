import { EmojiText } from '@/common/ui/kit/emoji-text'

/** A product's name on two lines, after its badge. */
export const PCNameProduct = ({
  height,
  name,
  badgeImage,
}: {
  height: number
  name: string
  badgeImage?: string | undefined
}) => (
  <div className="overflow-hidden" style={{ height }}>
    <EmojiText text={name} image={badgeImage} imageWidth={44} />
  </div>
)

export const PCPrice = ({ text }: { text: string }) => (
  <p className="truncate text-16 leading-22 font-medium text-ink">{text}</p>
)

interface PCPriceOldProps {
  price: string
  /** Such as "-15%". */
  discount: string
}

/** What a product cost before, and by how much it is cheaper; it keeps its height without either. */
export const PCPriceOld = ({ price, discount }: PCPriceOldProps) => (
  <p className="flex h-12 gap-4 text-11 leading-12 tracking-[0.4px] text-faint">
    <s className="truncate">{price}</s>
    <span className="max-w-50 shrink-0 truncate text-brand">{discount}</span>
  </p>
)

export const PCMinorInfo = ({ text }: { text: string }) => (
  <p className="h-12 truncate text-11 leading-12 tracking-[0.4px] text-body">{text}</p>
)
