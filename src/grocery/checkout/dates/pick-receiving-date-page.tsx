import { useEffect } from 'react'
import { WideButton } from '@/common/ui/kit/buttons'
import { InfoButton } from '@/common/ui/kit/info-button'
import { CentredSpinner } from '@/common/ui/state/with-spinner'
import { EconomySteps } from '@/grocery/base/economy-steps/economy-steps'
import { LoadingFailed } from '@/grocery/base/ui/nothing-found'
import { NoticeBar } from '@/grocery/base/ui/notice-bar'
import { PageBar } from '@/grocery/base/ui/page-bar'
import { StationSnackBarCubit } from '@/grocery/base/ui/station-snack-bar-cubit'
import { useClose } from '@/platform/navigation/use-route'
import { useBloc, useOwnBloc, useSignal } from '@/platform/state/use-bloc'
import { confirmBtnText, DeliveryDateBloc } from './delivery-date-bloc'
import type { PickReceivingDateArguments, ReceivingDates } from './pick-receiving-date-arguments'
import { ReceivingDateBody } from './receiving-date-body'
import { showReceivingInfo } from './show-receiving-info'

/** Lets the buyer choose the days on which the deliveries of a saving package are received. */
export default function PickReceivingDatePage({ onConfirmed, ...params }: PickReceivingDateArguments) {
  const { packageId = '', orderNumber = '', leadTimeList = [], sourcePageId = '' } = params
  const bloc = useOwnBloc(() => new DeliveryDateBloc({ packageId, orderNumber, leadTimeList, sourcePageId }))
  useEffect(() => void bloc.load(), [bloc])
  const state = useBloc(bloc)
  const dates = state.kind === 'DeliveryDateLoadDataSuccess' ? state.dates : undefined
  const close = useClose<ReceivingDates>()

  const confirm = () => {
    const chosen = bloc.confirm()
    if (!chosen) return
    const result = { packageId, leadTimeList: chosen, orderNumber }
    if (onConfirmed) onConfirmed(result)
    else close(result)
  }

  return (
    <main className="flex size-full flex-col bg-white">
      <PageBar
        title={dates?.title ?? ''}
        showBottomBorder={!dates?.steps.length}
        actions={
          dates && [
            <InfoButton
              key="info"
              label="Thông tin"
              size={24}
              className="mx-16 my-12"
              onTap={() => showReceivingInfo(dates.additionalInfo)}
            />,
          ]
        }
      />
      {state.kind === 'DeliveryDateLoadInProgress' && <CentredSpinner />}
      {state.kind === 'DeliveryDateLoadDataFailure' && <LoadingFailed onRetry={() => void bloc.load()} />}
      {dates && (
        <>
          {dates.steps.length > 0 && <EconomySteps steps={dates.steps} />}
          <div className="relative min-h-0 grow">
            <ReceivingDateBody dates={dates} onPress={(day) => bloc.press(day)} />
            <ReceivingDateSnackBar bloc={bloc} />
          </div>
          <footer className="shrink-0 border-t border-line px-16 pt-8 pb-[max(8px,env(safe-area-inset-bottom))]">
            <div className="mb-12 grid grid-cols-2 gap-8">
              <Indicator color="bg-brand" text={'Đã chọn\n(chạm để bỏ chọn)'} />
              <Indicator color="bg-[#fbdcc5]" text="Điểm nhận hàng đóng cửa (hoặc hết sức chứa)" />
            </div>
            <WideButton label={confirmBtnText(dates)} onTap={confirm} />
          </footer>
        </>
      )}
    </main>
  )
}

/** Why the last tap has changed nothing; a new one stands there for its own three seconds. */
function ReceivingDateSnackBar({ bloc }: { bloc: DeliveryDateBloc }) {
  const snackBar = useOwnBloc(() => new StationSnackBarCubit())
  useSignal(bloc.refused, (message) => snackBar.show({ type: 'error', message, duration: 3000 }))
  const state = useBloc(snackBar)
  if (state.kind === 'StationSnackBarHideState') return null
  return (
    <div className="absolute inset-x-16 bottom-16">
      <NoticeBar type="error" snackBarStyle="dark" message={state.notice.message} />
    </div>
  )
}

const Indicator = ({ color, text }: { color: string; text: string }) => (
  <p className="flex items-start gap-8 text-12 leading-16 text-body">
    <span className={`size-16 shrink-0 ${color}`} />
    <span className="whitespace-pre-line">{text}</span>
  </p>
)
