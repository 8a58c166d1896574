/*
 * Shows the board, the exchange button, the held letters with their pieces and the special
 * numbers, all drawn from the shared state of `missions`. Within `Letters` a single value,
 * `opened`, says which letter is unfolded or whether the numbers were asked for. It starts from
 * the address or the caller, changes with taps on tiles and rows, and each change to something
 * opened scrolls there. Gifts and exchanges go through `missions`, so their results reach this
 * page through that state.
 */
import { type ReactNode, useEffect, useState } from 'react'
import { buyerChanged } from '@/common/session/buyer'
import { HtmlView } from '@/common/ui/media/html-view'
import { RefreshIndicator } from '@/common/ui/scroll/refresh-indicator'
import { ScrollController } from '@/common/ui/scroll/scroll-controller'
import { Scroller } from '@/common/ui/scroll/scroller'
import { ErrorLoadingPage } from '@/common/ui/state/error-loading-page'
import { useBloc } from '@/platform/state/use-bloc'
import { useOneAtATime } from '@/platform/state/use-one-at-a-time'
import { useReturn } from '../../base/use-return'
import { type LetterCollection, piecesOf } from '../base/letters'
import { ExchangeButton } from './exchange-button'
import { giveLetter } from './give-letter'
import { HeldLetter } from './held-letter'
import { LetterBoard } from './letter-board'
import { LetterPicture } from './letter-picture'
import { heldLetters, numbersOf } from './letter-rules'
import { LettersLoading } from './loading-views'
import { missions } from './missions'
import { MissionsBar, MissionsGround } from './missions-ground'
import type { OpenedAt } from './pages'
import { refreshMissions } from './refresh-missions'
import { timeText } from './time-text'

/** The letters that the buyer has, to be given away or exchanged, and the special numbers got for them. */
export default function LettersPage({ openedAt }: { openedAt?: OpenedAt }) {
  // Letters win over a failure: while there are some, they stay on screen even if `hasFailed` is
  // set. The error page needs a failure with no load running, so a retry shows the placeholder
  // again.
  const { letters, hasFailed, isLoading } = useBloc(missions)
  useEffect(() => {
    // Letters that another page has already loaded are shown at once, without a new request.
    if (!missions.state.letters) void missions.load()
    // Another buyer has other letters, so this loads even if some are present. The returned
    // function ends the listening when the page goes.
    return buyerChanged.listen(() => void missions.load())
  }, [])
  // Pieces may have changed while another page was in front.
  useReturn(() => void missions.load())

  return (
    <MissionsGround>
      <div className="flex size-full flex-col">
        <MissionsBar />
        <h1 className="sr-only">Bộ chữ</h1>
        <main className="mx-16 mt-[8dvh] mb-[max(16px,env(safe-area-inset-bottom))] min-h-0 grow overflow-hidden rounded-16 bg-white">
          {letters ? (
            <Letters collection={letters} openedAt={openedAt} />
          ) : hasFailed && !isLoading ? (
            <ErrorLoadingPage onRetry={() => void missions.load()} />
          ) : (
            <LettersLoading />
          )}
        </main>
      </div>
    </MissionsGround>
  )
}

interface LettersProps {
  collection: LetterCollection
  /**
   * Either 'numbers' for the special numbers, or an object with the id of a letter; undefined
   * opens nothing.
   */
  openedAt: OpenedAt | undefined
}

function Letters({ collection, openedAt }: LettersProps) {
  // Created in the initialiser, so one controller lasts as long as the component and is not
  // replaced on a new render.
  const [scroll] = useState(() => new ScrollController())
  /** What is open, or was asked for: it is brought before the buyer's eyes. */
  const [opened, setOpened] = useState(openedAt)
  // `giveLetter` settles after its dialog is closed, so the lock holds that long and a second tap
  // does not stack another dialog.
  const give = useOneAtATime(giveLetter)
  // Each id occurs once in here, even if the letter stands in the sentence twice, which makes the
  // id fit to be a key below.
  const held = heldLetters(collection)
  const numbers = numbersOf(collection)

  useEffect(() => {
    // Effects run after the render, so the mark is on the newly opened element by now. Since
    // `opened` is one value, no two places carry the mark. A tap on a tile sets a new object even
    // for the same letter, so the page scrolls there again. A letter that isn't held has no row,
    // and nothing moves.
    const place = opened && scroll.current?.querySelector<HTMLElement>('[data-opened]')
    // Leaves 12 pixels free above the place: one at 600 is scrolled to 588.
    if (place) void scroll.animateTo(place.offsetTop - 12, { duration: 200, easing: 'ease-in-out' })
  }, [opened, scroll])

  return (
    <Scroller controller={scroll}>
      <RefreshIndicator
        onRefresh={() => {
          // Folds everything first, so the refreshed list does not appear with an old row open.
          setOpened(undefined)
          return refreshMissions()
        }}
      />
      <LetterBoard
        collection={collection}
        description={collection.description}
        onLetterTap={({ id }) => setOpened({ letter: id })}
      />
      <ExchangeButton collection={collection} />

      <Section title={collection.headerNormal} description={collection.descriptionNormal}>
        {held.length === 0 && <Empty>{collection.emptyNormal}</Empty>}
        <ul className="flex flex-col gap-12">
          {held.map((letter) => {
            // The type check tells a letter's object from the string 'numbers', which has no
            // `letter` to compare.
            const isOpen = typeof opened === 'object' && opened.letter === letter.id
            return (
              <HeldLetter
                key={letter.id}
                letter={letter}
                pieces={piecesOf(collection, letter)}
                isOpen={isOpen}
                onToggle={() => setOpened(isOpen ? undefined : { letter: letter.id })}
                onGive={(piece) => give(letter, piece)}
              />
            )
          })}
        </ul>
      </Section>

      <Section
        title={collection.headerSpecial}
        description={collection.descriptionSpecial}
        isOpened={opened === 'numbers'}
      >
        {numbers.length === 0 && <Empty>{collection.emptySpecial}</Empty>}
        <ul className="flex flex-col gap-8">
          {numbers.map((number, place) => (
            <li
              // biome-ignore lint/suspicious/noArrayIndexKey: the server may leave the numbers out
              key={place}
              className="flex items-center gap-12 rounded-12 bg-[#f8f8f8] px-16 py-10"
            >
              {collection.specialGift?.imgActive && (
                <LetterPicture letter={collection.specialGift} height={18} />
              )}
              <b className="min-w-0 grow truncate text-16 text-ink">{number.number}</b>
              <span className="shrink-0 text-12 text-muted">Đổi lúc {timeText(number.updatedAt)}</span>
            </li>
          ))}
        </ul>
      </Section>
    </Scroller>
  )
}

interface SectionProps {
  title: string
  /** HTML. */
  description: string
  /**
   * Marks the section as the place to scroll to; its content is shown either way.
   */
  isOpened?: boolean
  children: ReactNode
}

/**
 * A plain false would be written out as an attribute with the value "false", and the search for
 * `[data-opened]` would find this section although it was not asked for.
 */
const Section = ({ title, description, isOpened = false, children }: SectionProps) => (
  <section data-opened={isOpened || undefined} className="px-16 pb-20">
    <h3 className="border-line border-t pt-16 text-center font-semibold text-12 text-muted uppercase leading-16">
      {title}
    </h3>
    <HtmlView html={description} className="mt-4 mb-16 text-center text-12 text-muted leading-16" />
    {children}
  </section>
)

const Empty = ({ children }: { children: string }) => (
  <p className="text-center text-14 text-muted">{children}</p>
)
