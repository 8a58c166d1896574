/*
 * Replaces the general entries "game" and "event" in the popup order with the concrete popups the
 * server offers, and supplies a function that shows each. Both lists are fetched side by side,
 * then merged into a map from name to function and an expanded list of names. The functions run
 * later, when a popup's turn comes, and each reports whether it was shown, gives way to the next,
 * or has to wait.
 */
import { getBaseUrlParams } from '@/grocery/base/core/chosen-station'
import { groceryAddresses } from '@/grocery/base/core/grocery-addresses'
import { groceryClient } from '@/grocery/base/core/grocery-client'
import { precacheImages } from '@/grocery/base/resources/precache-images'
import { EventPopupData, type EventPopupEntity, hasPopupData } from './event-popup-entity'
import { canShowEventPopup, updateEventPopupData } from './event-popup-memory'
import { type GamePopupEntity, GamePriorityInfo } from './game-popup-entity'
import type { HomePage, Outcome, ShowPopup } from './home-popups'
import { showEventPopup } from './show-event-popup'
import { showGamePopup } from './show-game-popup'
import { showLuckyWheelPopup } from './show-lucky-wheel-popup'

interface CampaignPopups {
  priorities: readonly string[]
  popups: ReadonlyMap<string, ShowPopup>
}

/** Puts the popups of games and campaigns into the order, in place of "game" and "event". */
export async function campaignPopups(priorities: readonly string[]): Promise<CampaignPopups> {
  const [games, events] = await Promise.all([
    priorities.includes('game') ? getGamePriorityInfo() : undefined,
    priorities.includes('event') ? getEventPopups() : [],
  ])
  // A later `set` replaces an earlier one under the same name, so events override games, and the
  // lucky wheel overrides both. A game type without a matching deeplink gets no function, though
  // its name stays in the order.
  const popups = new Map<string, ShowPopup>()
  for (const type of games?.gamePriority ?? []) {
    const game = games?.games.find((popup) => popup.type === type && popup.data.deeplink !== '')
    if (game) popups.set(type, (_, page) => gamePopup(game, page))
  }
  // The first popup of an id that has something to show.
  for (const event of events.filter(hasPopupData).toReversed())
    popups.set(event.id, (_, page) => eventPopup(event, page))
  if (games?.imageUrl && games.deeplink) {
    popups.set('lucky_wheel', () => {
      showLuckyWheelPopup(games)
      return 'shown'
    })
  }
  // With `gamePriority` g1, g2 and event ids 7, 7, 9, the order "event", "x", "game" becomes 7, 9,
  // "x", g1, g2. An empty list removes its entry altogether, whereas a name missing here stays as
  // it is. The lucky wheel is given no place: its name has to stand in the order already.
  const inPlace: Record<string, readonly string[]> = {
    game: games?.gamePriority ?? [],
    event: [...new Set(events.map(({ id }) => id))],
  }
  return { priorities: priorities.flatMap((type) => inPlace[type] ?? type), popups }
}

/** Nothing when no game invites. */
async function getGamePriorityInfo(): Promise<GamePriorityInfo | undefined> {
  const answer = await groceryClient.get('/game/popup-info', {
    query: getBaseUrlParams(),
    as: GamePriorityInfo,
  })
  // An empty `gamePriority` counts as no answer, which also drops the lucky wheel that came with
  // it.
  return answer.ok && answer.value.gamePriority.length > 0 ? answer.value : undefined
}

async function getEventPopups(): Promise<readonly EventPopupEntity[]> {
  const answer = await groceryClient.get('/config/popup', {
    base: groceryAddresses.OG_URL_V2(),
    query: getBaseUrlParams(),
    as: EventPopupData,
  })
  const popups = answer.ok ? answer.value.popups : []
  // Gets every id of a successful answer, even of events without data and even when the list is
  // empty; a failed request leaves it uncalled.
  if (answer.ok) updateEventPopupData(popups.map(({ id }) => id))
  return popups
}

async function gamePopup(game: GamePopupEntity, { isCurrent }: HomePage): Promise<Outcome> {
  const { backgroundImage, image } = game.data
  if (!(await precacheImages([backgroundImage, image]))) return 'next'
  // Asked after the pictures have loaded, since another page may have come on top during the wait.
  if (!isCurrent()) return 'later'
  showGamePopup(game)
  return 'shown'
}

async function eventPopup(popup: EventPopupEntity, { isCurrent }: HomePage): Promise<Outcome> {
  // Comes first, so that no pictures are loaded for an event that may not be shown.
  if (!canShowEventPopup(popup)) return 'next'
  const { image, buttonImage } = popup
  if (!(await precacheImages(buttonImage === '' ? [image] : [image, buttonImage]))) return 'next'
  if (!isCurrent()) return 'later'
  showEventPopup(popup)
  return 'shown'
}
