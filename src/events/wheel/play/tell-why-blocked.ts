import { addCalendarEvent, hasCalendarEvent } from '@/platform/device/add-calendar-event'
import { actionDeepLinkZorvo } from '@/platform/host/native-methods'
import { router } from '@/platform/navigation/router'
import { after } from '@/platform/time/timer'
import type { WheelGame } from '../base/wheel-game'
import { wheelSettings, wheelTitle } from '../base/wheel-settings'
import { trackSaleDialog } from '../base/wheel-tracking'
import { showWheelNotice } from '../kit/show-wheel-notice'
import { offerMissions, showNextTurn, showOutOfTurns, type TrackModal } from '../kit/turn-dialogs'
import { voucherWalletAddress, wheelAddress } from '../kit/wheel-addresses'

/**
 * Tells who can't spin the wheel how to get another turn, or when. `mayShow` is asked right before: something else may
 * have been opened while the calendar was looked into.
 */
export async function tellWhyBlocked(game: WheelGame, mayShow: () => boolean): Promise<void> {
  const { kind, state } = game
  const { player, slotId = 0, nextSlotId, nextStartAt, nextEndAt } = state.wheel.meta
  if (!player || !mayShow()) return
  const isSale = kind === 'sale'

  if (!player.isCheckedIn && slotId > 0) {
    if (!isSale) return offerMissions()
    const pressed = await showOutOfTurns({ isCheckedIn: false, track })
    if (pressed === 'first' && player.checkInLink) await actionDeepLinkZorvo(player.checkInLink)
    return
  }
  if (nextSlotId === 0 || (nextStartAt !== undefined && nextStartAt < 1)) {
    if (isSale) await showOutOfTurns({ isCheckedIn: true, track })
    else await offerMissions()
    return
  }
  if (nextStartAt === undefined || nextEndAt === undefined) return

  const event = {
    title: wheelTitle(kind),
    description: wheelAddress(kind),
    startAt: nextStartAt,
    endAt: nextEndAt,
  }
  const isReminded = await hasCalendarEvent(event)
  if (!mayShow()) return
  const opensAt = [state.nextOpensAt ?? 0, nextStartAt * 1000].find((time) => time > Date.now())
  // It should be open: there is nothing to wait for.
  if (opensAt === undefined) return game.load('returned')
  const pressed = await showNextTurn(kind, { opensAt, isReminded, ...(isSale && { track }) })
  // The game asks for the new slot by itself where it knows the open one's end.
  if (pressed === 'open') after(1000, () => game.state.wheel === state.wheel && void game.load('slotChanged'))
  if (pressed === 'second') await router.show(voucherWalletAddress(wheelSettings[kind].state?.myVoucherUrl))
  if (pressed === 'first' && !isReminded && (await addCalendarEvent('event', event))) {
    showWheelNotice(kind, {
      text: 'Chúng tôi sẽ gửi thông báo đến bạn 5 phút trước khi khung giờ diễn ra',
    })
  }
}

const track: TrackModal = (modal, action) => trackSaleDialog(modal)(action)
