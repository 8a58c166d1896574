import { hexToColor } from '@/common/ui/kit/hex-to-color'

interface LoadMoreButtonProps {
  label?: string | undefined
  /** A colour text of the server's. */
  color?: string | undefined
  onTap: () => void
}

/** The pill below a list that brings more of it. */
export const LoadMoreButton = ({ label, color, onTap }: LoadMoreButtonProps) => (
  <button
    type="button"
    onClick={onTap}
    className="mx-auto my-20 block min-h-31 max-w-[80%] truncate rounded-full border px-10 py-8 text-14 font-medium"
    style={{ color: hexToColor(color, 'white') }}
  >
    {label?.trim() || 'Xem thêm'}
  </button>
)
