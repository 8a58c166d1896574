import { useEffect } from 'react'
import { showBilvoDialog } from '@/common/ui/dialog/show-bilvo-dialog'
import { AppBar } from '@/common/ui/frame/app-bar'
import { BackButton, useBackOrExit } from '@/common/ui/frame/back-button'
import { Scroller } from '@/common/ui/scroll/scroller'
import { NetworkAware } from '@/platform/device/network-aware'
import type { CalendarDay } from '@/platform/format/calendar-day'
import { weekdayAndDate } from '@/platform/format/date-texts'
import { useBackHandler, useClose } from '@/platform/navigation/use-route'
import { useBloc, useOwnBloc } from '@/platform/state/use-bloc'
import { useOneAtATime } from '@/platform/state/use-one-at-a-time'
import { openPage } from '../../base/utility-pages'
import { trackTrain } from '../track-trains'
import type { Train } from '../train'
import type { TrainSearch } from '../train-order'
import { TrainRow } from '../train-row'
import { WayStrip } from '../way-strip'
import { Landscape } from './landscape'
import { SortBar } from './sort-bar'
import { daysAround, shownTrains, TrainList } from './train-list'

/** The trains that a search finds, one way after the other. */
export default function TrainListPage({ search }: { search: TrainSearch }) {
  const list = useOwnBloc(() => new TrainList(search))
  useEffect(() => void list.load(), [list])
  const state = useBloc(list)
  const { way, isSearching, message } = state
  const close = useClose()
  const leave = useBackOrExit()
  useBackHandler(() => list.goBack())

  const isReturn = way === 'return'
  const stations = [search.from.name ?? '', search.to.name ?? '']
  const title = (isReturn ? stations.toReversed() : stations).join(' - ')
  const choose = useOneAtATime(async (train: Train, index: number) => {
    const trip = list.choose(train)
    trackTrain(index, search.return !== undefined)
    if (trip) await openPage('trainSeats', { trip: { search: list.state.search, ...trip } })
  })
  const cancel = async () => {
    const answer = await showBilvoDialog({
      title: 'Xin lỗi!',
      content: `Bạn có đồng ý huỷ tìm kiếm chuyến tàu ${title}?`,
      leftButtonBuilder: { buttonText: 'Bỏ qua' },
      rightButtonBuilder: { buttonText: 'Đồng ý' },
    })
    if (answer === 'right') close()
  }

  const trains = shownTrains(state)
  return (
    <div className="relative flex size-full flex-col bg-[#f2f2f2]">
      <AppBar
        title={`Chọn chuyến tàu ${isReturn ? 'về' : 'đi'}`}
        leading={<BackButton onClick={() => list.goBack() || leave()} />}
      />
      <div className="z-1 shrink-0 bg-white shadow-[0_1px_2px_#0000001f]">
        <WayStrip isReturn={isReturn} aside={title}>
          {isReturn ? 'Chiều về' : 'Chiều đi'}
        </WayStrip>
        <Days list={list} />
        {!isSearching && <SortBar list={list} />}
      </div>
      {isSearching ? (
        <div className="relative min-h-0 grow">
          <Landscape />
          <div className="relative flex flex-col items-center gap-8 pt-40 text-center text-utility-ink">
            <p className="font-bold text-18">{title}</p>
            <p role="status" className="text-14">
              Đang tìm vé tốt nhất…
            </p>
            <button type="button" onClick={cancel} className="p-8 text-14 text-info">
              Huỷ tìm kiếm
            </button>
          </div>
        </div>
      ) : (
        <div className="min-h-0 grow">
          {/* The second half of a double tap falls on the trains back: none of them is taken at first. */}
          <Scroller
            key={way}
            className="p-12 pb-[max(12px,env(safe-area-inset-bottom))] animate-[untouchable_600ms]"
          >
            {trains.length > 0 ? (
              <ul aria-label="Chuyến tàu" className="flex flex-col gap-12">
                {trains.map((train, index) => (
                  <li key={train.id} className="rounded-4 bg-white">
                    <TrainRow train={train} showsFreeSeats onTap={() => choose(train, index)} />
                  </li>
                ))}
              </ul>
            ) : (
              <NoTrains message={message} onRetry={() => void list.load()} onChange={() => close()} />
            )}
          </Scroller>
        </div>
      )}
      <NetworkAware />
    </div>
  )
}

/** The day of the search, between its neighbours. */
function Days({ list }: { list: TrainList }) {
  const state = useBloc(list)
  const { day, before, after } = daysAround(state)
  const neighbour = ({ day, isOpen }: { day: CalendarDay; isOpen: boolean }) => (
    <button
      type="button"
      disabled={state.isSearching || !isOpen}
      onClick={() => void list.load(day)}
      className="whitespace-pre-line py-8 text-center text-12 text-utility-muted enabled:active:scale-95 disabled:opacity-50"
    >
      {weekdayAndDate(day)}
    </button>
  )
  return (
    <div className="grid grid-cols-[24px_1fr_1fr_1fr_24px] items-center px-8">
      <Chevron className="-scale-x-100" />
      {neighbour(before)}
      <p aria-current="date" className="whitespace-pre-line text-center font-bold text-14 text-utility-ink">
        {weekdayAndDate(day)}
      </p>
      {neighbour(after)}
      <Chevron />
    </div>
  )
}

const Chevron = ({ className = '' }: { className?: string }) => (
  <svg
    viewBox="0 0 16 16"
    className={`size-16 justify-self-center text-utility-muted ${className}`}
    fill="none"
    stroke="currentColor"
    strokeWidth="1.5"
    aria-hidden="true"
  >
    <path d="M6 3l5 5-5 5" />
  </svg>
)

interface NoTrainsProps {
  message: string | undefined
  onRetry: () => void
  onChange: () => void
}

const NoTrains = ({ message, onRetry, onChange }: NoTrainsProps) => (
  <div className="mt-100 flex flex-col items-center gap-16 rounded-4 bg-white p-24 text-14 text-utility-ink">
    <svg viewBox="0 0 96 72" className="h-72 w-96" fill="none" aria-hidden="true">
      <rect x="26" y="6" width="44" height="46" rx="10" fill="#eef1f3" stroke="#9b9b9b" strokeWidth="2" />
      <path d="M32 16h14v14H32zM50 16h14v14H50z" fill="#fff" stroke="#9b9b9b" strokeWidth="2" />
      <path d="M40 43q8-6 16 0" stroke="#9b9b9b" strokeWidth="2" strokeLinecap="round" />
      <path d="M32 56 22 68M64 56l10 12M14 62h68" stroke="#cfd2d4" strokeWidth="3" strokeLinecap="round" />
    </svg>
    <p role="status" className="text-center">
      {message || 'Không tìm thấy chuyến tàu nào'}
    </p>
    <div className="grid w-full grid-cols-2 gap-12 font-medium">
      <button type="button" onClick={onRetry} className="h-44 rounded-4 bg-line active:scale-95">
        Thử lại
      </button>
      <button
        type="button"
        onClick={onChange}
        className="h-44 rounded-4 bg-utility-red text-white active:scale-95"
      >
        Thay đổi hành trình
      </button>
    </div>
  </div>
)
