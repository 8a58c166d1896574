/*
 * Shows the parts of a category as a row of chips that follow a TabController owned by the caller.
 * The controller's index marks the selected chip, and a tap only moves the controller, so the row
 * and whatever else listens to it change together.
 */
import type { TabController } from '@/common/ui/frame/tab-controller'
import type { SubIcon } from '@/grocery/base/goods/icons'
import { ChipTabs } from '@/grocery/base/ui/chip-tabs'
import { useBloc } from '@/platform/state/use-bloc'

interface SubCateListProps {
  subIcons: readonly SubIcon[]
  controller: TabController
}

/** The parts of a category. */
export function SubCateList({ subIcons, controller }: SubCateListProps) {
  const { index } = useBloc(controller)
  return (
    <ChipTabs
      label="Nhóm hàng"
      tabs={subIcons}
      selectedIndex={index}
      onSelected={(position) => controller.animateTo(position, { duration: 0 })}
      className="z-1 h-46 items-center bg-white px-8 shadow-[0_1px_2px_var(--color-line)]"
      chipClassName="h-30 rounded-4 aria-selected:border-brand aria-selected:text-brand"
    />
  )
}
