import { ZvdsBtnWide } from '@/common/ui/kit/zvds-buttons'
import { HtmlView } from '@/common/ui/media/html-view'
import { goToUrl } from '@/grocery/core/links/go-to-url'
import { pubSub } from '@/grocery/core/pub-sub'
import type { RewardCartProductEntity } from '@/grocery/product/reward-cart-product-entity'
import { OGImage } from '@/grocery/shared/kit/og-image'
import { OGLiteHtml } from '@/grocery/shared/kit/og-lite-html'
import { OGToolbar } from '@/grocery/shared/kit/og-toolbar'
import { formatCurrencyD } from '@/platform/format/money'
import { useClose } from '@/platform/navigation/use-route'
import type { RewardEntity } from '../../reward-entity'

/** Which products come at a lower price with others, and what has to be bought for that. */
export function DetailListProductSaleOffPage({ reward }: { reward: RewardEntity }) {
  const { campaignDescription, products } = reward
  const close = useClose()
  const openLink = async (link: string) => {
    await goToUrl(link)
    pubSub.reloadCart.send()
  }
  return (
    <section className="flex h-[96dvh] min-h-0 flex-col">
      <OGToolbar title="Chương trình mua sản phẩm ưu đãi" />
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
        <ZvdsBtnWide label="Đã hiểu" onTap={() => close()} />
      </div>
    </section>
  )
}

const Product = ({ image, productName, subsidyPrice, price, labelOrderCount }: RewardCartProductEntity) => (
  <li className="flex gap-12">
    <OGImage url={image} width={110} height={110} className="shrink-0 rounded-4" />
    <div className="min-w-0">
      <p className="line-clamp-2">{productName}</p>
      <p className="mt-4">
        <ins className="text-16 font-bold no-underline">{formatCurrencyD(subsidyPrice)}</ins>{' '}
        <del className="text-11 text-muted">{formatCurrencyD(price)}</del>
        <span className="text-11 text-muted"> [Ưu đãi]</span>
      </p>
      <OGLiteHtml html={labelOrderCount} className="mt-4 text-12 text-muted" />
    </div>
  </li>
)
