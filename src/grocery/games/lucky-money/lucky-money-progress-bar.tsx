import { GroceryPicture } from '@/grocery/base/ui/grocery-picture'

interface LuckyMoneyProgressBarProps {
  /** From 0 to 1. */
  value: number
  /** What waits at the end. */
  image: string
  className?: string
}

/** How far the buyer is from the goal. The knob at the end of the fill goes when it is reached. */
export function LuckyMoneyProgressBar({ value, image, className = '' }: LuckyMoneyProgressBarProps) {
  const share = Math.min(Math.max(value, 0), 1)
  return (
    <div
      role="progressbar"
      aria-label="Tiến độ"
      aria-valuenow={Math.round(share * 100)}
      className={`relative flex h-24 items-center ${className}`}
    >
      <div className="h-8 w-full overflow-hidden rounded-full bg-[#fbd5d5]">
        <div className="h-full rounded-full bg-brand" style={{ width: `${share * 100}%` }} />
      </div>
      {share < 1 && (
        <span
          className="absolute size-16 -translate-x-1/2 rounded-8 border-3 border-brand bg-white"
          style={{ left: `clamp(8px, ${share * 100}%, 100% - 8px)` }}
        />
      )}
      <div className="absolute -right-4">
        <GroceryPicture url={image} placeholder={null} width={24} height={24} />
      </div>
    </div>
  )
}
