import { useRef, useState } from 'react'
import { useNavigator, useRoute } from '@/platform/navigation/use-route'
import type { Result } from '@/platform/result/result'
import { codeOf, type WalletFailure } from '../client/open-answer'
import { type TellOptions, tellFailure } from './tell-failure'

interface RequestOptions extends TellOptions {
  /** The page tells of this failure itself, or answers it by another step: no alert. */
  isTold?: (failure: WalletFailure) => boolean
}

/**
 * Sends a page's requests, one at a time: a tap does nothing while the last one is on its way.
 *
 *     const { isLoading, send } = useRequest()
 *     const next = async () => {
 *       const answer = await send(() => startLink(form), { isTold: (failure) => codeOf(failure) === '475' })
 *       if (answer?.ok) void openPage('link_code', answer.value)
 *     }
 *
 * Failures are told by `tellFailure` while the page already has its answer; all but the status 51, which pages answer with
 * another step. A page that has been closed gets none; what moves money must go on without its page, so that isn't for
 * here.
 */
export function useRequest() {
  const navigator = useNavigator()
  const route = useRoute()
  const isBusy = useRef(false)
  const [isLoading, setIsLoading] = useState(false)

  async function send<T>(
    call: () => Promise<Result<T, WalletFailure>>,
    { isTold, ...options }: RequestOptions = {},
  ): Promise<Result<T, WalletFailure> | undefined> {
    if (isBusy.current) return undefined
    isBusy.current = true
    setIsLoading(true)
    try {
      const answer = await call()
      if (!navigator.isOpen(route)) return undefined
      if (!answer.ok && codeOf(answer.failure) !== '51' && !isTold?.(answer.failure))
        void tellFailure(answer.failure, options)
      return answer
    } finally {
      isBusy.current = false
      setIsLoading(false)
    }
  }
  return { isLoading, send }
}

/** Lets a flow of several requests run on the page that began it. */
export type Send = ReturnType<typeof useRequest>['send']
