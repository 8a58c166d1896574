import type { ReactNode } from 'react'

interface CardProps {
  title: string
  /** At the end of the title's line. */
  trailing?: ReactNode
  children: ReactNode
}

/** A part of the form. */
export const Card = ({ title, trailing, children }: CardProps) => (
  <section className="bg-white p-16 text-14 text-utility-ink">
    <div className="mb-16 flex items-center justify-between gap-16">
      <h2 className="font-bold">{title}</h2>
      {trailing}
    </div>
    {children}
  </section>
)
