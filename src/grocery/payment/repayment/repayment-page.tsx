/*
 * Loads an order's payment details through a bloc and shows what came of it: a notice with a retry
 * button, an error, or three sections above a pay button. The sections share one `repayment`
 * object, and a newly chosen method goes from the payment section back to the bloc.
 */
import { useEffect } from 'react'
import { WideButton } from '@/common/ui/kit/buttons'
import { Scroller } from '@/common/ui/scroll/scroller'
import { CentredSpinner } from '@/common/ui/state/with-spinner'
import { genderTitle } from '@/grocery/base/core/grocery-shared'
import { NothingFound } from '@/grocery/base/ui/nothing-found'
import { PageBar } from '@/grocery/base/ui/page-bar'
import { useBackHandler } from '@/platform/navigation/use-route'
import { useBloc, useOwnBloc } from '@/platform/state/use-bloc'
import type { RepaymentArguments } from './repayment-arguments'
import { RepaymentBloc } from './repayment-bloc'
import { RepaymentError } from './repayment-error'
import { PaymentSection, ProductSection, ShipmentSection } from './repayment-sections'

/** Lets the buyer pay an order that isn't paid yet. */
export default function RepaymentPage(args: RepaymentArguments) {
  const bloc = useOwnBloc(() => new RepaymentBloc(args))
  const { hasFailed, repayment } = useBloc(bloc)
  // The busy state is watched apart from the loaded data, so the spinner can lie over sections
  // that are already shown.
  const isBusy = useBloc(bloc.busy)
  // An effect may return nothing but a cleanup function, so `void` drops the promise.
  useEffect(() => void bloc.load(), [bloc])
  // Else the app closes the module without a word where this is the first page, and a wallet would still be opened.
  useBackHandler(() => false)
  // An answer marked `isError` shows only the first of its errors, without sections or pay button.
  // The spinner's layer starts 48px below the safe area, which leaves the top strip with the bar
  // uncovered.
  return (
    <main className="relative isolate flex size-full flex-col bg-white">
      <PageBar title="Xác nhận thanh toán lại" showBottomBorder />
      {hasFailed && (
        <NothingFound
          image="img_chi1"
          title="Không lấy được thông tin mua hàng"
          message={`Thử lại ${genderTitle()} nhé.`}
          buttonText="Thử lại"
          onPressed={() => void bloc.load()}
        />
      )}
      {repayment?.isError && <RepaymentError error={repayment.errors[0]} />}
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
            <WideButton label="Thanh toán" onTap={() => void bloc.pay()} />
          </footer>
        </>
      )}
      {isBusy && (
        <div className="absolute inset-x-0 top-[calc(48px+env(safe-area-inset-top))] bottom-0">
          <CentredSpinner />
        </div>
      )}
    </main>
  )
}
