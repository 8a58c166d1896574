/*
 * Leads a customer from choosing a provider and typing a code to a found bill and its payment. One
 * BillForm holds what the cards share: they read it through useBloc and change it through its
 * methods, and the tab redraws from the same state. The bottom button looks up the bill while
 * nothing is found and pays once the form has an order. Notices and short warnings come out of the
 * form as signals, which this tab turns into dialogs and toasts.
 */
import { useEffect } from 'react'
import { SuggestBanner } from '@/common/help/suggest-banner'
import { PreferentialList } from '@/common/redeem/preferential-list'
import { checkAndDo } from '@/common/session/check-and-do'
import { useTirselUser } from '@/common/session/use-tirsel-user'
import { AnimatedSize } from '@/common/ui/kit/animated-size'
import { BottomButton } from '@/common/ui/kit/bottom-button'
import { ShimmerContainer } from '@/common/ui/kit/loading-indicators'
import { StatusIcon } from '@/common/ui/kit/status-icon'
import { MessageSectionWarning } from '@/common/ui/kit/warning-messages'
import { ErrorLoadingPage } from '@/common/ui/state/error-loading-page'
import { showToast } from '@/common/ui/toast/show-toast'
import { hideKeyboard } from '@/platform/navigation/use-route'
import { useBloc, useOwnBloc, useSignal } from '@/platform/state/use-bloc'
import { useOneAtATime } from '@/platform/state/use-one-at-a-time'
import type { TabProps } from '../../base/frame/services'
import { isLoan } from '../bill-kind'
import { payBill } from '../order/pay-bill'
import { tellBill } from '../tell-bill'
import { trackBillPage } from '../track-bills'
import { BillCard } from './bill-card'
import { BillForm } from './bill-form'
import { CodeCard } from './code-card'
import { LoanPartCard } from './loan-part-card'
import { PackageCard } from './package-card'
import { ProviderCard } from './provider-card'

/** Finds what a customer of a provider has to pay, and pays it. */
export function BillTab({ category, link, isCurrent }: TabProps) {
  const { id: kind = '' } = category
  const form = useOwnBloc(() => new BillForm(category, link))
  const { status, provider, found } = useBloc(form)
  const { userStatus } = useTirselUser()
  // `void` drops the promise, because React would take whatever an effect returns for its cleanup
  // function.
  useEffect(() => void form.load(), [form])
  // The address is compared as text, so a new link object with the same address doesn't track the
  // page again.
  const { href } = link
  useEffect(() => {
    if (isCurrent) trackBillPage(kind, new URL(href))
  }, [isCurrent, kind, href])
  // The spread comes after the default title, so a notice with its own title keeps it.
  useSignal(form.ordered, (notice) => void tellBill({ title: 'Thông báo', ...notice }))
  useSignal(form.told, (words) => showToast(words, { status: 'warning' }))

  const pay = useOneAtATime(payBill)
  const goOn = () => {
    hideKeyboard()
    if (!form.isFilledIn()) return
    void checkAndDo(() => {
      // Read from the form when the callback runs, not from the render in which the button was
      // tapped, so that an order changed in between is the one that gets paid.
      const { order } = form
      // Something found that has no order leads to neither step, which agrees with the button
      // losing its `onTap` below in that same case.
      if (order) pay(order)
      else if (!form.state.found) void form.check()
    }, kind)
  }

  if (status === 'loading') return <Loading />
  // Whatever is neither loading nor loaded counts as a failure, and a retry goes through the same
  // `load` as the first attempt.
  if (status !== 'loaded') {
    return (
      <div className="flex min-h-360 grow flex-col justify-center bg-white">
        <ErrorLoadingPage onRetry={() => void form.load()} />
      </div>
    )
  }
  // Being prepaid is tested before being a loan, so a prepaid answer shows packages whatever its
  // kind. Without a bill the same place holds the provider's warning, if there is one. 'NotLinked'
  // asks for verification whether or not a bill is found.
  return (
    <>
      <div className="grow py-8">
        <div className="flex flex-col gap-8 pb-8">
          <ProviderCard form={form} isCurrent={isCurrent} />
          <CodeCard form={form} />
        </div>
        <AnimatedSize duration={200} easing="ease-in-out">
          <div className="*:mb-8">
            {found ? (
              <>
                <BillCard kind={kind} found={found} />
                {found.isPrepaid ? <PackageCard form={form} /> : isLoan(kind) && <LoanPartCard form={form} />}
              </>
            ) : (
              provider?.warning && (
                <MessageSectionWarning
                  title={provider.warning.title}
                  message={provider.warning.content.join('\n')}
                  backgroundColor="var(--color-info-tint)"
                  icon={<StatusIcon status="information" />}
                />
              )
            )}
          </div>
        </AnimatedSize>
        <div className="flex flex-col gap-8">
          <PreferentialList category={kind} className="bg-white pb-8" />
          <SuggestBanner category={kind} position="category" />
        </div>
      </div>
      <div className="sticky bottom-0 z-1">
        <BottomButton
          label={
            found && userStatus === 'Linked'
              ? 'Tiếp tục'
              : userStatus === 'NotLinked'
                ? 'Xác thực để tiếp tục'
                : 'Kiểm tra hoá đơn'
          }
          onTap={found && !form.order ? undefined : goOn}
        />
      </div>
    </>
  )
}

/**
 * The four blocks never change their order, so their place serves as the key.
 */
const Loading = () => (
  <div className="flex flex-col gap-8 py-8" aria-busy="true">
    {[0, 1, 2, 3].map((place) => (
      <div key={place} className="flex flex-col gap-12 bg-white p-16">
        <ShimmerContainer className="h-16 w-120 rounded-8" />
        <ShimmerContainer className="h-40 rounded-8" />
      </div>
    ))}
  </div>
)
