/*
 * Asks in a sheet how the buyer wants to book a film and opens the page for that way. The sheet's
 * buttons close it with 'film' or 'cinema', `bookFilm` waits for that value and goes on by it, and
 * BookButton is the button that can start it all.
 */
import { TitleBar } from '@/common/ui/kit/title-bar'
import { BouncingButton } from '@/common/ui/motion/bouncing-button'
import { showSheet } from '@/common/ui/popup/show-sheet'
import { useClose } from '@/platform/navigation/use-route'
import { useOneAtATime } from '@/platform/state/use-one-at-a-time'
import { checkUserLocationStatus } from '../../base/location/location-request'
import { openPage } from '../../base/utility-pages'
import type { Film } from '../film'

/** Lets the buyer go on by the film, or by a cinema. */
export async function bookFilm(film: Film): Promise<void> {
  const way = await showSheet<'film' | 'cinema'>(<BookingWays title={film.title} />, { label: film.title })
  // Cancelling closes the sheet without a value, so neither line applies and the buyer stays where
  // they were.
  if (way === 'film') await openPage('filmShowings', { film })
  // The film isn't handed on here: this way starts from the cinemas.
  if (way === 'cinema') await openPage('cinemas')
}

function BookingWays({ title }: { title: string }) {
  // What is given to `close` becomes the answer that `bookFilm` waits for, so its type must match
  // the one given to `showSheet`.
  const close = useClose<'film' | 'cinema'>()
  // The next page shows what is near: the buyer is looked for first.
  const choose = useOneAtATime((way: 'film' | 'cinema') => checkUserLocationStatus(() => close(way)))
  return (
    <div className="flex flex-col px-24 pt-8 pb-24">
      <TitleBar style="TITLE_05" title={title} />
      <button type="button" onClick={() => choose('film')} className={`mt-12 ${wide} bg-primary text-white`}>
        Đặt vé ngay
      </button>
      <button
        type="button"
        onClick={() => choose('cinema')}
        className={`mt-12 ${wide} bg-primary text-white`}
      >
        Đặt vé theo rạp
      </button>
      <button
        type="button"
        onClick={() => close()}
        className={`mt-24 ${wide} border border-utility-ink text-utility-ink`}
      >
        Huỷ đặt vé
      </button>
    </div>
  )
}

const wide = 'h-48 w-full rounded-24 text-16 font-medium'

/**
 * `onTap` should give a promise that lasts as long as the booking does, since that is what tells
 * when one run has ended and another may start.
 */
export function BookButton({ onTap }: { onTap: () => Promise<unknown> }) {
  const book = useOneAtATime(onTap)
  return (
    <BouncingButton
      onPressed={() => book()}
      className="shrink-0 rounded-24 bg-primary px-30 py-12 text-16 text-white leading-19"
    >
      Đặt vé
    </BouncingButton>
  )
}
