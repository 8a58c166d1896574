import { useEffect, useEffectEvent } from 'react'
import type { Result } from '@/platform/result/result'
import { Cubit } from '@/platform/state/cubit'
import { useBloc, useOwnBloc } from '@/platform/state/use-bloc'
import { useReload } from '../page/use-event-page'

type Content<T> = { status: 'loading' } | { status: 'failed' } | { status: 'loaded'; value: T }

/**
 * What a block shows from a service. It is fetched again when the buyer loads the page anew, and stays where that fails.
 * `load` fetches it at any other time, and tells whether it came.
 */
export function useBlockContent<T>(fetch: (isNew: boolean) => Promise<Result<T, unknown>>) {
  const holder = useOwnBloc(() => new ContentHolder<T>())
  const ask = useEffectEvent(fetch)
  const load = (isNew = true) => holder.load(() => fetch(isNew))
  useEffect(() => {
    if (holder.isNew) void holder.load(() => ask(false))
  }, [holder])
  useReload(() => void load(false))
  return { content: useBloc(holder), load }
}

class ContentHolder<T> extends Cubit<Content<T>> {
  #requests = 0

  constructor() {
    super({ status: 'loading' })
  }

  get isNew(): boolean {
    return this.#requests === 0
  }

  async load(fetch: () => Promise<Result<T, unknown>>): Promise<boolean> {
    const request = ++this.#requests
    if (this.state.status === 'failed') this.emit({ status: 'loading' })
    const answer = await fetch()
    if (request !== this.#requests) return true
    if (answer.ok) this.emit({ status: 'loaded', value: answer.value })
    else if (this.state.status !== 'loaded') this.emit({ status: 'failed' })
    return answer.ok
  }
}
