import { useEffect } from 'react'
import { trackingEvent, trackingFirebaseEvent } from '@/common/tracking/tracking-manager'
import type { ArgumentsOf } from '../checkout-pages'
import { checkout } from '../checkout-session'
import { ErrorPage } from './error-page'

export default function UnreachableCheckout({
  reason,
  details,
  onRetry,
}: ArgumentsOf<'unreachableCheckout'>) {
  useEffect(() => {
    const { shopId, itemHash } = checkout.state.launch
    trackingFirebaseEvent('checkout_fail', { reason })
    trackingEvent({
      groupName: 'Fail_Group',
      sourceName: 'checkout failure',
      actionName: 'checkout_failed_999',
      label: [details, shopId, itemHash].join(' _ '),
    })
  }, [reason, details])
  return (
    <ErrorPage
      title="Có lỗi xảy ra"
      heading={reason}
      buttonClassName="border-info"
      action={
        onRetry && (
          <button
            type="button"
            onClick={onRetry}
            className="h-36 min-w-157 rounded-4 bg-primary px-12 text-14 text-white"
          >
            Thử lại
          </button>
        )
      }
    >
      {text}
    </ErrorPage>
  )
}

const text = `Do hệ thống gặp sự cố, bạn vui lòng thử lại. Rất xin lỗi vì sự bất tiện này. 

Bấm Quay về trang chủ để tiếp tục mua sắm.

Zorvo rất hân hạnh được phục vụ bạn!`
