/*
 * Draws an offline view under its own app bar, and offers the check by which a caller can decide
 * whether to show it.
 */
import { AppBar } from '@/common/ui/frame/app-bar'
import { BackButton } from '@/common/ui/frame/back-button'
import { checkConnectivity } from '@/platform/device/connectivity'
import { ErrorLoadingPage } from './error-loading-page'

interface NoNetworkPageProps {
  onRetry: () => void
  onBack: () => void
}

/** Stands for the utilities' home while there is no network. */
export const NoNetworkPage = ({ onRetry, onBack }: NoNetworkPageProps) => (
  <div className="flex size-full flex-col">
    <AppBar leading={<BackButton onClick={onBack} />} title="Tiện ích" />
    <div className="flex min-h-0 grow items-center justify-center">
      <ErrorLoadingPage onRetry={onRetry} />
    </div>
  </div>
)

/**
 * Any answer but 'none' counts as connected, which doesn't promise that a server can be reached. A
 * check that rejects makes this reject too.
 */
export async function isNetworkConnected(): Promise<boolean> {
  return (await checkConnectivity()) !== 'none'
}
