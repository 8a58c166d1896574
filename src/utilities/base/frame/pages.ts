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
  helpArticle: {
    load: async () => ({ default: (await import('@/common/help/zen-desk-screen')).ZenDeskScreen }),
  },
  promotionRules: {
    load: async () => ({ default: (await import('@/common/help/rule-info-screen')).RuleInfoScreen }),
  },
} satisfies PageEntries
