import type { GiftCode } from '@/common/redeem/gift-code'
import { getGiftThankYou } from '@/common/redeem/gift-codes-api'
import { showGiftCodeSheet } from '@/common/redeem/offers-sheet'
import { actionDeepLinkZorvo } from '@/platform/host/native-methods'
import { router } from '@/platform/navigation/router'
import { Cubit } from '@/platform/state/cubit'
import { pause } from '@/platform/time/timer'
import { linkTo } from '../../frame/addresses'

const aSecond = () => pause(1000)

/** Shows the gifts that an order has earned. The server takes a while to find them, and may find more. */
export async function offerGifts(
  orderId: string,
  page: { isLeft: boolean; leave: () => Promise<void>; onOffer: () => void },
) {
  let found = await getGiftThankYou(orderId)
  for (let retry = 0; retry < 3 && found.ok && !found.value.items?.length && !page.isLeft; retry++) {
    await aSecond()
    found = await getGiftThankYou(orderId)
  }
  if (!found.ok || !found.value.items?.length) return
  await aSecond()
  if (page.isLeft) return

  page.onOffer()
  const gifts = new Cubit<readonly GiftCode[]>(found.value.items)
  const onApply = async ({ deeplink }: GiftCode) => {
    await page.leave()
    if (deeplink?.includes('/grelby/')) await actionDeepLinkZorvo(deeplink)
    else await router.show(deeplink || linkTo('tien-ich/'))
  }
  const closed = showGiftCodeSheet({
    heading: found.value,
    gifts,
    onApply: (gift) => void onApply(gift),
  }).then(() => gifts.dispose())
  for (let poll = 0; poll < 5 && !gifts.isDisposed; poll++) {
    await aSecond()
    const more = await getGiftThankYou(orderId)
    const items = more.ok ? (more.value.items ?? []) : []
    gifts.update((known) => [...known, ...items.slice(known.length)])
  }
  await closed
}
