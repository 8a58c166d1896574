import type { ReactNode } from 'react'
import { BrandSpinner } from '@/common/ui/kit/brand-spinner'
import { WideButton } from '@/common/ui/kit/buttons'

interface WaitingCardProps {
  title: string
  children: ReactNode
  /** The buyer wants to see how the order stands. */
  onStop: () => void
}

/** Stands in front of the page below while a payment goes on somewhere else. */
export const WaitingCard = ({ title, children, onStop }: WaitingCardProps) => (
  <div className="flex size-full items-center justify-center bg-black/54 p-16">
    <section className="flex w-full flex-col items-center gap-16 rounded-8 bg-white p-16 pt-24 text-center text-14">
      <BrandSpinner />
      <h1 className="text-16 font-bold">{title}</h1>
      <div className="text-body">{children}</div>
      <WideButton style="Secondary" label="Xem kết quả" onTap={onStop} />
    </section>
  </div>
)
