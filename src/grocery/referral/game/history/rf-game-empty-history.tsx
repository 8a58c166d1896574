import { HtmlView } from '@/common/ui/media/html-view'
import { LoadingFailed } from '@/grocery/base/ui/nothing-found'
import type { RFGameEmptyHistoryEntity } from './history-entity'

interface RFGameEmptyHistoryProps {
  emptyHistory: RFGameEmptyHistoryEntity | undefined
  onRetry: () => void
}

/** Says in the server's words why there are no activities yet; without any, they couldn't be loaded. */
export const RFGameEmptyHistory = ({ emptyHistory, onRetry }: RFGameEmptyHistoryProps) =>
  emptyHistory?.title ? (
    <div className="flex flex-col items-center gap-8 px-24 py-32 text-center">
      <h2 className="text-14 font-bold">{emptyHistory.title}</h2>
      <HtmlView html={emptyHistory.description} />
    </div>
  ) : (
    <LoadingFailed image="img_chi1" onRetry={onRetry} />
  )
