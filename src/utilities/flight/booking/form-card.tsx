/*
 * Frames its children as a white section under a heading. The title is also the section's
 * accessible name, so changing it changes how the section is found.
 */
import type { ReactNode } from 'react'

interface FormCardProps {
  title: string
  /** At the end of the title's line. */
  aside?: ReactNode
  children: ReactNode
}

export const FormCard = ({ title, aside, children }: FormCardProps) => (
  <section aria-label={title} className="rounded-4 bg-white text-14 text-utility-ink">
    <header className="flex items-center justify-between border-utility-line border-b p-12">
      <h2 className="font-bold">{title}</h2>
      {aside}
    </header>
    {children}
  </section>
)
