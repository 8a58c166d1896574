/*
 * Lets the buyer narrow a film's showings step by step: the day, then the chain, then a cinema
 * that opens to its times. The days of a city arrive in one answer, so these choices filter loaded
 * data without a new request. Date and chain are held by the page, above the part that is rebuilt
 * for another city, and come down as props. A tap on a time bundles film, cinema and showing into
 * the choice that leads to the tickets.
 */
import { useEffect, useState } from 'react'
import { BasePaymentMain } from '@/common/ui/frame/base-payment-main'
import { BaseCard } from '@/common/ui/kit/base-card'
import { ExpandableContainer } from '@/common/ui/kit/expandable-container'
import { KeyboardArrowIcon } from '@/common/ui/kit/keyboard-arrow-icon'
import { Scroller } from '@/common/ui/scroll/scroller'
import { Fetched } from '@/platform/state/fetched'
import { useOwnBloc } from '@/platform/state/use-bloc'
import { FetchedView } from '../../base/fetched-view'
import { LocationBanner } from '../../base/location/location-banner'
import type { UserLocation } from '../../base/location/location-service'
import type { Cinema } from '../cinema'
import { type FilmDay, fetchFilmDays } from '../cinema-api'
import type { Film } from '../film'
import type { Showing } from '../showing'
import { dayOf, vietnamText } from '../vietnam-time'
import { LocationDistance } from '../views/location-distance'
import { ChainFilter } from './chain-filter'
import { useShowingChoice } from './choose-showing'
import { InCity } from './in-city'
import { distanceTo, nearestFirst } from './near-buyer'
import { NoShowings } from './no-showings'
import { ShowingList } from './showing-list'
import { WeekDays } from './week-days'

/** When and where a film is shown in the buyer's city. */
export default function FilmShowingsPage({ film }: { film: Film }) {
  // They outlast a change of the city.
  const [date, setDate] = useState<string>()
  // Holds the id and not the chain itself, because the chain's cinemas and showings differ from
  // day to day and from city to city. The id is looked up anew in whatever day is shown.
  const [chainId, setChainId] = useState<number>()
  return (
    <BasePaymentMain type="withBar" title={film.title}>
      <Scroller>
        <LocationBanner />
        <InCity>
          {(user) => (
            <FilmDays
              key={user.locationId}
              film={film}
              user={user}
              {...{ date, setDate, chainId, setChainId }}
            />
          )}
        </InCity>
      </Scroller>
    </BasePaymentMain>
  )
}

/**
 * The choices belong to the page and are passed down with their setters. Kept in FilmDays, they
 * would be lost whenever its key changes.
 */
interface FilmDaysProps {
  film: Film
  user: UserLocation
  /**
   * Undefined until the buyer picks a day; shownDay then decides which one appears.
   */
  date: string | undefined
  setDate: (date: string | undefined) => void
  chainId: number | undefined
  setChainId: (id: number | undefined) => void
}

/**
 * Mounted anew for another locationId, so the Fetched and its request belong to a single city.
 */
function FilmDays({ film, user, date, setDate, chainId, setChainId }: FilmDaysProps) {
  const fetched = useOwnBloc(() => new Fetched(() => fetchFilmDays(film, user.locationId)))
  useEffect(() => void fetched.load(), [fetched])
  // Reloading leaves date and chain alone, so the buyer returns to the same day and chain with
  // fresh showings, as long as the new answer still has them.
  const choose = useShowingChoice(() => void fetched.load())
  return (
    <FetchedView from={fetched}>
      {(days) => {
        // The choice is stored as a date and turned into a place on each render, so it still
        // points to the same day when the list begins with another one after a reload.
        const index = shownDay(days, date)
        const day = days[index]
        // If the chosen chain does not play on this day, nothing is found and the list of cinemas
        // stays empty, though the filter still offers the day's chains. The id is kept, so going
        // back to a day that has the chain brings its cinemas back.
        const chain = day?.chains.find(({ id }) => id === chainId)
        return (
          <>
            <WeekDays
              days={days.map((one) => dayOf(one.date))}
              selected={index}
              onSelect={(place) => setDate(days[place]?.date)}
            />
            {day && day.chains.length > 0 ? (
              <ChainFilter chains={day.chains} selected={chainId} onSelect={setChainId} />
            ) : (
              <div className="pt-12">
                <NoShowings>{`Chưa có lịch chiếu vào ngày ${vietnamText(day?.date, 'dd/MM')}`}</NoShowings>
              </div>
            )}
            <ul className="flex flex-col gap-12 px-12 pb-12">
              {nearestFirst(chain?.cinemas ?? [], user).map((cinema) => (
                <li key={cinema.id}>
                  <CinemaCard
                    cinema={cinema}
                    distance={distanceTo(cinema, user)}
                    onTap={(showing) => choose({ film, cinema, showing })}
                  />
                </li>
              ))}
            </ul>
          </>
        )
      }}
    </FetchedView>
  )
}

/** The day that the buyer has chosen, or the first with showings. */
function shownDay(days: readonly FilmDay[], date: string | undefined): number {
  // No choice, or a date that is missing from the list, gives -1 and falls back to the first day
  // with chains. For days with 0, 0 and 3 chains that is place 2; if none has a chain, the -1 is
  // raised to 0. A day that the buyer picked is kept even without showings, so that the tap has a
  // visible effect.
  const chosen = days.findIndex((day) => day.date === date)
  return chosen < 0
    ? Math.max(
        days.findIndex(({ chains }) => chains.length > 0),
        0,
      )
    : chosen
}

interface CinemaCardProps {
  cinema: Cinema
  /**
   * Undefined when it is not known; the header then shows an arrow in its place. A distance of 0
   * counts as known here and is displayed.
   */
  distance: number | undefined
  onTap: (showing: Showing) => void
}

/** A cinema that opens to its showings. */
const CinemaCard = ({ cinema, distance, onTap }: CinemaCardProps) => (
  <BaseCard animate={false}>
    <ExpandableContainer
      isExpanded={false}
      headerBuilder={(isOpen, toggle) => (
        <div className="flex items-center gap-12 px-12">
          <button
            type="button"
            aria-expanded={isOpen}
            onClick={toggle}
            className="flex min-w-0 grow items-center gap-12 py-12 text-left"
          >
            <span className="min-w-0 grow">
              <b className="block text-16 text-utility-ink">{cinema.name}</b>
              <span className="text-14 text-utility-muted">{cinema.address}</span>
            </span>
            {distance === undefined && <KeyboardArrowIcon isUp={isOpen} />}
          </button>
          {distance !== undefined && <LocationDistance cinema={cinema} distance={distance} />}
        </div>
      )}
    >
      <div className="border-utility-line border-t p-12">
        <ShowingList showings={cinema.showings} onTap={onTap} />
      </div>
    </ExpandableContainer>
  </BaseCard>
)
