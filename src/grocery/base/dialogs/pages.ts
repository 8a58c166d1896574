import type { UpdateAppEntity } from '../core/app-config'
import type { PageEntries } from '../core/page-types'

declare module '../core/page-types' {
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
