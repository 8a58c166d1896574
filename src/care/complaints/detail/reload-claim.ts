import { withSpinner } from '@/common/ui/state/with-spinner'
import type { ShownClaim } from './shown-claim'

/** Shows a claim anew once something has been done about it. Nobody can do it again meanwhile. */
export const reloadClaim = (shown: ShownClaim): void => void withSpinner(shown.load({ isOutdated: true }))
