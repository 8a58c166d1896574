import { useEffect } from 'react'
import { showErrorDialog } from '@/common/ui/dialog/show-error-dialog'
import { rootNavigator } from '@/platform/navigation/navigator'
import type { Route } from '@/platform/navigation/route'
import { useBloc } from '@/platform/state/use-bloc'
import { after } from '@/platform/time/timer'
import { backTo } from '../../frame/back-to'
import { homeOf } from '../paid-order'
import type { Payment } from './payment'

/** Sends the buyer back when seats or fares are no longer held, but not while the order is being paid. */
export function useHold(payment: Payment, page: Route): void {
  const isLocked = useBloc(payment, { select: (state) => state.isLocked })
  useEffect(() => {
    const { hold, category, wayOut } = payment.checkout
    if (!hold || isLocked) return
    return after(Math.max(0, hold.until - Date.now()), async () => {
      if (!rootNavigator.isOpen(page)) return
      // Sheets and questions of the page have no meaning any more.
      rootNavigator.popUntil((route) => route === page)
      const way = wayOut?.()
      await showErrorDialog({ message: hold.endMessage, buttonText: way?.label ?? 'Đã hiểu' })
      // However the message was closed: nothing can be bought here any more.
      if (rootNavigator.isOpen(page)) await backTo(way?.to ?? homeOf(category.id ?? ''))
    })
  }, [payment, page, isLocked])
}
