import type { CallOf } from '../host/contract'
import { channel } from '../host/host'

/*
 * Hands a link or a text to another application. The answer holds "Success" when it was shared; otherwise it may
 * tell why not, in the phone's words.
 */

declare module '../host/contract' {
  interface HostCalls {
    /** Each answers a text with "Success" in it, or why it wasn't shared. */
    'clone_social_share facebook_share'(argument: { msg: string; url: string; isPartner: boolean }): string
    'clone_social_share facebook_messenger_share'(argument: { msg: string; url: string }): string
    'clone_social_share zalo_share'(argument: { msg: string; url: string; appName: string }): string
    'clone_social_share system_share'(argument: { msg: string }): string
  }
}

const native = channel('clone_social_share')

export const shareToFacebook = (msg: string, url: string, { isPartner = true } = {}) =>
  share('facebook_share', { msg, url, isPartner })

export const shareToFacebookMessenger = (msg: string, url: string) =>
  share('facebook_messenger_share', { msg, url })

export const shareToZalo = (appName: string, msg: string, url: string) =>
  share('zalo_share', { msg, url, appName })

/** Opens the phone's own share sheet. */
export async function shareToSystem(msg: string): Promise<string | undefined> {
  const answer = await share('system_share', { msg })
  if (answer !== missing || !('share' in navigator)) return answer
  return navigator.share({ text: msg }).then(() => 'Success', String)
}

const missing = 'This app cannot share'

async function share(...call: CallOf<'clone_social_share'>): Promise<string | undefined> {
  const answer = await native.call(...call)
  if (answer.ok) return typeof answer.value === 'string' ? answer.value : undefined
  return answer.failure.kind === 'notImplemented' ? missing : answer.failure.message
}
