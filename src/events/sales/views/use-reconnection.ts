import { useEffect, useEffectEvent } from 'react'
import { onConnectivityChanged } from '@/platform/device/connectivity'

/** Lets a sale go on by itself where it lost the network. */
export function useReconnection(goOn: () => void): void {
  const latest = useEffectEvent(goOn)
  useEffect(() => onConnectivityChanged((network) => network !== 'none' && latest()), [])
}
