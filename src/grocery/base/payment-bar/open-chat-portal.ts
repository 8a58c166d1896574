import { openPage } from '@/grocery/base/grocery-pages'
import { signedIn } from '../core/buyer'
import { event } from '../tracking/event'
import { toFirebase } from '../tracking/sinks'

declare module '@/grocery/base/grocery-pages' {
  interface Pages {
    /** The buyer's conversations. */
    ChatPortalPage: { arguments: object; result: undefined }
  }
}

/** Opens the buyer's conversations with the support, after the login where it is needed. */
export async function openChatPortal(): Promise<void> {
  trackChatClick()
  await signedIn(() => openPage('ChatPortalPage'))
}

const trackChatClick = event('og_botsheet_chat_click', toFirebase({ icon_name: 'chat' }))
