import { useState } from 'react'
import { type Status, StatusIcon } from '@/common/ui/kit/status-icon'
import type { StationDeliveryTimeEntity } from '@/grocery/base/delivery/station-delivery-time-entity'
import type { CheckoutProduct } from '@/grocery/base/orders/checkout-product'
import type { DeliveryProductsInfo, SectionErrorEntity } from '@/grocery/base/orders/delivery-records'
import { MoreToggle } from '@/grocery/base/ui/more-toggle'
import { OrderLine } from './order-line'
import { StationDeliveryTime } from './station-delivery-time'

interface SectionDeliveryProductsProps {
  section: DeliveryProductsInfo
  /** Points at the quantity of the first line. */
  isShowEditQuantityTooltip: boolean
  onDeliveryTimeSelected: (time: StationDeliveryTimeEntity) => void
  onDeliveryWarning: (message: string) => void
  onProductTap: (line: CheckoutProduct) => void
  onChangePromotionProduct: (line: CheckoutProduct) => void
  /** Gets the reward's `configId`. */
  onChangeReward: (configId: string) => void
}

/** What arrives together, and when. */
export function SectionDeliveryProducts({
  section,
  isShowEditQuantityTooltip,
  onDeliveryTimeSelected,
  onDeliveryWarning,
  ...lineActions
}: SectionDeliveryProductsProps) {
  const [isExpanded, setIsExpanded] = useState(false)
  const { products, sectionError } = section
  return (
    <section className="bg-white">
      <StationDeliveryTime
        section={section}
        onDeliveryTimeSelected={onDeliveryTimeSelected}
        onDeliveryWarning={onDeliveryWarning}
      />
      {sectionError.message && <SectionError {...sectionError} />}
      <ul className="flex flex-col gap-12 px-16 pt-16">
        {(isExpanded ? products : products.slice(0, shownAtFirst)).map((line, place) => (
          <li key={`${line.hash} ${line.configId}`}>
            <OrderLine
              line={line}
              isShowEditQuantityTooltip={isShowEditQuantityTooltip && place === 0}
              {...lineActions}
            />
          </li>
        ))}
      </ul>
      {products.length > shownAtFirst ? (
        <MoreToggle isExpanded={isExpanded} onToggle={() => setIsExpanded(!isExpanded)} />
      ) : (
        <div className="h-16" />
      )}
    </section>
  )
}

const shownAtFirst = 2

function SectionError({ type, message }: SectionErrorEntity) {
  const { status, color, ground } = errorLooks.get(type) ?? information
  return (
    <p className={`mx-16 mt-16 flex items-start gap-12 rounded-8 p-16 leading-18 text-body ${ground}`}>
      <StatusIcon status={status} color={color} />
      {message}
    </p>
  )
}

interface ErrorLook {
  status: Status
  color: string
  ground: string
}

const information: ErrorLook = { status: 'information', color: '#6258bc', ground: 'bg-info-tint' }
const errorLooks = new Map<string, ErrorLook>([
  ['warning', { status: 'warning', color: 'var(--color-warning)', ground: 'bg-warning-tint' }],
  ['error', { status: 'error', color: 'var(--color-brand)', ground: 'bg-brand-tint' }],
])
