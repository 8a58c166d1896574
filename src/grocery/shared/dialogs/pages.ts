/*
 * Enters two dialogs under their page names, with the way each is shown; neither is dismissible.
 * Their code is imported when `load` is called, which keeps it out of the first download.
 */
import type { UpdateAppEntity } from '@/grocery/core/app-config'
import type { PageEntries } from '@/grocery/core/page-types'

declare module '@/grocery/core/page-types' {
  interface Pages {
    UpdateAppDialog: { arguments: UpdateAppEntity; result: undefined }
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
