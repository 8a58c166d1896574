/*
 * Shows the shops near a delivery address by category, once the category list has arrived.
 * HomePage owns the address, the scroll controller and the request for the list; until there is a
 * good answer it shows a spinner or a page with a retry. Categories then settles the starting tab,
 * or shows a notice when the list is empty, and Shops lays out the search field, the banners, the
 * tab bar and a page for each category. A newly chosen address raises `visit`, which rebuilds
 * Shops but neither the tab controller above it nor the category list.
 */
import { type CSSProperties, useEffect, useState } from 'react'
import { FoldingTabs } from '@/common/ui/frame/folding-tabs'
import { TabBar } from '@/common/ui/frame/tab-bar'
import type { TabController } from '@/common/ui/frame/tab-controller'
import { useTabs } from '@/common/ui/frame/use-tabs'
import { SearchFieldButton } from '@/common/ui/input/search-field'
import { ScrollController } from '@/common/ui/scroll/scroll-controller'
import { ErrorLoadingPage } from '@/common/ui/state/error-loading-page'
import { CentredSpinner } from '@/common/ui/state/with-spinner'
import { readPatiently } from '@/platform/http/read-patiently'
import { Fetched } from '@/platform/state/fetched'
import { useBloc, useOwnBloc } from '@/platform/state/use-bloc'
import { useOneAtATime } from '@/platform/state/use-one-at-a-time'
import { openPage } from '../base/storefront-pages'
import { Notice } from '../base/ui/notice'
import { Banners } from './banners'
import { CategoryPage } from './category-page'
import { CategoryTab } from './category-tab'
import { type Category, fetchBanners, fetchCategories } from './home-api'
import { TopBar } from './top-bar'

export interface HomePageProps {
  /** Where the goods go. Its position is kept already. */
  address: string
  /** The id of the category to begin with; the first one when there is none. */
  category?: string
}

/** The shops near a place, by category. */
export default function HomePage({ address, category = '' }: HomePageProps) {
  // The props only seed this state: an address chosen later lives here, and a changed `address`
  // prop would not replace it.
  const [place, setPlace] = useState({ address, visit: 0 })
  // The initializer runs once, so the top bar and the folding tabs follow the same controller
  // through all renders.
  const [scroll] = useState(() => new ScrollController())
  const categories = useOwnBloc(() => new Fetched(fetchCategories))
  const { isLoading, answer } = useBloc(categories)
  useEffect(() => void categories.load(), [categories])

  // Closing the address page without a choice gives undefined and leaves everything as it was. A
  // choice counts `visit` up from the latest state, so picking the same address text again still
  // counts as a new place.
  const changeAddress = useOneAtATime(async () => {
    const chosen = await openPage('chooseAddress', { isHomeWaiting: true })
    if (chosen !== undefined) setPlace(({ visit }) => ({ address: chosen, visit: visit + 1 }))
  })

  return (
    <main
      className="relative size-full bg-surface"
      style={{ '--top-bar': 'calc(60px + env(safe-area-inset-top))' } as CSSProperties}
    >
      <h1 className="sr-only">Shop gần bạn</h1>
      <TopBar address={place.address} onChangeAddress={changeAddress} scroll={scroll} />
      {answer?.ok ? (
        <Categories
          categories={answer.value}
          first={category}
          visit={place.visit}
          scroll={scroll}
          onChangeAddress={changeAddress}
        />
      ) : (
        <div className="size-full pt-(--top-bar)">
          {isLoading ? <CentredSpinner /> : <ErrorLoadingPage onRetry={() => void categories.load()} />}
        </div>
      )}
    </main>
  )
}

interface CategoriesProps {
  categories: readonly Category[]
  first: string
  /** Another one for each place: nothing of the last place is left then but the chosen category. */
  visit: number
  scroll: ScrollController
  onChangeAddress: () => void
}

function Categories({ categories, first, visit, ...page }: CategoriesProps) {
  // An id that isn't in the list gives -1, which is raised to 0. With ids '-1' and '7', `first`
  // '7' starts at tab 1, while an unknown '9' starts at tab 0. The hook stands before the early
  // return because React needs the same hooks in each render.
  const tabs = useTabs(
    categories.length,
    Math.max(
      categories.findIndex(({ id }) => id === first),
      0,
    ),
  )
  // When `visit` goes from 0 to 1 the key differs, so React drops the old Shops with its banners
  // and pages and mounts another, which asks again with the coordinates stored by then.
  if (categories.length > 0) return <Shops key={visit} categories={categories} tabs={tabs} {...page} />
  return (
    <div className="flex size-full flex-col pt-(--top-bar)">
      <Notice
        title="Không tìm thấy cửa hàng nào gần bạn"
        text="Thử tìm với địa chỉ khác bạn nhé."
        buttonLabel="Tìm với địa chỉ khác"
        onTap={page.onChangeAddress}
      />
    </div>
  )
}

interface ShopsProps extends Pick<CategoriesProps, 'categories' | 'scroll' | 'onChangeAddress'> {
  tabs: TabController
}

function Shops({ categories, tabs, scroll, onChangeAddress }: ShopsProps) {
  // Made here, so it lasts as long as one visit. The header shows it, and a category page that
  // refreshes loads the same one again.
  const banners = useOwnBloc(() => new Fetched(() => readPatiently(fetchBanners)))
  useEffect(() => void banners.load(), [banners])
  // Compares ids and not objects, so a category that came with another answer still finds its tab
  // here.
  const open = ({ id }: Category) => tabs.animateTo(categories.findIndex((category) => category.id === id))

  return (
    <FoldingTabs
      tabs={tabs}
      scroll={scroll}
      top="calc(var(--top-bar) + 1px)"
      header={
        <>
          <div className="bg-white px-16 pt-(--top-bar) pb-12">
            <SearchFieldButton
              text=""
              hint="Tìm kiếm sản phẩm gần bạn"
              onTap={() => void openPage('search')}
            />
          </div>
          <div className="sticky top-(--top-bar) z-2 h-1 bg-line" />
          <div className="bg-white">
            <Banners banners={banners} />
          </div>
        </>
      }
      bar={
        <TabBar
          controller={tabs}
          isScrollable
          label="Ngành hàng"
          className="h-102 bg-white px-11"
          tabClassName="group px-5"
        >
          {categories.map((category, place) => (
            <CategoryTab key={category.id} category={category} place={place} />
          ))}
        </TabBar>
      }
    >
      {categories.map((category) => (
        <CategoryPage
          key={category.id}
          category={category}
          onOpen={open}
          onChangeAddress={onChangeAddress}
          onRefresh={() => void banners.load()}
        />
      ))}
    </FoldingTabs>
  )
}
