/*
 * Draws a row of the payment list as a button, and a shimmering placeholder for the time of
 * loading. The row keeps no state: it first works out whether it is disabled, then whether it is
 * selected, and these two flags decide icon, colours and hint. A tap only calls `onTap`; the mark
 * moves when a new `lastChoice` comes in.
 */
import { BaseCard } from '@/common/ui/kit/base-card'
import { hexToColor } from '@/common/ui/kit/hex-to-color'
import { ShimmerContainer } from '@/common/ui/kit/loading-indicators'
import { ImageEx } from '@/common/ui/media/image-ex'
import type { PaymentInstalled } from './partner-apps'
import type { PaymentMethod } from './payment-method'
import type { PaymentMethods } from './payment-sources'

interface PaymentMethodItemProps {
  /**
   * A row as the server sent it, whereas `lastChoice` is the method made from such a row;
   * `isLastChoice` bridges the two forms.
   */
  method: PaymentMethods
  installed: PaymentInstalled
  /** What the buyer chose last. */
  lastChoice: PaymentMethod | undefined
  /**
   * Not called for a disabled row, because the button itself is disabled.
   */
  onTap: () => void
}

/** One way to pay, with what the server says of it. */
export function PaymentMethodItem({ method, installed, lastChoice, onTap }: PaymentMethodItemProps) {
  const isMissing = missingApp(method, installed)
  // Either reason is enough: a missing application disables the row even if the server allows it.
  const isDisabled = isMissing || method.metadata?.isDisabled === true
  // A disabled row doesn't show as selected even when it was the last choice, for instance when
  // ZaloPay has been uninstalled since.
  const isSelected = !isDisabled && isLastChoice(method, lastChoice)
  return (
    <button
      type="button"
      aria-pressed={isSelected}
      disabled={isDisabled}
      onClick={onTap}
      className={`flex w-full items-start gap-8 rounded-8 p-8 text-left ${isSelected ? 'bg-white' : 'bg-surface'}`}
    >
      <RadioMark isSelected={isSelected} isDisabled={isDisabled} />
      <ImageEx url={isDisabled ? method.iconDisable : method.icon} width={24} height={24} />
      <span className="flex min-w-0 grow flex-col pt-4 pr-8">
        <span className={`font-bold ${isDisabled ? 'text-faint' : 'text-body'}`}>{method.title}</span>
        <span className="flex flex-col pt-8 text-12 empty:hidden">
          {method.metadata?.description?.map(({ message, status, color }, line) => (
            <span
              // biome-ignore lint/suspicious/noArrayIndexKey: the lines have no id and never move
              key={line}
              style={{
                color: isDisabled && status === 1 ? 'var(--color-faint)' : hexToColor(color, 'inherit'),
              }}
            >
              {message}
            </span>
          ))}
          {isDisabled && hints.has(method.type ?? '') && (
            <span className="text-brand">{hints.get(method.type ?? '')}</span>
          )}
        </span>
      </span>
    </button>
  )
}

/**
 * Has the same two keys that `missingApp` checks. A partner added there needs a text here too, or
 * its row is disabled without a word of why.
 */
const hints = new Map([
  ['zalopay', 'Vui lòng cài đặt ZaloPay để thanh toán.'],
  ['momoa2a', 'Vui lòng cài đặt Momo để thanh toán.'],
])

/**
 * The type `momo` isn't tied to the application; only `momoa2a` is. Types other than these two
 * never count as missing.
 */
const missingApp = ({ type }: PaymentMethods, { isZaloPayInstalled, isMomoInstalled }: PaymentInstalled) =>
  (type === 'zalopay' && !isZaloPayInstalled) || (type === 'momoa2a' && !isMomoInstalled)

/**
 * Compares saved cards by token and the rest by `paymentMethodId`. In the second case the choice
 * must have no card id, or a row for a new card would light up together with a saved card of the
 * same method id.
 */
function isLastChoice({ cardToken, paymentMethodId }: PaymentMethods, last: PaymentMethod | undefined) {
  if (!last) return false
  const isWallet = last.type === 'ZaloPay' || last.type === 'Momoa2a' || last.type === 'Tirsel'
  // A new card has no token yet, and neither have the wallets.
  if (isWallet || !cardToken) return paymentMethodId === last.paymentMethodId && !last.savedCard?.id
  // `paymentMethodOf` stores the row's `cardToken` as `savedCard.id`, which is why these two are
  // comparable.
  return cardToken === last.savedCard?.id
}

/**
 * When selected, radius 7 with a stroke of 6 covers 4 to 10 and leaves a white centre; otherwise
 * radius 9 with 1.5 gives a thin ring up to 9.75. It is hidden from screen readers, as the
 * button's `aria-pressed` already tells the state.
 */
const RadioMark = ({ isSelected, isDisabled }: { isSelected: boolean; isDisabled: boolean }) => (
  <svg viewBox="0 0 24 24" className="size-24 shrink-0" aria-hidden="true">
    <circle
      cx="12"
      cy="12"
      r={isSelected ? 7 : 9}
      fill={isDisabled ? 'var(--color-line)' : 'white'}
      stroke={isSelected ? 'var(--color-brand)' : 'var(--color-faint)'}
      strokeWidth={isSelected ? 6 : 1.5}
    />
  </svg>
)

/** Holds the place of a way to pay that is being loaded. */
export const LoadingPaymentCard = () => (
  <BaseCard className="mx-12 mt-12 p-12" animate={false}>
    <ShimmerContainer className="h-8 w-80 rounded-4" />
    <div className="mt-20 mr-12 mb-8 flex gap-12">
      <ShimmerContainer className="h-30 w-80 shrink-0 rounded-4" />
      <div className="flex min-w-0 grow flex-col gap-14">
        <ShimmerContainer className="h-8 w-80 rounded-4" />
        <ShimmerContainer className="h-8 w-full max-w-200 rounded-4" />
      </div>
    </div>
  </BaseCard>
)
