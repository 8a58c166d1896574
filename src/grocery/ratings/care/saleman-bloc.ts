import { Cubit } from '@/platform/state/cubit'
import { getSaleman, type Saleman, setSaleman } from './saleman-api'

export interface SalemanState {
  /** Only a loaded one tells that there is nobody. */
  status: 'loading' | 'loaded' | 'failed'
  saleman?: Saleman | undefined
}

/** Who takes care of the buyer. */
export class SalemanBloc extends Cubit<SalemanState> {
  constructor() {
    super({ status: 'loading' })
  }

  async fetch(): Promise<void> {
    if (this.state.status === 'failed') this.emit({ status: 'loading' })
    const answer = await getSaleman()
    if (answer.ok) this.emit({ status: 'loaded', saleman: answer.value })
    else if (this.state.status === 'loading') this.emit({ status: 'failed' })
  }

  /** Answers what the buyer is to be told, if anything. */
  async bind(code: string): Promise<string | undefined> {
    const answer = await setSaleman(code)
    if (!answer.ok) {
      const { message, isRefused } = answer.failure
      if (this.state.status !== 'loaded') this.emit({ status: isRefused ? 'loaded' : 'failed' })
      return message
    }
    const { saleman } = answer.value
    this.emit({ status: 'loaded', saleman })
    return saleman && answer.value.isNew ? 'Thành công!' : undefined
  }
}
