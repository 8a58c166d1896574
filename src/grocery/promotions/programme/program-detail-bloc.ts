import { ogClient } from '@/grocery/core/og-client'
import { getBaseUrlParams } from '@/grocery/core/og-manager'
import { trackEventPage } from '@/grocery/core/tracking/shopping-events'
import type { JsonObject } from '@/platform/json/json-object'
import { Cubit } from '@/platform/state/cubit'
import { ProgramDetailEntity } from './program-detail-entity'

export type ProgramDetailState =
  | { readonly kind: 'ProgramDetailLoadInProgress' }
  /** `load` counts the answers: what stands on the page loads anew with each. */
  | {
      readonly kind: 'ProgramDetailLoadSuccess'
      readonly programDetail: ProgramDetailEntity
      readonly load: number
    }
  | { readonly kind: 'ProgramDetailLoadFailure' }

/** A programme of the grocery; the parameters of the link that led to it choose which one. */
export class ProgramDetailBloc extends Cubit<ProgramDetailState> {
  readonly #parameters: JsonObject
  #load = 0

  constructor(parameters: JsonObject) {
    super({ kind: 'ProgramDetailLoadInProgress' })
    this.#parameters = parameters
  }

  /** Without the spinner, the programme stays on the page until it is there anew. */
  async load({ isShowSpinner = true } = {}): Promise<void> {
    const load = ++this.#load
    if (isShowSpinner) this.emit({ kind: 'ProgramDetailLoadInProgress' })
    const answer = await ogClient.get('/program/detail/event', {
      query: { ...this.#parameters, ...getBaseUrlParams() },
      as: ProgramDetailEntity,
    })
    if (load !== this.#load) return
    if (!answer.ok) return this.emit({ kind: 'ProgramDetailLoadFailure' })
    const { pageId, userType } = answer.value
    trackEventPage({ pageId, userType })
    this.emit({ kind: 'ProgramDetailLoadSuccess', programDetail: answer.value, load })
  }
}
