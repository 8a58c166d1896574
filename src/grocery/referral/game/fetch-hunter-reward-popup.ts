import type { HunterRewardPopup } from '@/grocery/base/home/home-services'
import { fetchGamePopup } from './game-api'
import { RFGamePlayPopup } from './play/play-popup'

export async function fetchHunterRewardPopup(): Promise<HunterRewardPopup | undefined> {
  const answer = await fetchGamePopup()
  if (!answer.ok) return undefined
  const { flareBackground, gameStart } = answer.value
  return {
    flareBackground,
    gameStartBackground: gameStart.background,
    skipDays: gameStart.skipCheckbox.dayNumber,
    data: RFGamePlayPopup.write(answer.value),
  }
}
