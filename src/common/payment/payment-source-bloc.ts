import { goodsFailureText } from '@/common/services/goods-client'
import { buyerChanged } from '@/common/session/buyer'
import { reportError } from '@/platform/report/report-error'
import { Cubit } from '@/platform/state/cubit'
import { checkPaymentInstalledStatus, type PaymentInstalled } from './partner-apps'
import { getPaymentSourceV3 } from './payment-api'
import type { PaymentMethod } from './payment-method'
import type { PaymentMethodsData } from './payment-sources'
import { isAiaResultSuccess, type TirselResult } from './tirsel-result'

export interface PaymentSourceState {
  sources:
    | { kind: 'loading' }
    | { kind: 'loaded'; data: PaymentMethodsData }
    | { kind: 'failed'; message: string }
  installed: PaymentInstalled
}

/** The ways to pay an order, of which the buyer chooses one. */
export class PaymentSourceBloc extends Cubit<PaymentSourceState> {
  readonly #order: { amount: number; category: string }

  constructor(order: { amount: number; category: string }) {
    super({
      sources: { kind: 'loading' },
      installed: { isMomoInstalled: false, isZaloPayInstalled: false },
    })
    this.#order = order
  }

  /** A list that is already there stays until the new one has come. */
  async loadData(): Promise<void> {
    if (this.state.sources.kind === 'failed') this.#show({ kind: 'loading' })
    await Promise.all([this.#loadInstalled(), this.#loadSources()])
  }

  async #loadInstalled(): Promise<void> {
    try {
      const installed = await checkPaymentInstalledStatus()
      this.emit({ ...this.state, installed })
    } catch (error) {
      reportError(error)
    }
  }

  async #loadSources(): Promise<void> {
    const answer = await getPaymentSourceV3(this.#order.amount, this.#order.category)
    if (answer.ok) {
      latestSources = answer.value
      this.#show({ kind: 'loaded', data: answer.value })
    } else this.#show({ kind: 'failed', message: goodsFailureText(answer.failure) })
  }

  #show(sources: PaymentSourceState['sources']): void {
    this.emit({ ...this.state, sources })
  }
}

/** The method that the buyer confirmed last. It outlives the screens; a flow forgets it when it ends or restarts. */
export const paymentMethodCache: { paymentMethod?: PaymentMethod | undefined } = {}

// Of whichever screen loaded last.
let latestSources: PaymentMethodsData | undefined

buyerChanged.listen(() => {
  paymentMethodCache.paymentMethod = latestSources = undefined
})

/** The row of the card that the e-wallet has just used or added. */
export function getCurrentPaymentMethod({ cardOneClickId }: TirselResult) {
  if (!cardOneClickId) return undefined
  return latestSources?.listMethods?.find(({ cardToken }) => cardToken === cardOneClickId)
}

/** Whether the buyer can go on with a card that was added in the e-wallet. */
export function isGotoConfirmCheckoutScreen(result: TirselResult): boolean {
  const method = isAiaResultSuccess(result) ? getCurrentPaymentMethod(result) : undefined
  return method !== undefined && method.metadata?.isDisabled !== true
}
