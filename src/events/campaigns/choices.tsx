import { ScrollStrip } from '@/common/ui/scroll/scroll-strip'

interface ChoicesProps {
  label: string
  names: readonly string[]
  chosen: number
  onChoose: (place: number) => void
}

/** One of several, in a row that scrolls sideways; nothing where there is no choice. */
export const Choices = ({ label, names, chosen, onChoose }: ChoicesProps) =>
  names.length > 1 && (
    <ScrollStrip label={label} hasThumb={false} className="flex gap-8 p-8">
      {names.map((name, place) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: two may have the same name
        <li key={place} className="shrink-0">
          <button
            type="button"
            aria-pressed={place === chosen}
            onClick={() => onChoose(place)}
            className="h-36 rounded-full bg-white px-16 text-14 text-body aria-pressed:bg-brand aria-pressed:text-white"
          >
            {name}
          </button>
        </li>
      ))}
    </ScrollStrip>
  )
