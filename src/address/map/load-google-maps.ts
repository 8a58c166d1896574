/*
 * Adds Google's map script to the page and hands its library out as a promise. Success comes
 * through a global callback named in the script's address, failure through the error event or a
 * time limit. Maps share one promise until it fails.
 */
import { after } from '@/platform/time/timer'

/* As much of Google's library as is used here. */

interface LatLng {
  lat: number
  lng: number
}

export interface GoogleMapObject {
  setOptions(options: { center?: LatLng; zoom?: number }): void
  panTo(center: LatLng): void
  getCenter(): { lat(): number; lng(): number } | undefined
  addListener(event: 'dragstart' | 'idle', listener: () => void): void
}

export interface GoogleMarker {
  setPosition(position: LatLng): void
}

interface GoogleMaps {
  Map: new (element: HTMLElement, options: object) => GoogleMapObject
  Marker: new (options: object) => GoogleMarker
}

declare global {
  interface Window {
    google: { maps: GoogleMaps }
    zorvoMapsLoaded?: () => void
    /** Google calls it when it refuses the key. */
    gm_authFailure?: () => void
  }
}

let loading: Promise<GoogleMaps> | undefined

/** Fetches Google's library once; a failure is tried again with the next map. */
export function loadGoogleMaps(key: string): Promise<GoogleMaps> {
  loading ??= load(key).catch((error) => {
    loading = undefined
    // Thrown on so that those already waiting learn of the failure; without it their promise would
    // be fulfilled with undefined.
    throw error
  })
  return loading
}

function load(key: string): Promise<GoogleMaps> {
  return new Promise((resolve, reject) => {
    const query = new URLSearchParams({
      key,
      language: 'vi',
      region: 'VN',
      loading: 'async',
      callback: 'zorvoMapsLoaded',
    })
    const script = document.createElement('script')
    const fail = () => {
      script.remove()
      reject(new Error('Google’s maps can’t be loaded'))
    }
    script.onerror = fail
    // Must be called off on success, or the limit would still remove the script.
    const stopWaiting = after(10_000, fail)
    // Set before the script is appended, because the script calls it by name.
    window.zorvoMapsLoaded = () => {
      stopWaiting()
      resolve(window.google.maps)
    }
    script.src = `https://maps.googleapis.com/maps/api/js?${query}`
    document.head.append(script)
  })
}
