import { Cubit } from '@/platform/state/cubit'
import { getSaleman, type SalemanEntity, setSaleman } from './saleman-api'

export interface SalemanState {
  /** Nothing is known yet. */
  isInitial: boolean
  saleman?: SalemanEntity | undefined
}

/** Who takes care of the buyer. */
export class SalemanBloc extends Cubit<SalemanState> {
  constructor() {
    super({ isInitial: true })
  }

  async fetch(): Promise<void> {
    this.emit({ isInitial: false, saleman: await getSaleman() })
  }

  /** Answers what the buyer is to be told, if anything. */
  async bind(code: string): Promise<string | undefined> {
    const answer = await setSaleman(code)
    const saleman = answer.ok ? answer.value.saleman : undefined
    this.emit({ isInitial: false, saleman })
    if (!answer.ok) return answer.failure
    return saleman && answer.value.isNew ? 'Thành công!' : undefined
  }
}
