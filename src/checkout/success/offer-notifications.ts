import { trackNotificationOffer } from '@/checkout/base/order-tracking'
import { Domain } from '@/common/services/domain'
import { whileBuyerStays } from '@/common/session/buyer'
import { session } from '@/common/session/session'
import { showBilvoDialog } from '@/common/ui/dialog/show-bilvo-dialog'
import { pictureAddress } from '@/common/ui/media/picture-address'
import { openDeviceSettings } from '@/platform/device/device-settings'
import { checkPermission } from '@/platform/device/permissions'
import { createClient } from '@/platform/http/client'
import { bool, text } from '@/platform/json/fields'
import { readMap } from '@/platform/json/readers'
import { record } from '@/platform/json/record'
import { rootNavigator } from '@/platform/navigation/navigator'
import type { Route } from '@/platform/navigation/route'

/** Offers news of the order to a buyer who has forbidden notifications, where the service thinks it right. */
export async function offerNotifications(page: Route): Promise<void> {
  if ((await checkPermission('notifications')) === 'granted') return
  const body = { device_id: session.device.state?.deviceId ?? '' }
  const answer = await mainClient.post('bapi/customer/notification/check-display', body, { as: Answer })
  const offer = answer.ok ? answer.value : undefined
  // The service may answer late, when the buyer is on another page.
  if (!offer?.isShown || !rootNavigator.isTop(page)) return
  const choice = await showBilvoDialog({
    image: pictureAddress('images/image_notification_popup.png', 'checkout'),
    title: offer.title,
    content: offer.description,
    leftButtonBuilder: { buttonText: offer.refuseLabel },
    rightButtonBuilder: { buttonText: offer.acceptLabel },
  })
  trackNotificationOffer(choice === 'right' ? 'open' : 'cancel')
  if (choice === 'right') await openDeviceSettings('notifications')
}

const Offer = record({
  isShown: bool('is_show'),
  title: text(),
  description: text(),
  acceptLabel: text('label_positive'),
  refuseLabel: text('label_negative'),
})

/** Some versions of the service wrap the offer once more. */
const Answer = {
  read(value: unknown) {
    const result = readMap(readMap(value).result)
    return Offer.read(result.data ?? result)
  },
  write: Offer.write,
}

const mainClient = createClient({
  base: Domain.API_URL,
  headers: () => ({ Authorization: session.user.state?.accessToken }),
  around: whileBuyerStays,
})
