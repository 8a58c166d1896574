/*
 * Extends the common page bar with a search button and, where there is something to share, a share
 * icon. The search is told the page it was opened from, while title and back behaviour are left to
 * `PageBar`.
 */
import { Icon } from '@/common/ui/media/icon'
import type { MetaData } from '@/grocery/base/goods/meta-data'
import { openPage } from '@/grocery/base/grocery-pages'
import { SharedLinkIcon } from '@/grocery/base/share/shared-link-icon'
import { PageBar } from '@/grocery/base/ui/page-bar'

interface CampaignAppBarViewProps {
  title: string
  /** Without it there is nothing to share. */
  metaData?: MetaData | undefined
  /** Takes the place of going back one page. */
  onBack?: () => void
  /** Where the search is opened from. */
  pageId: string
}

/**
 * `bar` holds what isn't named here, now `title` and `onBack`. A prop added to the interface
 * reaches `PageBar` too unless it is taken out here.
 */
export const CampaignAppBarView = ({ metaData, pageId, ...bar }: CampaignAppBarViewProps) => (
  <PageBar
    {...bar}
    showBottomBorder
    actions={[
      <div key="actions" className="flex items-center pr-12 text-muted">
        <button
          type="button"
          aria-label="Tìm kiếm"
          className="p-8"
          onClick={() => void openPage('ogSearch', { sourcePageId: pageId })}
        >
          <Icon name="search" className="size-24" />
        </button>
        {metaData && (
          <SharedLinkIcon getMetaData={() => metaData} color="var(--color-muted)" className="py-8 pl-8" />
        )}
      </div>,
    ]}
  />
)
