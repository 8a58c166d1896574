import { useEffect, useEffectEvent } from 'react'
import { useCountdown } from '@/common/ui/countdown/use-countdown'
import { useTyping } from '@/common/ui/input/use-typing'
import { WideButton } from '@/common/ui/kit/buttons'
import { ZVResourceImage } from '@/common/ui/media/zv-resource-image'
import { CentredSpinner } from '@/common/ui/state/with-spinner'
import { showConfirmDialog } from '@/grocery/base/dialogs/show-confirm-dialog'
import { trackCancelOrder } from '@/grocery/base/tracking/profile-events'
import { NoticeBar } from '@/grocery/base/ui/notice-bar'
import { PageBar } from '@/grocery/base/ui/page-bar'
import { showSnackBar } from '@/grocery/base/ui/show-snack-bar'
import { hideKeyboard, useBackHandler, useClose } from '@/platform/navigation/use-route'
import { useBloc, useOwnBloc, useSignal } from '@/platform/state/use-bloc'
import type { OrderCancelInfo } from '../order-detail'
import { cancelClock } from './cancel-clock'
import { OrderCancelBloc } from './order-cancel-bloc'

export interface OrderCancelArguments {
  orderNumber: string
  orderCancelInfo: OrderCancelInfo
  /** Hears that nobody knows whether the order is cancelled. */
  onLost: () => void
}

export interface OrderCancelResult {
  cancelSuccess: true
}

/** Lets the buyer say why, and cancels the order while there is time. */
export default function OrderCancelPage({
  orderNumber,
  orderCancelInfo: info,
  onLost,
}: OrderCancelArguments) {
  const bloc = useOwnBloc(() => new OrderCancelBloc(orderNumber, info))
  const { isLoading } = useBloc(bloc)
  const canSubmit = useBloc(bloc, { select: bloc.canSubmit })
  const close = useClose<OrderCancelResult>()
  useSignal(bloc.cancelled, () => close({ cancelSuccess: true }))
  useSignal(bloc.refused, (message) => showSnackBar({ type: 'error', message, bottomPadding: 78 }))
  useSignal(bloc.lost, onLost)
  // Who left now would never hear whether the order was cancelled.
  useBackHandler(() => isLoading)

  const left = useCountdown(info.endsAt ?? 0)
  const isExpired = left === 0
  const tellExpired = useEffectEvent(async () => {
    const { title, message, button } = info.popupExpired
    if (!title || !message || !button.label) return
    hideKeyboard()
    await showConfirmDialog({ title, description: message, buttonText: button.label })
    close()
  })
  useEffect(() => {
    // A cancellation that is on its way may still succeed.
    if (isExpired && !isLoading) void tellExpired()
  }, [isExpired, isLoading])

  const time = isExpired ? '' : cancelClock(left)
  const submit = () => {
    trackCancelOrder({ time })
    hideKeyboard()
    void bloc.submit()
  }
  return (
    <main className="relative isolate flex size-full flex-col bg-white">
      <PageBar title="Hủy đơn hàng" showBottomBorder onBack={() => close()} />
      <div className="min-h-0 grow overflow-y-auto overscroll-contain p-16">
        <h2 className="text-16 font-bold">{info.title}</h2>
        <p className="mt-8 text-body">{info.description}</p>
        {info.warningMessage && (
          <div className="mt-16">
            <NoticeBar type="warning" message={info.warningMessage} />
          </div>
        )}
        <ReasonField
          bloc={bloc}
          placeholder={info.placeholder}
          maxLength={info.maxLength >= 1 ? info.maxLength : 1000}
        />
      </div>
      <footer className="flex shrink-0 gap-8 border-t border-line px-16 pt-8 pb-[calc(8px+env(safe-area-inset-bottom))]">
        <WideButton style="Secondary" label="Trở lại" onTap={() => close()} className="min-w-0 flex-1" />
        <div data-testid="cancel_order_label" className="min-w-0 flex-1 tabular-nums">
          <WideButton
            style={canSubmit ? 'Primary' : 'Disable'}
            label={time ? `Huỷ đơn (${time})` : 'Huỷ đơn'}
            onTap={submit}
          />
        </div>
      </footer>
      {isLoading && (
        <div className="absolute inset-0">
          <CentredSpinner />
        </div>
      )}
    </main>
  )
}

interface ReasonFieldProps {
  bloc: OrderCancelBloc
  placeholder: string
  maxLength: number
}

function ReasonField({ bloc, placeholder, maxLength }: ReasonFieldProps) {
  const { cancelReason, formInvalidMessage: fault } = useBloc(bloc)
  const border = fault ? 'border-brand-line' : 'border-line-strong focus:border-focus'
  return (
    <>
      <textarea
        {...useTyping({ value: cancelReason, onChange: (text) => bloc.changeReason(text) })}
        // biome-ignore lint/a11y/noAutofocus: writing the reason is all that the page is for
        autoFocus
        aria-label="Lý do hủy đơn"
        aria-invalid={fault !== ''}
        placeholder={placeholder}
        maxLength={maxLength}
        onBlur={() => bloc.checkReason()}
        className={`mt-16 block h-128 w-full resize-none rounded-4 border-2 p-12 leading-20 outline-none placeholder:text-faint ${border}`}
      />
      {fault && (
        <p role="alert" className="mt-8 flex items-center gap-4 text-12 text-brand">
          <ZVResourceImage image="icon12_error_solid" width={12} height={12} />
          {fault}
        </p>
      )}
    </>
  )
}
