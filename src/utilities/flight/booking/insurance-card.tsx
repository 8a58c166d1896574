/*
 * Offers one insurance with a checkbox, its price per passenger and a link to an article about it.
 * Whether it is chosen is up to the caller: the box shows `isChosen` and reports a tap through
 * `onChange`.
 */
import { getUsableConfig } from '@/common/payment/config-api'
import { CheckBox } from '@/common/ui/input/check-box'
import { showWebViewScreen } from '@/common/web-view/web-view-screen'
import { formatCurrencyD } from '@/platform/format/money'
import { setting } from '@/platform/settings/setting'
import { useOneAtATime } from '@/platform/state/use-one-at-a-time'
import type { Insurance } from '../insurance'

interface InsuranceCardProps {
  insurance: Insurance
  isRoundTrip: boolean
  isChosen: boolean
  onChange: (isChosen: boolean) => void
}

/** Offers insurance against late flights, for all passengers at once. */
export function InsuranceCard({ insurance, isRoundTrip, isChosen, onChange }: InsuranceCardProps) {
  const { name = '', description, price } = insurance
  // The price depends on the kind of trip, not on the number of passengers. Without a price for
  // that kind, 0 is shown.
  const amount = (isRoundTrip ? price?.roundTrip : price?.oneWay) ?? 0
  const showArticle = useOneAtATime(async () => {
    // The article's id is asked for on the tap, not when the card appears. If the config has none,
    // the address is opened without an id.
    const { lateFlightCondition = '' } = await getUsableConfig()
    await showWebViewScreen({ url: articles + lateFlightCondition })
  })
  return (
    <section aria-label="Bảo hiểm trễ chuyến bay" className="rounded-4 bg-white text-14 text-utility-ink">
      <h2 className="border-utility-line border-b p-12 font-bold">Bảo hiểm trễ chuyến bay</h2>
      <div className="flex flex-col items-start gap-8 p-12">
        <CheckBox isChecked={isChosen} onChange={onChange} className="items-start gap-8">
          <span>
            {formatCurrencyD(amount)}/Người/{isRoundTrip ? 'Vé khứ hồi' : 'Vé một chiều'} - {name}
            <small className="mt-4 line-clamp-2 text-12 text-utility-muted">{description}</small>
          </span>
        </CheckBox>
        <button type="button" onClick={showArticle} className="ml-28 text-info">
          Tìm hiểu thêm
        </button>
      </div>
    </section>
  )
}

/**
 * The id is put straight behind this, so a configured address has to end in a slash as well.
 */
const articles = setting('addresses.helpArticles', 'https://help.zorvo.example/hc/vi/articles/')
