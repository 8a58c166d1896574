import { CloseButton } from '@/common/ui/kit/close-button'

interface SheetBarProps {
  title: string
  /** What the buyer can do with the whole sheet. */
  action?: { label: string; onTap: () => void } | undefined
}

/** The top of a sheet in which something is written. */
export function SheetBar({ title, action }: SheetBarProps) {
  return (
    <div className="grid h-44 shrink-0 grid-cols-[1fr_auto_1fr] items-center border-b border-line">
      <CloseButton className="mx-16 my-10" />
      <h2 className="truncate text-16 font-medium">{title}</h2>
      {action && (
        <button type="button" onClick={action.onTap} className="justify-self-end px-16 py-10 text-info">
          {action.label}
        </button>
      )}
    </div>
  )
}
