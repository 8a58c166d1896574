/** Stands in a block whose content couldn't be loaded. */
export const BlockRetry = ({ onRetry }: { onRetry: () => unknown }) => (
  <p className="flex items-center justify-center gap-8 bg-white/90 px-12 py-16 text-14 text-body">
    Không tải được dữ liệu.
    <button type="button" className="-m-8 p-8 font-medium text-info" onClick={() => void onRetry()}>
      Thử lại
    </button>
  </p>
)
