/*
 * Lays out one claim of the list: its progress, seller, a product, numbers and buttons. Grocery
 * and shop claims share the frame but differ in the seller's row, the source of the products and
 * the line on the outcome. The row acts on nothing itself and hands each tap to a callback of its
 * parent.
 */
import { Badge } from '@/common/ui/kit/badge'
import { SmallWideButton } from '@/common/ui/kit/buttons'
import { setting } from '@/platform/settings/setting'
import { CopyableText } from '../../base/ui/copyable-text'
import { FactRow } from '../../base/ui/fact-row'
import { RefundNotice } from '../../base/ui/refund-notice'
import { type Claim, isGroceryClaim, isIncident, productsOf } from '../base/claim'
import { type ClaimProgress, progressOf } from '../base/claim-progress'
import { OrderNumberRow } from '../base/order-number-row'
import { ProductRow } from '../base/product-row'
import { ShopRow } from '../base/shop-row'
import { timeText } from '../base/time-text'

interface ClaimRowProps {
  claim: Claim
  onCancel: () => void
  onFollow: () => void
  /**
   * Reached only from the shop's row, so a grocery claim never calls it.
   */
  onChat: () => void
  onBuyAgain: () => void
}

/** A claim in the list, with what can be done about it. */
export function ClaimRow({ claim, onCancel, onFollow, onChat, onBuyAgain }: ClaimRowProps) {
  const isGrocery = isGroceryClaim(claim)
  // Besides the badge it rules the note on the 24 hours, which is there for steps below 4: step 3
  // has it, step 4 doesn't.
  const progress = progressOf(claim)
  // Just the first product stands for the claim, though the amount beside it is the total of the
  // whole claim. With an empty list there is no product, and its row is left out.
  const [product] = isGrocery ? claim.groceryProducts : productsOf(claim.shopProducts)
  // Incidents can't be withdrawn here whatever their status. Other claims can up to status 4; from
  // 5 on the button is gone.
  const canCancel = !isIncident(claim.type) && claim.status < 5
  return (
    <article className="flex flex-col gap-12 bg-white p-16 text-14 text-body">
      <p className="flex items-center justify-between gap-8">
        <Badge text={progress.label} {...colorsOf(progress)} radius={10} />
        <time className="shrink-0 text-11 text-muted">{timeText(claim.statusTime)}</time>
      </p>
      {isGrocery ? (
        <ShopRow name="Grelby" logo={setting('care.groceryLogo', '')} />
      ) : (
        <ShopRow name={claim.storeName} onChat={onChat} />
      )}
      {product && <ProductRow product={product} amount={claim.total} hasDescription={!isGrocery} />}
      <OrderNumberRow number={claim.orderNumber} isGrocery={isGrocery} />
      <FactRow label={`Mã ${isIncident(claim.type) ? 'sự cố' : 'khiếu nại'}`}>
        {claim.number && <CopyableText text={claim.number} />}
      </FactRow>
      {isGrocery ? (
        <RefundNotice message={claim.message} />
      ) : (
        <FactRow label="Phương án">{claim.typeText}</FactRow>
      )}
      {progress.step < 4 && (
        <p className="text-12 text-warning">
          Chúng tôi sẽ thông báo kết quả đến bạn trong vòng 24h kể từ khi nhận được yêu cầu khiếu nại.
        </p>
      )}
      <div className="flex justify-end gap-8 border-t border-line pt-12 *:max-w-109">
        {canCancel && <SmallWideButton style="Secondary" label="Hủy" onTap={onCancel} />}
        <SmallWideButton style="Secondary" label="Theo dõi" onTap={onFollow} />
        <SmallWideButton label="Mua lại" onTap={onBuyAgain} />
      </div>
    </article>
  )
}

/**
 * The end is looked at before the step, so a claim that ended gets the red or green of its outcome
 * whatever step it is at. One without either end is yellow at step 1 and blue at any other.
 */
function colorsOf({ step, end }: ClaimProgress) {
  if (end === 'unsuccessful') return { backgroundColor: '#FEF2F2', textColor: '#EE2624' }
  if (end === 'done') return { backgroundColor: '#EAF6EE', textColor: '#449460' }
  return step === 1
    ? { backgroundColor: '#FFF8E0', textColor: '#997600' }
    : { backgroundColor: '#E2E6F2', textColor: '#133096' }
}
