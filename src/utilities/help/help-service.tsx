import type { Service } from '../base/frame/services'
import { type PageCall, PageView } from '../base/utility-pages'
import { HelpHome } from './home/help-home'

/** The help centre. Its links say which page they want; without one, its home may stand among other services. */
export default {
  Tab: HelpHome,
  open: async (link, category) => {
    const screen = link.searchParams.get('screen') ?? ''
    const call = pages.get(screen) ?? (category && !screen ? undefined : home)
    return call && { page: <PageView {...call} /> }
  },
} satisfies Service

const home: PageCall = { page: 'helpHome', args: {} }

const pages: ReadonlyMap<string, PageCall> = new Map([
  ['faq_list', { page: 'helpRequests', args: {} }],
  ['faq_request_form', { page: 'requestHelp', args: {} }],
  // From elsewhere, nobody tells which service or question is meant.
  ['faq_industry', { page: 'orderHelp', args: { order: { categoryId: '' } } }],
])
