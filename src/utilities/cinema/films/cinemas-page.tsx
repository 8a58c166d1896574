/*
 * Lists the cinemas of one city, grouped by chain, for a buyer who starts from the place and not
 * from the film. InCity supplies the location, whose id decides which cinemas are fetched. The
 * flat answer is then grouped into chains, and a chain's card sorts its own cinemas by distance
 * and opens the chosen one's showings.
 */
import { useEffect } from 'react'
import { BasePaymentMain } from '@/common/ui/frame/base-payment-main'
import { BaseCard } from '@/common/ui/kit/base-card'
import { ExpandableContainer } from '@/common/ui/kit/expandable-container'
import { KeyboardArrowIcon } from '@/common/ui/kit/keyboard-arrow-icon'
import { ImageEx } from '@/common/ui/media/image-ex'
import { BouncingButton } from '@/common/ui/motion/bouncing-button'
import { Scroller } from '@/common/ui/scroll/scroller'
import { Fetched } from '@/platform/state/fetched'
import { useOwnBloc } from '@/platform/state/use-bloc'
import { useOneAtATime } from '@/platform/state/use-one-at-a-time'
import { FetchedView } from '../../base/fetched-view'
import { LocationBanner } from '../../base/location/location-banner'
import type { UserLocation } from '../../base/location/location-service'
import { openPage } from '../../base/utility-pages'
import type { Chain, Cinema } from '../cinema'
import { fetchCinemas } from '../cinema-api'
import { LocationDistance } from '../views/location-distance'
import { InCity } from './in-city'
import { chainsOf, distanceTo, nearestFirst } from './near-buyer'
import { NoShowings } from './no-showings'

/** The cinemas of the buyer's city. */
const CinemasPage = () => (
  <BasePaymentMain type="withBar" title="Chọn rạp chiếu">
    <Scroller>
      <LocationBanner />
      <InCity>{(user) => <Cinemas key={user.locationId} user={user} />}</InCity>
    </Scroller>
  </BasePaymentMain>
)
export default CinemasPage

/**
 * The parent keys this component by locationId. Another city therefore mounts it anew with a
 * Fetched of its own, and the id captured in the fetch function cannot go stale. Without the key,
 * the cinemas of the former city could stay on the page.
 */
function Cinemas({ user }: { user: UserLocation }) {
  const fetched = useOwnBloc(() => new Fetched(() => fetchCinemas(user.locationId)))
  // Fetched is created in render but started here, so rendering itself sends no request. The
  // effect runs again only if the Fetched is replaced.
  useEffect(() => void fetched.load(), [fetched])
  return (
    <FetchedView from={fetched}>
      {(cinemas) =>
        cinemas.length === 0 ? (
          <NoShowings className="h-[73vh]">Không có cụm rạp nào</NoShowings>
        ) : (
          <ul className="flex flex-col gap-12 px-12 pb-12">
            {chainsOf(cinemas).map((chain) => (
              <li key={chain.id}>
                <ChainCard chain={chain} user={user} />
              </li>
            ))}
          </ul>
        )
      }
    </FetchedView>
  )
}

/** A chain that opens to its cinemas. */
function ChainCard({ chain, user }: { chain: Chain; user: UserLocation }) {
  // The guard is shared by the cinemas of this card, so quick taps on two of them do not open two
  // pages. It sits here and not in the list below, because a hook may not be called in a loop.
  const open = useOneAtATime((cinema: Cinema) => openPage('cinemaShowings', { cinema }))
  return (
    <BaseCard animate={false}>
      <ExpandableContainer
        isExpanded={false}
        headerBuilder={(isOpen, toggle) => (
          <button
            type="button"
            aria-expanded={isOpen}
            onClick={toggle}
            className="flex w-full items-center gap-12 p-12 text-left text-14"
          >
            <ImageEx url={chain.logo} width={48} height={36} className="shrink-0" />
            <span className="min-w-0 grow">
              <b className="block text-16 text-utility-ink">{chain.name}</b>
              <span className="text-utility-muted">{chain.cinemas.length} Rạp</span>
            </span>
            <KeyboardArrowIcon isUp={isOpen} />
          </button>
        )}
      >
        <ul className="divide-y divide-utility-line border-utility-line border-t px-12">
          {nearestFirst(chain.cinemas, user).map((cinema) => {
            // An unknown distance becomes 0, and the test below hides both. Comparing with 0 also
            // matters for React: it renders nothing for false but would print the number for a
            // bare 0. The distance stands beside the button and not within it, so a tap on it does
            // not open the cinema.
            const distance = distanceTo(cinema, user) ?? 0
            return (
              <li key={cinema.id} className="flex items-center gap-12">
                <BouncingButton
                  scaleFactor={0.98}
                  onPressed={() => open(cinema)}
                  className="min-w-0 grow py-12 text-left"
                >
                  <b className="block text-16 text-utility-ink">{cinema.name}</b>
                  <span className="text-14 text-utility-muted">{cinema.address}</span>
                </BouncingButton>
                {distance > 0 && <LocationDistance cinema={cinema} distance={distance} />}
              </li>
            )
          })}
        </ul>
      </ExpandableContainer>
    </BaseCard>
  )
}
