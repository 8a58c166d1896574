/*
 * Opens the ends of the egg game, a won voucher or a wish, and the popups with its messages. The
 * end views are pushed as whole pages on the root navigator, while the popups are shown by a
 * function of their own.
 */
import type { ReactNode } from 'react'
import { RedeemCode } from '@/common/redeem/redeem-code'
import { rootNavigator } from '@/platform/navigation/navigator'
import { showGamePopup } from '@/utilities/egg-game/kit/show-game-popup'
import { LostView } from '@/utilities/egg-game/play/lost-view'
import { WonView } from '@/utilities/egg-game/play/won-view'
import { SpecimenButton } from '../../specimen-button'

const voucher = RedeemCode.make({
  type: 'voucher',
  amount: 50_000,
  minOrderAmount: 200_000,
  categoryName: ['Nạp tiền', 'Vé xe'],
  dueDate: 1_830_000_000,
})

/**
 * Returns a tap handler, so nothing is pushed until the button is tapped, and each tap pushes a
 * fresh page. The relative box fills that page and is what absolutely placed parts of the end view
 * are measured against.
 */
const show = (end: ReactNode) => () =>
  rootNavigator.push(<div className="relative size-full bg-[#5a0b12]">{end}</div>)

export default {
  'What comes out of an egg, where the pack has no pictures': (
    <div className="flex gap-8 p-16">
      <SpecimenButton onTap={show(<WonView voucher={voucher} />)}>A voucher</SpecimenButton>
      <SpecimenButton onTap={show(<LostView eventMsg={undefined} />)}>A wish</SpecimenButton>
    </div>
  ),
  'Words of the game': (
    <div className="flex gap-8 p-16">
      <SpecimenButton onTap={() => showGamePopup({ message: 'Đã có lỗi xảy ra. Bạn vui lòng thử lại!' })}>
        A failure
      </SpecimenButton>
      <SpecimenButton
        onTap={() =>
          showGamePopup({ title: 'Hết lượt rồi!', message: 'Mai quay lại nhé!', kind: 'het_luot' })
        }
      >
        No turns left
      </SpecimenButton>
    </div>
  ),
}
