/*
 * Draws a sheet of five tabs about a trip's operator beneath a see-through button that closes it.
 * One tabs controller is shared by the folding frame and the tab bar, so both follow the same
 * choice. Each tab gets just the ids its request needs, and a tab whose ids weren't given shows
 * the waiting note and asks for nothing.
 */
import { FoldingTabs } from '@/common/ui/frame/folding-tabs'
import { TabBar } from '@/common/ui/frame/tab-bar'
import { CustomDecorateTabIndicator } from '@/common/ui/frame/tab-indicators'
import { useTabs } from '@/common/ui/frame/use-tabs'
import { CloseButton } from '@/common/ui/kit/close-button'
import { useClose } from '@/platform/navigation/use-route'
import type { Pages } from '../../base/utility-pages'
import { Amenities, Photos, Policy } from './operator-tabs'
import { Points } from './points-tab'
import { ReviewsTab } from './reviews-tab'
import { Waiting } from './waiting'

/**
 * Their order is that of the tab contents below, and their number sizes the controller: a new tab
 * needs its title and its content at the same place.
 */
const titles = ['Hình ảnh', 'Tiện ích', 'Điểm đón, trả', 'Phí huỷ', 'Đánh giá']

/** What the operator of a trip tells of itself. One drag raises the sheet and goes on through what it shows. */
export default function OperatorSheet({
  companyId,
  seatTemplateId,
  tripCode,
}: Pages['busOperator']['arguments']) {
  const close = useClose()
  const tabs = useTabs(titles.length)
  // Compared with undefined, so that an id of 0 would still count as known. The trip code is
  // tested for truth instead: an empty one gives the waiting note, like a missing one.
  const isKnown = companyId !== undefined
  // The frame takes 90 % of the height and the see-through header a third of that, 30 %, which
  // leaves 60 % for the bar and the content at first. The header button is kept from the keyboard
  // and from screen readers, as the close button in the bar serves them.
  return (
    <div className="mt-auto h-9/10 overflow-clip rounded-t-16">
      <FoldingTabs
        tabs={tabs}
        header={
          // A third of it, so that the sheet begins at 60 % of the screen.
          <button
            type="button"
            tabIndex={-1}
            aria-hidden
            className="block h-1/3 w-full cursor-default"
            onClick={() => close()}
          />
        }
        bar={
          <header className="rounded-t-16 border-line border-b bg-white">
            <div className="grid h-48 grid-cols-[48px_1fr_48px] items-center text-center">
              <CloseButton className="justify-self-center text-muted" />
              <h2 className="font-bold text-16 text-utility-ink">Thông tin hành trình</h2>
            </div>
            <TabBar
              controller={tabs}
              isScrollable
              className="h-40"
              tabClassName="px-16 text-14 text-muted aria-selected:font-medium aria-selected:text-brand"
              indicator={
                <CustomDecorateTabIndicator
                  color="var(--color-brand)"
                  widthRatio={0.6}
                  height={3}
                  offsetY={4}
                />
              }
            >
              {titles}
            </TabBar>
          </header>
        }
      >
        {[
          isKnown ? <Photos key="photos" companyId={companyId} /> : <Waiting key="photos" />,
          isKnown && seatTemplateId !== undefined ? (
            <Amenities key="amenities" companyId={companyId} seatTemplateId={seatTemplateId} />
          ) : (
            <Waiting key="amenities" />
          ),
          tripCode ? <Points key="points" tripCode={tripCode} /> : <Waiting key="points" />,
          tripCode ? <Policy key="policy" tripCode={tripCode} /> : <Waiting key="policy" />,
          isKnown ? <ReviewsTab key="reviews" companyId={companyId} /> : <Waiting key="reviews" />,
        ]}
      </FoldingTabs>
    </div>
  )
}
