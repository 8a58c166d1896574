import { CentredSpinner } from '@/common/ui/state/with-spinner'

/** Lies over a page while a request runs, and takes the taps that were meant for it. */
export const CheckoutLoading = ({ isShown }: { isShown: boolean }) =>
  isShown && (
    <div className="absolute inset-0 z-10">
      <CentredSpinner />
    </div>
  )
