import type { Service } from '../base/frame/services'
import { GamePage } from './loading/game-page'

/** A game in which vouchers are beaten out of eggs. It takes the whole screen. */
export default {
  Tab: GamePage,
  open: async () => ({ page: <GamePage /> }),
} satisfies Service
