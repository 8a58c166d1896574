/*
 * The page shown after an order claim was filed: it repeats what was asked for and offers the
 * claim's detail or more shopping. What it shows comes from the claim as it was sent, so later
 * changes to the form don't appear here. The rows on money follow the same rules, `wantsMoney` and
 * `choosesMethod`, that decide what is sent.
 */
import { WideButton } from '@/common/ui/kit/buttons'
import { ImageEx } from '@/common/ui/media/image-ex'
import { formatCurrencyD } from '@/platform/format/money'
import { useOneAtATime } from '@/platform/state/use-one-at-a-time'
import { openPage } from '../../../base/care-pages'
import { CarePage } from '../../../base/ui/care-page'
import { FactRow } from '../../../base/ui/fact-row'
import { unknownClaim } from '../../base/claims-api'
import type { FiledClaim } from '../file-claim'
import { goShopping } from '../go-shopping'
import { type ClaimedOrder, choosesMethod, type OrderClaim, typeOf, wantsMoney } from './order-claim'

interface FiledOrderClaimProps {
  /**
   * Its id is 0 when the claim was found only through its order.
   */
  filed: FiledClaim
  claim: OrderClaim
  order: ClaimedOrder
  /**
   * Runs on the way back, and also from the shopping button wherever `goShopping` doesn't leave
   * for the grocery's home.
   */
  onLeave: () => void
}

/** Takes the form's place once its claim has been filed: nothing leads back to it. */
export function FiledOrderClaim({ filed, claim, order, onLeave }: FiledOrderClaimProps) {
  // The order number from the check is shown first; the one the form was opened with fills in when
  // that is empty.
  const { orderNumber, isGrocery, check } = order
  // False for groceries and for requests other than money back. The amount is then hidden, as
  // `claim.amount` may still hold a number typed before the buyer changed the request.
  const isForMoney = wantsMoney(claim, order)
  // An id of 0 is replaced by `unknownClaim`; the order number goes along, so the detail page has
  // something to find the claim by.
  const showDetail = useOneAtATime(() =>
    openPage('claimDetail', { id: filed.id || unknownClaim, orderNumber }),
  )
  const shop = useOneAtATime(() => goShopping(onLeave))
  return (
    <CarePage
      title=""
      name="cec_create_claim_success_screen"
      onBack={onLeave}
      footer={
        <div className="flex gap-12">
          <WideButton style="Secondary" label="Chi tiết yêu cầu" onTap={showDetail} />
          <WideButton label="Tiếp tục mua sắm" onTap={shop} />
        </div>
      }
    >
      <ImageEx
        url="assets/images/zvds_banner_image_169_thanh_toan_thanh_cong.png"
        fit="cover"
        className="aspect-video w-full"
      />
      <div className="flex flex-col gap-16 p-16">
        <h1 className="text-center text-20 font-bold text-ink">Gửi yêu cầu thành công</h1>
        <p className="text-center">
          Chúng tôi sẽ thông báo kết quả khiếu nại đến bạn trong vòng 48h. Xin cảm ơn.
        </p>
        <FactRow label="Mã đơn hàng">{check.order.number || orderNumber}</FactRow>
        <FactRow label="Yêu cầu">{typeOf(claim, isGrocery)?.name}</FactRow>
        {isForMoney && (
          <>
            <FactRow label="Số tiền yêu cầu" color="#EE2624">
              {formatCurrencyD(claim.amount)}
            </FactRow>
            {choosesMethod(order) && <FactRow label="Phương thức hoàn tiền">{claim.method?.text}</FactRow>}
          </>
        )}
      </div>
    </CarePage>
  )
}
