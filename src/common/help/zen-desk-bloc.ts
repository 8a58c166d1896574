/*
 * Turns a link or id into the state of an article's page: init() reads the id, fetches the article
 * and publishes the result. It can be called again after a failure.
 */
import { Cubit } from '@/platform/state/cubit'
import { readArticleId } from './read-article-id'
import { getContent, type ZenDesk } from './zen-desk-article'

/**
 * doneLoading with undefined data means there is no such article; failed means that asking again
 * may help.
 */
export type ZenDeskScreenState =
  { id: 'loading' } | { id: 'doneLoading'; data: ZenDesk | undefined } | { id: 'failed' }

/** Loads the article that a link leads to. */
export class ZenDeskBloc extends Cubit<ZenDeskScreenState> {
  readonly #link: string
  readonly #isZorvo: boolean

  constructor(link = '', { isZorvo = false } = {}) {
    super({ id: 'loading' })
    this.#link = link
    this.#isZorvo = isZorvo
  }

  async init(): Promise<void> {
    this.update({ id: 'loading' })
    const id = readArticleId(this.#link)
    // A link that names no article ends here without a request.
    if (id === undefined) return this.update({ id: 'doneLoading', data: undefined })
    const answer = await getContent(id, this.#isZorvo)
    this.update(answer.ok ? { id: 'doneLoading', data: answer.value } : { id: 'failed' })
  }
}
