import { useRef, useState } from 'react'
import { EndlessCarousel } from '@/common/ui/scroll/endless-carousel'
import type { Film } from '../film'
import { Poster } from '../views/poster'

interface PosterCarouselProps {
  films: readonly Film[]
  /** The film in the middle. */
  onChange: (index: number) => void
  onTap: (film: Film) => void
}

/** Posters in a circle. The middle one lies flat; its neighbours turn towards it as they are dragged aside. */
export function PosterCarousel({ films, onChange, onTap }: PosterCarouselProps) {
  const [share] = useState(() => shareOf(innerHeight))
  const frame = useRef<HTMLDivElement>(null)
  const turnAll = () => {
    const posters = [...(frame.current?.querySelectorAll<HTMLElement>('[data-poster]') ?? [])]
    // All are measured before the first is moved.
    const places = posters.map((poster) => [poster, placeOf(poster)] as const)
    for (const [poster, place] of places) poster.style.setProperty('--place', `${place}`)
  }
  return (
    <div ref={frame} onScrollCapture={turnAll}>
      <EndlessCarousel items={films} share={share} onIndexChange={onChange}>
        {(film, _, isCopy) => (
          <button
            type="button"
            data-poster
            ref={turn}
            aria-label={film.title}
            {...(isCopy && { tabIndex: -1 })}
            // A tap beside the middle is a missed one.
            onClick={({ currentTarget }) => Math.abs(placeOf(currentTarget)) < 0.5 && onTap(film)}
            className="my-10 block aspect-242/352 w-full"
            style={turned}
          >
            <Poster url={film.poster} className="size-full rounded-8 shadow-[0_0_8px_2px_#00000061]" />
          </button>
        )}
      </EndlessCarousel>
    </div>
  )
}

/** How much of the width a poster takes: less on a higher screen, so that the rest of the page is seen. */
export const shareOf = (height: number): number =>
  0.65 - 0.25 * Math.min(Math.max((height - 812) / (1024 - 812), 0), 1)

/** How far a poster is from the middle: 0 there, 1 for the next one to the right. */
function placeOf(poster: HTMLElement): number {
  const item = poster.closest('li')?.getBoundingClientRect()
  const row = poster.closest('ul')?.parentElement?.getBoundingClientRect()
  if (!item || !row || item.width === 0) return 0
  return (item.left + item.width / 2 - row.left - row.width / 2) / item.width
}

const turn = (poster: HTMLElement | null) => poster?.style.setProperty('--place', `${placeOf(poster)}`)

const place = 'clamp(-1, var(--place), 1)'
const away = `max(${place}, -1 * ${place})`

/** It turns around the edge that is nearer to the middle. */
const turned = {
  transformOrigin: `calc(50% - 50% * clamp(-1, var(--place) * 1000, 1))`,
  transform: `scale(calc(1 - 0.2 * ${away})) perspective(1000px) rotateY(calc(-40deg * ${place}))`,
  opacity: `calc(1 - 0.6 * ${away})`,
}
