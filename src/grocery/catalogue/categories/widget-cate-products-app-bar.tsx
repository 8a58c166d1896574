/*
 * Draws the header of the category page: back button, a search field that is really a button, a
 * share icon and the category tabs. It follows two blocs, the categories for the tab bar and their
 * metaData for the share icon. A category picked in the search is handed to the caller, while taps
 * on tabs are only reported for tracking here.
 */
import { Icon } from '@/common/ui/media/icon'
import { goToPage } from '@/grocery/core/og-router'
import type { IconEntity } from '@/grocery/product/icons-entity'
import { OGBackButton } from '@/grocery/shared/kit/og-app-bar'
import { OGExpandableContainer } from '@/grocery/shared/kit/og-expandable-container'
import { WidgetSharedLinkIcon } from '@/grocery/shared/share/widget-shared-link-icon'
import { useBloc } from '@/platform/state/use-bloc'
import { type ListingCategoryBloc, pageId } from './listing-category-bloc'
import { WidgetCateTabBar, WidgetCateTabBarLoading } from './widget-cate-tab-bar'

interface WidgetCateProductsAppBarProps {
  categories: ListingCategoryBloc
  onBack: () => void
  /** The buyer has come back from the search with a category. */
  onCateSelected: (icon: IconEntity) => void
}

export function WidgetCateProductsAppBar({
  categories,
  onBack,
  onCateSelected,
}: WidgetCateProductsAppBarProps) {
  const state = useBloc(categories)
  // Only whether there is metadata matters for the layout, so the selection is a boolean. The icon
  // gets a function instead of the data, and so reads the metaData state current at the time of
  // the call.
  const isHaveShareLink = useBloc(categories.metaData, { select: (metaData) => metaData !== undefined })
  const search = async () => {
    const icon = await goToPage('ogSearch', { sourcePageId: pageId })
    // The search page can close without a choice; then the tabs stay as they are.
    if (icon) onCateSelected(icon)
  }
  // The tab bar takes its props from the state, so it is drawn only for the visible kind. An empty
  // result removes the whole strip, and other kinds show the loading shape.
  return (
    <header className="shrink-0">
      <div className="flex items-center bg-linear-to-r from-[#20b80f] to-[#147309] pt-[env(safe-area-inset-top)] pr-16 shadow-md">
        <OGBackButton onTap={onBack} className="size-52 text-white" />
        <button
          type="button"
          onClick={() => void search()}
          className="mt-4 mb-8 flex h-40 min-w-0 grow items-center gap-12 rounded-4 bg-surface pl-12 text-left text-muted"
        >
          <Icon name="search" className="size-24" />
          <span className="truncate">Tìm sản phẩm</span>
        </button>
        <OGExpandableContainer isExpanded={isHaveShareLink} axis="horizontal">
          <WidgetSharedLinkIcon getMetaData={() => categories.metaData.state} className="pl-16" />
        </OGExpandableContainer>
      </div>
      {state.kind !== 'ProductsCategoryEmpty' && (
        <div className="border-b-2 border-line">
          {state.kind === 'ProductsCategoryVisibleOnScreen' ? (
            <WidgetCateTabBar
              {...state}
              onTap={(position) => categories.trackChangeTab(position, 'header')}
            />
          ) : (
            <WidgetCateTabBarLoading />
          )}
        </div>
      )}
    </header>
  )
}
