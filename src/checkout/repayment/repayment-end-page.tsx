/*
 * Tells the buyer why an order can't be paid again, with a picture and a message, and offers the
 * ways on. The error's code chooses the picture and the status that is tracked; its message and
 * actions fill the rest. The view is tracked once, when the page opens.
 */
import { useEffect } from 'react'
import { leaveFor, leaveForHome } from '@/checkout/base/checkout-channel'
import type { ArgumentsOf } from '@/checkout/base/checkout-pages'
import { trackOrderPage } from '@/checkout/base/order-tracking'
import { WideButton } from '@/common/ui/kit/buttons'
import { HtmlView } from '@/common/ui/media/html-view'
import { ImageEx } from '@/common/ui/media/image-ex'
import { useBackHandler } from '@/platform/navigation/use-route'

/** Why an order can't be paid again: it may be paid already. Only the buttons lead on. */
export default function RepaymentEndPage({ error, orderNumber, shopIds }: ArgumentsOf<'repaymentEnd'>) {
  useBackHandler(() => true)
  // Codes are strings, and so are the numeric keys of an object: '201' finds the entry 201. A code
  // without an entry, such as '500', falls back to `failed`.
  const { statusName, picture } = outcomes[error.code] ?? failed
  // biome-ignore lint/correctness/useExhaustiveDependencies: once, as the page opens
  useEffect(() => trackOrderPage({ statusName, action: 'view', orderNumber, shopIds }), [])
  // No action gives the button to the home page, one gives a single button, and two give both. Of
  // three or more only the first is shown, because the second needs a length of exactly 2.
  const [first, second] = error.actions
  return (
    <div className="flex size-full flex-col pt-[12.5dvh] text-16">
      <main className="min-h-0 grow overflow-y-auto">
        <ImageEx
          url={`banners/${picture}.png`}
          packageName="zv_resource"
          fit="fill"
          className="aspect-video w-full"
        />
        <HtmlView html={error.message} className="px-40 pt-24 text-center font-bold" />
      </main>
      <footer className="flex shrink-0 gap-8 p-16 pb-[max(16px,env(safe-area-inset-bottom))]">
        {first ? (
          <>
            <WideButton style="Secondary" label={first.label} onTap={() => leaveFor(first.action)} />
            {second && error.actions.length === 2 && (
              <WideButton label={second.label} onTap={() => leaveFor(second.action)} />
            )}
          </>
        ) : (
          <WideButton label="Tiếp tục mua sắm" onTap={leaveForHome} />
        )}
      </footer>
    </div>
  )
}

/**
 * Taken from the tracking function's own argument, so a status it doesn't know fails to compile in
 * the table below.
 */
type StatusName = Parameters<typeof trackOrderPage>[0]['statusName']

/**
 * `as const` keeps the status a literal; as a plain string it wouldn't fit `StatusName`.
 */
const failed = { statusName: 'fail', picture: 'thanh_toan_that_bai' } as const

/**
 * `Partial` makes a lookup possibly undefined, which keeps the fallback in the page visible to the
 * type checker.
 */
const outcomes: Partial<Record<string, { statusName: StatusName; picture: string }>> = {
  201: { statusName: 'success', picture: 'thanh_toan_thanh_cong' },
  404: { statusName: 'order_not_found', picture: 'khong_tim_thay_ket_qua' },
  400: { statusName: 'repayment_not_supported', picture: 'thanh_toan_that_bai' },
}
