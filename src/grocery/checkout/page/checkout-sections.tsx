/*
 * Lays out the body of the checkout as a column of sections, drawn from the server's `info`. Data
 * comes down as props, while the section error is read from the `CheckoutBloc` that the enclosing
 * page provides. Closing that error or editing the customer note goes back through the same bloc.
 * Whether `info` describes a package decides between two product sections and also whether points
 * can be shown.
 */
import { useState } from 'react'
import { SmallButton } from '@/common/ui/kit/buttons'
import { hexToColor } from '@/common/ui/kit/hex-to-color'
import { StatusIcon } from '@/common/ui/kit/status-icon'
import { HtmlView } from '@/common/ui/media/html-view'
import type { GlimroInfo } from '@/grocery/base/glimro/glimro-info'
import type { CheckoutInfoEntity } from '@/grocery/base/orders/checkout-info-entity'
import type { HeaderInfoEntity } from '@/grocery/base/orders/delivery-records'
import { CustomerNoteRow } from '@/grocery/base/receiver/customer-note-row'
import { GroceryPicture } from '@/grocery/base/ui/grocery-picture'
import { useProvided } from '@/platform/state/provide'
import { useBloc } from '@/platform/state/use-bloc'
import { CheckoutBloc } from './checkout-bloc'
import { OrderSection } from './order/order-section'
import { PackageSection } from './order/package-section'
import { PaymentSection } from './payment/payment-section'
import { CheckoutGlimroSection } from './points/checkout-glimro-section'
import { SectionMessage } from './shipment/section-message'
import { ShipmentSection } from './shipment/shipment-section'
import { TotalSection } from './total-section'

interface CheckoutSectionsProps {
  info: CheckoutInfoEntity
  isForPackages: boolean
}

/**
 * Needs a `CheckoutBloc` provided further up. `isForPackages` only reaches the payment section;
 * the choice of sections here follows `info.isPackage`, so the two flags are not interchangeable.
 */
export function CheckoutSections({ info, isForPackages }: CheckoutSectionsProps) {
  const checkout = useProvided(CheckoutBloc)
  // The error lives in the bloc's state and not in `info`, so closing the message can clear it by
  // a plain state change without asking the server again.
  const sectionError = useBloc(checkout, { select: (state) => state.sectionError })
  // `isPackage` is used twice below: it picks the package section over the order section, and it
  // keeps the points section away even when there are points. For an order, a `glimroMax` above 0
  // is enough to show that section, and so is either of the two texts when the maximum is 0.
  const { headerInfo, isPackage, glimroInfoEntity: glimro } = info
  return (
    <div data-guidance="start" className="flex flex-col gap-8">
      <div>
        <SupportFreeShipD2D hint={info.messageHint ?? ''} />
        {headerInfo && (headerInfo.title || headerInfo.message) && <HeaderInfo {...headerInfo} />}
        <ShipmentSection info={info} />
        {sectionError?.message && (
          <SectionMessage error={sectionError} onClose={() => checkout.change({ sectionError: undefined })} />
        )}
        {info.customerNote && (
          <div data-guidance="note">
            <CustomerNoteRow
              customerNote={info.customerNote}
              onChanged={(note) => void checkout.addNote(note)}
            />
          </div>
        )}
        {isPackage ? <PackageSection info={info} /> : <OrderSection info={info} />}
      </div>
      <PaymentSection info={info} isForPackages={isForPackages} />
      {glimro && hasGlimro(glimro) && !isPackage && <CheckoutGlimroSection glimro={glimro} />}
      <TotalSection info={info} />
    </div>
  )
}

/** How the delivery becomes cheaper. Once closed, it is gone for this checkout. */
export function SupportFreeShipD2D({ hint }: { hint: string }) {
  // Held in the component, so a newer hint from a later answer stays hidden too while this
  // instance is mounted. Mounting it afresh shows the hint again.
  const [isClosed, setIsClosed] = useState(false)
  if (isClosed || hint === '') return null
  return (
    <div className="bg-[#fafafa] p-16">
      <div className="flex gap-12 rounded-8 bg-[#f1f3f9] p-12">
        <StatusIcon status="information" />
        <div className="flex min-w-0 flex-col items-start gap-8">
          <HtmlView html={hint} />
          <SmallButton style="Secondary" label="Đã hiểu" onTap={() => setIsClosed(true)} />
        </div>
      </div>
    </div>
  )
}

/**
 * Icon, title and message are each left out when missing. The caller checks that there is a title
 * or a message, since otherwise an empty coloured box would remain. The title is plain text, while
 * the message is rendered as HTML.
 */
export const HeaderInfo = ({ title, message, iconUrl, backgroundColor }: HeaderInfoEntity) => (
  <div className="bg-white px-8 pt-8">
    <div className="flex gap-12 rounded-8 p-12" style={{ background: hexToColor(backgroundColor) }}>
      {iconUrl && (
        <GroceryPicture url={iconUrl} alt="" width={16} height={16} fit="contain" className="shrink-0" />
      )}
      <div className="flex min-w-0 flex-col gap-8">
        {title && <h2 className="font-bold">{title}</h2>}
        {message && <HtmlView html={message} />}
      </div>
    </div>
  </div>
)

/** Whether the server told anything of points. */
const hasGlimro = ({ glimroMax, glimroUseString, messageHideUseGlimro }: GlimroInfo): boolean =>
  glimroMax > 0 || glimroUseString !== '' || messageHideUseGlimro !== ''
