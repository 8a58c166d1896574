import { dateText, dateTextIn } from '@/platform/format/date-texts'
import { DateTime } from '@/platform/format/date-time'
import { formatCurrencyD } from '@/platform/format/money'
import type { Achievements } from '../partner-api'
import { PictureGround } from '../partner-picture'

/** What the partner has achieved in all; the numbers are missing until they have come. */
export const AchievementsCard = ({ achievements }: { achievements: Achievements | undefined }) => (
  <PictureGround name="images/bg_commission_info.png" color="#e5101d" className="p-16 text-white">
    <h2 className="text-16 font-bold">Thành quả của bạn</h2>
    <p className="mt-4 text-12">
      Cập nhật ngày {dateTextIn(achievements?.updatedAt, { toLocal: true }) || dateText(DateTime.now())}
    </p>
    <dl className="mt-12 grid grid-cols-2 gap-16 border-t border-line pt-12">
      <div>
        <dt className="text-12">Bạn bè mời thành công</dt>
        <dd className="mt-4 min-h-20 text-16 font-bold">
          {achievements && Math.round(achievements.friendCount).toLocaleString('en-US')}
        </dd>
      </div>
      <div>
        <dt className="text-12">Tiền thưởng ước tính</dt>
        <dd className="mt-4 min-h-20 text-16 font-bold">{formatCurrencyD(achievements?.commission)}</dd>
      </div>
    </dl>
  </PictureGround>
)
