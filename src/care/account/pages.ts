import type { PageEntries } from '../base/care-pages'
import type { CodeRequest, Outcome } from './account-api'

declare module '@/care/base/care-pages' {
  interface Pages {
    /** Begins the deletion of the buyer's account: what it means, and whether they agree. */
    deletionPolicy: { arguments: { phone: string }; result: undefined }
    /** Asks for the code that was sent by SMS. */
    deletionCode: { arguments: { phone: string; request: CodeRequest }; result: undefined }
    /** What the service says in the end. Only its button leads on. */
    deletionOutcome: { arguments: { outcome: Outcome }; result: undefined }
  }
}

export default {
  deletionPolicy: { load: () => import('./policy-page') },
  deletionCode: { load: () => import('./code-page') },
  deletionOutcome: { load: () => import('./outcome-page') },
} satisfies PageEntries
