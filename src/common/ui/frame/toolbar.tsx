import type { ReactNode } from 'react'

interface ToolbarProps {
  /** A text is the page's heading, and begins with a capital letter. */
  title?: ReactNode
  leading?: ReactNode
  actions?: readonly ReactNode[] | undefined
  /** By default in the middle on iOS and at the left elsewhere. */
  centerTitle?: boolean | undefined
  /** Its height, ground and colour. */
  className?: string
}

/** The row of an app bar: something to go back with, the title, and what else can be done. */
export function Toolbar({ title, leading, actions = [], centerTitle, className = '' }: ToolbarProps) {
  const columns =
    centerTitle === undefined
      ? `${leftTitle} supports-[-webkit-touch-callout:none]:grid-cols-[1fr_minmax(0,auto)_1fr]`
      : centerTitle
        ? 'grid-cols-[1fr_minmax(0,auto)_1fr]'
        : leftTitle
  return (
    <div className={`grid items-center ${columns} ${className}`}>
      <div className="flex">{leading}</div>
      {typeof title === 'string' && title ? (
        <h1 className={`${titleLook} first-letter:uppercase`}>{title}</h1>
      ) : (
        <div className={titleLook}>{title}</div>
      )}
      <div className="flex min-w-12 justify-end">
        {actions.map((action, place) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: actions are known by their place
          <div key={place} className="mr-4">
            {action}
          </div>
        ))}
      </div>
    </div>
  )
}

const leftTitle = 'grid-cols-[auto_minmax(0,1fr)_auto]'
const titleLook = 'min-w-0 truncate text-16 font-semibold'
