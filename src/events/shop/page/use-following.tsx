/*
 * Keeps track of whether the buyer follows the shop, and offers a voucher to those who don't. Once
 * that is known the voucher is fetched, and the dialog opens when the voucher is there, the page
 * is active and the menu has loaded. Button and dialog both lead to change, which sends the
 * request, tells the outcome in a toast and later reloads the details.
 */
import { useEffect, useEffectEvent, useRef, useState } from 'react'
import { showCard } from '@/common/ui/dialog/show-card'
import { showToast } from '@/common/ui/toast/show-toast'
import { useIsActive, useNavigator } from '@/platform/navigation/use-route'
import { useBloc } from '@/platform/state/use-bloc'
import { useOneAtATime } from '@/platform/state/use-one-at-a-time'
import { after } from '@/platform/time/timer'
import { useBuyerGate } from '../../base/use-buyer-gate'
import type { Shop } from '../base/shop'
import { fetchRewardVoucher, type RewardVoucher } from '../base/shop-api'
import { FollowDialog } from './follow-dialog'

/** The button that follows the shop, and the voucher for doing so: it is offered once, to those who don't yet. */
export function useFollowing(shop: Shop) {
  const { isFollowing, menu } = useBloc(shop)
  const [voucher, setVoucher] = useState<RewardVoucher>()
  const navigator = useNavigator()
  const isActive = useIsActive()

  const change = useOneAtATime(async (follows: boolean) => {
    shop.track('shophome_button', { button: 'Follow' })
    // On failure the return also skips the reload, since nothing has changed on the server's side
    // that would need it.
    if (!(await shop.setFollowing(follows))) {
      const failure = follows ? 'Chưa theo dõi được Shop' : 'Chưa huỷ theo dõi được Shop'
      return showToast(`${failure}. Vui lòng thử lại!`, { status: 'error' })
    }
    if (!follows) showToast('Đã huỷ theo dõi Shop')
    else showToast(voucher ? 'Đã theo dõi Shop, mã vừa thêm vào ví ưu đãi.' : 'Đã theo dõi Shop')
    // The service counts its followers a moment later.
    after(1000, () => void shop.loadDetails())
  })
  const followAfterLogin = async () => {
    // The account that has just signed in may follow the shop already; then the toast is enough
    // and no request is sent.
    if (await shop.checkFollowing()) showToast('Đã theo dõi Shop')
    else change(true)
  }
  const { gate } = useBuyerGate({
    screenName: 'ShopHome',
    skipsVerification: true,
    onLogin: () => void followAfterLogin(),
  })

  const askForOffer = useEffectEvent(async () => {
    const answer = await fetchRewardVoucher(shop.merchantId)
    // The answer may arrive after the shop has been disposed of, when it is dropped. A failed
    // request leaves the voucher undefined, and no offer is made.
    if (answer.ok && !shop.isDisposed) setVoucher(answer.value)
  })
  const wasAsked = useRef(false)
  useEffect(() => {
    // Undefined means not known yet, unlike false. The flag is set at the first known value, so
    // unfollowing later asks for no voucher.
    if (isFollowing === undefined || wasAsked.current) return
    wasAsked.current = true
    if (!isFollowing) void askForOffer()
  }, [isFollowing])

  const wasOffered = useRef(false)
  const offer = useEffectEvent((reward: RewardVoucher) => {
    // The buyer may have followed while the voucher was on its way, so the current state is read
    // here. The flag keeps the dialog from opening again when the buyer returns to the page and
    // isReady turns true once more.
    if (wasOffered.current || shop.state.isFollowing) return
    wasOffered.current = true
    const dialog = (
      <FollowDialog
        shop={shop}
        voucher={reward}
        onFollow={() => change(true)}
        onLogin={() => void followAfterLogin()}
      />
    )
    void showCard(dialog, { navigator, barrierDismissible: true, label: 'Mã giảm giá khi theo dõi Shop' })
  })
  // The buyer may have gone on to another page meanwhile. A shop that couldn't be loaded offers another try first.
  const isReady = isActive && menu !== undefined
  useEffect(() => {
    if (voucher && isReady) offer(voucher)
  }, [voucher, isReady])

  // An unknown state is shown as not following, and a tap then follows. The tap reads the state of
  // that moment instead of the one last rendered.
  return { isFollowing: isFollowing === true, follow: gate(() => change(!shop.state.isFollowing)) }
}
