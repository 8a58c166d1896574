/** Leads back to the beginning of a long list. */
export const ArrowUpButton = ({ onTap }: { onTap: () => void }) => (
  <button
    type="button"
    aria-label="Lên đầu trang"
    onClick={onTap}
    className="flex size-40 items-center justify-center rounded-full bg-[#081016]/85 text-white"
  >
    <svg
      viewBox="0 0 16 16"
      className="size-16"
      fill="none"
      stroke="currentColor"
      strokeWidth="1.6"
      aria-hidden="true"
    >
      <path d="M8 14V2.5M3 7l5-4.8L13 7" />
    </svg>
  </button>
)
