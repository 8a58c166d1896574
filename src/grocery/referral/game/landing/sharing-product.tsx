import { useState } from 'react'
import { BrandSpinner } from '@/common/ui/kit/brand-spinner'
import { BlockHeading } from '@/grocery/base/blocks/block-heading'
import type { BlockProps } from '@/grocery/base/blocks/block-props'
import { BlockSurface } from '@/grocery/base/blocks/block-surface'
import { getProductsSlider } from '@/grocery/base/blocks/get-products-slider'
import { useBlockContent } from '@/grocery/base/blocks/use-block-content'
import type { MetaData } from '@/grocery/base/goods/meta-data'
import { displayedFinalPrice, getImageWithResolution } from '@/grocery/base/goods/product-display'
import { fetchShortLink } from '@/grocery/base/share/fetch-short-link'
import { GroceryPicture } from '@/grocery/base/ui/grocery-picture'
import { Shimmer } from '@/grocery/base/ui/shimmer'
import { showSnackBar } from '@/grocery/base/ui/show-snack-bar'

interface SharingProductProps extends BlockProps {
  /** Gets what the buyer shares, and the short link to it. */
  onShare: (metaData: MetaData, link: string) => void
}

/** A block of products that the buyer shares one by one. */
export function SharingProduct({ onShare, ...props }: SharingProductProps) {
  const { block } = props
  const content = useBlockContent(
    props,
    () => getProductsSlider(block),
    (products) => products.length > 0,
  )
  if (content.kind === 'hidden') return null
  return (
    <BlockSurface colors={block.backgroundColor}>
      {block.title.titleText && <BlockHeading title={block.title} className="px-16 py-12" />}
      <ul className="flex gap-8 overflow-x-auto px-16 pb-12 [scrollbar-width:none]">
        {content.kind === 'loading'
          ? [1, 2, 3, 4, 5].map((place) => (
              <li key={place}>
                <Shimmer className="h-174 w-100 rounded-8" />
              </li>
            ))
          : content.value.map((product) => (
              <li key={product.id} className="w-100 shrink-0 rounded-8 bg-white">
                <GroceryPicture
                  url={getImageWithResolution(product)}
                  alt={product.name}
                  width={100}
                  height={100}
                  fit="cover"
                  className="rounded-8"
                />
                <p className="mt-8 truncate px-8 leading-18 font-bold">{displayedFinalPrice(product)}</p>
                {product.metaData && <SharingProductButton metaData={product.metaData} onShare={onShare} />}
              </li>
            ))}
      </ul>
    </BlockSurface>
  )
}

interface SharingProductButtonProps {
  metaData: MetaData
  onShare: SharingProductProps['onShare']
}

function SharingProductButton({ metaData, onShare }: SharingProductButtonProps) {
  const [link, setLink] = useState('')
  const [isLoading, setIsLoading] = useState(false)
  const share = async () => {
    if (isLoading) return
    setIsLoading(link === '')
    const shortLink = link || (await fetchShortLink(metaData))
    setIsLoading(false)
    setLink(shortLink)
    if (shortLink) onShare(metaData, shortLink)
    else showSnackBar({ type: 'error', message: 'Có lỗi xảy ra vui lòng thử lại sau!' })
  }
  return (
    <div className="p-8">
      <button
        type="button"
        onClick={share}
        className="flex h-32 w-full items-center justify-center gap-4 rounded-4 border border-brand bg-brand-tint text-12 font-bold text-brand"
      >
        {isLoading && <BrandSpinner size="Small" />}
        Chia sẻ
      </button>
    </div>
  )
}
