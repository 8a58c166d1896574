/*
 * Draws an order's claims as cards with the products, the remedy, the refund and the outcome. The
 * claims arrive as JSON and are read by `OrderClaims`; `ClaimCards` settles where each refund
 * goes, and `partsOf` decides which blocks a card shows. The details button of a card is stretched
 * over all of it, so whatever else can be tapped must carry `relative z-1` to lie above that
 * layer.
 */
import { type ReactNode, useState } from 'react'
import { ActionArrow } from '@/common/ui/kit/action-arrow'
import { Badge } from '@/common/ui/kit/badge'
import { ExpandableList } from '@/common/ui/kit/expandable-list'
import { FramedImage } from '@/common/ui/kit/framed-image'
import { Icon } from '@/common/ui/media/icon'
import { ImageEx } from '@/common/ui/media/image-ex'
import { formatCurrencyD } from '@/platform/format/money'
import { tryParseJson } from '@/platform/json/json'
import { useOneAtATime } from '@/platform/state/use-one-at-a-time'
import { careLinks, showLink } from '../base/care-links'
import { FactRow } from '../base/ui/fact-row'
import { type ClaimedProduct, type CompactClaim, OrderClaims, partsOf } from './order-claims'

/**
 * An empty `logo` means that the name stands alone.
 */
interface Payment {
  fullName: string
  logo: string
}

interface ClaimCardsProps {
  /** The order's claims as the service wrote them, in JSON. */
  claimInfo: string
  /** How the order was paid. */
  paymentInfo: Payment | undefined
}

/** All claims and incidents of an order. A tap opens one on the site for returns. */
export function ClaimCards({ claimInfo, paymentInfo }: ClaimCardsProps) {
  // Read again on each draw; nothing of the claims is kept in state.
  const { message, claims } = OrderClaims.read(tryParseJson(claimInfo))
  // The message belongs to the whole order, so when it names the wallet, this holds for each of
  // its claims and outranks both the claim's own target and the order's payment. Lower case on
  // both sides lets "Ví TirSel" match.
  const isToWallet = message.toLowerCase().includes('ví tirsel')
  return (
    <ul className="divide-y-8 divide-line">
      {claims.map((claim) => {
        const { title, logo } = claim.refundTo
        // A claim's own target counts only with a title. Without one, the order's payment takes
        // its place, and if that is undefined too, the card leaves the row out.
        const payment = title ? { fullName: title, logo } : paymentInfo
        return (
          <li key={claim.id || claim.code}>
            <ClaimCard claim={claim} refundTo={isToWallet ? { fullName: 'Ví TirSel', logo: '' } : payment} />
          </li>
        )
      })}
    </ul>
  )
}

/**
 * The refund and the settled block don't exclude each other; the remedy shows if either is there.
 * The empty fields of a settled claim, such as a reason for denial, leave no row behind.
 */
function ClaimCard({ claim, refundTo }: { claim: CompactClaim; refundTo: Payment | undefined }) {
  // With `hasRefund` alone the card shows remedy, amount, time and status; with neither flag it
  // goes from the products straight to the code.
  const { hasRefund, isSettled } = partsOf(claim)
  // Serves both the make-up order and the claim's details.
  const open = useOneAtATime(showLink)
  return (
    <article className="relative flex flex-col gap-12 p-16 text-14 text-body">
      <div>
        <h3 className="mb-8">Sản phẩm bị ảnh hưởng</h3>
        <Products products={claim.products} />
      </div>
      {(hasRefund || isSettled) && <FactRow label="Phương án">{claim.remedy}</FactRow>}
      {hasRefund && (
        <>
          <FactRow label="Số tiền hoàn">{formatCurrencyD(claim.refundAmount)}</FactRow>
          {refundTo && (
            <FactRow label="Phương thức hoàn tiền">
              {refundTo.logo && (
                <ImageEx url={refundTo.logo} width={20} height={20} className="mr-4 inline align-middle" />
              )}
              {refundTo.fullName}
            </FactRow>
          )}
          <FactRow label="Thời gian hoàn tiền">{claim.refundTime}</FactRow>
          <FactRow label="Trạng thái hoàn tiền">{claim.refundStatus}</FactRow>
        </>
      )}
      {isSettled && (
        <>
          {claim.denyReason && <FactRow label="Lý do từ chối">{claim.denyReason}</FactRow>}
          {claim.makeUpOrder && (
            <FactRow label="Mã đơn hàng bù">
              <button
                type="button"
                className="relative z-1 font-bold text-info"
                onClick={() => open(careLinks.groceryOrder(claim.makeUpOrder))}
              >
                {claim.makeUpOrder}
              </button>
            </FactRow>
          )}
          {claim.makeUpDate && <FactRow label="Thời gian nhận">{claim.makeUpDate}</FactRow>}
        </>
      )}
      <p className="flex items-center gap-4">
        Mã {claim.type === incident ? 'sự cố' : 'khiếu nại'}:
        <b className="min-w-0 grow truncate">{claim.code}</b>
        <span className="shrink-0 rounded-16 bg-line px-8 text-12 leading-18 font-bold text-muted">
          {claim.statusText}
        </span>
      </p>
      <button
        type="button"
        onClick={() => open(careLinks.claim(claim.id))}
        // All of the card that does nothing else opens it, too.
        className="flex items-center justify-center gap-4 font-medium text-info after:absolute after:inset-0"
      >
        Xem chi tiết
        <ActionArrow size={16} color="currentColor" />
      </button>
    </article>
  )
}

