/*
 * Draws the collection's letters as tiles, row by row as `rowsOf` groups them. For each tile
 * `piecesOf` gives the count, and that count settles the colour, the picture, the badge and
 * whether the tile can be tapped. A tap is passed up with its letter, and the parent decides what
 * to open.
 */
import { hexToColor } from '@/common/ui/kit/hex-to-color'
import { HtmlView } from '@/common/ui/media/html-view'
import { type Letter, type LetterCollection, piecesOf } from '../base/letters'
import { WheelPicture } from '../kit/wheel-picture'
import { LetterPicture } from './letter-picture'
import { rowsOf } from './letter-rules'

/**
 * Without `onMore` the link beside the header is left out, as on the letters page, which lists the
 * pieces itself.
 */
interface LetterBoardProps {
  collection: LetterCollection
  /** HTML. */
  description: string
  /**
   * Called for letters with at least one piece, as the other tiles are disabled.
   */
  onLetterTap: (letter: Letter) => void
  /** Leads to the page with all pieces. */
  onMore?: () => void
}

/** The sentence that is to be put together. What the buyer has of it is bright, with the number of pieces. */
export const LetterBoard = ({ collection, description, onLetterTap, onMore }: LetterBoardProps) => (
  <section className="pt-20">
    <div className="flex items-center gap-4 px-16">
      <WheelPicture wheel="missions" name="local/icon_ticket.png" width={24} height={24} />
      <h2 className="min-w-0 grow truncate font-semibold text-16 text-ink">{collection.header}</h2>
      {onMore && (
        <button type="button" onClick={onMore} className="-m-12 shrink-0 p-12 text-14 text-info">
          Xem chi tiết
        </button>
      )}
    </div>
    <HtmlView html={description} className="mt-16 px-16 text-12 text-muted leading-16" />
    <div className="mt-8 flex flex-col px-12">
      {rowsOf(collection).map((letters) => (
        <div key={letters[0]?.row} className="flex justify-evenly">
          {letters.map((letter, place) => (
            <LetterTile
              // biome-ignore lint/suspicious/noArrayIndexKey: a letter may stand in a row twice
              key={place}
              letter={letter}
              count={piecesOf(collection, letter).length}
              color={hexToColor(
                piecesOf(collection, letter).length > 0 ? collection.bgActive : collection.bgInactive,
              )}
              onTap={() => onLetterTap(letter)}
            />
          ))}
        </div>
      ))}
    </div>
  </section>
)

interface LetterTileProps {
  letter: Letter
  /**
   * Pieces of the letter, not its places in the sentence: one that stands there twice shows the
   * same count on both tiles.
   */
  count: number
  /**
   * A CSS colour, already converted by `hexToColor` from the collection's active or inactive
   * background.
   */
  color: string
  onTap: () => void
}

/**
 * With a count of 3 the tile is bright, bears "x3" and is read out with its text and the count.
 * With 0 it is disabled, shows the inactive picture and has no badge.
 */
const LetterTile = ({ letter, count, color, onTap }: LetterTileProps) => (
  <button
    type="button"
    disabled={count === 0}
    aria-label={`${letter.text ?? ''}, ${count} chữ`}
    onClick={onTap}
    className="relative flex h-54 min-w-0 items-end pr-6"
  >
    <span
      className="flex h-42 min-w-42 items-center justify-center rounded-12 px-4"
      style={{ background: color }}
    >
      <LetterPicture letter={letter} isHeld={count > 0} height={30} />
    </span>
    {count > 0 && (
      <span className="absolute top-3 right-0 flex h-18 min-w-18 items-center justify-center rounded-full bg-brand px-2 font-bold text-10 text-white ring-1 ring-white">
        x{count}
      </span>
    )}
  </button>
)
