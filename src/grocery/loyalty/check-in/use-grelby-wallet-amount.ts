import { useEffect, useReducer, useState } from 'react'
import { pubSub } from '@/grocery/base/core/pub-sub'
import { fetchGrelbyWallet } from '@/grocery/base/grelby-wallet/wallet-balance'
import { useSignal } from '@/platform/state/use-bloc'

/** The balance of the grocery's wallet, which follows check-ins and top-ups. Empty until it is known. */
export function useGrelbyWalletAmount(): string {
  const [amount, setAmount] = useState('')
  const [load, reload] = useReducer((loads: number) => loads + 1, 0)
  useSignal(pubSub.refreshGrelbyWalletBalance, reload)
  useSignal(pubSub.syncDataAfterLoggedIn, reload)
  // biome-ignore lint/correctness/useExhaustiveDependencies: the number only tells when
  useEffect(() => {
    let isLatest = true
    void fetchGrelbyWallet().then((answer) => {
      if (isLatest && answer.ok) setAmount(answer.value.amount)
    })
    return () => {
      isLatest = false
    }
  }, [load])
  return amount
}
