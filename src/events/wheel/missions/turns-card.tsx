/*
 * Shows three tappable counters above the board of letters, all drawn from the records passed in;
 * the card holds no data of its own. Special numbers are counted from the letters, while points
 * and turns come from the mission info. Taps lead to the letters page, to a dialog about the
 * points, or back to the caller, who decides how the wheel is reached.
 */
import type { ReactNode } from 'react'
import { ScaledToFit } from '@/common/ui/dialog/scaled-to-fit'
import { useOneAtATime } from '@/platform/state/use-one-at-a-time'
import { openPage } from '../../base/event-pages'
import type { LetterCollection } from '../base/letters'
import type { MissionInfo } from '../base/mission-records'
import { WheelPicture } from '../kit/wheel-picture'
import { LetterBoard } from './letter-board'
import { numbersOf } from './letter-rules'
import { showInfo } from './show-info'

interface TicketCardProps {
  info: MissionInfo
  letters: LetterCollection
  onGoToWheel: () => void
}

/** What the buyer has: special numbers, points and turns, and the letters. */
export function TurnsCard({ info, letters, onGoToWheel }: TicketCardProps) {
  // The handler lasts until the dialog has given its answer, which is why it goes through
  // `useOneAtATime`: a further tap meanwhile shouldn't open a second dialog.
  const explainPoints = useOneAtATime(async () => {
    const text = letters.popupRewardDescription
    // A text of nothing but spaces or line breaks counts as none, and the tap then does nothing.
    if (!text.trim()) return
    const pressed = await showInfo(text, {
      title: { text: 'Điểm thưởng', picture: 'local/title_diem_thuong.png' },
      button: 'THOÁT',
      secondButton: 'TÌM HIỂU',
    })
    // Only the second button leads on to the rules. The page isn't awaited, so this handler ends
    // without waiting for it to close.
    if (pressed === 'second') void openPage('wheelRules', { kind: 'missions' })
  })
  return (
    <div className="flex flex-col gap-16 px-16">
      <div className="flex divide-x divide-line rounded-16 bg-white py-6 shadow-sm">
        <Counter
          icon="icon_ticket"
          label="Số đặc biệt"
          onTap={() => void openPage('wheelLetters', { openedAt: 'numbers' })}
        >
          {numbersOf(letters).length}
        </Counter>
        <Counter icon="icon_diem_thuong" label="Điểm thưởng" onTap={explainPoints}>
          {info.totalTurned}
        </Counter>
        <Counter icon="icon_turn" label="Lượt quay" onTap={onGoToWheel}>
          {info.lastTurn}
        </Counter>
      </div>
      <div className="rounded-16 bg-white pb-19">
        <LetterBoard
          collection={letters}
          description={letters.title}
          onLetterTap={({ id }) => void openPage('wheelLetters', { openedAt: { letter: id } })}
          onMore={() => void openPage('wheelLetters')}
        />
      </div>
    </div>
  )
}

interface CounterProps {
  icon: string
  label: string
  onTap: () => void
  children: ReactNode
}

/**
 * `flex-1` with `min-w-0` gives the counters equal widths whatever their labels need; the label is
 * then fitted into what the icon leaves. The value has a fixed height, so an empty one doesn't
 * shift the row.
 */
const Counter = ({ icon, label, onTap, children }: CounterProps) => (
  <button type="button" onClick={onTap} className="min-w-0 flex-1 py-4">
    <span className="flex items-center justify-center gap-4 text-12 text-muted">
      <WheelPicture wheel="missions" name={`local/${icon}.png`} width={24} height={24} />
      <span className="flex min-w-0 max-w-max grow">
        <ScaledToFit>{label}</ScaledToFit>
      </span>
    </span>
    <b className="block h-18 text-14 text-body leading-18">{children}</b>
  </button>
)
