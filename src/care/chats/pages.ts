import type { PageEntries } from '../base/care-pages'

declare module '@/care/base/care-pages' {
  interface Pages {
    /** The buyer's conversations with the support and with shops. */
    ChatPortalPage: { arguments: object; result: undefined }
  }
}

export default {
  ChatPortalPage: { load: () => import('./chats-page') },
} satisfies PageEntries
