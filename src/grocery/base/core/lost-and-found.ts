import { buyerChanged } from '@/common/session/buyer'
import { fail, ok, type Result } from '@/platform/result/result'
import { pause } from '@/platform/time/timer'

/** Nobody knows what the server has done. Asking for the same again could do it twice. */
export interface Unknown {
  kind: 'unknown'
}

/**
 * For what costs money, and what the server lists: orders, top-ups. When the answer to one gets lost, it has been made if
 * the list holds one that wasn't there before. One that isn't found may still appear: it is missed, and looked for before
 * the buyer's next try.
 */
export class LostAndFound {
  readonly #fetchIds: () => Promise<readonly string[] | undefined>
  /** What there was when the buyer came to ask for more; while something is missed, what there was before that. */
  #known: Promise<readonly string[] | undefined> | undefined
  #missed: { goods: readonly string[]; isSeen: boolean } | undefined

  /** The newest ones; nothing when the server doesn't tell. */
  constructor(fetchIds: () => Promise<readonly string[] | undefined>) {
    this.#fetchIds = fetchIds
    buyerChanged.listen(() => {
      this.#known = undefined
      this.#missed = undefined
    })
  }

  /** The buyer comes to ask for more: notes what there is. */
  takeStock(): void {
    if (this.#missed && !this.#missed.isSeen) return
    this.#missed = undefined
    this.#known = this.#fetchIds()
  }

  /** The buyer sees these. Who then comes anew wants the same once more. */
  async show(ids: readonly string[]): Promise<void> {
    const before = await this.#known
    if (this.#missed && before && ids.some((id) => !before.includes(id)))
      this.#missed = { ...this.#missed, isSeen: true }
  }

  /** The server has told of this one. */
  add(id: string, goods: readonly string[]): void {
    if (this.#isMissed(goods)) this.#missed = undefined
    this.#known = this.#known?.then((ids) => ids && [...ids, id])
  }

  /** The one whose answer got lost. Without one it is missed from now on. */
  findLost(goods: readonly string[]): Promise<string | undefined> {
    this.#missed = { goods, isSeen: false }
    const look = async () => {
      // It may take the server a moment to list it.
      for (const time of [0, 2000, 3000]) {
        await pause(time)
        const found = await this.#findNew()
        if (found.ok && found.value) return found.value
      }
      return undefined
    }
    // The buyer looks at a spinner meanwhile.
    return Promise.race([look(), pause(8000)])
  }

  /** To be asked before the server is: one with some of the same goods that was missed until now. */
  async findMissed(goods: readonly string[]): Promise<Result<string | undefined, Unknown>> {
    if (!this.#missed) {
      await Promise.race([this.#learnStock(), pause(3000)])
      return ok(undefined)
    }
    const isSame = this.#isMissed(goods)
    const found = (await Promise.race([this.#findNew(), pause(5000)])) ?? unknown
    if (isSame) return found
    if (found.ok && found.value) this.add(found.value, this.#missed?.goods ?? [])
    return ok(undefined)
  }

  #isMissed(goods: readonly string[]): boolean {
    return goods.some((good) => this.#missed?.goods.includes(good))
  }

  /** Without it, nothing could be found later. The server may not have been reached when the buyer came. */
  async #learnStock(): Promise<void> {
    if (await this.#known) return
    this.#known = this.#fetchIds()
    await this.#known
  }

  async #findNew(): Promise<Result<string | undefined, Unknown>> {
    const before = await this.#known
    // Nobody could say which of them is new.
    if (!before) return ok(undefined)
    const now = await this.#fetchIds()
    return now ? ok(now.find((id) => !before.includes(id))) : unknown
  }
}

const unknown = fail<Unknown>({ kind: 'unknown' })
