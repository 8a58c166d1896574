import { useCallback, useEffect, useState } from 'react'
import { useBloc } from '@/platform/state/use-bloc'
import { type Location, locationService } from './location-service'

interface Cities {
  /** Nothing until they have loaded. */
  cities: readonly Location[] | undefined
  hasFailed: boolean
  load: () => Promise<void>
}

/** The cities with cinemas, which load when they are first needed. */
export function useCities(): Cities {
  const cities = useBloc(locationService.locations)
  const [hasFailed, setHasFailed] = useState(false)
  const load = useCallback(async () => {
    setHasFailed(false)
    await locationService.getLocations()
    setHasFailed(!locationService.locations.state)
  }, [])
  useEffect(() => void load(), [load])
  return { cities, hasFailed: hasFailed && !cities, load }
}
