import { BackButton } from '@/common/ui/frame/back-button'
import { ErrorLoadingPage } from '@/common/ui/page/error-loading-page'
import { BannerPage } from '../frame/banner-page'

/** Stands for a whole page that couldn't be loaded. */
export const DefaultErrorPage = ({ onRetry }: { onRetry: () => void }) => (
  <BannerPage title="Thông báo" leading={<BackButton />} bypassOpacityCheck>
    <div className="flex size-full items-center justify-center">
      <ErrorLoadingPage onRetry={onRetry} />
    </div>
  </BannerPage>
)
