import { useEffect } from 'react'
import type { CheckoutError } from '@/checkout/base/checkout-error'
import { replacePage } from '@/checkout/base/checkout-pages'
import { type CheckoutState, checkout } from '@/checkout/base/checkout-session'
import { DialogButton } from '@/common/ui/dialog/dialog-button'
import { showCard } from '@/common/ui/dialog/show-card'
import { HtmlView } from '@/common/ui/media/html-view'
import { useBackHandler, useClose, useIsActive, useRoute } from '@/platform/navigation/use-route'
import { useBloc } from '@/platform/state/use-bloc'
import { runErrorAction } from './error-actions'

/** Tells of errors that need a dialog or a page of their own: once for each answer, and only while nothing lies above. */
export function useErrorDialog(): void {
  const { errors, areErrorsTold } = useBloc(checkout)
  const isActive = useIsActive()
  const route = useRoute()
  useEffect(() => {
    if (!isActive || areErrorsTold || errors.length === 0) return
    const stopping = errors.find(({ code }) => code === '115')
    const popup = errorForDialog(checkout.state)
    if (!stopping && !popup) return
    checkout.update((state) => ({ ...state, areErrorsTold: true }))
    if (stopping) {
      const { code, message } = stopping
      void replacePage('stoppedCheckout', { code, message }, { old: route })
    } else if (popup) void showCheckoutError(popup)
  }, [isActive, areErrorsTold, errors, route])
}

/** The error that a dialog tells; none while there is no way to pay, for then the order lacks something else. */
export function errorForDialog({ errors, model }: CheckoutState): CheckoutError | undefined {
  if (!model?.payment.methods.shown.length) return undefined
  return errors.find(({ code, type }) => code === '507' || type === 'error_popup')
}

async function showCheckoutError(error: CheckoutError): Promise<void> {
  const action = await showCard<string>(<ErrorCard {...error} />, { label: error.title || 'Thông báo' })
  if (!action || (await runErrorAction(action))) return
  // The dialog would come again and again: the error stands in the page's list from now on.
  const inList = { ...error, code: '', type: '' }
  checkout.update((state) => ({
    ...state,
    errors: state.errors.map((other) => (other === error ? inList : other)),
  }))
}

function ErrorCard({ title, message, actions }: CheckoutError) {
  const close = useClose<string>()
  useBackHandler(() => true)
  const [first, second] = actions
  return (
    <div className="p-16 pt-24">
      <h2 className="text-16 font-bold">{title || 'Thông báo'}</h2>
      <HtmlView html={message} className="mt-16 text-14 text-body" />
      <div className="mt-24 flex justify-end gap-8">
        {first ? (
          <DialogButton isQuiet label={first.label} onTap={() => close(first.action)} />
        ) : (
          <DialogButton label="Tiếp tục" onTap={close} />
        )}
        {second && actions.length === 2 && (
          <DialogButton label={second.label} onTap={() => close(second.action)} />
        )}
      </div>
    </div>
  )
}
