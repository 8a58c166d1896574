/*
 * Shows tab bars, tab views, payment frames and lists with a shrinking header, filled with
 * generated rows. In the two tabbed specimens one controller is made per mount and handed to both
 * the bar and the part that holds the pages, which is how the two stay on the same tab. The other
 * specimens keep no state here and only vary what they pass in.
 */
import { useState } from 'react'
import { AwesomeListView } from '@/common/ui/frame/awesome-list-view'
import { BackButton } from '@/common/ui/frame/back-button'
import { BasePaymentMain } from '@/common/ui/frame/base-payment-main'
import { FoldingTabs } from '@/common/ui/frame/folding-tabs'
import { TabBar } from '@/common/ui/frame/tab-bar'
import { TabBarViewClone } from '@/common/ui/frame/tab-bar-view-clone'
import { TabController } from '@/common/ui/frame/tab-controller'
import { CustomDecorateTabIndicator, CustomTabIndicator } from '@/common/ui/frame/tab-indicators'
import { LongList } from '@/common/ui/scroll/long-list'
import { Scroller } from '@/common/ui/scroll/scroller'

const films = ['Đang chiếu', 'Sắp chiếu', 'Của tôi']
const aisles = ['Gần bạn', 'Rau củ quả', 'Thịt cá', 'Đồ uống', 'Bánh kẹo', 'Gia vị']
/**
 * Counts from 1, so 3 gives 1, 2, 3, and 0 gives an empty list. The numbers serve both as keys and
 * as visible text.
 */
const numbers = (count: number) => Array.from({ length: count }, (_, index) => index + 1)

function Films() {
  // The initialiser function runs only on the first render, so the controller and its current tab
  // survive later ones. Its length must match the bar's labels and the view's pages, which is why
  // all three come from films.
  const [tabs] = useState(() => new TabController(films.length))
  // Each film tab has a Scroller of its own, so its 20 rows scroll apart from those of the other
  // tabs. The classes min-h-0 and grow let the view take just the height left under the bar,
  // instead of growing with its rows.
  return (
    <BasePaymentMain type="withBar" title="phim chiếu rạp">
      <div className="flex size-full flex-col">
        <TabBar
          controller={tabs}
          className="h-48 bg-primary text-white"
          tabClassName="px-16 text-14 opacity-70 aria-selected:font-bold aria-selected:opacity-100"
          indicator={<CustomDecorateTabIndicator color="#f8e71c" widthRatio={0.3} height={2} />}
        >
          {films}
        </TabBar>
        <TabBarViewClone controller={tabs} className="min-h-0 grow *:h-full">
          {films.map((name) => (
            <Scroller key={name} className="p-16">
              {numbers(20).map((film) => (
                <div key={film} className="mb-8 rounded-8 bg-white p-16">
                  {name}: phim {film}
                </div>
              ))}
            </Scroller>
          ))}
        </TabBarViewClone>
      </div>
    </BasePaymentMain>
  )
}

function Shop() {
  // The same controller goes to FoldingTabs and to the TabBar inside it; with two controllers, a
  // tap on the bar would not reach the pages. Its length is that of aisles, which also supplies
  // the labels and the pages.
  const [tabs] = useState(() => new TabController(aisles.length))
  // Unlike the film tabs, the aisles have no Scroller of their own here. Their sticky headings
  // stop at --pinned, which an ancestor has to set, or they would have no offset to stick at. Each
  // aisle lists 300 items in 2 columns, which makes 150 rows.
  return (
    <FoldingTabs
      tabs={tabs}
      header={
        <div className="flex h-200 items-end bg-linear-to-b from-success to-[#2b8a4b] p-16 text-22 text-white">
          Cửa hàng Xanh
        </div>
      }
      bar={
        <TabBar
          controller={tabs}
          isScrollable
          className="h-48 bg-white shadow-sm"
          tabClassName="px-16 text-14 text-muted aria-selected:font-medium aria-selected:text-success"
          indicator={<CustomTabIndicator color="var(--color-success)" />}
        >
          {aisles}
        </TabBar>
      }
    >
      {aisles.map((aisle) => (
        <div key={aisle} className="grow bg-surface">
          <h3 className="sticky top-(--pinned) z-1 bg-surface px-16 py-8 text-12 font-bold uppercase">
            {aisle} hôm nay
          </h3>
          <div className="px-16">
            <LongList items={numbers(300)} keyOf={(item) => item} columns={2} gap={8}>
              {(item) => (
                <div className="h-120 rounded-8 bg-white p-12">
                  {aisle} {item}
                </div>
              )}
            </LongList>
          </div>
        </div>
      ))}
    </FoldingTabs>
  )
}

const trip = (number: number) => <div className="mb-8 h-80 rounded-8 bg-white p-16">Chuyến {number}</div>
/**
 * The header may shrink from 120 to 56, a loss of 64. If --shrink carries that loss in pixels, the
 * date goes from 22px to 22 - 64 / 8 = 14px. Changing either extent therefore changes the smallest
 * text size too.
 */
const dates = {
  view: (
    <div className="flex h-full flex-col justify-end bg-info p-12 text-white">
      <b className="text-[calc(22px-var(--shrink)/8)]">Thứ Bảy, 12 tháng 7</b>
    </div>
  ),
  maxExtent: 120,
  minExtent: 56,
}

/**
 * The wrappers have fixed heights because the frames and lists inside fill or scroll within the
 * space they are given. The empty list still passes trip and the header, so only its items and the
 * empty message differ from the filled one.
 */
export default {
  'FoldingTabs, TabBar cuộn ngang, CustomTabIndicator': (
    <div className="h-600">
      <Shop />
    </div>
  ),
  'BasePaymentMain, CustomDecorateTabIndicator': (
    <div className="h-600">
      <Films />
    </div>
  ),
  'BasePaymentMain, with a banner': (
    <div className="h-240">
      <BasePaymentMain type="withBanner" title="tiện ích">
        <div className="h-160 bg-linear-to-br from-[#ffb347] to-[#ee2624]" />
      </BasePaymentMain>
    </div>
  ),
  'BasePaymentMain, with a banner and a way back': (
    <div className="h-240">
      <BasePaymentMain type="withBanner" title="Nguồn tiền" backButton={<BackButton />}>
        <div className="size-full bg-ink-soft" />
      </BasePaymentMain>
    </div>
  ),
  'AwesomeListView, phần đầu co lại': (
    <div className="h-500 bg-surface">
      <AwesomeListView items={numbers(20)} keyOf={(item) => item} header={dates} className="p-16">
        {trip}
      </AwesomeListView>
    </div>
  ),
  'AwesomeListView, trống': (
    <div className="h-300 bg-surface">
      <AwesomeListView
        items={[]}
        keyOf={String}
        header={dates}
        empty={<p className="m-auto text-muted">Không tìm thấy chuyến xe nào</p>}
      >
        {trip}
      </AwesomeListView>
    </div>
  ),
}
