import { useEffect, useRef, useState } from 'react'
import { isLogin, login } from '../core/buyer'
import type { MetaData } from '../goods/meta-data'
import { showSnackBar } from '../ui/show-snack-bar'
import { fetchShortLink } from './fetch-short-link'
import { withOwnCode } from './with-own-code'

interface ShortLinkOptions {
  /** Links that bring the buyer a reward carry the account. */
  needsLogin?: boolean
}

/**
 * Makes short links for a share button. Nothing comes for a tap while another one is dealt with, when the buyer doesn't
 * sign in, or has left; a failure is told. Each link is asked for once.
 */
export function useShortLink({ needsLogin = false }: ShortLinkOptions = {}) {
  const [isLoading, setIsLoading] = useState(false)
  const isBusy = useRef(false)
  const isHere = useRef(false)
  const known = useRef(new Map<string, string>())
  useEffect(() => {
    isHere.current = true
    return () => {
      isHere.current = false
    }
  }, [])

  const load = async (metaData: MetaData | undefined): Promise<string> => {
    if (!metaData) return ''
    setIsLoading(true)
    const shared = needsLogin ? await withOwnCode(metaData) : metaData
    const { shareLink } = shared
    const link = known.current.get(shareLink) || (await fetchShortLink(shared))
    setIsLoading(false)
    // Pages without a link of their own must not share each other's.
    if (shareLink !== '') known.current.set(shareLink, link)
    return link
  }

  const getShortLink = async (metaData: MetaData | undefined): Promise<string | undefined> => {
    if (isBusy.current) return undefined
    isBusy.current = true
    try {
      if (needsLogin && !isLogin() && !(await login())) return undefined
      const link = await load(metaData)
      if (!isHere.current) return undefined
      if (link !== '') return link
      showSnackBar({ ...{ type: 'error', message: 'Có lỗi xảy ra vui lòng thử lại sau!' }, ...place })
      return undefined
    } finally {
      isBusy.current = false
    }
  }
  return { isLoading, getShortLink }
}

const place = { duration: 2000, bottomPadding: 48 }
