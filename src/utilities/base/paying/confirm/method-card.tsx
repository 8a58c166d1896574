import { useEffect, useState } from 'react'
import type { PaymentMethod } from '@/common/payment/payment-method'
import { BaseCard } from '@/common/ui/kit/base-card'
import { hexToColor } from '@/common/ui/kit/hex-to-color'
import { InfoButton } from '@/common/ui/kit/info-button'
import { DotLoadingIndicator } from '@/common/ui/kit/loading-indicators'
import { ImageEx } from '@/common/ui/media/image-ex'
import { BasicTooltip } from '@/common/ui/toast/basic-tooltip'
import { after } from '@/platform/time/timer'
import type { Category } from '../../catalogue/category'
import { descriptionOf, obstacleTo } from './method-rules'
import { limitMessage, type PaymentState } from './payment'

interface MethodCardProps {
  state: PaymentState
  category: Category
  amount: number
  onChange: () => void
}

/** How the buyer pays, and whether that will do. */
export function MethodCard({ state, category, amount, onChange }: MethodCardProps) {
  const { method, isCheckingMethod, quote } = state
  return (
    <BaseCard hasShadow={false} className="px-16 py-12">
      <div className="flex items-center justify-between">
        <h2 className="font-bold text-14 text-utility-ink">Phương thức thanh toán</h2>
        <button type="button" onClick={onChange} className="-m-8 p-8 text-14 text-info">
          Thay đổi
        </button>
      </div>
      <div className="pt-12 text-14">
        {isCheckingMethod ? (
          <DotLoadingIndicator />
        ) : method ? (
          <Method
            {...{ method, category, amount }}
            limit={limitMessage(state)}
            freeTurn={quote?.freeTurnText}
          />
        ) : (
          <p className="text-utility-muted">Chưa chọn nguồn tiền</p>
        )}
      </div>
    </BaseCard>
  )
}

interface MethodProps {
  method: PaymentMethod
  category: Category
  amount: number
  limit: string | undefined
  /** Explains why the payment costs nothing. */
  freeTurn: string | undefined
}

function Method({ method, category, amount, limit, freeTurn }: MethodProps) {
  const { imageUrl, imagePath, listDescriptions } = method
  const description = descriptionOf(method, category)
  const obstacle = obstacleTo(amount, method, category)
  return (
    <div className="flex animate-[appear_180ms] flex-col gap-8">
      <div className="flex items-start gap-8">
        <ImageEx url={imageUrl || imagePath || ''} fit="contain" className="h-24 w-32 shrink-0" />
        <div className="min-w-0 grow">
          <p className="pt-2 text-utility-ink">
            <Title {...method} />
          </p>
          {listDescriptions.map(({ message, color }) => (
            <p key={message} className="line-clamp-2 text-12" style={{ color: hexToColor(color, 'inherit') }}>
              {message}
            </p>
          ))}
        </div>
        {freeTurn && <FreeTurnHint text={freeTurn} />}
      </div>
      {limit === undefined && description && (
        <p className={`text-12 ${method.type === 'Credit' ? 'text-warning' : 'text-utility-muted'}`}>
          {description}
        </p>
      )}
      {limit !== undefined && (
        <p role="alert" className="rounded-4 bg-brand px-12 py-8 text-12 text-white">
          {limit}
        </p>
      )}
      {obstacle && (
        <p role="alert" className="text-12 text-brand">
          {obstacle}
        </p>
      )}
    </div>
  )
}

function Title({ type, title, savedCard }: PaymentMethod) {
  const number = savedCard?.cardNumber
  if (type === 'Atm') return [title, ' ', <b key="number">{number}</b>]
  return <b>{type === 'Credit' ? (number ?? title) : title}</b>
}

/** Shows itself for a while, and again when the buyer wants to know. */
function FreeTurnHint({ text }: { text: string }) {
  const [shownFor, setShownFor] = useState(5000)
  useEffect(() => (shownFor > 0 ? after(shownFor, () => setShownFor(0)) : undefined), [shownFor])
  return (
    <BasicTooltip
      show={shownFor > 0}
      isVertical={false}
      backgroundColor="white"
      shadows="0 2px 8px #00000033"
      content={<span className="font-bold text-12 text-utility-ink">{text}</span>}
      onTap={() => setShownFor(0)}
    >
      <InfoButton label="Miễn phí" onTap={() => setShownFor(shownFor > 0 ? 0 : 3000)} />
    </BasicTooltip>
  )
}
