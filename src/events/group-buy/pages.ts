import type { PageEntries } from '../base/event-pages'

declare module '../base/event-pages' {
  interface Pages {
    /** A product that is cheaper for groups: the buyer joins one, or begins another. */
    buyingGroups: { arguments: { promotionId: string }; result: undefined }
    /** One group with its members. */
    buyingGroup: { arguments: { groupId: string }; result: undefined }
  }
}

export default {
  buyingGroups: { load: () => import('./buying-groups-page') },
  buyingGroup: { load: () => import('./buying-group-page') },
} satisfies PageEntries
