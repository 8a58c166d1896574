import { signedIn } from '../core/buyer'
import { goToPage } from '../core/go-to-page'
import { event } from '../tracking/event'
import { toFirebase } from '../tracking/sinks'

declare module '../core/page-types' {
  interface Pages {
    /** The buyer's conversations. */
    ChatPortalPage: { arguments: object; result: undefined }
  }
}

/** Opens the buyer's conversations with the support, after the login where it is needed. */
export async function openChatPortal(): Promise<void> {
  trackChatClick()
  await signedIn(() => goToPage('ChatPortalPage'))
}

const trackChatClick = event('og_botsheet_chat_click', toFirebase({ icon_name: 'chat' }))
