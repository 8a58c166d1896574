/*
 * Opens the partner's page and the page of a single reward, each in several states, and draws the
 * reward figures alone. The helpers referral and reward build a button from a name, the page's
 * arguments and optional faults. On a tap the button runs prepare and then opens its page.
 */
import { type ArgumentsOf, openPage } from '@/grocery/base/grocery-pages'
import { RewardDetail } from '@/grocery/referral/partner/partner-api'
import { RewardFigures } from '@/grocery/referral/partner/reward/reward-figures'
import { choose } from '../../choices'
import { connectPhone } from '../../connect-phone'
import { SpecimenButton } from '../../specimen-button'

type Faults = Partial<Parameters<typeof choose>[0]>

function prepare(faults: Faults = {}): void {
  connectPhone()
  choose({ network: 'good', failing: '', failsOnce: false, ...faults })
}

/**
 * ArgumentsOf ties args to what the partnerReferral page accepts. It stands before faults, so a
 * button with faults alone has to pass {} for it.
 */
const referral = (name: string, args: ArgumentsOf<'partnerReferral'> = {}, faults?: Faults) => (
  <SpecimenButton
    onTap={() => {
      // Must run on the tap. The buttons are all built when the module loads, so preparing there
      // would leave the last button's faults in force for the others.
      prepare(faults)
      void openPage('partnerReferral', args)
    }}
  >
    {name}
  </SpecimenButton>
)

const reward = (name: string, commissionDetailId: string, faults?: Faults) => (
  <SpecimenButton
    onTap={() => {
      prepare(faults)
      void openPage('partnerReward', { commissionDetailId })
    }}
  >
    {name}
  </SpecimenButton>
)

/**
 * The text '/commissions?page=1&' ends in & so that it is not also the beginning of page=10. The
 * button for a broken second page names page=2 alone, which leaves the first page free to load.
 * 'khong-co' shows a missing reward only as long as the sample answers have none with that id.
 */
export default {
  "The partner's page": (
    <div className="flex flex-wrap gap-8">
      {referral('Giới thiệu bạn')}
      {referral('Xem tiền thưởng', { type: 'commissions' })}
      {referral('Mở một kỳ thưởng', { type: 'commissions', commissionDetailId: 'reward-1' })}
      {referral('Không tải được lời mời', {}, { failing: 'configurations', failsOnce: true })}
      {referral('Không tải được đơn hàng', { type: 'commissions' }, { failing: '/commissions?page=1&' })}
      {referral('Trang hai bị lỗi', { type: 'commissions' }, { failing: 'page=2', failsOnce: true })}
    </div>
  ),
  'One reward': (
    <div className="flex flex-wrap gap-8">
      {reward('Kỳ thưởng', 'reward-1')}
      {reward('Không có kỳ này', 'khong-co')}
      {reward('Không tải được', 'reward-1', { failing: 'rewards/reward-1', failsOnce: true })}
    </div>
  ),
  RewardFigures: (
    <div className="bg-surface">
      <RewardFigures
        reward={RewardDetail.make({ id: '1', status: '1', period: '11/2026', receiverPhone: '0912345678' })}
      />
    </div>
  ),
}
