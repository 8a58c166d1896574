import type { PageEntries } from '@/grocery/core/page-types'

declare module '@/grocery/core/page-types' {
  interface Pages {
    /** A partner's game; the link tells where it is. */
    QeltWebViewPage: { arguments: { deeplink: string }; result: undefined }
  }
}

export default {
  QeltWebViewPage: { load: () => import('./qelt-web-view-page') },
} satisfies PageEntries
