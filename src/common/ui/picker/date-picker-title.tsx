/**
 * Draws a cancel button on the left and a confirm button on the right. Each only calls its
 * callback, so closing the picker is up to the caller.
 */
interface DatePickerTitleProps {
  onCancel: () => void
  onConfirm: () => void
}

/** The bar above a date picker. */
export const DatePickerTitle = ({ onCancel, onConfirm }: DatePickerTitleProps) => (
  <div className="flex h-44 items-center justify-between bg-white text-16 font-semibold">
    <button type="button" className="h-full px-16 text-muted" onClick={onCancel}>
      Hủy
    </button>
    <button type="button" className="h-full px-16 text-primary" onClick={onConfirm}>
      Chọn
    </button>
  </div>
)
