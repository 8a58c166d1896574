import type { PageEntries } from '@/grocery/base/core/page-types'

declare module '@/grocery/base/core/page-types' {
  interface Pages {
    /** A partner's game; the link tells where it is. */
    QeltWebViewPage: { arguments: { deeplink: string }; result: undefined }
  }
}

export default {
  QeltWebViewPage: { load: () => import('./qelt-web-view-page') },
} satisfies PageEntries
