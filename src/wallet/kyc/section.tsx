import type { ReactNode } from 'react'

/** A part of a form, with its title. */
export const Section = ({ title, children }: { title: string; children: ReactNode }) => (
  <section className="border-surface border-t-8 pb-12 first:border-t-4">
    <h2 className="px-16 pt-16 pb-4 text-16 font-bold">{title}</h2>
    {children}
  </section>
)
