import type { ReactNode } from 'react'
import { showSheet } from '@/common/ui/popup/show-sheet'
import { rootNavigator } from '@/platform/navigation/navigator'

/** Opens a sheet as high as its content, up to the whole screen. */
export function showBottomSheet(content: ReactNode, navigator = rootNavigator): void {
  void showSheet(content, { navigator })
}
