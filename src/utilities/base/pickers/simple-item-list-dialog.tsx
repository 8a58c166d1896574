import { Icon } from '@/common/ui/media/icon'
import { useClose } from '@/platform/navigation/use-route'
import { BaseTopupBottomSheet } from './base-topup-bottom-sheet'

interface SimpleItemListDialogProps {
  items: readonly string[]
  selected?: string | undefined
  /** Runs before the sheet closes. */
  onSelected: (item: string) => void
}

/** What `showTopupActionSheet` shows to have a train picked. */
export function SimpleItemListDialog({ items, selected, onSelected }: SimpleItemListDialogProps) {
  const close = useClose()
  return (
    <BaseTopupBottomSheet title="Danh sách tàu">
      <ul className="px-22 pb-30">
        {items.map((item) => (
          <li key={item} className="mb-10 border-[#c8c8c8] border-b">
            <button
              type="button"
              aria-pressed={item === selected}
              className="flex min-h-56 w-full items-center gap-8 text-left text-14 text-utility-ink"
              onClick={() => {
                onSelected(item)
                close()
              }}
            >
              <span className="min-w-0 grow">{item}</span>
              {item === selected && (
                <span className="rounded-full bg-primary p-3 text-white">
                  <Icon name="check" className="size-16" />
                </span>
              )}
            </button>
          </li>
        ))}
      </ul>
    </BaseTopupBottomSheet>
  )
}
