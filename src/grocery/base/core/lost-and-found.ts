import { type Sent, underWay } from '@/common/payment/under-way'
import { buyerChanged, whoseItIs } from '@/common/session/buyer'
import { actionCloseScreen } from '@/platform/host/native-methods'
import type { HttpFailure } from '@/platform/http/client'
import { maybe, text } from '@/platform/json/fields'
import { type Of, record } from '@/platform/json/record'
import { rootNavigator } from '@/platform/navigation/navigator'
import { fail, type Result } from '@/platform/result/result'
import { pause } from '@/platform/time/timer'
import type { GroceryRefusal } from './grocery-client'
import { groceryMayHaveActed } from './lost-answer'

/** No answer came. The number is that of what has appeared since; where it is empty, nobody knows what was done. */
export interface Lost {
  kind: 'lost'
  number: string
}

/**
 * Nothing was sent: an earlier one of the buyer's may be enough. It has turned up under this number; without one, it was
 * for the same goods, and nobody knows what became of it.
 */
export interface Earlier {
  kind: 'earlier'
  number: string
  /** The buyer knows of it, and wants another one all the same. */
  settle: () => void
}

const Purchase = record({
  /** What was wanted, to the last unit. */
  goods: text(),
  /** Empty until the server has told it, or lists it. */
  number: text(),
  /** What the server listed before; absent when it didn't tell. */
  before: maybe.list(text()),
  /** The buyer has heard that nobody knows what became of it. */
  isTold: maybe.bool(),
})
type Purchase = Of<typeof Purchase>

/**
 * For what costs money, and what the server lists: orders, top-ups. Each is sent once, and kept in mind until the buyer
 * has seen it. When its answer gets lost, it has been made if the list holds one that wasn't there before.
 */
export class LostAndFound {
  readonly #purchases: ReturnType<typeof underWay<Purchase>>
  readonly #fetchNumbers: () => Promise<readonly string[] | undefined>
  /** What there was when the buyer came to ask for more. */
  #stock: Promise<readonly string[] | undefined> | undefined
  /** Nobody knows what became of these. The buyer's yes to another one holds for one that is made. */
  #waived: Purchase[] = []

  /** The newest ones come first; nothing when the server doesn't tell. */
  constructor(key: string, fetchNumbers: () => Promise<readonly string[] | undefined>) {
    this.#purchases = underWay(key, Purchase)
    this.#fetchNumbers = fetchNumbers
    buyerChanged.listen(() => {
      this.#stock = undefined
      this.#waived = []
    })
  }

  /** The buyer comes to ask for more: notes what there is. */
  takeStock(): void {
    this.#stock = this.#fetchNumbers()
  }

  /** Sends a purchase, unless an earlier one has to be told first. An answer without a number has made none. */
  async send<T>(
    goods: string,
    post: () => Promise<Result<T, HttpFailure | GroceryRefusal>>,
    numberOf: (answer: T) => string,
  ): Promise<Result<T, HttpFailure | GroceryRefusal | Lost | Earlier>> {
    const isOwn = whoseItIs()
    const earlier = await this.#findEarlier(goods)
    if (earlier) return fail(earlier)
    const before = await Promise.race([this.#learnStock(), pause(3000)])
    if (!isOwn()) return fail({ kind: 'cancelled' })
    // Else the app may close the module without a word, and a wallet would still be opened.
    rootNavigator.onExit ??= () => void actionCloseScreen()
    const waived = this.#waived.splice(0)
    const sent = this.#purchases.begin({ goods, number: '', ...(before && { before }) })
    const answer = await post()
    const number = answer.ok ? numberOf(answer.value) : ''
    if (number) this.#name(sent, number)
    else if (answer.ok || !groceryMayHaveActed(answer.failure)) {
      sent.settle()
      if (isOwn()) for (const what of waived) this.#purchases.begin(what)
    } else return fail(await this.#find(sent))
    return answer
  }

  /** As the wing opens: tells what was bought before the module was loaded anew, and of which the buyer hasn't heard. */
  async tellLeft(tell: (lost: Lost) => void): Promise<void> {
    for (const sent of this.#purchases.leftOpen()) {
      const lost = await this.#find(sent)
      if (lost.kind === 'lost' && (lost.number || !sent.what.isTold)) tell(lost)
    }
  }

  /** The buyer sees these, and how they stand. Who then asks for the same wants it once more. */
  async show(numbers: readonly unknown[]): Promise<void> {
    const settle = () => {
      for (const sent of this.#purchases.open(({ number }) => number !== '' && numbers.includes(number)))
        sent.settle()
    }
    settle()
    await this.#look()
    settle()
  }

  async #findEarlier(goods: string): Promise<Lost | Earlier | undefined> {
    await Promise.race([this.#look(), pause(5000)])
    const same = this.#newest(goods)
    if (same?.what.number) return { kind: 'lost', number: same.what.number }
    const earlier = same ?? this.#purchases.open(({ number }) => number !== '')[0]
    if (!earlier) return undefined
    const { number } = earlier.what
    const settle = () => {
      earlier.settle()
      if (!number) this.#waived.push(earlier.what)
    }
    return { kind: 'earlier', number, settle }
  }

  /** The buyer may look at a spinner meanwhile, and is told the answer. */
  async #find(sent: Sent<Purchase>): Promise<Lost | { kind: 'cancelled' }> {
    const found = () => this.#newest(sent.what.goods)?.what.number ?? ''
    const look = async () => {
      // It may take the server a moment to list it.
      for (const time of [0, 2000, 3000]) {
        await pause(time)
        await this.#look()
        if (found()) return
      }
    }
    await Promise.race([look(), pause(8000)])
    // The buyer has seen it meanwhile, or is another one.
    if (!sent.isOpen()) return { kind: 'cancelled' }
    sent.add({ isTold: true })
    return { kind: 'lost', number: found() }
  }

  #newest = (goods: string) => this.#purchases.open((other) => other.goods === goods)[0]

  /** Finds the purchases without a number among what the server lists now: the first that was sent has got the first. */
  async #look(): Promise<void> {
    const missed = () =>
      this.#purchases.open(({ number, before }) => number === '' && before !== undefined).toReversed()
    if (missed().length === 0) return
    for (const number of (await this.#fetchNumbers())?.toReversed() ?? []) {
      const sent = missed().find(({ what }) => !what.before?.includes(number))
      if (sent) this.#name(sent, number)
    }
  }

  /** No other purchase can have this number. */
  #name(sent: Sent<Purchase>, number: string): void {
    sent.add({ number })
    for (const other of this.#purchases.open(({ before }) => before !== undefined))
      other.add({ before: [...(other.what.before ?? []), number] })
    this.#stock = this.#stock?.then((numbers) => numbers && [...numbers, number])
  }

  /** Without it, nothing could be found later. The server may not have been reached when the buyer came. */
  async #learnStock(): Promise<readonly string[] | undefined> {
    const stock = await this.#stock
    if (!stock) this.takeStock()
    return stock ?? this.#stock
  }
}
