/*
 * Shows a programme's landing page in its various states, the popup for saving a voucher, and the
 * cards, error and countdowns drawn alone. The table links pairs each button's name with the
 * arguments for open, which refreshes the session's station, sets the faults and then follows a
 * link. The parts drawn alone use sample entities read from raw JSON when the module loads.
 */
import { GrelbyStationInfo } from '@/common/session/host-records'
import { session } from '@/common/session/session'
import { openPage } from '@/grocery/base/grocery-pages'
import { goToUrl } from '@/grocery/base/links/go-to-url'
import { EventLandingError } from '@/grocery/base/programme/event-landing-error'
import { ProgramDetailError } from '@/grocery/base/programme/program-detail'
import { VoucherCampaignEntity } from '@/grocery/base/vouchers/voucher-campaign-section'
import { VoucherCampaignCardLarge } from '@/grocery/promotions/programme/voucher-campaign-card-large'
import { VoucherCampaignSectionRemainTime } from '@/grocery/promotions/programme/voucher-campaign-section-remain-time'
import { choose } from '../../choices'
import { hostState } from '../../host-state'
import { emoji } from '../../pictures'
import { SpecimenButton } from '../../specimen-button'

const act = () => {}

/** Opens a programme, with these services at fault until another one is opened. */
function open(code: string, faults: Partial<Parameters<typeof choose>[0]> = {}) {
  // Copies the station from the host state into the session before the link is followed, so the
  // programme opens for the station the host now holds.
  session.grelbyStation.update(GrelbyStationInfo.read(hostState.state.grelbyStation))
  choose({ network: 'good', failing: '', failsOnce: false, ...faults })
  // Goes through goToUrl and not openPage, so the handling of links is exercised too. The code
  // travels in the query.
  return goToUrl(`https://zorvo.example/grelby/chuong-trinh?code=${code}`)
}

/**
 * The tuple type is taken from the parameters of open, so changing that function makes the
 * compiler check each row. Names must differ, since they are also the React keys. One programme
 * code serves for several states: only the failing service or the network changes.
 */
const links: readonly (readonly [name: string, ...Parameters<typeof open>])[] = [
  ['Ưu đãi, rồi sản phẩm', 'ban-moi'],
  ['Sản phẩm, rồi ưu đãi', 'hai-san'],
  ['Đã kết thúc', 'het-han'],
  ['Không có ưu đãi', 'ban-moi', { failing: 'voucher/new-buyer' }],
  ['Không có sản phẩm', 'ban-moi', { failing: 'collection/list' }],
  ['Lỗi một lần', 'ban-moi', { failing: 'program/detail', failsOnce: true }],
  ['Đang tải', 'ban-moi', { network: 'slow' }],
]

/**
 * Has an image label followed by four text labels, five in all, so the large card has a full row
 * to lay out.
 */
const voucher = VoucherCampaignEntity.read({
  scheme_id: '901',
  detail: {
    title: 'Giảm 30K cho bạn mới',
    sub_title: 'Đơn từ 99K. Mỗi khách lưu được một lần.',
    voucher_title: 'Giảm 30K',
    voucher_sub_title: '31/12/2026',
    voucher_label: [
      { type: 'image', image_url: emoji('shopping-cart', { width: 40 }) },
      ...['Đi chợ online', 'Đơn đầu tiên', 'Trái cây', 'Rau củ'].map((value) => ({ type: 'text', value })),
    ],
  },
})
/**
 * The opposite case: no scheme_id, no title and no labels, only a voucher title long enough to try
 * the layout with.
 */
const plain = VoucherCampaignEntity.read({
  detail: { voucher_title: 'Miễn phí giao hàng cho mọi đơn từ 0đ' },
})

const error = ProgramDetailError.read({
  error_title: 'Chương trình chưa bắt đầu',
  error_description: '<p>Hẹn chị <b>9 giờ sáng mai</b> nhé.</p>',
  actions: [{ label: 'Về trang chủ' }],
})

/**
 * Seconds, one value for each largest unit: 259,200 is 3 days, 7500 is 2 hours 5 minutes, 125 is 2
 * minutes 5 seconds, and 42 stays below a minute. They serve as keys as well, so no value may
 * appear twice.
 */
const remaining = [3 * 86_400, 7500, 125, 42]

/**
 * The countdown deadlines are worked out while this object is built, at module load, and are in
 * milliseconds: 125 becomes that moment plus 125,000.
 */
export default {
  EventLandingPage: (
    <div className="flex flex-wrap gap-8">
      {links.map(([name, ...call]) => (
        <SpecimenButton key={name} onTap={() => open(...call)}>
          {name}
        </SpecimenButton>
      ))}
    </div>
  ),
  'EventLandingError, with one button': (
    <div className="h-400 w-343">
      <EventLandingError error={error} />
    </div>
  ),
  VoucherSavingPopUp: (
    <SpecimenButton onTap={() => openPage('ogVoucherSaving', { voucherInfo: voucher })}>
      Lưu ưu đãi
    </SpecimenButton>
  ),
  'VoucherCampaignCardLarge, with labels and alone': (
    <div className="flex w-343 flex-col gap-16">
      <VoucherCampaignCardLarge voucher={voucher} />
      <VoucherCampaignCardLarge voucher={plain} />
    </div>
  ),
  'VoucherCampaignSectionRemainTime: days, hours, minutes, seconds': (
    <div className="flex flex-wrap gap-8">
      {remaining.map((seconds) => (
        <VoucherCampaignSectionRemainTime
          key={seconds}
          message="Còn {time}"
          deadline={Date.now() + seconds * 1000}
          onFinished={act}
        />
      ))}
    </div>
  ),
}
