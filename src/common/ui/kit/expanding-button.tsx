import { ArrowPill } from './keyboard-arrow-icon'

/** Opens and closes the rest of a list. */
export const ExpandingButton = ({ isExpanded, onTap }: { isExpanded: boolean; onTap: () => void }) => (
  <button
    type="button"
    aria-expanded={isExpanded}
    onClick={() => onTap()}
    className="flex w-full items-center justify-center gap-8 text-12 text-body"
  >
    {isExpanded ? 'Thu gọn' : 'Xem thêm'}
    <ArrowPill isUp={isExpanded} />
  </button>
)
