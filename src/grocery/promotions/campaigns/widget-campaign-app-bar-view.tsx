/*
 * Puts a search button, and a share button when there is something to share, into the shared app
 * bar. The page's id goes along to the search as its source.
 */
import { Icon } from '@/common/ui/media/icon'
import { goToPage } from '@/grocery/core/og-router'
import type { MetaDataEntity } from '@/grocery/product/meta-data-entity'
import { OGAppBar } from '@/grocery/shared/kit/og-app-bar'
import { WidgetSharedLinkIcon } from '@/grocery/shared/share/widget-shared-link-icon'

interface WidgetCampaignAppBarViewProps {
  title: string
  /** Without it there is nothing to share. */
  metaData?: MetaDataEntity | undefined
  /** Takes the place of going back one page. */
  onBack?: () => void
  /** Where the search is opened from. */
  pageId: string
}

/**
 * `metaData` and `pageId` are taken out for the two buttons; the rest, `title` and `onBack`, goes
 * on to `OGAppBar` as it is. A property added to the interface would go there too, unless it is
 * taken out here.
 */
export const WidgetCampaignAppBarView = ({ metaData, pageId, ...bar }: WidgetCampaignAppBarViewProps) => (
  <OGAppBar
    {...bar}
    showBottomBorder
    actions={[
      <div key="actions" className="flex items-center pr-12 text-muted">
        <button
          type="button"
          aria-label="Tìm kiếm"
          className="p-8"
          onClick={() => void goToPage('ogSearch', { sourcePageId: pageId })}
        >
          <Icon name="search" className="size-24" />
        </button>
        {metaData && (
          <WidgetSharedLinkIcon
            getMetaData={() => metaData}
            color="var(--color-muted)"
            className="py-8 pl-8"
          />
        )}
      </div>,
    ]}
  />
)
