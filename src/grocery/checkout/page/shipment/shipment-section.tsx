import { SectionHeader } from '@/common/ui/kit/section-header'
import type { CheckoutInfoEntity } from '@/grocery/base/orders/checkout-info-entity'
import { useProvided } from '@/platform/state/provide'
import { useBloc } from '@/platform/state/use-bloc'
import { CarrierList } from '../../delivery/carrier-list'
import { CheckoutBloc } from '../checkout-bloc'
import { saveTooltipShown } from '../guidance/guidance-flags'
import { goToReceivedInfoPage } from './go-to-received-info-page'
import { selectCarrier } from './select-carrier'
import { showShippingFeeDetail } from './show-shipping-fee-detail'

/** Who takes the order, and which way it goes. */
export function ShipmentSection({ info }: { info: CheckoutInfoEntity }) {
  const checkout = useProvided(CheckoutBloc)
  const tooltip = useBloc(checkout, { select: (state) => state.tooltip })
  const { reqCustomerInfo: receiver, deliveryInfo } = info
  return (
    <section className="bg-white pb-16">
      <div className="flex items-center justify-between px-16">
        <SectionHeader style="Header02" title="THÔNG TIN NHẬN HÀNG" />
        <button
          type="button"
          className="-mr-8 p-8 text-info"
          onClick={() => void goToReceivedInfoPage(checkout, { isD2d: deliveryInfo?.isD2d ?? false })}
        >
          Thay đổi
        </button>
      </div>
      <p className="truncate px-16 pb-16 font-bold">
        {receiver?.fullName} - {receiver?.telephone}
      </p>
      <CarrierList
        carriers={deliveryInfo?.carriers ?? []}
        isShowD2DTooltip={tooltip === 'd2d'}
        onSelected={(carrier) => void selectCarrier(checkout, carrier)}
        onShippingDetail={(detail) => void showShippingFeeDetail(detail)}
        onTooltipDismissed={() => {
          // The next one follows at once.
          saveTooltipShown('editQuantity')
          checkout.change({ tooltip: 'editQuantity' })
        }}
      />
    </section>
  )
}
