import { useEffect, useEffectEvent, useRef, useState } from 'react'
import { SuggestBanner } from '@/common/help/suggest-banner'
import { showZenDeskScreen } from '@/common/help/zen-desk-screen'
import { getConfig } from '@/common/payment/config-api'
import { RedeemBanner } from '@/common/redeem/redeem-banner'
import { useBannerPage } from '@/common/ui/frame/banner-page'
import { Stepper } from '@/common/ui/input/stepper'
import { BaseCard } from '@/common/ui/kit/base-card'
import { BottomButton } from '@/common/ui/kit/bottom-button'
import { LoadingIndicator } from '@/common/ui/kit/loading-indicators'
import { useBloc, useOwnBloc } from '@/platform/state/use-bloc'
import { useOneAtATime } from '@/platform/state/use-one-at-a-time'
import type { TripDates } from '../../base/dates/trip-dates'
import { TripDatesFields } from '../../base/dates/trip-dates-fields'
import type { TabProps } from '../../base/frame/services'
import type { TripEnd } from '../../base/station-picker/station-choice'
import { StationPair } from '../../base/station-picker/station-pair'
import { TripForm } from '../../base/station-picker/trip-form'
import { openPage } from '../../base/utility-pages'
import type { TrainStation } from '../railway'
import { trackSearch, trackTrainHome } from '../track-trains'
import { getRailway } from '../trains-api'
import { fillInLink, mostPassengers } from './fill-in-link'
import { trainStationKind, trainStationWords } from './train-station-kind'

/** The form of a search for trains. */
export default function TrainHomePage({ category, link }: TabProps) {
  const form = useOwnBloc(() => new TripForm<TrainStation>(1))
  const { start, end, departure, return: wayBack, passengers, showsMissing } = useBloc(form)
  const [isLoading, setIsLoading] = useState(true)
  const [helpLink, setHelpLink] = useState<string>()

  const begin = useEffectEvent(async () => {
    const railway = await getRailway()
    // Without it the buyer can still pick stations: that page asks for them again.
    fillInLink(form, link, railway.ok ? railway.value.stations : [])
    setIsLoading(false)
  })
  useEffect(() => {
    void begin()
    void getConfig().then((config) => config.ok && setHelpLink(config.value.serviceConfig?.helpTrain))
  }, [])
  const { href } = link
  useEffect(() => trackTrainHome(category, new URL(href)), [category, href])

  const pickStations = useOneAtATime(async (picking: TripEnd) => {
    const chosen = await openPage('trainStations', { start, end, picking })
    if (chosen) form.change(chosen)
  })
  const pickDates = useOneAtATime(async (wanted: TripDates) => {
    const dates = await openPage('pickDates', { ...wanted, categoryId: 'train', dayLimit })
    if (dates) form.change({ departure: dates.departure, return: dates.return })
  })
  const changeDates = (wanted: TripDates) => {
    if (wayBack && !wanted.isRoundTrip) form.change({ return: undefined })
    else pickDates(wanted)
  }
  const page = useBannerPage()
  const card = useRef<HTMLDivElement>(null)
  const search = useOneAtATime(async () => {
    if (!form.search()) page?.scrollToPart(card.current, 50)
    if (!start || !end || !departure) return
    const wanted = { category, from: start, to: end, departure, return: wayBack, passengers }
    trackSearch(wanted)
    await openPage('trainList', { search: wanted })
  })

  if (isLoading) return <LoadingIndicator height={innerHeight / 2} />
  return (
    <>
      <div className="grow">
        <div className="mx-16 mt-16 empty:hidden">
          <RedeemBanner category="train" />
        </div>
        <div ref={card}>
          <BaseCard className="mx-16 mt-16">
            <div className="pt-16">
              <StationPair
                kind={trainStationKind}
                words={trainStationWords}
                start={start}
                end={end}
                onTap={pickStations}
                onSwap={(stations) => form.change(stations)}
                nameClassName="text-18 font-bold text-utility-ink"
                subNameClassName="text-14 text-utility-ink"
                nameAndSubnameMargin={4}
              />
              {showsMissing && (!start || !end) && (
                <div role="alert" className="flex justify-between px-16 pt-4 text-12 text-primary">
                  <span>{!start && 'Vui lòng chọn ga đi'}</span>
                  <span>{!end && 'Vui lòng chọn ga đến'}</span>
                </div>
              )}
              <hr className="mx-16 mt-14 h-1 border-0 bg-line" />
              <TripDatesFields
                trip={{
                  isRoundTrip: wayBack !== undefined,
                  departure,
                  return: wayBack,
                }}
                onChange={changeDates}
              />
              {showsMissing && !departure && (
                <p role="alert" className="px-16 pb-12 text-12 text-primary">
                  Vui lòng chọn ngày đi
                </p>
              )}
              <hr className="mx-16 h-1 border-0 bg-line" />
              <div className="flex items-center justify-between px-16 py-12 text-14 text-utility-ink">
                Số lượng vé
                <Stepper
                  value={passengers}
                  min={1}
                  max={mostPassengers}
                  onStep={(isMore) => form.change({ passengers: passengers + (isMore ? 1 : -1) })}
                />
              </div>
            </div>
          </BaseCard>
        </div>
        <Terms helpLink={helpLink} />
        <SuggestBanner category="train" position="category" />
      </div>
      <div className="sticky bottom-0 z-1">
        <BottomButton label="Tìm chuyến tàu" onTap={search} />
      </div>
    </>
  )
}

async function dayLimit(): Promise<number | undefined> {
  const railway = await getRailway()
  return railway.ok ? railway.value.dayLimit : undefined
}

const Terms = ({ helpLink }: { helpLink: string | undefined }) => (
  <div className="flex flex-col gap-8 p-16 text-12 text-utility-muted">
    <p>*Áp dụng theo giờ Việt Nam</p>
    <p>
      <strong>Trẻ em dưới 6 tuổi được miễn vé</strong> và được sử dụng chung chỗ với người lớn đi cùng (Mỗi
      người lớn được kèm theo 2 trẻ em miễn vé)
    </p>
    <p>
      Ưu đãi giá vé áp dụng cho sinh viên, người cao tuổi (từ 60 tuổi trở lên) và là công dân Việt Nam sẽ được
      hiển thị chi tiết tại bước nhập thông tin hành khách.
    </p>
    {helpLink && (
      <button
        type="button"
        onClick={() => void showZenDeskScreen(helpLink)}
        className="self-start text-14 text-info"
      >
        Hướng dẫn và hỗ trợ
      </button>
    )}
  </div>
)
