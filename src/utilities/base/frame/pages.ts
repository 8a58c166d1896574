/*
 * Adds two help pages to the wing's pages: the merged interface types their arguments, and the
 * default export imports their code only on request.
 */
import type { RuleInfoProps } from '@/common/help/rule-info'
import type { PageEntries } from '../utility-pages'

declare module '../utility-pages' {
  interface Pages {
    /** An article of the help centre. */
    helpArticle: { arguments: { link: string }; result: undefined }
    promotionRules: { arguments: RuleInfoProps; result: undefined }
  }
}

export default {
  helpArticle: { load: () => import('./help-article-page') },
  promotionRules: {
    // Wraps a named export as the default that a loader gives.
    load: async () => ({ default: (await import('@/common/help/rule-info-screen')).RuleInfoScreen }),
  },
} satisfies PageEntries
