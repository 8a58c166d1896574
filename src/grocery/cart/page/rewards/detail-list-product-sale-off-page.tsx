/*
 * Explains a buy-together offer in a sheet of nearly full height: the conditions as HTML, then a
 * row for each product with its reduced and its usual price. All of it comes from the reward
 * passed in; nothing is loaded or chosen here. A tapped link in the conditions leaves through
 * goToUrl, and the button closes the sheet.
 */
import { WideButton } from '@/common/ui/kit/buttons'
import { HtmlView } from '@/common/ui/media/html-view'
import type { RewardEntity } from '@/grocery/base/cart/reward-entity'
import { pubSub } from '@/grocery/base/core/pub-sub'
import type { RewardCartProduct } from '@/grocery/base/goods/reward-cart-product'
import { goToUrl } from '@/grocery/base/links/go-to-url'
import { GroceryPicture } from '@/grocery/base/ui/grocery-picture'
import { LiteHtml } from '@/grocery/base/ui/lite-html'
import { SheetHeading } from '@/grocery/base/ui/sheet-heading'
import { formatCurrencyD } from '@/platform/format/money'
import { useClose } from '@/platform/navigation/use-route'

/** Which products come at a lower price with others, and what has to be bought for that. */
export function DetailListProductSaleOffPage({ reward }: { reward: RewardEntity }) {
  const { campaignDescription, products } = reward
  const close = useClose()
  const openLink = async (link: string) => {
    await goToUrl(link)
    // Sent only once goToUrl has settled, as the visit may have changed what the cart holds; if it
    // rejects, no reload is sent.
    pubSub.reloadCart.send()
  }
  // The middle part has min-h-0 so that it can shrink below the height of its content and scroll,
  // while heading and button stay in place.
  return (
    <section className="flex h-[96dvh] min-h-0 flex-col">
      <SheetHeading title="Chương trình mua sản phẩm ưu đãi" />
      <div className="min-h-0 grow overflow-y-auto overscroll-contain border-t border-line p-16">
        <h3 className="text-16 font-medium">Điều kiện</h3>
        {campaignDescription.trim() && (
          <HtmlView
            html={campaignDescription}
            onLinkTap={(link) => void openLink(link)}
            className="mt-8 text-body"
          />
        )}
        <ul className="mt-16 flex flex-col gap-16">
          {products.map((product) => (
            <Product key={product.id} {...product} />
          ))}
        </ul>
      </div>
      <div className="border-t border-line p-16">
        <WideButton label="Đã hiểu" onTap={() => close()} />
      </div>
    </section>
  )
}

/**
 * The price to pay is marked as inserted and the usual one as deleted, so the markup tells them
 * apart too.
 */
const Product = ({ image, productName, subsidyPrice, price, labelOrderCount }: RewardCartProduct) => (
  <li className="flex gap-12">
    <GroceryPicture url={image} width={110} height={110} className="shrink-0 rounded-4" />
    <div className="min-w-0">
      <p className="line-clamp-2">{productName}</p>
      <p className="mt-4">
        <ins className="text-16 font-bold no-underline">{formatCurrencyD(subsidyPrice)}</ins>{' '}
        <del className="text-11 text-muted">{formatCurrencyD(price)}</del>
        <span className="text-11 text-muted"> [Ưu đãi]</span>
      </p>
      <LiteHtml html={labelOrderCount} className="mt-4 text-12 text-muted" />
    </div>
  </li>
)
