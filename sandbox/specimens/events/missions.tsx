/*
 * Shows the letter game with different sets of held letters, then the daily missions, their
 * loading views and the login prompt. A list of letter ids is turned into a collection, from which
 * the board, the exchange button and the list of held letters are all drawn, so the three agree
 * with each other.
 */
import { LetterCollection, piecesOf } from '@/events/wheel/base/letters'
import { Mission, MissionInfo } from '@/events/wheel/base/mission-records'
import { DailyMissions } from '@/events/wheel/missions/daily-missions'
import { ExchangeButton } from '@/events/wheel/missions/exchange-button'
import { HeldLetter } from '@/events/wheel/missions/held-letter'
import { LetterBoard } from '@/events/wheel/missions/letter-board'
import { heldLetters } from '@/events/wheel/missions/letter-rules'
import {
  DailyMissionsLoading,
  LettersLoading,
  TicketCardLoading,
} from '@/events/wheel/missions/loading-views'
import { LoginPrompt } from '@/events/wheel/missions/login-prompt'

/**
 * The index serves as the id: 0 to 2 go to row 1 and 3 to 4 to row 2, which makes "MUA SẮM VUI"
 * over "MÊ SAY".
 */
const letters = ['MUA', 'SẮM', 'VUI', 'MÊ', 'SAY'].map((text, id) => ({ id, text, row: id > 2 ? 2 : 1 }))
/**
 * Each entry is one held piece, so repeating an id means several pieces of that letter. The
 * position keeps their numbers apart: [0, 0, 3] gives A0, A1 and A2.
 */
const collectionOf = (ids: readonly number[]) =>
  LetterCollection.read({
    collection: letters,
    collection_list: ids.map((id, place) => ({ id, number: `A${place}`, updated_at: 1_609_232_400 })),
  })

/**
 * Only the first held letter is open, and it stays so because the toggle does nothing. The callers
 * cover many pieces of letter 0 with 1, 2 and 4 missing, one piece of each, and none.
 */
const board = (ids: readonly number[]) => {
  const collection = collectionOf(ids)
  return (
    <div>
      <LetterBoard collection={collection} description={collection.description} onLetterTap={() => {}} />
      <ExchangeButton collection={collection} />
      <ul className="flex flex-col gap-12">
        {heldLetters(collection).map((letter, place) => (
          <HeldLetter
            key={letter.id}
            letter={letter}
            pieces={piecesOf(collection, letter)}
            isOpen={place === 0}
            onToggle={() => {}}
            onGive={() => {}}
          />
        ))}
      </ul>
    </div>
  )
}

/**
 * The total is fixed at 3, so a current of 1 leaves the mission unfinished and 3 completes it.
 */
const mission = (title: string, current: number) =>
  Mission.read({ title, description: 'Một lượt quay mỗi ngày', link: 'a', total: 3, current })

export default {
  'Letters of which some are missing': board([0, 0, 0, 0, 0, 0, 0, 0, 0, 0, 0, 0, 3]),
  'A full set': board([0, 1, 2, 3, 4]),
  'No letter yet': board([]),
  'The missions of the day, one of them done': (
    <DailyMissions
      info={MissionInfo.read({})}
      missions={[
        mission('Mua một đơn hàng từ <b>99.000đ</b> tại bất kỳ gian hàng nào', 1),
        mission('Xem', 3),
      ]}
    />
  ),
  'While they are being loaded': (
    <div className="flex flex-col gap-16 bg-[#9b0505] py-16">
      <TicketCardLoading />
      <DailyMissionsLoading />
    </div>
  ),
  'While the letters are being loaded': <LettersLoading />,
  'For whoever isn’t signed in': (
    <div className="h-400 bg-[#9b0505]">
      <LoginPrompt />
    </div>
  ),
}
