import { withSpinner } from '@/common/ui/state/with-spinner'
import { showToast } from '@/common/ui/toast/show-toast'
import { md5 } from '@/platform/crypto/digest'
import { channel } from '@/platform/host/host'
import { setting } from '@/platform/settings/setting'
import { showLink, untilBack } from '../care-links'
import { type CareUser, fetchCareUser, fetchQeltId, knownQeltId } from '../care-user'
import { unknownFailure } from '../services/care-failure'
import { type JourneyKey, sendJourney } from './send-journey'

declare module '@/platform/host/contract' {
  interface HostCalls {
    /** Opens the chat with the grocery's care bot. */
    '/channel/og actionChatBotGrelby'(): void
  }
}

const groceryChannel = channel('/channel/og')

/** The grocery's own shop, whose questions the care bot answers. */
export const groceryShopId = 888888

interface CareChat {
  shopId: number
  /** What the buyer comes from; the care bot is told. */
  from: JourneyKey
  /** What they write about. */
  order?: { number: string; name: string } | undefined
}

/**
 * Lets the buyer write to customer care: to the grocery's bot, which first learns who comes, or to another shop. Answers
 * whether there was a chat; the buyer has been told when there was none.
 */
export async function openCareChat({ shopId, from, order }: CareChat): Promise<boolean> {
  const isOpened = await (shopId === groceryShopId ? openCareBot(from, order) : openShopChat(shopId))
  if (!isOpened) showToast(unknownFailure, { status: 'error' })
  return isOpened
}

async function openCareBot(from: JourneyKey, order: CareChat['order']): Promise<boolean> {
  const answer = await withSpinner(fetchCareUser())
  const user: Partial<CareUser> = answer.ok ? answer.value : {}
  sendJourney({ key: from, qeltId: user.qeltId || knownQeltId(), user, order })
  const opened = await untilBack(groceryChannel.call('actionChatBotGrelby'))
  return opened?.ok !== false
}

async function openShopChat(shopId: number): Promise<boolean> {
  const buyerId = await withSpinner(fetchQeltId())
  if (buyerId) await showLink(chatLink(buyerId, shopId))
  return buyerId !== 0
}

/** The same for the same two, so that they go on where they were. */
export function chatLink(buyerId: number, shopId: number): string {
  const [buyer, shop] = [buyerId, shopId].map(
    (id) => `${id}@${setting('care.chatDomain', 'chat.zorvo.example')}`,
  )
  return setting('care.chatLink', 'https://zorvo.example/chat/') + md5(`${buyer}${shop}`)
}
