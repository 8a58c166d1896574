/*
 * Shows the banners of one position, with a shimmer until they are there and nothing if there are
 * none. Banners fetched once are held in a map shared by all uses of the component, so a later
 * mount can draw them at once.
 */
import { useEffect, useState } from 'react'
import { AnimatedSize } from '@/common/ui/kit/animated-size'
import { ShimmerContainer } from '@/common/ui/kit/loading-indicators'
import { type Banner, getBanners } from '../catalogue/home-banners-api'
import { BannerSlider } from './banner-slider'

/** The marketplace's banners of one place, which turn by themselves; below 0 those of all places. */
export function AdBanners({ position }: { position: number }) {
  // The position is stored beside its banners: after a change the old ones stay until the new
  // arrive, and only then does the slider's key change.
  const [shown, setShown] = useState({ position, banners: known.get(position) })
  useEffect(() => {
    // Keeps a late answer for an earlier position from replacing the current one.
    let isCurrent = true
    void bannersOf(position).then((banners) => isCurrent && setShown({ position, banners }))
    return () => {
      isCurrent = false
    }
  }, [position])

  const { banners } = shown
  return (
    <AnimatedSize duration={450}>
      {!banners ? (
        <ShimmerContainer className="mx-8 mt-6 mb-12 aspect-5/2 rounded-10" />
      ) : (
        banners.length > 0 && (
          <BannerSlider
            key={shown.position}
            slides={banners.map(({ image, title, url }) => ({ picture: image, title, link: url }))}
            ratio={2.34375}
            extraHeight={20}
            inset="inset-x-4 top-6 bottom-12"
          />
        )
      )}
    </AnimatedSize>
  )
}

const known = new Map<number, readonly Banner[]>()

/** Kept until the module is closed, unless there are none. */
async function bannersOf(position: number): Promise<readonly Banner[]> {
  const kept = known.get(position)
  if (kept) return kept
  const answer = await getBanners(position < 0 ? undefined : position)
  const banners = answer.ok ? answer.value : []
  // Failures and empty answers are not stored, so the next mount asks again.
  if (banners.length > 0) known.set(position, banners)
  return banners
}
