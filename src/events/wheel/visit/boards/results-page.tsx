/*
 * Lists the winners of a wheel on the shared board. `BoardPage` loads the ranking and deals with
 * waiting and failure, so the code here only turns a finished list into rows, or into a notice
 * when it is empty. The two wheels share the rows but differ in what they tell: rank and amount
 * for the sale, the reward's name for the missions.
 */
import { formatCurrencyD } from '@/platform/format/money'
import { Fetched } from '@/platform/state/fetched'
import { useOwnBloc } from '@/platform/state/use-bloc'
import type { Pages } from '../../../base/event-pages'
import { fetchRanking } from '../../base/wheel-api'
import type { WheelKind } from '../../base/wheel-kind'
import type { Winner } from '../../base/wheel-records'
import { WheelPicture } from '../../kit/wheel-picture'
import { BoardPage } from './board-page'

/** The greatest winners of the sales' wheel, or the latest ones of the wheel with missions. */
export default function ResultsPage({ kind }: Pages['wheelResults']['arguments']) {
  // Only wrapped here; the request goes out when the board calls `load`.
  const winners = useOwnBloc(() => new Fetched(() => fetchRanking(kind)))
  return (
    <BoardPage
      wheel={kind}
      title={{ text: 'Kết quả', picture: 'graphic_elements/result_title.png' }}
      fetched={winners}
    >
      {(list) => (list.length === 0 ? <Nobody wheel={kind} /> : <Winners wheel={kind} winners={list} />)}
    </BoardPage>
  )
}

/**
 * The order is taken as it comes, and the rank is simply the place plus 1. For the sale, rows
 * after the third have smaller text, and a missing value counts as 0. The reader's own row is red
 * on both wheels.
 */
const Winners = ({ wheel, winners }: { wheel: WheelKind; winners: readonly Winner[] }) => (
  <ol className={`flex flex-col ${wheel === 'sale' ? 'gap-8' : 'gap-10 px-8 pt-8'}`}>
    {winners.map(({ fullName, rewardName, value = 0, isMe }, place) => (
      <li
        // biome-ignore lint/suspicious/noArrayIndexKey: they have no ids, and a new list replaces all of them
        key={place}
        className={`flex items-center gap-16 font-bold ${isMe ? 'text-[#d52220]' : wheel === 'sale' ? 'text-black' : 'text-[#333]'} ${wheel === 'sale' && place > 2 ? 'text-14' : 'text-16'}`}
      >
        {wheel === 'sale' && <Rank rank={place + 1} />}
        <span className="min-w-0 grow truncate">{fullName}</span>
        <span className="shrink-0">{wheel === 'sale' ? formatCurrencyD(value) : rewardName}</span>
      </li>
    ))}
  </ol>
)

/**
 * Used for the sale only, hence the fixed wheel of its pictures.
 */
function Rank({ rank }: { rank: number }) {
  // Ranks start at 1, medals at 0: rank 1 gets gold, while rank 4 finds nothing and shows its
  // number. Rank 10 is still a number, and from 11 on it reads "10+".
  const medal = medals[rank - 1]
  return (
    <span className="flex size-40 shrink-0 items-center justify-center">
      {medal ? (
        <WheelPicture
          wheel="sale"
          name={`graphic_elements/top_${medal}.png`}
          alt={`Hạng ${rank}`}
          className="size-full"
        />
      ) : rank > 10 ? (
        '10+'
      ) : (
        rank
      )}
    </span>
  )
}

/**
 * In the order of the ranks; each word is also part of a picture's name.
 */
const medals = ['gold', 'silver', 'copper']

/**
 * For an answer that came but holds no winners; a failed one never gets this far.
 */
const Nobody = ({ wheel }: { wheel: WheelKind }) => (
  <div className="flex flex-col items-center px-10 pt-[10vh]">
    <WheelPicture wheel={wheel} name="graphic_elements/empty_gift.png" width={182} height={108} />
    <p className="mt-16 text-center font-bold text-14 text-[#757575] leading-18">
      Chưa có khách hàng trúng thưởng. Cơ hội vẫn trong tầm tay bạn!
    </p>
  </div>
)
