/*
 * Lets the buyer pick a stop to board at and one to leave at, each on its own tab, and then leads
 * to the contact page. A PointPicker owned by the page holds the tab on show, both choices and the
 * warning; taps and typing go into it, and the page renders what it says. Only whether an address
 * field has the focus is kept beside it, to show saved addresses meanwhile.
 */
import { useState } from 'react'
import { checkAndDo } from '@/common/session/check-and-do'
import { finalUser } from '@/common/session/final-user'
import { useTirselUser } from '@/common/session/use-tirsel-user'
import { BackButton } from '@/common/ui/frame/back-button'
import { BannerPage } from '@/common/ui/frame/banner-page'
import { TabBar } from '@/common/ui/frame/tab-bar'
import { useTabs } from '@/common/ui/frame/use-tabs'
import { RadioGroup } from '@/common/ui/input/radio-group'
import { BottomButton } from '@/common/ui/kit/bottom-button'
import { WarningMessage } from '@/common/ui/kit/warning-messages'
import { Scroller } from '@/common/ui/scroll/scroller'
import { useNavigator, useRoute } from '@/platform/navigation/use-route'
import { useBloc, useOwnBloc } from '@/platform/state/use-bloc'
import { useOneAtATime } from '@/platform/state/use-one-at-a-time'
import { SuggestionStrip } from '../../base/pickers/suggestion-strip'
import { openPage } from '../../base/utility-pages'
import { wayOn } from '../../base/way-on'
import { busConfig } from '../bus-config'
import type { TripOrder } from '../bus-order'
import type { BusPoint, SeatMap } from '../seat-map'
import { trackPoints } from '../track-buses'
import { PointCard } from './point-card'
import { type End, endNames, PointPicker } from './point-picker'

/**
 * The order of the tabs: indexes from the tab bar are looked up here, and the picker's end is
 * turned back into an index.
 */
const ends: readonly End[] = ['pickup', 'dropOff']
const transferNames: Record<End, string> = { pickup: 'Xe trung chuyển đón', dropOff: 'Xe trung chuyển trả' }

/** Where the buyer boards and leaves. */
export default function PointsPage({ order, map }: { order: TripOrder; map: SeatMap }) {
  const picker = useOwnBloc(() => new PointPicker(order, map))
  const { end, chosen, warning } = useBloc(picker)
  // The tab follows the picker, not the other way round, since confirm can also move on to the
  // other end.
  const tabs = useTabs(ends.length, ends.indexOf(end))
  const { userStatus } = useTirselUser()
  const [isTyping, setIsTyping] = useState(false)
  const navigator = useNavigator()
  const page = useRoute()
  // With no choice at this end there is no point, so no card is marked, and the address falls back
  // to an empty text.
  const { point: chosenPoint, address = '' } = chosen[end] ?? {}
  const { stops, transfers } = picker.offered(end)

  const goOn = useOneAtATime(async () => {
    // Confirming may just turn the tab: with the pickup chosen and the drop-off still open, the
    // first tap shows the drop-off tab and stops here. Once that is chosen too, the next tap gets
    // past.
    if (!picker.confirm()) return
    await checkAndDo(undefined, order.category.id)
    // While the check was awaited, the buyer may have left this page or still not be linked; then
    // no other page may open. The status is read afresh, because the one from the render can be
    // outdated by now.
    if (finalUser.state.user.userStatus !== 'Linked' || !navigator.isTop(page)) return
    trackPoints(picker.order)
    await openPage('busContact', { order: picker.order })
  })
  // Stops and transfers share this, and a point is chosen by identity, so points with the same id
  // don't get marked together. Each card gets the typed address, but only the chosen one shows it.
  const cards = (points: readonly BusPoint[]) =>
    points.map((point, place) => (
      <PointCard
        // biome-ignore lint/suspicious/noArrayIndexKey: points may share their ids
        key={place}
        point={point}
        isChosen={point === chosenPoint}
        address={address}
        onChoose={() => picker.choose(point)}
        onType={(text) => picker.type(text)}
        onFocus={setIsTyping}
      />
    ))

  // The list is keyed by the end, so changing tabs builds a new one instead of reusing cards of
  // the other end. The button names the user's way on only when nothing is missing.
  return (
    <BannerPage title="Chọn điểm đón - điểm trả" leading={<BackButton />}>
      <div className="flex size-full flex-col bg-[#f2f2f2]">
        <TabBar
          controller={tabs}
          onTap={(index) => picker.show(ends[index] ?? 'pickup')}
          className="h-48 shrink-0 border-line border-b bg-white"
          tabClassName="font-bold text-16 text-muted aria-selected:text-ink"
          indicator={<span className="absolute inset-x-0 bottom-0 h-1 bg-brand" />}
        >
          {ends.map((end) => endNames[end])}
        </TabBar>
        <div className="min-h-0 grow">
          <Scroller key={end} className="p-16">
            {stops.length + transfers.length === 0 && (
              <p className="p-16 text-center text-14 text-muted">Dữ liệu đang chờ nhà xe cập nhật</p>
            )}
            <RadioGroup label={endNames[end]}>
              {cards(stops)}
              {transfers.length > 0 && (
                <h2 className="mt-4 font-medium text-16 text-utility-ink">{transferNames[end]}</h2>
              )}
              {cards(transfers)}
            </RadioGroup>
          </Scroller>
        </div>
        {warning && (
          <div role="alert" className="shrink-0 bg-white p-12 text-14">
            <WarningMessage message={warning} color="var(--color-brand)" />
          </div>
        )}
        {isTyping && (
          <SavedAddresses
            typed={address}
            onTap={(text) => {
              picker.type(text)
              // Losing the focus makes the field report it, which hides these suggestions again.
              if (document.activeElement instanceof HTMLElement) document.activeElement.blur()
            }}
          />
        )}
        {/* With the keyboard there is no room for it. */}
        <div className="shrink-0 [@media(max-height:440px)]:hidden">
          <BottomButton label={picker.isComplete ? wayOn(userStatus) : 'Tiếp tục'} onTap={goOn} />
        </div>
      </div>
    </BannerPage>
  )
}

/**
 * Offers the saved addresses that contain what is typed, in any case of letters: "le l" finds "12
 * Le Loi". An empty field matches them all.
 */
function SavedAddresses({ typed, onTap }: { typed: string; onTap: (address: string) => void }) {
  const saved = useBloc(busConfig)?.recentSearches.addresses ?? []
  // Duplicates have to go, as the text also serves as the key of its suggestion.
  const found = [...new Set(saved)].filter((one) => one.toLowerCase().includes(typed.toLowerCase()))
  return (
    <SuggestionStrip
      label="Địa chỉ đã lưu"
      sign={<Pin />}
      suggestions={found.map((address) => ({ key: address, text: address, onTap: () => onTap(address) }))}
    />
  )
}

const Pin = () => (
  <svg
    viewBox="0 0 24 24"
    className="size-24 shrink-0 text-muted"
    fill="none"
    stroke="currentColor"
    strokeWidth="1.6"
    aria-hidden="true"
  >
    <path d="M12 21c4.600-5 7-8.500 7-11.500a7 7 0 1 0-14 0C5 12.500 7.400 16 12 21z" />
    <circle cx="12" cy="9.500" r="2.500" />
  </svg>
)
