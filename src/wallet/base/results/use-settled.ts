import { useEffect, useEffectEvent, useState } from 'react'
import { askPatiently } from '@/common/payment/ask-patiently'
import { walletEvents } from '../session/wallet-events'
import type { MoneyEnd, MoneyStatus } from './money-end'
import { isAwaited, seeMoney } from './sent-money'

/**
 * The status of money whose result is shown, and what the service has said of that. While nobody knows it, the service
 * is asked, less and less often; nothing comes of that when it doesn't tell. The balance is asked for anew with each end.
 */
export function useSettled(
  { status: first, message, at, sent = '' }: MoneyEnd,
  lookUp: () => Promise<MoneyStatus | undefined>,
): Pick<MoneyEnd, 'status' | 'message'> {
  const [status, setStatus] = useState(first)
  useEffect(() => {
    seeMoney(sent, status)
    walletEvents.balanceChanged.send()
  }, [sent, status])

  const ask = useEffectEvent(async () => {
    const found = (await lookUp()) ?? 'unknown'
    // What hasn't arrived counts as failed, though a confirmation that was cut off may still be at work.
    const isEarly = isAwaited(sent) || Math.abs(Date.now() - at) < 30_000
    return found === 'failure' && isEarly ? 'unknown' : found
  })
  useEffect(() => {
    if (status !== 'unknown') return
    let isLeft = false
    const found = askPatiently(
      async () => (isLeft ? status : ask()),
      (found) => found === 'unknown' && !isLeft,
      [3000, 7500, 10_000, 30_000, 60_000],
    )
    void found.then((found) => !isLeft && setStatus(found))
    return () => {
      isLeft = true
    }
  }, [status])
  return { status, message: status === first ? message : '' }
}
