/*
 * Lays out a product's details from its props alone, with no state, effects or callbacks. Optional
 * parts, such as the badge, the old price, the warning and the message bar, are left out where
 * their data or condition is missing. The quantity has a single use: together with the product it
 * decides whether the message bar appears.
 */
import { Badge } from '@/common/ui/kit/badge'
import { Divider } from '@/common/ui/kit/divider'
import { FramedImage } from '@/common/ui/kit/framed-image'
import { ZVResourceImage } from '@/common/ui/media/zv-resource-image'
import type { ProductDetail } from '@/grocery/base/goods/product-detail'
import { isShowMessage, messageContent, promotionPercentIntValue } from '@/grocery/base/goods/product-display'
import { NoticeBar } from '@/grocery/base/ui/notice-bar'
import { formatCurrencyD } from '@/platform/format/money'

interface ProductDetailContentProps {
  product: ProductDetail
  /** The wanted one: messages depend on it. */
  quantity: number
}

/** What the buyer has to know of a product that is in the order. */
export function ProductDetailContent({ product, quantity }: ProductDetailContentProps) {
  // The old price and the percentage appear whenever price and finalPrice differ. The minus sign
  // is written in the markup, so promotionPercentIntValue has to give the bare number: 20 reads as
  // -20%.
  const { name, price, finalPrice, promotionInfo, warningInfo, benefits } = product
  // Only the first label is drawn, and only for products that support cold storage. An empty list
  // makes it undefined, and the badge is left out.
  const [label] = product.labels
  // Benefits are keyed by their text, so the texts have to differ. The label of a benefit must be
  // an object even where there is nothing to show, because its text is read without a check; an
  // empty text leaves out the badge.
  return (
    <div className="flex flex-col gap-12 p-16">
      {product.isSupportColdStorage && label && <Badge {...label} />}
      <h2 className="line-clamp-2 text-16 leading-22 text-ink">{name}</h2>
      <div>
        <p className="line-clamp-2 text-12 text-muted">
          <b className="mr-8 text-20 text-ink">{formatCurrencyD(finalPrice)}</b>
          {promotionInfo?.promotionLabel}
        </p>
        {finalPrice !== price && (
          <p className="mt-4 flex gap-8">
            <s className="text-faint">{formatCurrencyD(price)}</s>
            <span className="text-brand">-{promotionPercentIntValue(product)}%</span>
          </p>
        )}
      </div>
      {warningInfo && (
        <div className="relative mt-8 flex items-start gap-12 rounded-8 bg-warning-tint p-16 leading-18 text-body after:absolute after:right-16 after:bottom-full after:border-x-8 after:border-b-8 after:border-x-transparent after:border-b-warning-tint">
          <ZVResourceImage image="icon16_warning_solid" width={16} height={16} />
          <div>
            <b>{warningInfo.title}</b>
            {warningInfo.content && <p className="mt-4">{warningInfo.content}</p>}
          </div>
        </div>
      )}
      {isShowMessage(product, quantity) && (
        <NoticeBar type="info" hasShadow={false} message={messageContent(product)} />
      )}
      <Divider />
      <ul className="flex flex-col gap-12">
        {benefits.map(({ iconUrl, text, label: badge }) => (
          <li key={text} className="flex items-center gap-12">
            <span className="shrink-0">
              <FramedImage ratio="ZvdsImage11" sizeWidth={24} imageUrl={iconUrl} />
            </span>
            <p className="line-clamp-2 text-body">
              {text} {badge.text && <Badge {...badge} className="align-middle" />}
            </p>
          </li>
        ))}
      </ul>
    </div>
  )
}
