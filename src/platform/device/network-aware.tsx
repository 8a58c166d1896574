import { useEffect, useRef, useState } from 'react'
import { onConnectivityChanged } from './connectivity'
import { openDeviceSettings } from './device-settings'

interface NetworkAwareProps {
  /** Loads the page again when a connection comes. */
  reload?: () => void
  actionLabel?: string
}

/**
 * Tells at the foot of a page that there is no Internet, for as long as there is none. A page that opens offline
 * has its own way to say so: this speaks up only when the connection is lost.
 */
export function NetworkAware({ reload, actionLabel = 'Cài Đặt' }: NetworkAwareProps) {
  const [isOffline, setIsOffline] = useState(false)
  const latestReload = useRef(reload)
  useEffect(() => {
    latestReload.current = reload
  })
  useEffect(
    () =>
      onConnectivityChanged((result) => {
        setIsOffline(result === 'none')
        if (result !== 'none') latestReload.current?.()
      }),
    [],
  )

  return (
    <div role="status" className="absolute inset-x-0 bottom-0 z-10">
      {isOffline && (
        <div className="flex items-center gap-16 bg-ink-soft pr-8 pb-[env(safe-area-inset-bottom)] pl-16 text-14 text-white">
          <span className="grow py-14">Không có kết nối Internet</span>
          <button
            type="button"
            className="h-48 shrink-0 px-8 font-medium text-[#ff8a80]"
            onClick={() => openDeviceSettings('wifi')}
          >
            {actionLabel}
          </button>
        </div>
      )}
    </div>
  )
}
