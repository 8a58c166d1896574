import { session } from '@/common/session/session'
import { PageView } from './base/care-pages'

/* What the app opens by routes of its own. Each brings its page's file when it is drawn. */

/** Feedback, the help centre and its chats, by the link. */
export const Help = ({ deepLink }: { deepLink: string }) => <PageView page="help" args={{ link: deepLink }} />

/** Deletes the buyer's account. */
export const AccountDeletion = () => (
  <PageView page="deletionPolicy" args={{ phone: session.user.state?.phone ?? '' }} />
)

/** Claims on received orders, by the link. */
export const Claims = ({ deepLink }: { deepLink: string }) => (
  <PageView page="claimLink" args={{ link: deepLink }} />
)
