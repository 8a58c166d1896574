/*
 * Shows a list of labelled icons in a bottom sheet and resolves to the index of the tapped one.
 * The index comes from the order of `actions`, and the first is 0, so a caller has to compare the
 * answer with undefined instead of testing whether it is truthy.
 */
import { ImageEx } from '@/common/ui/media/image-ex'
import { showTopupActionSheet } from '@/common/ui/popup/action-sheets'
import { useClose } from '@/platform/navigation/use-route'
import { BaseTopupBottomSheet } from '../../base/pickers/base-topup-bottom-sheet'

interface Action {
  icon: string
  /**
   * Also serves as the React key of its row, so labels must differ within one sheet.
   */
  label: string
}

/** Offers some actions in a sheet, and answers the place of the one that was chosen. */
export const chooseAction = (title: string, actions: readonly Action[]): Promise<number | undefined> =>
  showTopupActionSheet<number>(<ActionSheet title={title} actions={actions} />)

function ActionSheet({ title, actions }: { title: string; actions: readonly Action[] }) {
  // Closing with a value is what settles the promise of `chooseAction`.
  const close = useClose<number>()
  return (
    <BaseTopupBottomSheet title={title} titleFontSize={16}>
      <ul className="pb-16">
        {actions.map(({ icon, label }, place) => (
          <li key={label}>
            <button
              type="button"
              onClick={() => close(place)}
              className="flex w-full items-center gap-12 p-16 text-left text-14 text-utility-ink active:bg-surface"
            >
              <ImageEx url={icon} color="#7c868c" className="size-24" />
              {label}
            </button>
          </li>
        ))}
      </ul>
    </BaseTopupBottomSheet>
  )
}
