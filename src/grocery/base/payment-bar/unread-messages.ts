import { ofBuyer } from '@/common/session/buyer'
import { channel } from '@/platform/host/host'
import { Cubit } from '@/platform/state/cubit'
import type { Unsubscribe } from '@/platform/state/signal'
import { getChatBotGrelbyUnread } from '../core/grocery-channel'

declare module '@/platform/host/contract' {
  interface ModuleCalls {
    '/og_chatbot onReceivedMessage'(): void
  }
}

/** How many messages of the grocery's chat the buyer hasn't read: one number for all payment bars. */
export const unreadMessages = ofBuyer(new Cubit(0))

export async function refreshUnreadMessages(): Promise<void> {
  const request = ++requests
  const count = await getChatBotGrelbyUnread()
  // The buyer may have changed since.
  if (request === requests) unreadMessages.update(count)
}

let requests = 0

/** Counts anew whenever the host has got a message. */
export const followMessages = (): Unsubscribe =>
  channel('/og_chatbot').listen('onReceivedMessage', () => void refreshUnreadMessages())
