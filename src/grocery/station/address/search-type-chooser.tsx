/*
 * Draws the switch between the two kinds of search from a fixed table, with an optional tip bubble
 * hanging below it. It keeps no state: a tap only calls back, and the look changes once the parent
 * passes new props.
 */
import type { NameImage } from '@/common/ui/media/name-image'
import { ZVResourceImage } from '@/common/ui/media/zv-resource-image'
import type { SearchType } from './search-address-bloc'
import { stationTipText } from './search-texts'

interface SearchTypeChooserProps {
  searchType: SearchType
  /**
   * Also called when the selected button is tapped again, so the receiver must cope with the type
   * it already has.
   */
  onChosen: (searchType: SearchType) => void
  /** Says that the second choice is new. */
  isTipShown: boolean
  /**
   * Tapping does not hide the bubble by itself; it stays until isTipShown turns false.
   */
  onTapTip: () => void
}

/** What the buyer types: an address, or the name of a station. */
export const SearchTypeChooser = ({ searchType, onChosen, isTipShown, onTapTip }: SearchTypeChooserProps) => (
  <div className="relative z-1 grid shrink-0 grid-cols-2 gap-16 border-t border-line bg-white px-16 py-12">
    {types.map(({ type, label, icon }) => {
      const isSelected = type === searchType
      return (
        <button
          key={type}
          type="button"
          aria-pressed={isSelected}
          onClick={() => onChosen(type)}
          className={`flex h-36 items-center justify-center gap-8 rounded-8 border ${isSelected ? 'border-brand bg-brand-tint text-brand' : 'border-line-strong bg-white text-muted'}`}
        >
          <ZVResourceImage image={icon} width={16} height={16} iconColor="currentColor" />
          {label}
        </button>
      )
    })}
    {isTipShown && (
      <button
        type="button"
        onClick={onTapTip}
        className="absolute top-[calc(100%-4px)] right-16 w-[calc(50%+48px)] rounded-8 bg-ink-soft p-12 text-left text-white before:absolute before:right-[25%] before:bottom-full before:border-8 before:border-transparent before:border-b-ink-soft"
      >
        {stationTipText()}
      </button>
    )}
  </div>
)

/**
 * The order here is the order on screen, from left to right. The grid has two columns, so a third
 * entry would wrap to a second row. Standing below the component is fine, as the table is read
 * only at render time, after the module has loaded.
 */
const types: readonly { type: SearchType; label: string; icon: NameImage }[] = [
  { type: 'address', label: 'Vị trí', icon: 'icon16_location' },
  { type: 'station', label: 'Điểm nhận', icon: 'icon16_store' },
]
