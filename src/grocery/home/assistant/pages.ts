import type { PageEntries } from '@/grocery/base/grocery-pages'

declare module '@/grocery/base/grocery-pages' {
  interface Pages {
    /** A partner's game; the link tells where it is. */
    QeltWebViewPage: { arguments: { deeplink: string }; result: undefined }
  }
}

export default {
  QeltWebViewPage: { load: () => import('./qelt-web-view-page') },
} satisfies PageEntries
