import type { ReactNode } from 'react'

interface FactProps {
  name: string
  /** It stands below its name. */
  isLong?: boolean
  children: ReactNode
}

/** A line of a `<dl>`. */
export const Fact = ({ name, isLong = false, children }: FactProps) => (
  <div className={isLong ? '' : 'flex justify-between gap-8'}>
    <dt className="shrink-0 text-muted">{name}</dt>
    <dd className={`min-w-0 wrap-anywhere ${isLong ? 'mt-4' : 'text-right'}`}>{children}</dd>
  </div>
)

/** What the buyer wrote to the operator: below its name unless it is short. */
export const Note = ({ children = '' }: { children: string | undefined }) =>
  children && (
    <Fact name="Ghi chú" isLong={children.length > 25}>
      {children}
    </Fact>
  )
