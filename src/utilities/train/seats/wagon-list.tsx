/*
 * Draws the column of wagons beside the wagon on show and sends each tap to the picker. Nothing is
 * kept here: `useBloc` gives the picker's state, from which the rows, the highlight and the dots
 * are worked out at each render. A tap calls `showWagon`, and the highlight moves only once the
 * state names the new wagon.
 */
import { BouncingButton } from '@/common/ui/motion/bouncing-button'
import { useBloc } from '@/platform/state/use-bloc'
import { offeredWagons } from './seat-groups'
import type { SeatPicker } from './seat-picker'

/** The wagons of the train; a dot marks those with chosen seats. */
export function WagonList({ picker }: { picker: SeatPicker }) {
  const state = useBloc(picker)
  return (
    <div className="w-50 shrink-0 self-stretch bg-[#eaeaea]">
      <p className="mb-8 flex h-55 items-center justify-center bg-[#4a90e2] font-bold text-18 text-white">
        TOA
      </p>
      <ul aria-label="Toa">
        {offeredWagons(picker.way, state).map((wagon) => {
          // Compared by id, not by object, so an equal wagon from another answer still matches.
          const isShown = wagon.id === state.wagon?.id
          // One chosen seat is enough for the dot, whichever wagon is on show.
          const hasChosen = state.chosen.some((taken) => taken.wagon.id === wagon.id)
          return (
            <li key={wagon.id}>
              <BouncingButton
                label={`Toa ${wagon.name ?? ''}${hasChosen ? ', có chỗ đã chọn' : ''}`}
                aria-pressed={isShown}
                scaleFactor={0.9}
                onPressed={() => picker.showWagon(wagon)}
                className={`relative h-48 w-full border-l-4 font-bold text-18 ${isShown ? 'border-[#55ba78] bg-white text-[#55ba78]' : 'border-transparent text-utility-muted'}`}
              >
                {wagon.name}
                {hasChosen && (
                  <span className="absolute right-8 bottom-16 size-4 rounded-full bg-[#55ba78]" />
                )}
              </BouncingButton>
            </li>
          )
        })}
      </ul>
    </div>
  )
}
