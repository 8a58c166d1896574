import { showOverlay } from '@/platform/navigation/overlays'
import { BrandSpinner } from '../kit/brand-spinner'

interface SpinnerOptions {
  /** Dims the page below. */
  isShowBackground?: boolean
}

/** Blocks the whole screen until the task has ended, well or not. */
export async function withSpinner<T>(task: Promise<T>, options?: SpinnerOptions): Promise<T> {
  const hide = showSpinner(options)
  try {
    return await task
  } finally {
    hide()
  }
}

/** Blocks the whole screen, in place of the spinner before. Answers how to take away this one and no later one. */
export function showSpinner({ isShowBackground = false }: SpinnerOptions = {}): () => void {
  hideSpinner()
  const remove = showOverlay(
    <div className={`absolute inset-0 ${isShowBackground ? 'bg-black/12' : ''}`}>
      <CentredSpinner />
    </div>,
  )
  hide = remove
  return remove
}

export function hideSpinner(): void {
  hide?.()
  hide = undefined
}

let hide: (() => void) | undefined

/** The spinner in the middle of its place. */
export const CentredSpinner = () => (
  <div role="status" className="flex size-full items-center justify-center">
    <BrandSpinner />
  </div>
)
