/*
 * Sends an invitation by the chosen way: it picks the link, fills it into the text, hands both to
 * that way's sender and turns the sender's answer into a yes or no, with a warning on the screen
 * for a no.
 */
import { showSnackBar } from '@/grocery/base/ui/show-snack-bar'
import {
  shareToFacebook,
  shareToFacebookMessenger,
  shareToSystem,
  shareToZalo,
} from '@/platform/device/social-share'
import { getShareContent, getShareLink, getZMAShareLink, type Invitation } from './invitation'

export type ShareTarget = 'facebook' | 'zalo' | 'messenger' | 'system'

interface Inviter {
  isPartner: boolean
  /** What Zalo calls whoever shares. */
  zaloTitle: string
}

/** Answers whether it was shared. If not, the buyer has been told why. */
export async function shareInvitation(
  invitation: Invitation,
  target: ShareTarget,
  inviter: Inviter,
): Promise<boolean> {
  const link = target === 'zalo' ? getZMAShareLink(invitation) : getShareLink(invitation)
  const answer = await send[target](getShareContent(invitation, link), link, inviter)
  // No answer at all counts as shared. Any other text without "Success" in it is shown to the
  // buyer word for word.
  const isShared = answer === undefined || answer.includes('Success')
  if (!isShared) showSnackBar({ type: 'warning', message: answer, duration: 2000 })
  return isShared
}

type Send = (text: string, link: string, inviter: Inviter) => Promise<string | undefined>

const send: Record<ShareTarget, Send> = {
  facebook: (text, link, { isPartner }) => shareToFacebook(text, link, { isPartner }),
  zalo: (text, link, { zaloTitle }) => shareToZalo(zaloTitle, text, link),
  messenger: shareToFacebookMessenger,
  // Takes the text alone, so the link reaches the friend through "[share_link]" in the template.
  system: (text) => shareToSystem(text),
}
