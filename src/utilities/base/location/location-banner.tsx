/*
 * Shows the place held by `locationService` in one of two forms: a card with a switch while the
 * buyer is searched for or found, and a pair of buttons when the city is set by hand. Taps never
 * change the banner directly. They open the picker or start a search, the service updates its
 * state, and `useBloc` renders the banner again.
 */
import { type ReactNode, useEffect } from 'react'
import { Switch } from '@/common/ui/input/switch'
import { ActionArrow } from '@/common/ui/kit/action-arrow'
import { BaseCard } from '@/common/ui/kit/base-card'
import { BouncingButton } from '@/common/ui/motion/bouncing-button'
import { useBloc } from '@/platform/state/use-bloc'
import { useOneAtATime } from '@/platform/state/use-one-at-a-time'
import { checkUserLocationStatus, reset } from './location-request'
import { locationService } from './location-service'
import { showPickLocationPage } from './pick-location-page'

/** Tells for which city the cinemas are listed, and lets the buyer choose another or be found. */
export function LocationBanner() {
  // Undefined until the cities have loaded, and the banner then leaves its padded box empty.
  const location = useBloc(locationService)
  // Places are matched with the cities.
  useEffect(() => void locationService.getLocations(), [])
  // Turning back in the picker gives no city, and the place stays as it was. A choice made while a
  // search is running wins, because the service then drops what the search finds.
  const pickCity = useOneAtATime(async () => {
    // The current id lets the picker mark that city in its list.
    const city = await showPickLocationPage(location?.locationId)
    if (city) locationService.chooseLocation(city)
  })
  // The reset has to come first: choosing a city sets `userAllowLocation` to false, and the check
  // would then return without looking for anyone.
  const locateMe = useOneAtATime(() => {
    reset()
    return checkUserLocationStatus()
  })

  // Empty while searching, and also in the manual state when the saved id matches none of the
  // cities.
  const text = location?.cinemaLocation ?? ''
  // Keyed by the service's status. The manual view uses `||` rather than `??`, since a missing
  // place has already become an empty string and must still give way to the prompt.
  const views: Partial<Record<string, ReactNode>> = {
    Finding: <LocationUserBanner text="Đang tìm..." onTap={pickCity} />,
    Found: <LocationUserBanner text={text} onTap={pickCity} />,
    Manual: <LocationManualBanner text={text || 'Chọn thành phố'} onTap={pickCity} onLocate={locateMe} />,
  }
  return <div className="px-12 py-10">{location && views[location.status]}</div>
}

/**
 * `onTap` opens the list of cities in both forms of the banner.
 */
interface LocationUserBannerProps {
  text: string
  onTap: () => void
}

/** The buyer's own place. Its switch leads to the list of cities. */
export const LocationUserBanner = ({ text, onTap }: LocationUserBannerProps) => (
  <BaseCard className="p-12">
    <div className="flex items-center gap-4">
      <div className="flex min-w-0 grow flex-col gap-2">
        <span className="text-12 text-utility-muted">Vị trí hiện tại</span>
        <span className="truncate text-14 font-bold text-utility-ink">{text}</span>
      </div>
      <Switch isOn onToggle={onTap} label="Dùng vị trí hiện tại" />
    </div>
  </BaseCard>
)

/**
 * Only a city set by hand needs a way back to the automatic search, hence the extra callback.
 */
interface LocationManualBannerProps extends LocationUserBannerProps {
  onLocate: () => void
}

/** The city that was chosen by hand. */
export const LocationManualBanner = ({ text, onTap, onLocate }: LocationManualBannerProps) => (
  <div className="flex h-48 gap-12">
    <BouncingButton
      scaleFactor={0.9}
      onPressed={onTap}
      className={`flex min-w-0 grow items-center justify-between gap-4 bg-white px-12 ${card}`}
    >
      <span className="truncate text-14 font-bold text-utility-ink">{text}</span>
      <ActionArrow size={16} />
    </BouncingButton>
    <BouncingButton
      scaleFactor={0.9}
      onPressed={onLocate}
      className={`flex items-center gap-6 bg-[#4a90e2] px-12 text-white ${card}`}
    >
      <span className="whitespace-pre-line text-left text-12 leading-14">{'Tự động xác\nđịnh vị trí'}</span>
      <svg viewBox="0 0 16 16" className="size-16 rotate-30" aria-hidden="true">
        <path d="M8 1l5.5 13.5L8 12l-5.5 2.5z" fill="currentColor" />
      </svg>
    </BouncingButton>
  </div>
)

/**
 * Declared below the components that use it, which works because they read it when they render,
 * after the module has been evaluated. Reading it at the top level above this line would throw.
 */
const card = 'rounded-4 shadow-[0_4px_4px_#0000001f]'
