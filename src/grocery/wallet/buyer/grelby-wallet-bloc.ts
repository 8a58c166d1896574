import { showToast } from '@/common/ui/toast/show-toast'
import { pubSub } from '@/grocery/base/core/pub-sub'
import { Cubit } from '@/platform/state/cubit'
import { fetchGrelbyWalletDetail } from './wallet-api'
import type { GrelbyWalletDetail } from './wallet-records'

interface GrelbyWalletState {
  readonly status: 'loading' | 'loaded' | 'failed'
  /** That of last time while it loads anew. */
  readonly detail?: GrelbyWalletDetail
}

/** The wallet as its page and the ways of topping up above it show it. */
export class GrelbyWalletBloc extends Cubit<GrelbyWalletState> {
  constructor() {
    super({ status: 'loading' })
  }

  async fetch(): Promise<void> {
    this.emit({ ...this.state, status: 'loading' })
    const answer = await fetchGrelbyWalletDetail()
    if (answer.ok) return this.emit({ status: 'loaded', detail: answer.value })
    const { detail } = this.state
    this.emit(detail ? { status: 'loaded', detail } : { status: 'failed' })
    if (detail) showToast('Không cập nhật được số dư.', { status: 'warning' })
  }

  /** Money has arrived. */
  async reload(): Promise<void> {
    pubSub.reloadHome.send({})
    await this.fetch()
  }
}
