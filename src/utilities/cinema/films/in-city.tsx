import { type ReactNode, useCallback, useEffect, useState } from 'react'
import { LoadingIndicator } from '@/common/ui/kit/loading-indicators'
import { ErrorLoadingPage } from '@/common/ui/state/error-loading-page'
import { useBloc } from '@/platform/state/use-bloc'
import { locationService, type UserLocation } from '../../base/location/location-service'

/** What depends on where the buyer is: drawn once that is known, and anew for another city. */
export function InCity({ children }: { children: (user: UserLocation) => ReactNode }) {
  const user = useBloc(locationService)
  const [hasFailed, setHasFailed] = useState(false)
  const load = useCallback(async () => {
    setHasFailed(false)
    await locationService.getLocations()
    setHasFailed(!locationService.locations.state)
  }, [])
  useEffect(() => void load(), [load])

  if (user && user.status !== 'Finding') return children(user)
  if (user || !hasFailed) return <LoadingIndicator height={200} />
  return (
    <div className="h-400">
      <ErrorLoadingPage onRetry={() => void load()} />
    </div>
  )
}
