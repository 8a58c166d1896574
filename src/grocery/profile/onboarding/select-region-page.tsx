/*
 * Fetches the regions when the page mounts, with a spinner until they arrive, and draws a button
 * for each. A tap runs through choose, which tracks it, saves the region and replaces this page
 * with the one in source.
 */
import { useEffect, useState } from 'react'
import { ZVResourceImage } from '@/common/ui/media/zv-resource-image'
import { CentredSpinner } from '@/common/ui/state/with-spinner'
import { saveStationInfo } from '@/grocery/base/core/save-station-info'
import { pushAndReplaceSourcePage } from '@/grocery/base/links/go-to-url'
import { trackRegionClick, trackRegionView } from '@/grocery/base/tracking/region-events'
import { GroceryPicture } from '@/grocery/base/ui/grocery-picture'
import { useRoute } from '@/platform/navigation/use-route'
import { getRegionSelection, type RegionSelectionEntity } from './on-boarding-api'
import type { OnBoardingArguments } from './on-boarding-arguments'

/** Lets a buyer whom the phone can't place choose a region, and gives way to the page that had to wait for it. */
export default function SelectRegionOnBoardingPage({ source }: OnBoardingArguments) {
  const route = useRoute()
  const [selection, setSelection] = useState<RegionSelectionEntity>()
  // The empty list keeps this to one view event and one request for each mounting, however often
  // the page renders.
  useEffect(() => {
    trackRegionView()
    void getRegionSelection().then(setSelection)
  }, [])

  // The order matters: the region is saved before the page changes, because the page that follows
  // had to wait for it. The source may be undefined and is passed on as it is.
  const choose = (regionId: string) => {
    trackRegionClick({ region: regionId })
    saveStationInfo({ regionId })
    pushAndReplaceSourcePage(source, { old: route })
  }
  return (
    <main className="size-full overflow-y-auto bg-white pt-[env(safe-area-inset-top)] pb-[env(safe-area-inset-bottom)]">
      {selection ? <RegionSelection {...selection} onChoose={choose} /> : <CentredSpinner />}
    </main>
  )
}

/**
 * Extends the fetched entity so that the answer can be spread into the component whole.
 */
interface RegionSelectionProps extends RegionSelectionEntity {
  onChoose: (regionId: string) => void
}

/**
 * Keeps no state and knows nothing of saving or navigation; just the id goes back up. That id is
 * also the React key, so it must be unique among the regions. Long names are cut off, while the
 * arrow keeps its width.
 */
const RegionSelection = ({
  image,
  headerText,
  upperText,
  lowerText,
  regions,
  onChoose,
}: RegionSelectionProps) => (
  <div className="flex flex-col items-center px-16 pt-64 pb-24 text-center">
    <GroceryPicture url={image} width={64} height={64} />
    <h1 className="mt-16 w-full truncate text-24 leading-32 font-bold">{headerText}</h1>
    <p className="mt-8 leading-20 text-balance text-body">{upperText}</p>
    <ul className="my-24 flex w-full flex-col gap-12">
      {regions.map(({ id, name }) => (
        <li key={id}>
          <button
            type="button"
            onClick={() => onChoose(id)}
            className="flex h-40 w-full items-center gap-8 rounded-4 border border-line-strong px-12 text-left active:bg-surface"
          >
            <span className="min-w-0 grow truncate font-bold">{name}</span>
            <ZVResourceImage image="icon24_chevron_right" width={16} height={16} className="shrink-0" />
          </button>
        </li>
      ))}
    </ul>
    <p className="leading-20 text-balance text-muted">{lowerText}</p>
  </div>
)
