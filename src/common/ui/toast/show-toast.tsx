import { type Status, StatusIcon } from '../kit/status-icon'
import { showForAWhile } from './show-for-a-while'

interface ToastOptions {
  status?: Status
  /** In milliseconds. */
  duration?: number
  /** How far it stands above the bottom of the screen; more where the bar is higher than one button. */
  bottom?: number
}

/** Says in a line or two what has just happened. */
export function showToast(message: string, { status = 'success', ...options }: ToastOptions = {}): void {
  showForAWhile(
    <p
      role={status === 'error' || status === 'warning' ? 'alert' : 'status'}
      className="flex gap-12 rounded-8 bg-ink-soft p-12 text-14 leading-18 text-white"
    >
      <StatusIcon status={status} />
      <span className="min-w-0 grow wrap-anywhere">{message}</span>
    </p>,
    options,
  )
}
