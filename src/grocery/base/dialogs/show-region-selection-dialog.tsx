/*
 * Asks for a region in a dialog that closes only by a tap on one of the listed regions. Opening it
 * reports a view and choosing reports a click with the region's id. The caller receives the whole
 * region object, name included, and has to store it, since nothing is saved here.
 */
import { ZVResourceImage } from '@/common/ui/media/zv-resource-image'
import { useClose } from '@/platform/navigation/use-route'
import { trackRegionClick, trackRegionView } from '../tracking/region-events'
import { GroceryPicture } from '../ui/grocery-picture'
import type { Region, RegionSelectionEntity } from './region-selection-entity'
import { showOGDialog } from './show-og-dialog'

/** Lets the buyer choose a region; there is no other way out. */
export function showRegionSelectionDialog(selection: RegionSelectionEntity): Promise<Region | undefined> {
  // Reported once for each call, outside the component, so that rendering again doesn't count
  // another view.
  trackRegionView()
  return showOGDialog(<RegionSelection {...selection} />, {
    isDismissible: false,
    radius: 16,
    label: selection.description,
  })
}

function RegionSelection({ image, description, regions }: RegionSelectionEntity) {
  const close = useClose<Region>()
  // Goes through `close` after the report, so a choice is tracked before the waiting caller goes
  // on.
  const choose = (region: Region) => {
    trackRegionClick({ region: region.id })
    close(region)
  }
  // The negative margin pulls the white panel up over the picture, so that its rounded upper
  // corners lie on the picture instead of on the white card.
  return (
    <>
      <GroceryPicture url={image} className="aspect-4/3 w-full" />
      <div className="relative -mt-16 rounded-t-16 bg-white px-16 py-24 shadow-[0_-4px_8px_rgb(0_0_0/4%),0_8px_16px_rgb(0_0_0/12%)]">
        <p className="mb-16 text-body">{description}</p>
        <ul className="flex flex-col gap-12">
          {regions.map((region) => (
            <li key={region.id}>
              <button
                type="button"
                onClick={() => choose(region)}
                className="flex h-44 w-full items-center rounded-4 border border-line-strong px-12 text-left"
              >
                <span className="grow truncate text-16 font-bold text-body">{region.name}</span>
                <ZVResourceImage image="icon24_chevron_right" width={14} height={14} />
              </button>
            </li>
          ))}
        </ul>
      </div>
    </>
  )
}
