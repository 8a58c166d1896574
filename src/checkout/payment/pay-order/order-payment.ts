import { openPageAlone } from '@/checkout/base/checkout-pages'
import { paymentsOf } from '@/checkout/base/open-payments'
import { whoseItIs } from '@/common/session/buyer'
import { thisVisit } from '@/platform/host/native-methods'
import { answerOrSilence } from '@/platform/navigation/answer-or-silence'
import type { Route } from '@/platform/navigation/route'
import type { PartnerAnswer } from './hand-off'

/** One payment of an order, from the hand-off to the page that tells what became of it. It ends though that page is left. */
export class OrderPayment {
  readonly #orderNumber: string
  readonly #take: (() => Promise<PartnerAnswer>) | undefined
  #isStarted = false
  #stopWaiting = () => {}

  /** `take` completes with what the application tells that takes the money; nobody does without it. */
  constructor(orderNumber: string, take?: () => Promise<PartnerAnswer>) {
    this.#orderNumber = orderNumber
    this.#take = take
  }

  /** Starts once, however often it is asked to. `page` is where the buyer comes back to. */
  async start(page: Route): Promise<void> {
    if (this.#isStarted) return
    this.#isStarted = true
    const orderNumber = this.#orderNumber
    if (!this.#take) return showResult(orderNumber)

    const isTheirs = whoseItIs()
    const isHere = thisVisit()
    const isOwn = () => isHere() && isTheirs()
    const taken = this.#take()
    const [payment] = paymentsOf(orderNumber)
    const comeBack = (end?: PartnerAnswer) => payment?.add({ isBack: true, isUnpaid: end?.isUnpaid === true })
    const back = answerOrSilence(taken, page)
    void back.then(comeBack)
    const impatience = new Promise<undefined>((resolve) => {
      this.#stopWaiting = () => resolve(undefined)
    })
    const end = await Promise.race([back, impatience])
    if (isOwn()) showResult(orderNumber, end)
    // What is told after all counts when it may be good news: the buyer must not pay again.
    const late = await (end ? end.late : taken)
    if (!late) return
    comeBack(late)
    if (!late.isUnpaid && isOwn()) showResult(orderNumber, late)
  }

  /** The buyer is back, and wants to know how the order stands. */
  stopWaiting(): void {
    this.#stopWaiting()
  }
}

const showResult = (orderNumber: string, { isUnpaid, late, ...told }: PartnerAnswer = {}): void =>
  void openPageAlone('orderResult', { orderNumber, ...told })
