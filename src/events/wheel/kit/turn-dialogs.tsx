import { useClose } from '@/platform/navigation/use-route'
import { openPage } from '../../base/event-pages'
import type { WheelKind } from '../base/wheel-kind'
import { NextTurnCountdown } from './countdown'
import { BoardText, showWheelDialog } from './wheel-dialog'

/** How a wheel's dialogs are told to analytics. */
export type TrackModal = (
  modal: 'next_wheel' | 'out_of_turn' | 'voucher',
  action: 'view' | 'click' | 'close',
) => void

interface NextTurn {
  /** When the wheel opens again, in milliseconds since 1970. */
  opensAt: number
  /** The reminder is in the calendar already. */
  isReminded: boolean
  track?: TrackModal
}

/**
 * Tells when the wheel opens again. 'first' asks for a reminder, "second" (only with missions) for the wallet of
 * vouchers; "open" means that the time has come.
 */
export const showNextTurn = (wheel: WheelKind, { opensAt, isReminded, track }: NextTurn) =>
  showWheelDialog<'open'>(wheel, {
    title: { text: 'Lượt quay tiếp theo', picture: 'graphic_elements/title_next_wheel.png' },
    content: <UntilNextTurn wheel={wheel} opensAt={opensAt} />,
    closesOnReturn: true,
    track: track && ((action) => track('next_wheel', action)),
    ...(wheel === 'sale'
      ? { button: isReminded ? 'ĐÃ LƯU NHẮC NHỞ' : 'NHẮC NHỞ TÔI' }
      : {
          button: isReminded ? 'ĐÃ LƯU NHẮC NHỞ' : 'NHẮC TÔI',
          buttonTextSize: isReminded ? 11 : 14,
          secondButton: 'XEM VÍ ƯU ĐÃI',
        }),
  })

function UntilNextTurn({ wheel, opensAt }: { wheel: WheelKind; opensAt: number }) {
  const close = useClose<'open'>()
  return <NextTurnCountdown wheel={wheel} endsAt={opensAt} onEnd={() => close('open')} />
}

/** Who has no turn left on the sales' wheel may get one by checking in, once a day. 'first' is that button. */
export const showOutOfTurns = ({ isCheckedIn, track }: { isCheckedIn: boolean; track?: TrackModal }) =>
  showWheelDialog('sale', {
    title: outOfTurns,
    content: (
      <BoardText>
        {isCheckedIn
          ? 'Tài khoản đã hết lượt\nvui lòng quay lại sau nhé!'
          : 'Tài khoản đã hết lượt. Điểm danh ngay để nhận thêm lượt quay nhé!'}
      </BoardText>
    ),
    button: isCheckedIn ? 'HIỂU RỒI NHA' : 'ĐIỂM DANH',
    track: track && ((action) => track('out_of_turn', action)),
  })

/** Who has no turn left on the wheel with missions is led to those. */
export async function offerMissions(): Promise<void> {
  const pressed = await showWheelDialog('missions', {
    title: outOfTurns,
    content: <BoardText>Đừng lo! Làm nhiệm vụ ngay để lấy thêm lượt quay.</BoardText>,
    button: 'KHÁM PHÁ NHIỆM VỤ',
  })
  if (pressed === 'first') await openPage('wheelMissions')
}

const outOfTurns = { text: 'Hết lượt', picture: 'graphic_elements/title_out_of_turn.png' }
