import { StatusIcon } from '@/common/ui/kit/status-icon'
import '@/common/ui/kit/keyframes.css'
import { showOverlay } from '@/platform/navigation/overlays'
import { after } from '@/platform/time/timer'

interface CustomToastOptions {
  seconds?: number
  /** Something went wrong. */
  isError?: boolean
}

/** Tells something at the bottom of the screen for a moment. While one message stands there, others are dropped. */
export function showCustomToast(
  message: string,
  { seconds = 2, isError = false }: CustomToastOptions = {},
): void {
  if (isShown) return
  isShown = true
  const remove = showOverlay(
    <div
      role={isError ? 'alert' : 'status'}
      className="absolute inset-x-10 bottom-50 flex animate-[fade-out_500ms_linear_reverse] items-center gap-7 rounded-10 bg-[#2a343d] p-12 text-14 text-white shadow-[0_6px_20px_rgb(0_0_0/30%)]"
    >
      <StatusIcon size={14} {...(isError ? { status: 'error' } : { status: 'success', color: '#00975b' })} />
      <span className="min-w-0 grow wrap-anywhere">{message}</span>
    </div>,
  )
  after(seconds * 1000, () => {
    isShown = false
    remove()
  })
}

let isShown = false
