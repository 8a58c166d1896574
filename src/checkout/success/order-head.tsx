import type { ReactNode } from 'react'
import { showLink } from '@/checkout/base/checkout-channel'
import { HtmlView } from '@/common/ui/media/html-view'
import { ImageEx } from '@/common/ui/media/image-ex'
import { GroupBuyBox } from './group-buy-box'
import type { OrderSummary } from './order-result-api'

/** What became of the order, its number, and how much is paid by what. */
export function OrderHead({ payment }: { payment: OrderSummary }) {
  const { title, message, picture, groupBuy } = payment
  // A group that is full or late has a message of its own.
  const isOpen = !groupBuy || (groupBuy.joined !== groupBuy.wanted && groupBuy.timeLeft > 0)
  return (
    <section className="pb-16">
      {picture && <ImageEx url={picture} fit="cover" className="h-210 w-full" />}
      <div className="flex flex-col gap-12 px-16 pt-16">
        <h1>
          <HtmlView html={title} className="text-center text-16 font-bold" />
        </h1>
        {isOpen && <HtmlView html={message} onLinkTap={showLink} className="text-center" />}
        {groupBuy && <GroupBuyBox {...groupBuy} />}
        <dl className="grid grid-cols-[auto_1fr] items-center gap-x-16 gap-y-12 [&_dd]:text-right">
          <Row label={payment.numberLabel}>
            <HtmlView html={payment.number} />
          </Row>
          <Row label={payment.methodLabel}>
            <Method {...payment} />
          </Row>
          <Row label={payment.totalLabel}>
            <HtmlView html={payment.total} />
          </Row>
        </dl>
      </div>
    </section>
  )
}

const Row = ({ label, children }: { label: string; children: ReactNode }) => (
  <>
    <dt>
      <HtmlView html={label} className="text-muted" />
    </dt>
    <dd>{children}</dd>
  </>
)

/** A logo stands in place of the method's name. */
const Method = ({ method, methodLogo, methodInfo }: OrderSummary) =>
  methodLogo ? (
    <span className="flex items-center justify-end gap-8">
      <ImageEx url={methodLogo} className="h-24" />
      {methodInfo && <HtmlView html={methodInfo} />}
    </span>
  ) : (
    <HtmlView html={method} />
  )
