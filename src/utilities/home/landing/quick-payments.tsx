/*
 * Draws the payments as a strip of cards, or three shimmering ones while the list is undefined. An
 * empty list leaves the strip empty, so it is for the caller to drop the section then. Each card
 * asks `isForPhone` once and picks both its head and its goods by the answer, so the two halves
 * can't disagree. Both kinds of goods end in the same name and amount lines.
 */
import type { ReactNode } from 'react'
import { ShimmerContainer } from '@/common/ui/kit/loading-indicators'
import { ImageEx } from '@/common/ui/media/image-ex'
import { BouncingButton } from '@/common/ui/motion/bouncing-button'
import { ScrollStrip } from '@/common/ui/scroll/scroll-strip'
import { formatCurrencyD } from '@/platform/format/money'
import { router } from '@/platform/navigation/router'
import { isForPhone, priceOf, type QuickPayment } from './quick-payments-api'

/** What the buyer has paid before, each to be paid again with a tap; placeholders until it has come. */
export const QuickPayments = ({ payments }: { payments: readonly QuickPayment[] | undefined }) => (
  <section className="pt-12" aria-busy={!payments}>
    <ScrollStrip label="Thanh toán nhanh" className="flex h-121 gap-4 px-8 pb-4">
      {payments
        ? payments.map((payment, place) => (
            // biome-ignore lint/suspicious/noArrayIndexKey: payments have no ids and come once
            <Card key={place} payment={payment} />
          ))
        : [0, 1, 2].map((place) => (
            <li key={place} className={cardLook}>
              <ShimmerContainer className="m-12 h-14 w-1/2 rounded-4" />
              <ShimmerContainer className="m-12 h-40 rounded-4" />
            </li>
          ))}
    </ScrollStrip>
  </section>
)

/**
 * Placeholders wear it as well, so real cards take over their exact width. On a screen 375px wide
 * a card measures 275px, which lets the next one show at the edge. It may stand below its first
 * use because it is read only when rendering.
 */
const cardLook = 'w-[calc(100vw-100px)] shrink-0 rounded-8 bg-white shadow-[0_2px_6px_#00000033]'

function Card({ payment }: { payment: QuickPayment }) {
  const { deepLink, btnLabel } = payment
  const isPhone = isForPhone(payment)
  return (
    <li className={cardLook}>
      <BouncingButton
        scaleFactor={0.9}
        onPressed={() => void router.show(deepLink ?? '')}
        className="flex size-full flex-col text-left text-14 text-utility-ink"
      >
        <span className="flex h-37 w-full items-center gap-6 px-12 pt-12 pb-7">
          {isPhone ? <PhoneHead {...payment} /> : <BillHead {...payment} />}
        </span>
        <span className="mt-4 flex w-full grow items-center border-line border-t">
          <span className="flex min-w-0 grow flex-col gap-8 overflow-hidden pl-12">
            {isPhone ? <PhoneGoods {...payment} /> : <BillGoods {...payment} />}
          </span>
          <span className="mx-12 flex h-32 w-82 shrink-0 items-center justify-center rounded-4 bg-brand font-bold text-12 text-white">
            {btnLabel}
          </span>
        </span>
      </BouncingButton>
    </li>
  )
}

/**
 * Only a 'topup' shows its number. For a 'scratch-card' the expression is false, which React draws
 * as nothing, while the growing span still fills the row.
 */
const PhoneHead = ({ supplierIcon, promotion, category, phoneNumber }: QuickPayment) => (
  <>
    <ImageEx url={supplierIcon} className="h-18" />
    {promotion && (
      <span className="rounded-full bg-[#eaf6ee] px-8 py-4 text-11 text-[#449460]">{promotion}</span>
    )}
    <span className="grow truncate text-right font-bold">{category === 'topup' && phoneNumber}</span>
  </>
)

const BillHead = ({ title, customerId }: QuickPayment) => (
  <>
    <span className="grow truncate font-bold">{title}</span>
    <span>{customerId}</span>
  </>
)

function PhoneGoods(payment: QuickPayment) {
  // With a total of 100000 and a discount of 95000, `price` is 95000 and `before` is 100000,
  // struck through. Without a discount, or with one equal to the total, `before` stays undefined
  // and one amount is shown.
  const { price, before } = priceOf(payment)
  return (
    <Goods name={payment.title} price={price}>
      {before !== undefined && <s className="font-normal text-12 text-muted">{formatCurrencyD(before)}</s>}
    </Goods>
  )
}

/**
 * A bill shows its total as it stands, without going through `priceOf`; a missing total counts as
 * 0.
 */
const BillGoods = ({ customerName, total = 0 }: QuickPayment) => <Goods name={customerName} price={total} />

/**
 * The children share the row of the amount, so an old price sits on its baseline and wraps below
 * it when space is short.
 */
const Goods = (props: { name: string | undefined; price: number; children?: ReactNode }) => (
  <>
    <span className="truncate">{props.name}</span>
    <span className="flex flex-wrap items-baseline gap-x-6 font-bold text-16">
      {formatCurrencyD(props.price)}
      {props.children}
    </span>
  </>
)
