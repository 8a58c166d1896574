import type { ProgramDetailEntity } from '@/grocery/promotions/programme/program-detail-entity'
import { Cubit } from '@/platform/state/cubit'
import { fetchLandingPageData } from './daily-check-in-api'

export type DailyCheckInPageState =
  | { readonly kind: 'DailyCheckInPageInProgress' }
  /** `load` counts the answers: what stands on the page loads anew with each. */
  | {
      readonly kind: 'DailyCheckInPageLoadSuccess'
      readonly programDetail: ProgramDetailEntity
      readonly load: number
    }
  | { readonly kind: 'DailyCheckInPageLoadFail' }

/** What stands on the page, and in which order. */
export class DailyCheckInPageBloc extends Cubit<DailyCheckInPageState> {
  #load = 0

  constructor() {
    super({ kind: 'DailyCheckInPageInProgress' })
  }

  /** Without the spinner, the page stays until the next one is there. */
  async load({ isShowLoading = true } = {}): Promise<void> {
    const load = ++this.#load
    if (isShowLoading) this.emit({ kind: 'DailyCheckInPageInProgress' })
    const answer = await fetchLandingPageData()
    if (load !== this.#load) return
    if (answer.ok) this.emit({ kind: 'DailyCheckInPageLoadSuccess', programDetail: answer.value, load })
    else this.emit({ kind: 'DailyCheckInPageLoadFail' })
  }
}