/**
 * The `type` whose code is labelled "sự cố"; every other type reads "khiếu nại".
 */
const incident = 8

/**
 * Five products show as two with a button for the rest; exactly two show without a button.
 * Expanding only adds rows at the end, so a row's place is a steady key.
 */
function Products({ products }: { products: readonly ClaimedProduct[] }) {
  const [isExpanded, setIsExpanded] = useState(false)
  // Has to stay below `useState`, as hooks must run in the same order on each draw. Without it an
  // empty list would leave a bare frame.
  if (products.length === 0) return null
  return (
    <div className="rounded-8 border border-line">
      <ul>
        {(isExpanded ? products : products.slice(0, few)).map((product, place) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: a product may have been claimed twice
          <li key={place} className="p-12">
            <Product product={product} />
          </li>
        ))}
      </ul>
      {products.length > few && (
        <MoreButton isExpanded={isExpanded} onTap={() => setIsExpanded(!isExpanded)}>
          {isExpanded ? 'Thu gọn' : 'Xem thêm'}
        </MoreButton>
      )}
    </div>
  )
}

/** Shown before the buyer asks for all. */
const few = 2

/**
 * A combo lists its parts below the product, open from the start. A part with quantity 0 gets no
 * "x0" but an empty text, and a grey one is drawn as disabled. The wrapper's `z-1` lets the list
 * take its own taps instead of opening the claim.
 */
const Product = ({ product: { imageUrl, name, quantity, labels, combo } }: { product: ClaimedProduct }) => (
  <>
    <div className="flex gap-8">
      <span className="size-40 shrink-0 overflow-hidden rounded-4">
        <FramedImage ratio="ZvdsImage11" sizeWidth={40} imageUrl={imageUrl} />
      </span>
      <div className="min-w-0 grow">
        {labels.map((label) => (
          <div key={label.text} className="mb-4">
            <Badge {...label} />
          </div>
        ))}
        <p className="truncate">{name}</p>
        <b>x{quantity}</b>
      </div>
    </div>
    {combo.products.length > 0 && (
      <div className="relative z-1">
        <ExpandableList
          isExpanded
          arrow={{ side: 'left', offset: 16 }}
          title={combo.title}
          items={combo.products.map(({ name, price, quantity, labels, isGrey }) => ({
            name,
            price,
            originalPrice: '',
            quantityText: quantity ? `x${quantity}` : '',
            badges: labels,
            isDisabled: isGrey,
          }))}
          priceClassName="text-16 font-bold text-ink"
          trailingClassName="text-14 font-bold text-body"
        />
      </div>
    )}
  </>
)

/**
 * The children are the label, which names what the next tap does: "Xem thêm" while folded, "Thu
 * gọn" while open.
 */
interface MoreButtonProps {
  isExpanded: boolean
  onTap: () => void
  children: ReactNode
}

/**
 * Keeps no state of its own: the list above it owns `isExpanded`, which turns the arrow and is
 * told to screen readers. Without `z-1` a tap here would land on the card's stretched button and
 * open the claim.
 */
const MoreButton = ({ isExpanded, onTap, children }: MoreButtonProps) => (
  <button
    type="button"
    aria-expanded={isExpanded}
    onClick={onTap}
    className="relative z-1 flex w-full items-center justify-center gap-4 pt-4 pb-12 text-12 font-bold text-muted"
  >
    <Icon name="chevronDown" className={`size-16 ${isExpanded ? 'rotate-180' : ''}`} />
    {children}
  </button>
)
