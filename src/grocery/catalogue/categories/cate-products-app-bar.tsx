/*
 * Draws the page's head: back button, a search field that is really a button, the share link, and
 * the tabs of the categories. What stands in the lower row follows the state of the
 * ListingCategoryBloc: tabs when there are categories, a placeholder while they load, nothing when
 * there are none. A category found in the search isn't handled here but given to the page.
 */
import { ExpandableContainer } from '@/common/ui/kit/expandable-container'
import { Icon } from '@/common/ui/media/icon'
import type { IconEntity } from '@/grocery/base/goods/icons'
import { openPage } from '@/grocery/base/grocery-pages'
import { SharedLinkIcon } from '@/grocery/base/share/shared-link-icon'
import { PageBackButton } from '@/grocery/base/ui/page-bar'
import { useBloc } from '@/platform/state/use-bloc'
import { CateTabBar, CateTabBarLoading } from './cate-tab-bar'
import { type ListingCategoryBloc, pageId } from './listing-category-bloc'

interface CateProductsAppBarProps {
  /**
   * Read twice below, for its own state and for metaData, which change apart from each other.
   */
  categories: ListingCategoryBloc
  onBack: () => void
  /** The buyer has come back from the search with a category. */
  onCateSelected: (icon: IconEntity) => void
}

export function CateProductsAppBar({ categories, onBack, onCateSelected }: CateProductsAppBarProps) {
  const state = useBloc(categories)
  // Becomes true with the first products that bring metadata, and stays so, as the bloc never sets
  // it back to undefined. The icon reads the state only when asked, so it gets the data of the
  // category shown by then.
  const isHaveShareLink = useBloc(categories.metaData, { select: (metaData) => metaData !== undefined })
  const search = async () => {
    // Waits until the search page is closed; without a category as its result nothing happens.
    const icon = await openPage('ogSearch', { sourcePageId: pageId })
    if (icon) onCateSelected(icon)
  }
  return (
    <header className="shrink-0">
      <h1 className="sr-only">Danh mục sản phẩm</h1>
      <div className="flex items-center bg-linear-to-r from-[#20b80f] to-[#147309] pt-[env(safe-area-inset-top)] pr-16 shadow-md">
        <PageBackButton onTap={onBack} className="size-52 text-white" />
        <button
          type="button"
          onClick={() => void search()}
          className="mt-4 mb-8 flex h-40 min-w-0 grow items-center gap-12 rounded-4 bg-surface pl-12 text-left text-muted"
        >
          <Icon name="search" className="size-24" />
          <span className="truncate">Tìm sản phẩm</span>
        </button>
        <ExpandableContainer isExpanded={isHaveShareLink} axis="horizontal">
          <SharedLinkIcon getMetaData={() => categories.metaData.state} className="pl-16" />
        </ExpandableContainer>
      </div>
      {state.kind !== 'ProductsCategoryEmpty' && (
        <div className="border-b-2 border-line">
          {state.kind === 'ProductsCategoryVisibleOnScreen' ? (
            <CateTabBar {...state} onTap={(position) => categories.trackChangeTab(position, 'header')} />
          ) : (
            <CateTabBarLoading />
          )}
        </div>
      )}
    </header>
  )
}
