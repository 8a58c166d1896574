/*
 * Draws one chip for all seats and one for each seat group on the train being chosen from. The
 * pressed chip is read from the picker's state, and a tap goes to showGroup, which also puts the
 * first fitting wagon on show.
 */
import { Icon } from '@/common/ui/media/icon'
import { useBloc } from '@/platform/state/use-bloc'
import { seatGroups } from './seat-groups'
import type { SeatPicker } from './seat-picker'

/** Narrows the wagons to those with one kind of seats. */
export function GroupChips({ picker }: { picker: SeatPicker }) {
  const { railway, group } = useBloc(picker)
  // The first chip's code is undefined, which is also what the state holds when nothing is
  // narrowed, so it starts out pressed. Without the railway's lists it is the only chip.
  return (
    <ul
      aria-label="Loại chỗ"
      className="flex h-52 shrink-0 items-center gap-8 overflow-x-auto border-line border-b bg-white px-12 [scrollbar-width:none]"
    >
      {[{ code: undefined, name: 'Tất cả' }, ...seatGroups(picker.way, railway)].map(({ code, name }) => (
        <li key={code ?? ''} className="shrink-0">
          <button
            type="button"
            aria-pressed={group === code}
            onClick={() => picker.showGroup(code)}
            className="flex h-36 items-center gap-4 rounded-full border border-line px-8 text-14 text-utility-ink active:scale-95"
          >
            <span
              className={`flex size-20 items-center justify-center rounded-full ${group === code ? 'bg-utility-red text-white' : 'border border-line'}`}
            >
              {group === code && <Icon name="check" className="size-14" />}
            </span>
            {name}
          </button>
        </li>
      ))}
    </ul>
  )
}
