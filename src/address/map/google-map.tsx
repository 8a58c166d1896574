/*
 * Shows Google's map in an element and passes its events on to the callbacks. One effect loads the
 * library and makes the map; storing the map in state then sets off the effects that move it and
 * place the buyer's dot. Points are `long` outside and `lng` towards Google.
 */
import { useEffect, useEffectEvent, useRef, useState } from 'react'
import { type GoogleMapObject, type GoogleMarker, loadGoogleMaps } from './load-google-maps'
import type { MapViewProps } from './plain-map'

interface GoogleMapProps extends MapViewProps {
  apiKey: string
  /** It can't be shown: without network, or with a key that isn't taken. */
  onFailure: () => void
}

/** Google's map, without its own controls. */
export function GoogleMap({ apiKey, center, me, onMove, onRest, onFailure }: GoogleMapProps) {
  const element = useRef<HTMLDivElement>(null)
  const [map, setMap] = useState<GoogleMapObject>()
  const marker = useRef<GoogleMarker>(undefined)

  // The listeners are added once per map, yet these call the callbacks of the latest render.
  const moved = useEffectEvent(onMove)
  const rested = useEffectEvent(onRest)
  const failed = useEffectEvent(onFailure)
  // Reads the center when the library has arrived, so a change during loading still counts.
  const start = useEffectEvent((made: GoogleMapObject) => {
    made.setOptions({ center: { lat: center.lat, lng: center.long }, zoom: 17 })
    setMap(made)
  })

  useEffect(() => {
    // Turned off by the cleanup, so a late library neither makes a map nor reports a failure.
    let isWanted = true
    // Google looks at the key only when a map is drawn.
    window.gm_authFailure = failed
    loadGoogleMaps(apiKey).then(
      (maps) => {
        if (!element.current || !isWanted) return
        const made = new maps.Map(element.current, {
          disableDefaultUI: true,
          clickableIcons: false,
          gestureHandling: 'greedy',
        })
        start(made)
        made.addListener('dragstart', moved)
        made.addListener('idle', () => {
          const middle = made.getCenter()
          if (middle) rested({ lat: middle.lat(), long: middle.lng() })
        })
      },
      () => isWanted && failed(),
    )
    return () => {
      isWanted = false
    }
  }, [apiKey])

  useEffect(() => map?.panTo({ lat: center.lat, lng: center.long }), [map, center])

  useEffect(() => {
    // The first known place makes the marker and later ones move it, which keeps a single dot.
    if (!map || !me) return
    const position = { lat: me.lat, lng: me.long }
    if (marker.current) marker.current.setPosition(position)
    else marker.current = new window.google.maps.Marker({ map, position, clickable: false, icon: dot })
  }, [map, me])

  return <div ref={element} className="size-full" />
}

const dot = {
  path: 0,
  scale: 7,
  fillColor: '#0f62fe',
  fillOpacity: 1,
  strokeColor: 'white',
  strokeWeight: 3,
}
