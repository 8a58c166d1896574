import {
  shareToFacebook,
  shareToFacebookMessenger,
  shareToSystem,
  shareToZalo,
} from '@/platform/device/social-share'
import { gender, genderTitle } from '../core/grocery-shared'
import { copyWithNotice } from '../ui/copy-with-notice'
import { showSnackBar } from '../ui/show-snack-bar'
import { SharingType } from './sharing-method'

/**
 * Hands a link to an application, by the type of a sharing method, and tells the buyer what is to tell. The answer is
 * for web pages that asked for it: "Success" for a link that was copied or given to the phone's own sheet; for other
 * applications what went wrong, and nothing when it went well.
 */
export async function share(link: string, type: number): Promise<string | undefined> {
  switch (type) {
    case SharingType.copy:
      return copyLink(link)
    case SharingType.others:
      void shareToSystem(link)
      return 'Success'
    case SharingType.facebook:
      return failureOf('Facebook', await shareToFacebook('', link, { isPartner: false }))
    case SharingType.zalo:
      return failureOf('Zalo', await shareToZalo('Zorvo', '', link))
    case SharingType.messenger:
      return failureOf('Messenger', await shareToFacebookMessenger('', link))
    default:
      return undefined
  }
}

async function copyLink(link: string): Promise<string | undefined> {
  const message = `${gender()} đã sao chép liên kết thành công`
  return (await copyWithNotice(link, { message, duration: 2000 })) ? 'Success' : undefined
}

/** The application is missing, most likely. */
function failureOf(application: string, answer: string | undefined): string | undefined {
  if (answer === undefined || answer.includes('Success')) return undefined
  const message = `Cài ứng dụng ${application} để có thể chia sẻ ${genderTitle()} nhé.`
  showSnackBar({ type: 'warning', message, duration: 2000 })
  return answer
}
