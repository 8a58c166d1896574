/*
 * Fills the screen with the message that the shop doesn't exist; its button leaves the page
 * instead of trying again.
 */
import { useBackOrExit } from '@/common/ui/frame/back-button'
import { ErrorLoadingPage } from '@/common/ui/state/error-loading-page'

/** Says that there is no such shop. */
export default function MissingShopPage() {
  const leave = useBackOrExit()
  return (
    <main className="size-full bg-white">
      <ErrorLoadingPage message="Shop không tồn tại!" action="Trở về" onRetry={leave} />
    </main>
  )
}
