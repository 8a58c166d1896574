import { signedIn } from '../core/buyer'
import { event } from '../tracking/event'
import { toFirebase } from '../tracking/sinks'

/** Opens the buyer's conversations with the support, after the login where it is needed. */
export async function openChatPortal(): Promise<void> {
  trackChatClick()
  await signedIn(async () => (await import('@/care/base/care-pages')).openPage('ChatPortalPage'))
}

const trackChatClick = event('og_botsheet_chat_click', toFirebase({ icon_name: 'chat' }))
