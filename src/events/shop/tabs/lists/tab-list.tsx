import { ErrorLoadingPage } from '@/common/ui/state/error-loading-page'
import { PagedGrid, type PagedGridProps } from '../../../base/ui/paged-grid'

/** A list that comes page by page, in one of the shop's tabs. */
export const TabList = <T, Answer, Filter>(props: PagedGridProps<T, Answer, Filter>) => (
  <PagedGrid failed={failed} {...props} />
)

const failed = (retry: () => void) => (
  <div className="py-40">
    <ErrorLoadingPage onRetry={retry} />
  </div>
)
