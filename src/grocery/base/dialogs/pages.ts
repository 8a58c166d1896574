/*
 * Registers two overlays that are opened by name, each with its module loaded through a dynamic
 * import. Merging into `Pages` types what `UpdateAppDialog` takes, and that it answers nothing.
 */
import type { PageEntries } from '@/grocery/base/grocery-pages'
import type { AppUpdate } from '../core/app-config'

declare module '@/grocery/base/grocery-pages' {
  interface Pages {
    UpdateAppDialog: { arguments: AppUpdate; result: undefined }
  }
}

export default {
  ChangeStationBottomSheet: {
    load: () => import('./change-station-bottom-sheet'),
    route: { kind: 'sheet', dismissible: false },
  },
  UpdateAppDialog: {
    load: () => import('./update-app-dialog'),
    route: { kind: 'dialog', align: 'fill', barrier: 'transparent', dismissible: false, lasting: true },
  },
} satisfies PageEntries
