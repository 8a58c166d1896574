/*
 * Shows a small hint that goes away by a timer or by its close button. Both clear the same local
 * flag, but the button also stores a preference. That preference isn't read here, so every new
 * mount starts with the hint shown.
 */
import { useEffect, useState } from 'react'
import { CloseButton } from '@/common/ui/kit/close-button'
import { StatusIcon } from '@/common/ui/kit/status-icon'
import { preferences } from '@/platform/storage/preferences'

/** Reminds the buyer below the address, for five seconds or until it is closed. */
export function AddressHint() {
  const [isShown, setIsShown] = useState(true)
  // The empty list starts the countdown once per mount; the cleanup stops it if the hint goes
  // earlier.
  useEffect(() => {
    // The last argument is passed to the callback, so this calls setIsShown(false) after 5000 ms.
    const timer = setTimeout(setIsShown, 5000, false)
    return () => clearTimeout(timer)
  }, [])
  if (!isShown) return null
  const close = () => {
    preferences.set('checkout_userUnderstoodCombinePayment', true)
    setIsShown(false)
  }
  return (
    <div className="absolute inset-x-16 top-[calc(100%-16px)] z-1 drop-shadow-[0_2px_8px_#0000002e]">
      <span className="ml-16 block h-8 w-16 bg-white [clip-path:polygon(50%_0,100%_100%,0_100%)]" />
      <p role="status" className="flex items-center gap-8 rounded-8 bg-white p-12 text-14">
        <StatusIcon status="information" size={20} />
        <span className="min-w-0 grow">Điền đúng địa chỉ, số điện thoại bạn nhé</span>
        <CloseButton size={16} onClose={close} className="text-body" />
      </p>
    </div>
  )
}
