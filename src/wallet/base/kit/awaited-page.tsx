import { ErrorLoadingPage } from '@/common/ui/state/error-loading-page'
import { WaitingDots } from './loading-marks'
import { PageFrame } from './page-frame'

interface AwaitedPageProps {
  title: string
  isLoading: boolean
  onRetry: () => void
  /** Why there is nothing, in place of the general text. */
  message?: string
}

/** Stands in place of a page until what it shows has come; with a retry when that couldn't be had. */
export const AwaitedPage = ({ title, isLoading, onRetry, message }: AwaitedPageProps) => (
  <PageFrame title={title} isStill>
    {isLoading ? (
      <div className="grid h-full place-items-center">
        <WaitingDots />
      </div>
    ) : (
      <ErrorLoadingPage message={message} onRetry={onRetry} />
    )}
  </PageFrame>
)
