/** By how much a deal is cheaper, in its picture's corner. */
export const DiscountBadge = ({ percent, ground = 'bg-brand' }: { percent: number; ground?: string }) =>
  percent > 0 && (
    <span
      className={`absolute top-0 right-0 rounded-tr-8 rounded-bl-8 px-6 font-medium text-10 leading-20 text-white ${ground}`}
    >
      {percent}%
    </span>
  )

/** Marks the deals of which everybody may buy one; others keep its place. */
export const SuperSale = ({ isShown, isOver }: { isShown: boolean; isOver: boolean }) => (
  <p className="h-20 shrink-0">
    {isShown && (
      <span
        className={`inline-flex h-20 items-center gap-4 rounded-10 px-4 text-11 tracking-[0.4px] ${isOver ? 'bg-surface text-faint' : 'bg-[#fdede2] text-warning'}`}
      >
        <svg viewBox="0 0 12 12" className="size-12" fill="currentColor" aria-hidden="true">
          <path d="M7 .5L2 7h3.2l-.6 4.5L10 5H6.6z" />
        </svg>
        Siêu Sale
      </span>
    )}
  </p>
)
