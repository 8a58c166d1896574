/*
 * Lists an order's figures as rows of label and value, from strings that come ready in the result.
 * Row leaves out a line that lacks either, so the blocks here needn't test each field themselves.
 * The parts that aren't rows, such as the invoice, the transfer details and the failure message,
 * carry their own conditions. Changing the payment method is left to the caller through
 * onChangeMethod.
 */
import type { ReactNode } from 'react'
import { StatusIcon } from '@/common/ui/kit/status-icon'
import { HtmlView } from '@/common/ui/media/html-view'
import { ZVResourceImage } from '@/common/ui/media/zv-resource-image'
import type { CheckoutResultEntity } from '@/grocery/base/orders/checkout-result-entity'
import { nameWithCard } from '@/grocery/base/orders/payment-records'
import { TransferInfo } from '@/grocery/base/transfer/transfer-info'
import { copyWithNotice } from '@/grocery/base/ui/copy-with-notice'
import { GroceryPicture } from '@/grocery/base/ui/grocery-picture'
import { InvoiceRow } from './invoice-row'

interface PaymentSummaryProps {
  result: CheckoutResultEntity
  onChangeMethod: () => void
}

/** What was ordered, what it costs and how it is paid. */
export function PaymentSummary({ result, onChangeMethod }: PaymentSummaryProps) {
  // With isPaymentRefCode the order number is plain text; otherwise it is a button that copies it.
  const { orderPaymentInfo: info, isPaymentRefCode } = result
  // The last three are optional: an empty text or missing transfer data leaves its part out.
  const { valueOrderNumber, paymentMethodChangeText, metaData: transfer, paymentMessageFail } = info
  // This one string is both shown and tested by Row. If it is empty, the logo goes with the row,
  // while the button for changing the method stands outside the row and stays.
  const method = nameWithCard(info.namePaymentMethod, info.cardPaymentMethod)
  // The method's row and its change button share one div, so that the section's gap doesn't part
  // them.
  return (
    <section className="flex flex-col gap-12 p-16">
      {info.invoice.value && <InvoiceRow invoice={info.invoice} />}
      <Row label={info.labelOrderNumber} value={valueOrderNumber}>
        {isPaymentRefCode ? (
          <strong>{valueOrderNumber}</strong>
        ) : (
          <button
            type="button"
            className="relative flex items-center gap-6 font-bold after:absolute after:-inset-12"
            onClick={() => void copyWithNotice(valueOrderNumber)}
          >
            <ZVResourceImage image="icon16_copy" alt="Sao chép" width={16} height={16} />
            {valueOrderNumber}
          </button>
        )}
      </Row>
      <Row label={info.labelPackage} value={info.valuePackage}>
        <strong className="block truncate">{info.valuePackage}</strong>
      </Row>
      <Row label={info.labelNumberDeliveries} value={info.valueNumberDeliveries} />
      <Row label={info.labelGlimro} value={info.valueGlimro}>
        <span className="flex items-center gap-4 font-bold text-info">
          <ZVResourceImage image="icon16_Glimro" width={16} height={16} />
          {info.valueGlimro}
        </span>
      </Row>
      <Row label={info.labelDeliveryFee} value={info.valueDeliveryFee} />
      <Row label={info.labelGrandTotal} value={info.valueGrandTotal}>
        <strong className="text-16 text-brand">{info.valueGrandTotal}</strong>
      </Row>
      <div>
        <Row label={info.labelPaymentMethod} value={method}>
          <span className="flex items-center gap-4 font-bold">
            {info.logoPaymentMethod && (
              <GroceryPicture
                url={info.logoPaymentMethod}
                alt=""
                width={24}
                height={24}
                fit="contain"
                className="shrink-0"
              />
            )}
            {method}
          </span>
        </Row>
        {paymentMethodChangeText && (
          <button type="button" onClick={onChangeMethod} className="-mb-8 ml-auto block py-8 text-info">
            {paymentMethodChangeText}
          </button>
        )}
      </div>
      {transfer && <TransferInfo transfer={transfer} />}
      {paymentMessageFail && (
        <div role="status" className="flex gap-12 rounded-8 bg-warning-tint p-16">
          <StatusIcon status="warning" />
          <HtmlView html={paymentMessageFail} className="min-w-0 text-body" />
        </div>
      )}
    </section>
  )
}

/**
 * The value decides whether the row appears, even where children draw it in another way. Without
 * children the value itself is shown.
 */
interface RowProps {
  label: string
  /**
   * Only the empty string hides the row: a fee of '' leaves no line, while '0' is still shown, as
   * the test compares with '' and not for truthiness.
   */
  value: string
  /** A look of its own for the value. */
  children?: ReactNode
}

/** Nothing unless there is both a label and a value. */
const Row = ({ label, value, children = value }: RowProps) =>
  label !== '' &&
  value !== '' && (
    <div className="flex items-center justify-between gap-12">
      <span className="shrink-0 text-body">{label}</span>
      <span className="min-w-0 text-right">{children}</span>
    </div>
  )
