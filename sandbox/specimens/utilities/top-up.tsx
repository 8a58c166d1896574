import { useEffect, useState } from 'react'
import { useOwnBloc } from '@/platform/state/use-bloc'
import { EventBanners } from '@/utilities/base/banners/event-banners'
import { OrderDetail } from '@/utilities/base/orders/order-detail'
import { PriceGrid } from '@/utilities/base/price-list/price-grid'
import { Price } from '@/utilities/base/price-list/price-list'
import { FlashSaleBloc } from '@/utilities/top-up/flash-sale-bloc'
import { FlashSaleBlock } from '@/utilities/top-up/flash-sale-block'
import { BoughtCodes } from '@/utilities/top-up/order/bought-codes'
import { connectPhone } from '../../connect-phone'

connectPhone()

function TopUp({ provider }: { provider: string }) {
  const bloc = useOwnBloc(() => new FlashSaleBloc('topup'))
  const [selected, setSelected] = useState<string>()
  useEffect(() => void bloc.load(), [bloc])
  return (
    <div className="-m-16 bg-surface pb-16">
      <FlashSaleBlock
        bloc={bloc}
        provider={provider}
        isDimmed
        selected={selected}
        onTap={({ productCode }) => setSelected(productCode)}
      />
    </div>
  )
}

const prices = [
  { productId: '10', price: 10_000 },
  { productId: '50', price: 50_000, discountPrice: 48_500, promoRate: 0.03, promoString: '-3%' },
  { productId: '100', price: 100_000, discountPrice: 97_000, promoRate: 0.03, promoString: '-3%' },
  { productId: '500', price: 500_000, outOfStock: true },
  { productId: 'V90', price: 90_000, capacity: '30GB' },
].map(Price.read)

const boughtCards = OrderDetail.read({
  category: 'scratch-card',
  provider: 'Viettel',
  metadata: {
    cards: [
      { pin: '512345678910', serial: '100098765410' },
      { pin: '512345678911', serial: '100098765411' },
    ],
  },
})

export default {
  'FlashSaleBlock, no operator chosen': <TopUp provider="" />,
  'FlashSaleBlock, Mobifone chosen': <TopUp provider="mobifone" />,
  'PriceGrid: plain, cheaper, chosen, sold out, a pack of data': (
    <PriceGrid prices={prices} selected={prices[2]} onSelect={() => {}} />
  ),
  BoughtCodes: <BoughtCodes order={boughtCards} />,
  EventBanners: <EventBanners category="1k" />,
}
