/** A turning ring in the middle of its place, for what is loading. */
export function Spinner() {
  return (
    <div className="flex size-full items-center justify-center">
      <span
        role="progressbar"
        aria-label="Đang tải"
        className="size-36 animate-spin rounded-full border-4 border-primary border-t-transparent"
      />
    </div>
  )
}
