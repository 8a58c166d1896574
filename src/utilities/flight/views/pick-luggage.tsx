/*
 * Offers luggage options in a bottom sheet and gives the chosen one back through a promise.
 * `pickLuggage` opens the sheet, whose buttons close it with their option. `LuggageRow` is the
 * other half: it shows a passenger's present choice and reports a tap, leaving it to its parent to
 * open the sheet and keep the result.
 */
import { Icon } from '@/common/ui/media/icon'
import { showTopupActionSheet } from '@/common/ui/popup/action-sheets'
import { formatCurrencyD } from '@/platform/format/money'
import { useClose } from '@/platform/navigation/use-route'
import type { Baggage } from '../../base/passengers/baggage'
import { BaseTopupBottomSheet } from '../../base/pickers/base-topup-bottom-sheet'

/** Lets the buyer pick luggage; completes with nothing when they turn back. */
export const pickLuggage = (
  options: readonly Baggage[],
  chosen: Baggage | undefined,
): Promise<Baggage | undefined> => showTopupActionSheet(<LuggageSheet options={options} chosen={chosen} />)

function LuggageSheet({ options, chosen }: { options: readonly Baggage[]; chosen: Baggage | undefined }) {
  // Closing with an option is what completes the promise of `pickLuggage`. The option for no
  // luggage is passed back as an object like the others, so a caller can tell it from turning
  // back, which gives undefined.
  const close = useClose<Baggage>()
  return (
    <BaseTopupBottomSheet title="Chọn gói hành lý" titleFontSize={16}>
      <ul className="divide-y divide-utility-line px-20 pt-8 pb-30">
        {options.map((option, place) => {
          // Compared by id, not by object, so a choice from an earlier list is still recognised.
          // When nothing is chosen yet, both sides are undefined for the option without an id, and
          // that one gets the check mark.
          const isChosen = option.id === chosen?.id
          return (
            // biome-ignore lint/suspicious/noArrayIndexKey: the one for nothing has no id
            <li key={place}>
              <button
                type="button"
                aria-pressed={isChosen}
                onClick={() => close(option)}
                className="flex h-48 w-full items-center gap-8 text-left text-14 text-utility-ink"
              >
                <span className="w-180">{option.name}</span>
                <span className="grow">{formatCurrencyD(option.amount ?? 0)}</span>
                {isChosen && (
                  <span className="rounded-full bg-utility-red p-4 text-white">
                    <Icon name="check" className="block size-14" />
                  </span>
                )}
              </button>
            </li>
          )
        })}
      </ul>
    </BaseTopupBottomSheet>
  )
}

interface LuggageRowProps {
  /** The passenger. */
  label: string
  /** Stands below the passenger. */
  note?: string | undefined
  /** What was chosen for them. */
  value: string
  /**
   * Enabled when left out. A disabled row still shows its value but takes no taps.
   */
  isEnabled?: boolean
  /**
   * Runs on each tap of an enabled row; the row itself keeps no state, so the new choice appears
   * only once the parent passes another `value`.
   */
  onPick: () => void
}

/** A passenger with their luggage, which a tap changes. */
export const LuggageRow = ({ label, note, value, isEnabled = true, onPick }: LuggageRowProps) => (
  <button
    type="button"
    disabled={!isEnabled}
    onClick={onPick}
    className="flex w-full items-center gap-8 px-12 py-10 text-left text-14 text-utility-ink disabled:bg-surface disabled:text-utility-ink/40"
  >
    <span className="min-w-0 flex-1">
      {label}
      {note && <small className="mt-2 block text-12 text-utility-muted">{note}</small>}
    </span>
    <b className="min-w-0 flex-1 text-right">{value}</b>
    <Icon name="chevronDown" className="size-20 text-utility-muted" />
  </button>
)
