import type { PageEntries } from '../base/care-pages'

declare module '@/care/base/care-pages' {
  interface Pages {
    /** Where the app's link leads: the form, a page of the help centre, a chat. */
    help: { arguments: { link: string }; result: undefined }
    /** Asks for feedback, or for more about a claim; the link says which. */
    feedback: { arguments: { link: string }; result: undefined }
  }
}

export default {
  help: { load: () => import('./help') },
  feedback: { load: () => import('./feedback-page') },
} satisfies PageEntries
