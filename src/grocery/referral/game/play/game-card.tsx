import type { ReactNode } from 'react'
import { GroceryPicture } from '@/grocery/base/ui/grocery-picture'

interface GameCardProps {
  background: string
  /** Its width and proportions. */
  className: string
  onShown?: () => void
  children: ReactNode
}

/** A picture with texts on its lower part. */
export const GameCard = ({ background, className, onShown, children }: GameCardProps) => (
  <section className={`relative flex flex-col items-center justify-end pb-18 text-center ${className}`}>
    <div aria-hidden="true" className="absolute inset-0">
      <GroceryPicture url={background} fit="fill" placeholder={null} onLoad={onShown} className="size-full" />
    </div>
    <div className="relative flex w-full flex-col items-center px-16">{children}</div>
  </section>
)

interface PrizeProps {
  value: string
  unit: string
  /** The size of the number. */
  className: string
}

export const Prize = ({ value, unit, className }: PrizeProps) => (
  <p className="mt-16 flex items-start gap-4 text-20 leading-24 font-extrabold text-[#3aaa35]">
    <span className={`leading-none ${className}`}>{value}</span>
    {unit}
  </p>
)
