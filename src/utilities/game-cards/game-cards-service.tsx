import type { Service } from '../base/frame/services'
import { GameCardTab } from './game-card-tab'

export default { Tab: GameCardTab } satisfies Service
