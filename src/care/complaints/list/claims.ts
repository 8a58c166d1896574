import { Cubit } from '@/platform/state/cubit'
import { PagedList } from '@/platform/state/paged-list'
import type { Claim } from '../base/claim'
import { type CancelReason, type ClaimPage, type ClaimTab, fetchClaims } from './claims-api'

/** The buyer's claims in their two tabs, and how many each has once an answer came: every one tells that of both. */
export class Claims extends Cubit<Pick<ClaimPage, ClaimTab> | undefined> {
  readonly lists = { processing: this.#listOf('processing'), complete: this.#listOf('complete') }
  /** Why claims were to be withdrawn, by their ids: who has to try again finds it there. */
  readonly reasons = new Map<number, CancelReason>()

  constructor() {
    super(undefined)
  }

  /** After a change, which may move a claim from one tab to the other. */
  async refresh(): Promise<void> {
    const opened = Object.values(this.lists).filter(({ state }) => state.status === 'loaded')
    await Promise.all(opened.map((list) => list.refresh()))
  }

  override dispose(): void {
    super.dispose()
    for (const list of Object.values(this.lists)) list.dispose()
  }

  #listOf(tab: ClaimTab): PagedList<Claim, ClaimPage> {
    return new PagedList({
      fetch: async (page) => {
        const answer = await fetchClaims(tab, page)
        if (answer.ok) this.update({ processing: answer.value.processing, complete: answer.value.complete })
        return answer
      },
      itemsOf: ({ claims }) => claims,
      hasMore: (answer, count) => count < answer[tab],
      idOf: ({ id }) => id,
    })
  }
}
