/*
 * Shows one cinema's programme, a day at a time. The whole week is fetched together, so picking
 * another day merely changes an index into the loaded programme. A tap on a film's row opens the
 * film, and a tap on a showing goes on to its tickets with film, cinema and showing bundled into
 * one choice. If that showing has already begun, the programme is loaded again.
 */
import { useEffect, useState } from 'react'
import { BasePaymentMain } from '@/common/ui/frame/base-payment-main'
import { ActionArrow } from '@/common/ui/kit/action-arrow'
import { BaseCard } from '@/common/ui/kit/base-card'
import { LoadingIndicator } from '@/common/ui/kit/loading-indicators'
import { BouncingButton } from '@/common/ui/motion/bouncing-button'
import { Scroller } from '@/common/ui/scroll/scroller'
import { Fetched } from '@/platform/state/fetched'
import { useOwnBloc } from '@/platform/state/use-bloc'
import { FetchedView } from '../../base/fetched-view'
import type { Cinema } from '../cinema'
import { FilmRow } from '../views/film-row'
import { useShowingChoice } from './choose-showing'
import { fetchProgramme } from './cinema-programme'
import { useFilmPage } from './film-links'
import { NoShowings } from './no-showings'
import { ShowingList } from './showing-list'
import { WeekDays } from './week-days'

/** What a cinema shows in the next seven days. */
export default function CinemaShowingsPage({ cinema }: { cinema: Cinema }) {
  // The Fetched does no work until load is called; the effect below does that after the first
  // render.
  const fetched = useOwnBloc(() => new Fetched(() => fetchProgramme(cinema)))
  useEffect(() => void fetched.load(), [fetched])
  // Holds a place in the week and not a date. Place 0 is the today of the latest load, so after a
  // reload past midnight the same place stands for the next date.
  const [index, setIndex] = useState(0)
  const openFilm = useFilmPage()
  // The callback runs after the buyer has closed the message about the expired showing, so the
  // list is not replaced behind the dialog.
  const choose = useShowingChoice(() => void fetched.load())
  return (
    <BasePaymentMain type="withBar" title={cinema.name}>
      <Scroller>
        <FetchedView from={fetched} loading={<LoadingIndicator height={400} />}>
          {(programme) => {
            // The programme has seven entries, places 0 to 6. The defaults let the page fall
            // through to the text for a day without showings where the index finds no entry.
            const { day, films = [] } = programme[index] ?? {}
            return (
              <>
                <WeekDays days={programme.map((one) => one.day)} selected={index} onSelect={setIndex} />
                <ul className="flex flex-col gap-12 p-12">
                  {films.map((film) => (
                    <li key={film.id}>
                      <BaseCard className="p-12" animate={false}>
                        <BouncingButton
                          onPressed={() => openFilm(film)}
                          className="mb-16 flex w-full items-center gap-12"
                        >
                          <FilmRow film={film} />
                          <ActionArrow size={16} />
                        </BouncingButton>
                        <ShowingList
                          showings={film.showings}
                          onTap={(showing) => choose({ film, cinema, showing })}
                        />
                      </BaseCard>
                    </li>
                  ))}
                </ul>
                {films.length === 0 && (
                  <NoShowings>{`Chưa có lịch chiếu vào ngày ${day?.format('dd/MM') ?? ''}`}</NoShowings>
                )}
              </>
            )
          }}
        </FetchedView>
      </Scroller>
    </BasePaymentMain>
  )
}
