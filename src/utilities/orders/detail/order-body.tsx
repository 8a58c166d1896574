/*
 * Lays out the detail of an order from top to bottom: faults, the amount and status, a refund,
 * bought cards, the transaction with its facts, payment details, and help. Blocks depend on the
 * category, which the checks in `kinds` sort into cards, top-ups and bills; an order of another
 * category still gets the common blocks. The component keeps no state and draws only from `order`,
 * while the rows and pages it opens do their own work.
 */
import { SuggestBanner } from '@/common/help/suggest-banner'
import { ImageEx } from '@/common/ui/media/image-ex'
import { BouncingButton } from '@/common/ui/motion/bouncing-button'
import { helpOrderOf, SupportRow } from '../../base/help/support-row'
import type { OrderHistoryDetail } from '../../base/orders/order-history-detail'
import {
  BlockItem,
  GeneralInfoItem,
  OrderHistoryStatusItem,
  RefundMessageItem,
} from '../../base/orders/order-history-items'
import { openPage } from '../../base/utility-pages'
import { BoughtCardsRow } from '../cards/bought-cards-row'
import { BillFacts } from './bill-facts'
import { FaultNotice } from './fault-notice'
import { InvoiceRow } from './invoice-row'
import { isBill, isCard, isTopUp } from './kinds'
import { TopUpFacts } from './top-up-facts'

/** What the orders of all services have in common, and the facts of top-ups, cards and bills. */
export function OrderBody({ order }: { order: OrderHistoryDetail }) {
  // A missing category becomes an empty text, which is in none of the lists of kinds, so the
  // cards, the facts and the receipt button are left out.
  const { category = '', refundInfo, paymentId = '', metadata } = order
  // The receipt is offered only for bills that were paid successfully, and `home-bill` is excepted
  // although it counts as a bill elsewhere and still shows its facts.
  const hasReceipt = order.orderStatus === 'ORDERSUCCESS' && isBill(category) && category !== 'home-bill'
  // Metadata may be present but have no keys; without this check a bill would still draw a
  // supplier row with nothing beside it.
  const hasFacts = metadata !== undefined && Object.keys(metadata).length > 0
  // The refund block tests its amount against undefined, so a refund of 0 is still shown. Cards
  // pass through two places: their own row, and `TopUpFacts`, which they share with top-ups.
  return (
    <>
      <FaultNotice refund={refundInfo} />
      <BlockItem>
        <h2 className="text-center font-bold text-16 text-utility-ink">{order.productName}</h2>
        <p className="my-8 font-bold text-20 text-primary">{order.amount}</p>
        <OrderHistoryStatusItem
          backgroundColor={order.background ?? ''}
          textColor={order.color ?? ''}
          status={order.status}
        />
      </BlockItem>
      {(refundInfo?.refundMessage || refundInfo?.amount !== undefined) && (
        <RefundMessageItem amount={refundInfo.amount} message={refundInfo.refundMessage} />
      )}
      {isCard(category) && <BoughtCardsRow order={order} />}
      <BlockItem className="">
        <div className="flex w-full items-center justify-between gap-8 p-16">
          <h3 className="min-w-0 font-bold text-14 text-utility-ink wrap-anywhere">
            Mã giao dịch {paymentId}
          </h3>
          {hasReceipt && (
            <BouncingButton
              label="In Biên nhận"
              onPressed={() => void openPage('billReceipt', { order })}
              className="-m-10 shrink-0 p-10"
            >
              <ImageEx url="assets/payment/bill/ic_printer.svg" width={24} height={24} />
            </BouncingButton>
          )}
        </div>
        {hasFacts && (isTopUp(category) || isCard(category)) && <TopUpFacts order={order} />}
        {hasFacts && isBill(category) && <BillFacts metadata={metadata} />}
      </BlockItem>
      <BlockItem className="py-8 *:w-full">
        <GeneralInfoItem
          isFlashSale={order.isFlashsale}
          transactionTime={order.createdAt}
          paymentSource={order.paymentMethod ?? ''}
          promotion={order.promoAmount}
          voucher={order.voucherValue}
          serviceFee={order.serviceFee}
          categoryCode={category}
        />
      </BlockItem>
      {order.canRequestInvoice && <InvoiceRow category={category} serviceId={order.serviceId} />}
      <SupportRow order={helpOrderOf(order)} />
      <div className="h-8" />
      <SuggestBanner category={category} position="order_detail" />
    </>
  )
}
