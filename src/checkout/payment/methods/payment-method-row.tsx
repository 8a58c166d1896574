import { checkout } from '@/checkout/base/checkout-session'
import { type Payment, titleOf } from '@/checkout/base/payment'
import { SmallButton } from '@/common/ui/kit/buttons'
import { hexToColor } from '@/common/ui/kit/hex-to-color'
import { HtmlView } from '@/common/ui/media/html-view'
import { Icon } from '@/common/ui/media/icon'
import { ImageEx } from '@/common/ui/media/image-ex'
import { useBloc } from '@/platform/state/use-bloc'
import { isSamePayment, subTitleOf } from './method-rules'

interface PaymentMethodRowProps {
  method: Payment
  onChoose: () => void
  onIdentify: () => void
}

/** One way to pay, with what the service has to say about it. */
export function PaymentMethodRow({ method, onChoose, onIdentify }: PaymentMethodRowProps) {
  const { payment, combinedSubTitle } = useBloc(checkout)
  const { logo, isDisable, voucherMessage, voucherMessageColor, isIdentified } = method
  const isChosen = isSamePayment(method, payment)
  const subTitle = subTitleOf(method, combinedSubTitle)
  const { identityButton, identityWarning } = method
  return (
    <div className="p-16">
      <button
        type="button"
        disabled={isDisable}
        aria-current={isChosen || undefined}
        onClick={onChoose}
        className="flex w-full items-center gap-12 text-left text-14"
      >
        <ImageEx url={logo} className={`size-24 shrink-0 ${isDisable ? 'opacity-40' : ''}`} />
        <span className="min-w-0 grow">
          <span className={`block ${isDisable ? 'text-faint' : ''}`}>{titleOf(method)}</span>
          {subTitle && <HtmlView html={subTitle} className="text-12 text-muted" />}
          {voucherMessage && (
            <span style={{ color: hexToColor(voucherMessageColor, 'var(--color-success)') }}>
              <HtmlView html={voucherMessage} className="text-12" />
            </span>
          )}
        </span>
        <Icon
          name={isChosen ? 'radioOn' : 'radioOff'}
          className={`size-24 ${isDisable ? 'text-line-strong' : isChosen ? 'text-brand' : 'text-muted'}`}
        />
      </button>
      {!isIdentified && identityButton && identityWarning && (
        <div className="mt-8 flex items-center gap-12 pl-36 text-12">
          <HtmlView html={identityWarning} className="min-w-0 grow text-warning" />
          <SmallButton style="Secondary" label={identityButton} onTap={onIdentify} />
        </div>
      )}
    </div>
  )
}
