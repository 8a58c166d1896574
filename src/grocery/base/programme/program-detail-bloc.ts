import type { Result } from '@/platform/result/result'
import { Cubit } from '@/platform/state/cubit'
import type { ProgramDetail } from './program-detail'

export type ProgramDetailState =
  | { readonly kind: 'ProgramDetailLoadInProgress' }
  /** `load` counts the answers: what stands on the page loads anew with each. */
  | {
      readonly kind: 'ProgramDetailLoadSuccess'
      readonly programDetail: ProgramDetail
      readonly load: number
    }
  | { readonly kind: 'ProgramDetailLoadFailure' }

/** What stands on a landing page, and in which order. */
export class ProgramDetailBloc extends Cubit<ProgramDetailState> {
  readonly #fetch: () => Promise<Result<ProgramDetail, unknown>>
  #load = 0

  constructor(fetch: () => Promise<Result<ProgramDetail, unknown>>) {
    super({ kind: 'ProgramDetailLoadInProgress' })
    this.#fetch = fetch
  }

  /** Without the spinner, the page stays until the next one is there, and if that can't be had. */
  async load({ isShowSpinner = true } = {}): Promise<void> {
    const load = ++this.#load
    if (isShowSpinner) this.emit({ kind: 'ProgramDetailLoadInProgress' })
    const answer = await this.#fetch()
    if (load !== this.#load) return
    if (answer.ok) this.emit({ kind: 'ProgramDetailLoadSuccess', programDetail: answer.value, load })
    else if (this.state.kind !== 'ProgramDetailLoadSuccess') this.emit({ kind: 'ProgramDetailLoadFailure' })
  }
}
