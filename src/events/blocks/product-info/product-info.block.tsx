import { RatingBar } from '@/common/ui/kit/star-rating'
import { ImageEx } from '@/common/ui/media/image-ex'
import { formatCurrencyD } from '@/platform/format/money'
import { actionDeepLinkZorvo } from '@/platform/host/native-methods'
import { int, one, real, text } from '@/platform/json/fields'
import { type Of, record } from '@/platform/json/record'
import { fail } from '@/platform/result/result'
import { useBlockClick } from '../../base/blocks/block-context'
import { type BlockProps, eventBlock } from '../../base/blocks/event-block'
import { useBlockContent } from '../../base/blocks/use-block-content'
import { DevaRore } from '../products/deva-rore'
import { fetchMerchant } from './merchant'
import { MerchantCard } from './merchant-card'

const ProductInfoData = record({
  image: text(),
  name: text(),
  link: text('url_key'),
  finalPrice: int('final_price'),
  /** Of a product with several kinds. */
  finalPriceMax: int('final_price_max'),
  priceMax: int('price_max'),
  promotionPercent: int('promotion_percent'),
  rating: real('rating_percent'),
  isDevaRore: int('is_deva_rore'),
  buttonText: text('button_text'),
  stock: {
    key: 'stock_status',
    read: (value: unknown) => (value === undefined ? 1 : int().read(value)),
    write: Number,
  },
  merchant: one(record({ url: text() })),
})

/** One product as on its own page, with who sells it. */
function ProductInfo({ data }: BlockProps<Of<typeof ProductInfoData>>) {
  const click = useBlockClick()
  const { content } = useBlockContent(async () =>
    data.merchant.url ? fetchMerchant(data.merchant.url) : fail('nobody'),
  )
  const open = (link: string) => {
    if (link.trim() === '') return
    click({ identifier: 'url', value: link, action: 'click_open' })
    void actionDeepLinkZorvo(link)
  }
  const isSoldOut = data.stock === 0
  const { finalPrice, finalPriceMax, promotionPercent } = data
  return (
    <section aria-label={data.name} className="bg-white text-14 text-ink">
      <div className="relative">
        <ImageEx url={data.image} alt={data.name} fit="cover" className="aspect-square w-full" />
        {isSoldOut && (
          <div className="absolute inset-0 flex items-center justify-center bg-white/50">
            <span className="rounded-full bg-ink/50 px-24 text-16 leading-40 text-white">Đã bán hết</span>
          </div>
        )}
      </div>
      <div className="flex flex-col gap-8 p-16">
        <h2 className="line-clamp-2 text-16 leading-22">
          {data.isDevaRore > 0 && <DevaRore />} {data.name}
        </h2>
        <p className="font-medium text-20 leading-24 text-brand">
          {formatCurrencyD(finalPrice)}
          {finalPriceMax > finalPrice && ` - ${formatCurrencyD(finalPriceMax)}`}
        </p>
        {promotionPercent > 0 && (
          <p className="flex gap-8 text-12">
            <s className="text-muted">{formatCurrencyD(data.priceMax)}</s>
            <span className="text-brand">-{promotionPercent}%</span>
          </p>
        )}
        {data.rating > 0 && <RatingBar rating={data.rating} />}
        <button
          type="button"
          disabled={isSoldOut}
          onClick={() => open(data.link)}
          className="h-48 rounded-4 bg-brand font-bold text-white enabled:active:brightness-92 disabled:bg-line disabled:text-muted"
        >
          {data.buttonText}
        </button>
      </div>
      {content.status !== 'failed' && (
        <div className="border-t border-line">
          {content.status === 'loaded' ? (
            <MerchantCard merchant={content.value} onTap={() => open(content.value.url)} />
          ) : (
            <MerchantCard merchant={undefined} />
          )}
        </div>
      )}
    </section>
  )
}

export default eventBlock('product_info', ProductInfoData, ProductInfo)
