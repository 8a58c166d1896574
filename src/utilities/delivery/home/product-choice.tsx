/*
 * Draws the products of a delivery home, or the reason why there are none to choose. Each early
 * return hides the checks after it, so a home that can't sell now says so before any spinner or
 * error. A tap goes to home.choose, and the changed state comes back through useBloc to mark the
 * card.
 */
import type { Ref } from 'react'
import { ImageEx } from '@/common/ui/media/image-ex'
import { ErrorLoadingPage } from '@/common/ui/state/error-loading-page'
import { CentredSpinner } from '@/common/ui/state/with-spinner'
import { useBloc } from '@/platform/state/use-bloc'
import type { Product } from '../delivery-records'
import { trackChoice } from '../track-deliveries'
import type { DeliveryHome } from './delivery-home'
import { ProductCard } from './product-card'

interface ProductChoiceProps {
  home: DeliveryHome
  /** Samples, as long as nobody knows what is delivered to the buyer. */
  shown: readonly Product[]
  /** The choice itself. */
  ref: Ref<HTMLElement>
}

/** What can be had at the buyer's address. */
export function ProductChoice({ home, shown, ref }: ProductChoiceProps) {
  const { status, config, address, products, chosen, lacksChoice } = useBloc(home)
  const { texts } = config ?? {}
  // Only an explicit false blocks buying; without a config the checks below decide.
  if (config?.buyable === false) {
    return <Nothing picture={texts?.notBuyablePicture} label={texts?.notBuyableLabel ?? onePerDay} />
  }
  // Any status other than ready and loading ends in the error page, whose retry calls home.load.
  if (status !== 'ready') {
    return (
      <div className="h-300 bg-white">
        {status === 'loading' ? <CentredSpinner /> : <ErrorLoadingPage onRetry={() => void home.load()} />}
      </div>
    )
  }
  if (shown.length === 0) {
    return <Nothing picture={texts?.emptyPicture} label={texts?.emptyLabel ?? notDelivered} />
  }
  const choose = (product: Product) => {
    home.choose(product)
    trackChoice(home.sort, product, texts?.supplier ?? '', address)
  }
  // While the state has no products, the list holds samples; inert keeps them from being tapped or
  // focused, so a sample can't be chosen.
  return (
    <section ref={ref} inert={!products} className="flex flex-col gap-8 bg-white p-16">
      <h2 className="font-bold text-16">Chọn sản phẩm</h2>
      {lacksChoice && (
        <p role="alert" className="text-brand">
          Vui lòng chọn sản phẩm
        </p>
      )}
      {shown.map((product) => (
        <ProductCard
          key={product.sku}
          product={product}
          isChosen={chosen?.sku === product.sku}
          onTap={() => choose(product)}
        />
      ))}
    </section>
  )
}

/**
 * The line break shows because Nothing renders its label with whitespace-pre-line.
 */
const onePerDay =
  'Mỗi khách hàng chỉ được đặt một bình gas một ngày.\nQuý khách vui lòng trở lại vào ngày mai'
const notDelivered = 'Khu vực của bạn hiện chưa được hỗ trợ'

const Nothing = ({ picture, label }: { picture: string | undefined; label: string }) => (
  <div className="pb-16 text-center">
    <ImageEx url={picture || 'assets/gas/gas_empty_background.png'} className="w-full" />
    <p className="whitespace-pre-line px-16 font-bold">{label}</p>
  </div>
)
