/*
 * Slides a search form down over the flight list and turns what is filled in into a new order. The
 * outer component stays mounted for the sake of the animation, and counts its openings; that count
 * is the key of the inner panel, which owns the form. The backdrop and the back handler both close
 * it through onClose, while a finished search goes out through onSearch.
 */
import { useState } from 'react'
import { WideButton } from '@/common/ui/kit/buttons'
import { useBackHandler } from '@/platform/navigation/use-route'
import { useOwnBloc } from '@/platform/state/use-bloc'
import type { TripFormState } from '../../base/station-picker/trip-form'
import type { Airport } from '../airport'
import type { FlightOrder } from '../flight-order'
import type { PassengerCount } from '../flight-search'
import { formOf, orderOf } from './flight-form'
import { SearchForm } from './search-form'

interface SearchPanelProps {
  order: FlightOrder
  isOpen: boolean
  onClose: () => void
  /** Another search is to begin; also hears what was filled in. */
  onSearch: (order: FlightOrder, filledIn: Partial<TripFormState<Airport, PassengerCount>>) => void
}

/** Comes down over the list, and lets the buyer search for something else. */
export function SearchPanel({ order, isOpen, ...actions }: SearchPanelProps) {
  // A new key remounts the panel, and with it a form built afresh from the order. The count grows
  // on opening and not on closing, so the old content stays in view while it slides away. At 0
  // nothing is mounted yet.
  const [openings, setOpenings] = useState(0)
  const [wasOpen, setWasOpen] = useState(isOpen)
  // Setting state while rendering makes React render again before it draws the children, so the
  // old form doesn't flash up on opening. The comparison with wasOpen keeps this from looping.
  if (isOpen !== wasOpen) {
    setWasOpen(isOpen)
    // What was changed and not searched for is forgotten.
    if (isOpen) setOpenings(openings + 1)
  }
  // Returns whether the panel was open, so a back press is claimed only when there was something
  // to close.
  useBackHandler(() => {
    if (isOpen) actions.onClose()
    return isOpen
  })
  // When closed, inert takes the hidden form and backdrop out of the focus order, and the
  // group-inert classes run the slide and the fade.
  return (
    <div inert={!isOpen} className="group absolute inset-0 z-2 inert:pointer-events-none">
      <button
        type="button"
        aria-label="Đóng"
        onClick={actions.onClose}
        className="absolute inset-0 size-full bg-black/30 transition-opacity duration-400 group-inert:opacity-0"
      />
      <div className="absolute inset-x-0 top-0 max-h-full overflow-y-auto bg-white transition-transform duration-400 ease-out group-inert:-translate-y-full">
        {openings > 0 && <Panel key={openings} order={order} onSearch={actions.onSearch} />}
      </div>
    </div>
  )
}

function Panel({ order, onSearch }: Pick<SearchPanelProps, 'order' | 'onSearch'>) {
  // The form is made from the order at mounting; a later order shows up at the next opening.
  const form = useOwnBloc(() => formOf(order))
  const { category, change, search, sourceBlock } = order
  const { isInternational } = search
  const begin = () => {
    // An unfinished form stops here, as orderOf runs only after form.search() agrees. Category,
    // change, source block and the international flag are carried over from the present order; the
    // rest is read from the form.
    const next = form.search() && orderOf(form.state, { category, change, sourceBlock, isInternational })
    if (next) onSearch(next, form.state)
  }
  return (
    <div className="pt-16">
      <SearchForm
        form={form}
        categoryId={category.id ?? ''}
        isInternational={isInternational}
        isChange={change !== undefined}
      />
      <div className="p-16">
        <WideButton label="Tìm vé rẻ" onTap={begin} />
      </div>
    </div>
  )
}
