import { Icon } from '@/common/ui/media/icon'
import { useClose } from '@/platform/navigation/use-route'

interface SheetBarProps {
  title: string
  /** What the buyer can do with the whole sheet. */
  action?: { label: string; onTap: () => void } | undefined
}

/** The top of a sheet in which something is written. */
export function SheetBar({ title, action }: SheetBarProps) {
  const close = useClose()
  return (
    <div className="grid h-44 shrink-0 grid-cols-[1fr_auto_1fr] items-center border-b border-line">
      <button type="button" aria-label="Đóng" onClick={() => close()} className="px-16 py-10 text-body">
        <Icon name="close" />
      </button>
      <h2 className="truncate text-16 font-medium">{title}</h2>
      {action && (
        <button type="button" onClick={action.onTap} className="justify-self-end px-16 py-10 text-info">
          {action.label}
        </button>
      )}
    </div>
  )
}
