import { type ReactNode, useState } from 'react'
import { MediumButton } from '@/common/ui/kit/buttons'
import { LoadingIndicator } from '@/common/ui/kit/loading-indicators'
import { ErrorLoadingPage } from '@/common/ui/state/error-loading-page'
import { useBloc } from '@/platform/state/use-bloc'
import { useOneAtATime } from '@/platform/state/use-one-at-a-time'
import { locationService, type UserLocation } from '../../base/location/location-service'
import { showPickLocationPage } from '../../base/location/pick-location-page'
import { useCities } from '../../base/location/use-cities'
import { NoShowings } from './no-showings'

/** What depends on where the buyer is: drawn once that is known. It stays while they are looked for again. */
export function InCity({ children }: { children: (user: UserLocation) => ReactNode }) {
  const current = useBloc(locationService)
  const [last, setLast] = useState<UserLocation>()
  if (current !== last && current?.status !== 'Finding') setLast(current)
  const user = current?.status === 'Finding' && last?.locationId !== undefined ? last : current
  const { hasFailed, load } = useCities()
  if (user?.status === 'Manual' && user.locationId === undefined) return <NoCity />
  if (user && user.status !== 'Finding') return children(user)
  if (user || !hasFailed) return <LoadingIndicator height={200} />
  return (
    <div className="h-400">
      <ErrorLoadingPage onRetry={() => void load()} />
    </div>
  )
}

/** The buyer came by a link, and has neither been found nor chosen a city before. */
function NoCity() {
  const choose = useOneAtATime(async () => {
    const city = await showPickLocationPage()
    if (city) locationService.chooseLocation(city)
  })
  return (
    <NoShowings>
      Bạn muốn xem phim ở đâu?
      <div className="mt-12">
        <MediumButton style="Primary" label="Chọn thành phố" onTap={choose} />
      </div>
    </NoShowings>
  )
}
