/*
 * Lists the buyer's saved passengers so that one of them can fill a form, and lets the user add,
 * change or delete entries on the way. A `SavedList` owned by this page loads the entries and
 * holds the query; `shownIn` turns its state and the passengers already in forms into rows or a
 * reason why there are none. The page for a single passenger reports what it did, and that step is
 * repeated on the list without loading it again. Closing with a passenger fills the form; closing
 * with undefined gives it nothing new.
 */
import { useEffect, useState } from 'react'
import { buyerChanged } from '@/common/session/buyer'
import { BackButton } from '@/common/ui/frame/back-button'
import { BannerPage } from '@/common/ui/frame/banner-page'
import { SearchField } from '@/common/ui/input/search-field'
import { WideButton } from '@/common/ui/kit/buttons'
import { Icon } from '@/common/ui/media/icon'
import { Scroller } from '@/common/ui/scroll/scroller'
import { ErrorLoadingPage } from '@/common/ui/state/error-loading-page'
import { CentredSpinner } from '@/common/ui/state/with-spinner'
import { showToast } from '@/common/ui/toast/show-toast'
import { isNotEmpty } from '@/platform/format/empty'
import { useBackHandler, useClose } from '@/platform/navigation/use-route'
import { useBloc, useOwnBloc, useSignal } from '@/platform/state/use-bloc'
import { useOneAtATime } from '@/platform/state/use-one-at-a-time'
import { fullName, isSamePassenger, type PassengerInfo } from '../../../base/passengers/passenger-info'
import { openPage } from '../../../base/utility-pages'
import type { FlightOrder } from '../../flight-order'
import { SavedList, shownIn } from './saved-list'

export interface SavedPassengersProps {
  /**
   * Only handed on to the page for one passenger, where it limits the birthdays.
   */
  order: FlightOrder
  /** Who stands in the form now. */
  passenger: PassengerInfo
  /** Who stands in the forms of the same type. */
  taken: readonly PassengerInfo[]
}

/** The saved passengers of one type: one of them fills a form. */
export default function SavedPassengersPage({ order, passenger, taken }: SavedPassengersProps) {
  const list = useOwnBloc(() => new SavedList())
  const state = useBloc(list)
  const close = useClose<PassengerInfo>()
  // `void` drops the promise, because an effect may return nothing but a cleanup function.
  useEffect(() => void list.load(), [list])
  // Closes without `changed`, unlike `leave`, so that no entry of the former buyer is handed to
  // the form.
  useSignal(buyerChanged, () => close())

  /** Who stands in the form and is changed here, is changed there, too. */
  const [changed, setChanged] = useState<PassengerInfo>()
  // `changed` is undefined unless the form's own passenger was edited. Without it, a form filled
  // with 'VAN A' would keep that name after the entry was corrected to 'VAN B'.
  const leave = () => close(changed)
  // Going back by other means than the button in the header must run the same `leave`, or an edit
  // would be lost to the form.
  useBackHandler(() => {
    leave()
    return true
  })

  const add = useOneAtATime(async () => {
    // Only the type is given. As there is no id, the page opens for a new entry.
    const end = await openPage('flightSavedPassenger', { order, passenger: { label: passenger.label } })
    if (end?.kind !== 'saved') return
    // The new passenger joins the list but doesn't fill the form; that still takes a tap on the
    // row.
    list.add(end.passenger)
    showToast('Đã thêm thông tin hành khách')
  })
  const edit = useOneAtATime(async (one: PassengerInfo) => {
    const end = await openPage('flightSavedPassenger', { order, passenger: one })
    if (end?.kind === 'saved') {
      // `one` is the entry as it was before the edit, so the list can look for the old row even if
      // the names have changed.
      list.replace(one, end.passenger)
      // The form still holds the old data, so the old entry is compared. The result is only
      // remembered here and delivered by `leave`; picking a row closes with that row instead.
      if (isSamePassenger(one, passenger)) setChanged(end.passenger)
      showToast('Đã sửa thông tin hành khách')
    }
    if (end?.kind === 'deleted') {
      // A deletion doesn't set `changed`: it concerns the address book, not the passenger in the
      // form.
      list.remove(one)
      showToast('Đã xoá thông tin hành khách')
    }
  })

  // Either 'none', 'allTaken' or 'notFound', or an object with the passengers to list. It is
  // computed before the status is looked at, so `shownIn` must also cope with a list that is
  // loading or has failed.
  const shown = shownIn(state, { passenger, taken })
  const body = () => {
    if (state.status === 'loading') return <CentredSpinner />
    if (state.status === 'failed') return <ErrorLoadingPage onRetry={() => void list.load()} />
    // These two replace the search field as well, as there is nothing to search. 'notFound' is
    // handled below the field instead, so that the query can still be changed.
    if (shown === 'none' || shown === 'allTaken') return <Nobody headline={headlines[shown]} onAdd={add} />
    return (
      <>
        <div className="shrink-0 bg-white px-16 py-12">
          <SearchField value={state.query} onChange={(query) => list.search(query)} hint="Tìm hành khách" />
        </div>
        {shown === 'notFound' ? (
          <Nobody headline={headlines.notFound} onAdd={add} />
        ) : (
          <Scroller className="min-h-0 grow">
            <ul className="divide-y divide-utility-line bg-white">
              {shown.passengers.map((one) => (
                <Row
                  key={one.id}
                  passenger={one}
                  isTaken={taken.some((other) => isSamePassenger(one, other))}
                  onPick={() => close(one)}
                  onEdit={() => edit(one)}
                />
              ))}
            </ul>
          </Scroller>
        )}
      </>
    )
  }
  // The plus button appears only with a loaded list, since `add` puts the new passenger into it.
  return (
    <BannerPage
      title={`Chọn ${types[passenger.label]}`}
      isLeftTitle
      leading={<BackButton onClick={leave} />}
      actions={
        state.status === 'loaded'
          ? [
              <button key="add" type="button" aria-label="Thêm hành khách" onClick={add} className="p-8">
                <Icon name="plus" />
              </button>,
            ]
          : []
      }
    >
      <div className="flex size-full flex-col">{body()}</div>
    </BannerPage>
  )
}

