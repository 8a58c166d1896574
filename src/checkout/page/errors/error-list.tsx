/*
 * Lists the errors of the checkout state that have a message, each with one button. The button
 * runs the error's first action and, unless that fails, takes the error out of the shared state,
 * so that the list is drawn without it.
 */
import { showLink } from '@/checkout/base/checkout-channel'
import type { CheckoutError } from '@/checkout/base/checkout-error'
import { openPage } from '@/checkout/base/checkout-pages'
import { checkout } from '@/checkout/base/checkout-session'
import { HtmlView } from '@/common/ui/media/html-view'
import { useBloc } from '@/platform/state/use-bloc'
import { runErrorAction } from './error-actions'
import { errorForDialog } from './use-error-dialog'

/** The errors of the last answer, each with what can be done about it. A dialog takes their place. */
export function ErrorList() {
  const state = useBloc(checkout)
  const errors = state.errors.filter(({ message }) => message !== '')
  // An error that errorForDialog finds hides the whole list. Once showCheckoutError has blanked
  // its code and type, it no longer matches there and appears here.
  if (errors.length === 0 || !state.model?.payment.methods.shown.length || errorForDialog(state)) return null
  return (
    <ul role="alert" className="max-h-[30vh] overflow-y-auto bg-brand-tint px-16 py-4">
      {errors.map((error) => (
        <li key={`${error.code} ${error.message}`} className="flex items-center gap-12 py-8">
          <HtmlView html={error.message} onLinkTap={showLink} className="min-w-0 grow text-12 text-brand" />
          <button
            type="button"
            onClick={() => answer(error)}
            className="h-32 shrink-0 rounded-4 border border-line bg-white px-12 text-12 font-bold text-body"
          >
            {error.actions[0]?.label || 'Tiếp tục'}
          </button>
        </li>
      ))}
    </ul>
  )
}

/**
 * An error without an action is simply dismissed. With code 2001 the payment methods open,
 * whatever the action says.
 */
async function answer(error: CheckoutError): Promise<void> {
  const action = error.actions[0]?.action
  if (action !== undefined && error.code === '2001') await openPage('paymentMethods')
  else if (action && !(await runErrorAction(action))) return
  // The state is read after the action and compared by identity, so errors that arrived meanwhile
  // stay.
  checkout.update((state) => ({ ...state, errors: state.errors.filter((other) => other !== error) }))
}
