import { useEffect } from 'react'
import { ZvdsBtnWide } from '@/common/ui/kit/zvds-buttons'
import { Scroller } from '@/common/ui/scroll/scroller'
import { genderTitle } from '@/grocery/core/og-shared'
import { OGAppBar } from '@/grocery/shared/kit/og-app-bar'
import { WidgetOGSpinner } from '@/grocery/shared/kit/og-spinner'
import { WidgetEmpty } from '@/grocery/shared/kit/widget-empty'
import { useBloc, useOwnBloc } from '@/platform/state/use-bloc'
import type { RepaymentArguments } from './repayment-arguments'
import { RepaymentBloc } from './repayment-bloc'
import { RepaymentErrorWidget } from './repayment-error-widget'
import { PaymentSection, ProductSection, ShipmentSection } from './repayment-sections'

/** Lets the buyer pay an order that isn't paid yet. */
export default function RepaymentPage(args: RepaymentArguments) {
  const bloc = useOwnBloc(() => new RepaymentBloc(args))
  const { hasFailed, repayment } = useBloc(bloc)
  const isBusy = useBloc(bloc.busy)
  useEffect(() => void bloc.load(), [bloc])
  return (
    <main className="relative isolate flex size-full flex-col bg-white">
      <OGAppBar title="Xác nhận thanh toán lại" showBottomBorder />
      {hasFailed && (
        <WidgetEmpty
          image="img_chi1"
          title="Không lấy được thông tin mua hàng"
          message={`Thử lại ${genderTitle()} nhé.`}
          buttonText="Thử lại"
          onPressed={() => void bloc.load()}
        />
      )}
      {repayment?.isError && <RepaymentErrorWidget error={repayment.errors[0]} />}
      {repayment && !repayment.isError && (
        <>
          <Scroller className="min-h-0 grow bg-surface">
            <div className="flex flex-col gap-8 pb-16">
              <PaymentSection repayment={repayment} onChanged={(method) => void bloc.changeMethod(method)} />
              <ProductSection repayment={repayment} />
              <ShipmentSection repayment={repayment} />
            </div>
          </Scroller>
          <footer className="shrink-0 border-t border-line bg-white px-16 pt-8 pb-[calc(8px+env(safe-area-inset-bottom))]">
            <ZvdsBtnWide label="Thanh toán" onTap={() => void bloc.pay()} />
          </footer>
        </>
      )}
      {isBusy && (
        <div className="absolute inset-x-0 top-[calc(48px+env(safe-area-inset-top))] bottom-0">
          <WidgetOGSpinner />
        </div>
      )}
    </main>
  )
}
