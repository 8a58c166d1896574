/*
 * Registers the operator sheet as a page that slides up, its code imported when `load` is called.
 */
import type { PageEntries } from '../../base/utility-pages'

export default {
  busOperator: {
    load: () => import('./operator-sheet'),
    route: {
      kind: 'sheet',
      align: 'fill',
      transition: 'up',
      barrier: 'rgb(0 0 0 / 54%)',
      dismissible: true,
      label: 'Thông tin hành trình',
    },
  },
} satisfies PageEntries
