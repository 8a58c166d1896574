import { Icon } from '@/common/ui/media/icon'
import { ImageEx } from '@/common/ui/media/image-ex'
import { useClose } from '@/platform/navigation/use-route'
import { BaseTopupBottomSheet } from './base-topup-bottom-sheet'

export interface BaseModelBottomSheet {
  title: string
  subtitle?: string | undefined
  /** A web address, or the path of one of the firm's own pictures. */
  imageUrl?: string | undefined
}

interface FlexibleBottomDialogProps {
  title: string
  items: readonly BaseModelBottomSheet[]
  /** Every row with its title is marked; without it, the first row. */
  selectedItem?: BaseModelBottomSheet | undefined
  /** Gets the place of the chosen row among all of them, and runs before the sheet closes. */
  onSelected: (index: number) => void
  /** The place of a row that can't be chosen now. */
  hiddenIndex?: number | undefined
}

/** What `showTopupActionSheet` shows to have one of a few things picked. */
export function FlexibleBottomDialog({
  title,
  items,
  selectedItem = items[0],
  onSelected,
  hiddenIndex,
}: FlexibleBottomDialogProps) {
  const close = useClose()
  return (
    <BaseTopupBottomSheet title={title}>
      <ul className="px-20 pt-10 pb-30">
        {items.map((item, index) => {
          if (index === hiddenIndex) return null
          const isSelected = item.title === selectedItem?.title
          return (
            // biome-ignore lint/suspicious/noArrayIndexKey: titles may come twice
            <li key={index} className="group">
              <button
                type="button"
                aria-pressed={isSelected}
                className="flex w-full items-center px-20 py-15 text-left"
                onClick={() => {
                  onSelected(index)
                  close()
                }}
              >
                {item.imageUrl !== undefined && (
                  <ImageEx url={item.imageUrl} width={26} height={50} className="mr-26" />
                )}
                <span className="min-w-0 grow">
                  <span className="block text-14 text-utility-ink">{item.title}</span>
                  {item.subtitle && <span className="block text-12 text-utility-muted">{item.subtitle}</span>}
                </span>
                {isSelected && (
                  <span className="ml-8 rounded-full bg-[#ff5252] p-4 text-white">
                    <Icon name="check" className="size-16" />
                  </span>
                )}
              </button>
              <hr className="mx-20 h-1 border-0 bg-utility-muted group-last:hidden" />
            </li>
          )
        })}
      </ul>
    </BaseTopupBottomSheet>
  )
}
