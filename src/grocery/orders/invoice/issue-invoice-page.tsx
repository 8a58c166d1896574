/*
 * Loads an order's invoice form, lets the buyer fill it in and sends it. InvoiceCubit holds the
 * state and the typed values; the page draws a spinner, a retry or the form according to its kind.
 * Typing goes through updateField and returns as new fields, and sending goes through issue, whose
 * popup is shown before the page closes. A failed request leaves the page open with the values in
 * place.
 */
import { useEffect, useRef } from 'react'
import { HtmlView } from '@/common/ui/media/html-view'
import { useKeyboardInset } from '@/common/ui/popup/use-keyboard-inset'
import { Scroller } from '@/common/ui/scroll/scroller'
import { CentredSpinner, withSpinner } from '@/common/ui/state/with-spinner'
import { hasData } from '@/grocery/base/core/message-entity'
import { showConfirmDialog } from '@/grocery/base/dialogs/show-confirm-dialog'
import { goToUrl } from '@/grocery/base/links/go-to-url'
import { MainButton } from '@/grocery/base/ui/main-button'
import { LoadingFailed } from '@/grocery/base/ui/nothing-found'
import { PageBar } from '@/grocery/base/ui/page-bar'
import { ServerMessage } from '@/grocery/base/ui/server-message'
import { showSnackBar } from '@/grocery/base/ui/show-snack-bar'
import { hideKeyboard, useClose } from '@/platform/navigation/use-route'
import { useBloc, useOwnBloc } from '@/platform/state/use-bloc'
import { InvoiceCubit, isValid } from './invoice-cubit'
import type { IssueInvoiceArguments } from './issue-invoice-arguments'
import { IssueInvoiceField } from './issue-invoice-field'

/** Lets the buyer ask for an order's VAT invoice. */
export default function IssueInvoicePage({ orderNumber }: IssueInvoiceArguments) {
  const cubit = useOwnBloc(() => new InvoiceCubit(orderNumber))
  const state = useBloc(cubit)
  // The void keeps the promise from being returned to React, which takes an effect's result for
  // its cleanup. A retry calls the same load, which first goes back to the spinner.
  useEffect(() => void cubit.load(), [cubit])
  const page = useRef<HTMLElement>(null)
  useKeyboardInset(page, true)
  return (
    <main ref={page} className="flex size-full flex-col bg-white pb-(--keyboard)">
      <PageBar title="Yêu cầu hoá đơn điện tử" showBottomBorder />
      {state.kind === 'loading' && <CentredSpinner />}
      {state.kind === 'failed' && <LoadingFailed onRetry={() => void cubit.load()} />}
      {state.kind === 'loaded' && <InvoiceForm cubit={cubit} {...state} />}
    </main>
  )
}

/**
 * Takes the loaded state alone from the union, so the form can't be drawn without an invoice and
 * its fields.
 */
type InvoiceFormProps = { cubit: InvoiceCubit } & Extract<InvoiceCubit['state'], { kind: 'loaded' }>

function InvoiceForm({ cubit, invoice: { message, note, editable }, fields }: InvoiceFormProps) {
  const close = useClose()
  const send = async () => {
    hideKeyboard()
    const popup = await withSpinner(cubit.issue(), { isShowBackground: true })
    // The cubit gives undefined for every failure, so there is a single message for them all, and
    // the form stays ready to be sent again.
    if (!popup)
      return showSnackBar({
        type: 'error',
        message: 'Có lỗi xảy ra vui lòng thử lại sau',
        bottomPadding: 60,
      })
    // The button's text and type go to the dialog under other names; the image, title and
    // description are passed on unchanged.
    const { button, ...texts } = popup
    await showConfirmDialog({ ...texts, buttonText: button.text, isPrimary: button.type === 'primary' })
    // Waits for the dialog, so the buyer has seen the answer before the page goes.
    close()
  }
  // The button asks isValid and not isWrong, because an untouched empty form marks nothing as
  // wrong: with the pattern ^\d{3}$ and no value there is no error, but sending is disabled. A
  // form without fields can be sent, as every is true for an empty list. An invoice that isn't
  // editable shows its fields read-only and has no button.
  return (
    <>
      <Scroller className="min-h-0 grow">
        <div className="flex flex-col gap-16 p-16">
          {hasData(message) && <ServerMessage message={message} />}
          {fields.map((field, index) => (
            <IssueInvoiceField
              // biome-ignore lint/suspicious/noArrayIndexKey: two fields may share a name, and their order stays
              key={index}
              field={field}
              isLast={index === fields.length - 1}
              isReadOnly={!editable}
              onChange={(value) => cubit.updateField(index, value)}
            />
          ))}
          <HtmlView
            html={note}
            onLinkTap={(link) => void goToUrl(link)}
            className="text-body [&_ul]:list-disc [&_ul]:pl-16"
          />
        </div>
      </Scroller>
      {editable && (
        <footer className="shrink-0 border-t border-line px-16 pt-8 pb-[calc(8px+env(safe-area-inset-bottom))]">
          <MainButton text="Gửi yêu cầu" isEnabled={fields.every(isValid)} onPressed={() => void send()} />
        </footer>
      )}
    </>
  )
}
