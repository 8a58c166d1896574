import { useState } from 'react'
import { setting } from '@/platform/settings/setting'
import { GoogleMap } from './google-map'
import { type MapViewProps, PlainMap } from './plain-map'

/** A map that fingers drag and pinch: Google's where the firm has a key for it, a plain one elsewhere. */
export function MapView(props: MapViewProps) {
  const key = setting('keys.googleMaps', '')
  const [hasGoogle, setHasGoogle] = useState(key !== '')
  return hasGoogle ? (
    <GoogleMap {...props} apiKey={key} onFailure={() => setHasGoogle(false)} />
  ) : (
    <PlainMap {...props} />
  )
}
