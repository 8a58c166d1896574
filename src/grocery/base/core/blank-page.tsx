import { useClose } from '@/platform/navigation/use-route'
import { FocusDetector } from './focus-detector'

/** Lies beneath the phone's settings for notifications, and goes when the buyer comes back from them. */
export default function BlankPage({ action }: { action?: string }) {
  const close = useClose()
  return <FocusDetector onFocusGained={() => action === 'mo-thong-bao' && close()} />
}
