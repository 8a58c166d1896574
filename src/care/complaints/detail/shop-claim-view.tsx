import { useState } from 'react'
import { BigButton } from '@/common/ui/kit/buttons'
import { KeyboardArrowIcon } from '@/common/ui/kit/keyboard-arrow-icon'
import { formatCurrencyD } from '@/platform/format/money'
import { useBloc } from '@/platform/state/use-bloc'
import { useOneAtATime } from '@/platform/state/use-one-at-a-time'
import { openPage } from '../../base/care-pages'
import { CopyableText } from '../../base/ui/copyable-text'
import { FactRow } from '../../base/ui/fact-row'
import { ProgressTrack } from '../../base/ui/progress-track'
import { type ClaimOrder, productsOf } from '../base/claim'
import { type ClaimDetail, orderOf } from '../base/claim-detail'
import { progressOf } from '../base/claim-progress'
import { ProductRow } from '../base/product-row'
import { chatWithShop } from '../base/shop-calls'
import { ShopRow } from '../base/shop-row'
import { timeText } from '../base/time-text'
import { useFiling } from '../base/use-filing'
import { AmountRow } from './amount-row'
import { acceptOffer, refuseOffer } from './answer-offer'
import { BuyerView } from './buyer-view'
import { contactCare } from './contact-care'
import { DecisionView } from './decision-view'
import { historyOpener } from './history-opener'
import { type ClaimPart, PartSection } from './part-section'
import { isOpenOffer, OfferButtons, ShopView } from './shop-view'
import type { ShownClaim } from './shown-claim'

interface ShopClaimViewProps {
  shown: ShownClaim
  detail: ClaimDetail
}

/** A claim that the buyer and a marketplace shop settle between them. */
export function ShopClaimView({ shown, detail }: ShopClaimViewProps) {
  const { claim, buyer, shop, decision } = detail
  const order = orderOf(detail)
  const progress = progressOf(claim)
  const { history } = useBloc(shown)
  const openHistory = historyOpener(detail, history)
  const act = useOneAtATime((action: () => Promise<unknown>) => action())
  const filing = useFiling()
  const open = (part: ClaimPart) => () => act(() => openPage('claimPart', { part, shown }))
  const chat = () =>
    chatWithShop(
      {
        orderNumber: order?.number || claim.orderNumber,
        total: order?.total ?? claim.total,
        storeId: order?.storeId || claim.storeId,
        storeName: order?.storeName || claim.storeName,
        storeLogo: order?.storeLogo ?? '',
        products: productsOf(order ?? claim.shopProducts),
      },
      { needsOrder: true },
    )

  return (
    <div className="flex min-h-full flex-col gap-8 bg-line text-14 text-body *:bg-white">
      <section className="flex flex-col gap-16 p-16">
        <ProgressTrack
          title={progress.label}
          information={timeText(claim.statusTime)}
          current={progress.step === 4 ? 5 : progress.step - 1}
        />
        <FactRow label="Mã đơn hàng">
          {claim.orderNumber && <CopyableText text={claim.orderNumber} />}
        </FactRow>
      </section>
      <div>
        {buyer && (
          <PartSection part="buyer" onOpen={open('buyer')}>
            <BuyerView detail={detail} isFull={false} />
          </PartSection>
        )}
        {shop && (
          <PartSection part="shop" onOpen={open('shop')}>
            <ShopView detail={detail} isFull={false} onHistory={openHistory && (() => act(openHistory))} />
            {isOpenOffer(shop.status) && (
              <OfferButtons
                onRefuse={() => act(() => refuseOffer(shown, filing))}
                onAccept={() => act(() => acceptOffer(shown, filing))}
              />
            )}
          </PartSection>
        )}
        {decision && decision.status !== 1 && (
          <PartSection part="decision" onOpen={open('decision')}>
            <DecisionView detail={detail} isFull={false} />
          </PartSection>
        )}
      </div>
      <section className="flex flex-col gap-12 p-16">
        <h2 className="text-16 font-medium text-ink">Thông tin đơn hàng</h2>
        <ShopRow name={claim.storeName} logo={order?.storeLogo ?? ''} onChat={() => act(chat)} />
        {order && <Order order={order} />}
      </section>
      {claim.exchangeOrder && (
        <section className="flex flex-col gap-12 p-16">
          <h2 className="text-16 font-medium text-ink">Thông tin đổi trả</h2>
          <FactRow label="Mã đơn hàng">
            <CopyableText text={claim.exchangeOrder} />
          </FactRow>
          <FactRow label="Mã vận đơn">Chưa tạo vận đơn</FactRow>
        </section>
      )}
      <div className="mt-auto p-16">
        <BigButton
          style="Secondary"
          label="Liên hệ Zorvo"
          onTap={() => act(() => contactCare(detail))}
          className="w-full"
        />
      </div>
    </div>
  )
}

function Order({ order }: { order: ClaimOrder }) {
  const [showsAll, setShowsAll] = useState(false)
  const [showsPayment, setShowsPayment] = useState(false)
  const products = productsOf(order)
  const { total, shippingFee, shopShippingFee } = order
  return (
    <>
      {products.length > 0 && (
        <div className="border-b border-line pb-12">
          <ul className="flex flex-col gap-12">
            {(showsAll ? products : products.slice(0, 1)).map((product, place) => (
              // biome-ignore lint/suspicious/noArrayIndexKey: an order may hold a product twice
              <li key={place}>
                <ProductRow product={product} hasDescription />
              </li>
            ))}
          </ul>
          {products.length > 1 && (
            <button
              type="button"
              aria-expanded={showsAll}
              onClick={() => setShowsAll(!showsAll)}
              className="mx-auto mt-12 block text-info"
            >
              Xem thêm
            </button>
          )}
        </div>
      )}
      <button
        type="button"
        aria-expanded={showsPayment}
        onClick={() => setShowsPayment(!showsPayment)}
        className="flex items-center gap-4 text-info"
      >
        <KeyboardArrowIcon isUp={showsPayment} size={20} />
        Chi tiết thanh toán
      </button>
      {showsPayment && (
        <>
          <FactRow label="Tiền hàng">{formatCurrencyD(total + shopShippingFee - shippingFee)}</FactRow>
          <FactRow label="Phí vận chuyển">{formatCurrencyD(shippingFee)}</FactRow>
          {shopShippingFee > 0 && (
            <FactRow label="Shop hỗ trợ PVC">-{formatCurrencyD(shopShippingFee)}</FactRow>
          )}
        </>
      )}
      <AmountRow label="Tổng thanh toán" amount={total} />
    </>
  )
}
