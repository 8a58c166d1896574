import { useEffect } from 'react'
import { useTirselUser } from '@/common/session/use-tirsel-user'
import { loadLikes } from './likes'

/** Lets a page's courses show which of them the buyer likes. */
export function useLikes(): void {
  const { userStatus } = useTirselUser()
  useEffect(() => {
    if (userStatus === 'Linked') void loadLikes()
  }, [userStatus])
}
