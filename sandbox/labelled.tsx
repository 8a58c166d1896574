import type { ReactNode } from 'react'

export function Labelled({ label, children }: { label: string; children: ReactNode }) {
  return (
    // biome-ignore lint/a11y/noLabelWithoutControl: the control is the child
    <label className="flex flex-col gap-4">
      <span className="text-12 text-muted">{label}</span>
      {children}
    </label>
  )
}

/** How every field of the sandbox looks. */
export const field = 'h-36 w-full rounded-4 border border-line-strong bg-white px-8 text-ink'
