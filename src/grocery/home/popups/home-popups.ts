import {
  getCanShowPopup,
  initDataFromConfig,
  nextNeedToShowPopup,
  onPopupShown,
} from '@/grocery/base/home/popup-order'
import { reportError } from '@/platform/report/report-error'
import type { Config } from '../config'
import type { HomeBloc } from '../home-bloc'
import { campaignPopups } from './campaign-popups'
import { fixedPopups } from './fixed-popups'

/** What came of a popup's turn: it came up, it had nothing to show, or it waits for the home to be in front. */
export type Outcome = 'shown' | 'next' | 'later'

export interface HomePage {
  readonly home: HomeBloc
  /** Nothing lies above the home. */
  readonly isCurrent: () => boolean
  /** A link asked for the survey, which then comes by itself. */
  readonly isOpenSurvey: boolean
}

export type ShowPopup = (config: Config, page: HomePage) => Outcome | Promise<Outcome>

/** Brings the home's popups one after the other, as `home-popup-manager` allows. */
export class HomePopups {
  readonly #page: HomePage
  #config: Config | undefined
  #popups: ReadonlyMap<string, ShowPopup> = new Map()
  #offering: Promise<void> | undefined

  constructor(page: HomePage) {
    this.#page = page
  }

  /** Takes over the order of a configuration, in which games and campaigns put in their own popups. */
  async start(config: Config): Promise<void> {
    const { priorities, interval } = config.homePopup
    const campaigns = await campaignPopups(priorities)
    await this.#offering
    this.#config = config
    this.#popups = new Map([...fixedPopups, ...campaigns.popups])
    initDataFromConfig({ interval, priorities: campaigns.priorities })
    await this.offer()
  }

  /** Shows the next popup if it is time for one. */
  offer(): Promise<void> {
    this.#offering ??= this.#offer().finally(() => {
      this.#offering = undefined
    })
    return this.#offering
  }

  async #offer(): Promise<void> {
    const config = this.#config
    if (!config) return
    for (let type = getCanShowPopup(); type !== undefined; type = getCanShowPopup()) {
      const outcome = this.#page.isCurrent() ? await this.#show(type, config) : 'later'
      if (outcome === 'shown') onPopupShown(type)
      if (outcome !== 'next') return
      nextNeedToShowPopup()
    }
  }

  /** A popup that fails, or that this version doesn't know, must not hold up the others. */
  async #show(type: string, config: Config): Promise<Outcome> {
    try {
      return (await this.#popups.get(type)?.(config, this.#page)) ?? 'next'
    } catch (error) {
      reportError(error)
      return 'next'
    }
  }
}