/**
 * Completes the title, as in 'Chọn trẻ em'; each type that a passenger can have needs an entry.
 */
const types = { Adult: 'người lớn', Child: 'trẻ em', Baby: 'em bé' } as const

/**
 * The keys are the words with which `shownIn` explains an empty list.
 */
const headlines = {
  none: 'Chưa có danh sách',
  allTaken: 'Bạn đã chọn hết rồi!',
  notFound: 'Không tìm thấy hành khách này',
} as const

interface RowProps {
  passenger: PassengerInfo
  isTaken: boolean
  onPick: () => void
  onEdit: () => void
}

/**
 * Picking and editing are separate buttons side by side, so a taken passenger can't be picked
 * again but can still be corrected. Absent contact details are filtered out before joining: a
 * phone without an email shows no dash.
 */
const Row = ({ passenger, isTaken, onPick, onEdit }: RowProps) => {
  const name = fullName(passenger)
  return (
    <li className="flex items-center pr-8 text-14 text-utility-ink">
      <button
        type="button"
        aria-pressed={isTaken}
        disabled={isTaken}
        onClick={onPick}
        className="flex min-w-0 grow items-center gap-12 px-16 py-12 text-left"
      >
        <span
          className={`flex size-20 shrink-0 items-center justify-center rounded-full border ${isTaken ? 'border-brand bg-brand text-white' : 'border-muted'}`}
        >
          {isTaken && <Icon name="check" className="size-14" />}
        </span>
        <span className="min-w-0">
          <b className="block wrap-anywhere">{name}</b>
          <small className="block text-12 text-utility-muted wrap-anywhere">
            {[passenger.phone, passenger.email].filter(isNotEmpty).join(' - ')}
          </small>
        </span>
      </button>
      <button type="button" aria-label={`Sửa ${name}`} onClick={onEdit} className="p-10 text-muted">
        <Pencil />
      </button>
    </li>
  )
}

/**
 * Hidden from screen readers, because the button around it has a label with the passenger's name.
 */
const Pencil = () => (
  <svg viewBox="0 0 24 24" className="size-20 fill-none stroke-current" strokeWidth="2" aria-hidden="true">
    <path d="M4 20l1-5L16.5 3.5l4 4L9 19zM14 6l4 4" />
  </svg>
)

const Nobody = ({ headline, onAdd }: { headline: string; onAdd: () => void }) => (
  <section className="flex grow flex-col items-center justify-center gap-12 bg-white px-32 text-center text-14 text-utility-muted">
    <svg
      viewBox="0 0 96 96"
      className="size-96 fill-surface stroke-line-strong"
      strokeWidth="3"
      aria-hidden="true"
    >
      <circle cx="48" cy="34" r="16" />
      <path d="M16 82c2-18 14-28 32-28s30 10 32 28z" />
    </svg>
    <h2 className="font-bold text-16 text-utility-ink">{headline}</h2>
    <p>Tạo và lưu thông tin hành khách để việc đặt chỗ của bạn được tiện lợi và nhanh chóng</p>
    <WideButton label="Thêm hành khách mới" onTap={onAdd} className="mt-12" />
  </section>
)
