/*
 * Finds the phone's position, stores it, and replaces this page with the home or with the page for
 * a failed search. The work starts when the page is mounted, and the screen itself shows nothing
 * but progress and a way back. Only a missing position counts as failure; a missing address text
 * does not.
 */
import { useEffect } from 'react'
import { detectLocation } from '@/address/map/location-access'
import { setLatitude, setLongitude } from '@/common/session/local-location-manager'
import { BackButton } from '@/common/ui/frame/back-button'
import { channel, inPassing } from '@/platform/host/host'
import { isJsonObject } from '@/platform/json/json-object'
import { readText } from '@/platform/json/readers'
import { useRoute } from '@/platform/navigation/use-route'
import { replacePage } from '../../base/storefront-pages'
import { PinSign } from '../../base/ui/pin-sign'

declare module '@/platform/host/contract' {
  interface HostCalls {
    /** The address of a position. */
    '/channel/shop-tavix getCurrentAddress'(argument: [{ lat: number; long: number }]): {
      current_address: string | null
    }
  }
}

/** Stands while the phone is being found, and gives way to the shops near it. */
export default function DetectLocationPage({ category }: { category: string }) {
  const old = useRoute()
  useEffect(() => {
    // Cleared when the page goes away, so that a late answer can't replace whatever the buyer has
    // opened since.
    let isHere = true
    void findAddress().then((address) => {
      if (!isHere) return
      // Compares with undefined and not for emptiness: an empty address text still leads to the
      // home.
      if (address === undefined) void replacePage('locationFailed', { category }, { old })
      else void replacePage('home', { address, category }, { old })
    })
    return () => {
      isHere = false
    }
  }, [category, old])

  return (
    <main className="flex size-full flex-col items-center bg-white pt-[env(safe-area-inset-top)] text-center">
      <BackButton className="size-48 self-start" />
      <div role="status" className="mt-[calc(25vh-48px)] flex flex-col items-center px-16">
        <PinSign className="size-56 animate-bounce text-brand" />
        <h1 className="mt-16 text-16 font-bold text-ink">{here}</h1>
        <p className="mt-8">Sắp tìm được bạn rồi nha.</p>
      </div>
    </main>
  )
}

/** Keeps where the phone is; answers with its address, or with nothing when it can't be found. */
async function findAddress(): Promise<string | undefined> {
  const location = await detectLocation()
  if (location.kind !== 'found') return undefined
  const { latitude: lat, longitude: long } = location.position
  // Stored before the address is asked for, so the home has its coordinates even if that call
  // fails.
  setLatitude(lat)
  setLongitude(long)
  const answer = await channel('/channel/shop-tavix').call('getCurrentAddress', [{ lat, long }], inPassing)
  // If the host gives no usable answer, the general label `here` stands in for the address, since
  // the position is enough to find shops.
  return answer.ok && isJsonObject(answer.value) ? readText(answer.value.current_address) : here
}

const here = 'Vị trí của bạn'
