import { signedIn } from '@/grocery/core/buyer'
import { goToPage } from '@/grocery/core/og-router'
import { event } from '@/grocery/core/tracking/event'
import { toFirebase } from '@/grocery/core/tracking/sinks'

declare module '@/grocery/core/page-types' {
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
