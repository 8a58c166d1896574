import type { ReactNode } from 'react'
import { SuggestBanner } from '@/common/help/suggest-banner'
import { ActionArrow } from '@/common/ui/kit/action-arrow'
import { CircularLoading } from '@/common/ui/kit/circular-loading'
import { hexToColor } from '@/common/ui/kit/hex-to-color'
import { type Status, StatusIcon } from '@/common/ui/kit/status-icon'
import { TitleContentRow } from '@/common/ui/kit/title-content-row'
import { BasicHtml } from '@/common/ui/media/basic-html'
import { ImageEx } from '@/common/ui/media/image-ex'
import { launchUrl } from '@/platform/device/launch-url'
import { localTimeText } from '@/platform/format/date-texts'
import { DateTime } from '@/platform/format/date-time'
import { formatCurrencyD } from '@/platform/format/money'
import { factsOf, type Service } from '../../frame/services'
import { SupportRow } from '../../help/support-row'
import type { OrderDetail, OrderStep } from '../../orders/order-detail'
import type { PaidOrder } from '../paid-order'
import { codeUnderway } from './code-underway'

interface ResultBodyProps {
  paid: PaidOrder
  order: OrderDetail
  service: Service | undefined
  /** Stands for the order's title until it is decided. */
  waiting: ReactNode
  onLink: (link: string) => void
}

export function ResultBody({ paid, order, service, waiting, onLink }: ResultBodyProps) {
  const { categoryId } = paid
  const { status, steps, message, deeplinkOrderDetail, redirectLink, phoneSupport = '' } = order
  const isGood = status === 'success'
  const { ResultInfo, SupportInfo } = service ?? {}
  const underway = codeUnderway(order, categoryId)
  const link = deeplinkOrderDetail || redirectLink
  return (
    <div className="flex flex-col gap-7 pb-8">
      <div className="bg-white pt-[env(safe-area-inset-top)]">
        <ImageEx url={order.background?.wap ?? ''} fit="cover" className="mb-12 w-full" />
        {status === 'inprogress' ? waiting : <Heading paid={paid} order={order} />}
      </div>
      {steps.length > 0 && <Steps steps={steps} />}
      {underway && (
        <div role="status" className="flex flex-col items-center gap-7 bg-white py-15 text-14 text-muted">
          {underway}
          <CircularLoading size={20} />
        </div>
      )}
      {isGood && message && factsOf(categoryId)?.hasMessage && (
        <BasicHtml
          data={message}
          className="bg-white p-16 text-center text-16 text-utility-ink"
          linkClassName="text-info"
          onLinkTap={onLink}
        />
      )}
      {ResultInfo && <ResultInfo order={order} />}
      {link && (
        <TitleContentRow
          items={[{ title: 'Chi tiết giao dịch', content: 'Xem chi tiết' }]}
          icon={<ActionArrow size={18} color="var(--color-info)" />}
          onTap={() => onLink(link)}
        />
      )}
      {isGood && SupportInfo ? (
        <SupportInfo order={order} />
      ) : (
        <TitleContentRow
          items={[{ title: 'Bạn cần hỗ trợ từ Zorvo', content: phoneSupport }]}
          onTap={() => void launchUrl(`tel:${phoneSupport}`)}
        />
      )}
      <SupportRow
        order={{
          categoryId: order.category ?? categoryId,
          categoryName: order.categoryName,
          productName: order.providerName,
          dateOrder: localTimeText(DateTime.parse(order.createdAt)),
          amount: formatCurrencyD(order.totalAmount),
          status,
          colorStatus: order.background?.color,
          bgColorStatus: order.background?.wap,
          orderId: order.id,
          paymentId: order.paymentId,
          serviceId: order.serviceId,
        }}
      />
      <SuggestBanner category={order.category ?? ''} position="checkout" />
    </div>
  )
}

function Heading({ paid, order }: { paid: PaidOrder; order: OrderDetail }) {
  const { title, status, categoryName, totalAmount } = order
  const isGood = status === 'success'
  return (
    <div className="flex flex-col gap-12 px-16 pb-16 text-14 text-utility-ink">
      <h1 className="text-center font-medium text-16">{title}</h1>
      <p className="text-center">
        {isGood ? 'Cảm ơn bạn đã mua hàng tại Zorvo.' : paid.walletResult?.message}
      </p>
      {isGood && factsOf(paid.categoryId)?.hasInvoiceHint && (
        <p className="text-center">
          Zorvo chỉ tiếp nhận yêu cầu Xuất hóa đơn trong vòng 24h, vui lòng vào <b>chi tiết giao dịch</b> để
          thực hiện yêu cầu bạn nhé.
        </p>
      )}
      <p className="flex justify-between pt-4">
        Dịch vụ <b>{categoryName}</b>
      </p>
      <p className="flex items-center justify-between">
        Tổng thanh toán <b className="text-16 text-brand">{formatCurrencyD(totalAmount)}</b>
      </p>
    </div>
  )
}

/** The way from payment to delivery, from top to bottom. */
const Steps = ({ steps }: { steps: readonly OrderStep[] }) => (
  <ol className="bg-white px-16 py-10 text-14 text-utility-ink">
    {steps.map(({ title, color, status }, place) => {
      const tint = color ? hexToColor(color) : undefined
      const rail = (isHidden: boolean) => (
        <span className="w-1 grow" style={{ background: isHidden ? undefined : tint }} />
      )
      return (
        <li key={title} className="flex gap-10">
          <span className="flex flex-col items-center">
            {rail(place === 0)}
            <StatusIcon
              size={10}
              status={stepStatuses.get(status) ?? 'success'}
              color={tint ?? 'var(--color-warning)'}
            />
            {rail(place === steps.length - 1)}
          </span>
          <span className="py-5" style={{ color: tint }}>
            {title}
          </span>
        </li>
      )
    })}
  </ol>
)

const stepStatuses = new Map<string, Status>([
  ['inprogress', 'waiting'],
  ['fail', 'error'],
  ['failed', 'error'],
])
