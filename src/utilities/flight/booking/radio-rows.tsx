/*
 * Draws options as buttons with radio icons and holds no choice of its own: the caller tells
 * through `isChosen` which one is marked and gets the tapped one through `onChoose`.
 */
import { Icon } from '@/common/ui/media/icon'

interface RadioRowsProps<T> {
  options: readonly T[]
  /**
   * Gives the row's label and also its React key, so the texts within a list have to differ.
   */
  textOf: (option: T) => string | undefined
  isChosen: (option: T) => boolean
  onChoose: (option: T) => void
}

/** What can be chosen on a sheet, which a tap closes. */
export const RadioRows = <T,>({ options, textOf, isChosen, onChoose }: RadioRowsProps<T>) => (
  <ul className="text-14 text-utility-ink">
    {options.map((option) => (
      <li key={textOf(option)}>
        <button
          type="button"
          aria-pressed={isChosen(option)}
          onClick={() => onChoose(option)}
          className="flex w-full items-center gap-8 px-16 py-12 text-left font-medium"
        >
          <Icon
            name={isChosen(option) ? 'radioOn' : 'radioOff'}
            className={`size-24 ${isChosen(option) ? 'text-brand' : 'text-muted'}`}
          />
          {textOf(option)}
        </button>
      </li>
    ))}
  </ul>
)
