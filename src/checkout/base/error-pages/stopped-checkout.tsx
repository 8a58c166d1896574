import { useEffect } from 'react'
import { trackingFirebaseEvent } from '@/common/tracking/tracking-manager'
import { HtmlView } from '@/common/ui/media/html-view'
import { useBackHandler } from '@/platform/navigation/use-route'
import { isStopping } from '../checkout-error'
import type { ArgumentsOf } from '../checkout-pages'
import { ErrorPage } from './error-page'

export default function StoppedCheckout({ code, message }: ArgumentsOf<'stoppedCheckout'>) {
  useBackHandler(() => true)
  useEffect(() => trackingFirebaseEvent('checkout_fail', { reason: message }), [message])
  const title = isStopping({ code }) ? 'Có lỗi xảy ra' : 'Thanh toán không thành công'
  return (
    <ErrorPage title={title} heading={title}>
      <HtmlView html={message} />
    </ErrorPage>
  )
}
