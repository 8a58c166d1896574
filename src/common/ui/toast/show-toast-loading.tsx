import { LoadingIndicator } from '@/common/ui/kit/loading-indicators'
import { showOverlay } from '@/platform/navigation/overlays'

/** Lets the loading dots float below the app bar, until they are dismissed. The page can be used meanwhile. */
export function showToastLoading(): void {
  dismissToastLoading()
  dismiss = showOverlay(
    <div
      className="absolute inset-x-0 top-[calc(72px+env(safe-area-inset-top))] flex"
      style={{ pointerEvents: 'none' }}
    >
      <LoadingIndicator height={56} />
    </div>,
  )
}

export function dismissToastLoading(): void {
  dismiss?.()
  dismiss = undefined
}

let dismiss: (() => void) | undefined
