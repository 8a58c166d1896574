/*
 * Draws the bar above a list: a title, truncated when too long, and an optional filter button. It
 * keeps no state: the caller's `isOn` sets the pressed state, the text colour and the picture
 * together.
 */
import { PartnerPicture } from './partner-picture'

interface ListHeadingProps {
  title: string
  /** Without it there is no filter. */
  filter?: { isOn: boolean; onTap: () => void }
}

export const ListHeading = ({ title, filter }: ListHeadingProps) => (
  <div className="flex h-48 items-center gap-8 border-b border-line bg-white pl-16">
    <h2 className="grow truncate font-bold">{title}</h2>
    {filter && (
      <button
        type="button"
        aria-pressed={filter.isOn}
        onClick={filter.onTap}
        className="flex h-48 shrink-0 items-center gap-4 px-16 text-body aria-pressed:text-brand"
      >
        <PartnerPicture name={`icons/icon16_filter${filter.isOn ? '_red' : ''}.svg`} width={16} height={16} />
        Bộ lọc
      </button>
    )}
  </div>
)
