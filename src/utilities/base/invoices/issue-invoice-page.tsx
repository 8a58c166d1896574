/*
 * Asks for the company and address of an invoice and sends them with the category and id of the
 * order. A table describes the fields, and the page draws and checks them from it. Sending goes
 * through the check, then the request; success closes the page with true, while a failure shows a
 * toast and keeps the page and its texts for another try.
 */
import { useRef, useState } from 'react'
import { BackButton } from '@/common/ui/frame/back-button'
import { BannerPage } from '@/common/ui/frame/banner-page'
import { TextField } from '@/common/ui/input/text-field'
import { emailValidator } from '@/common/ui/input/validators'
import { BottomButton } from '@/common/ui/kit/bottom-button'
import { Scroller } from '@/common/ui/scroll/scroller'
import { withSpinner } from '@/common/ui/state/with-spinner'
import { showToast } from '@/common/ui/toast/show-toast'
import { rootNavigator } from '@/platform/navigation/navigator'
import { hideKeyboard, useClose, useRoute } from '@/platform/navigation/use-route'
import { useOneAtATime } from '@/platform/state/use-one-at-a-time'
import { checkForm } from '../check-form'
import { requestInvoice } from './issue-invoice-api'

/** The buyer tells whom the invoice of a paid order is for. */
export default function IssueInvoicePage(order: { category: string; serviceId: string }) {
  const form = useRef<HTMLFormElement>(null)
  const route = useRoute()
  const close = useClose<boolean>()
  // The keys are the names in the field table and also those of the request, so the texts can be
  // spread into it unchanged.
  const [texts, setTexts] = useState({ taxCode: '', name: '', address: '', email: '' })

  const send = useOneAtATime(async () => {
    // Stops before any request while a field has a fault.
    if (!checkForm(form.current)) return
    hideKeyboard()
    const { category, serviceId } = order
    const answer = await withSpinner(requestInvoice({ category, serviceId, ...texts }))
    if (answer.ok) return close(true)
    // The buyer may have left during the request; the toast would then appear over some other
    // page.
    if (!rootNavigator.isOpen(route)) return
    const { failure } = answer
    // The server's own words are used only for a refusal that came with an answer, such as "Đã quá
    // 24h". Other failures, and a refusal with an empty message, get the general text below.
    const reason = failure.kind === 'refused' && failure.answer !== undefined ? failure.message : ''
    showToast(reason || 'Có lỗi xảy ra, vui lòng thử lại', { status: 'error' })
  })

  return (
    <BannerPage title="Yêu cầu xuất hoá đơn" leading={<BackButton />} isLeftTitle>
      <div className="flex size-full flex-col bg-white">
        <Scroller className="min-h-0 grow">
          <form
            ref={form}
            noValidate
            onSubmit={(event) => event.preventDefault()}
            className="flex flex-col gap-16 p-16 text-14"
          >
            {fields.map(({ name, label, hint, isValid = () => true, ...look }) => (
              <TextField
                key={name}
                {...look}
                label={label}
                placeholder={hint}
                value={texts[name]}
                onChange={(text) => setTexts({ ...texts, [name]: text })}
                validate={(text) => {
                  // Emptiness comes first, so a field's own check only ever sees some text.
                  if (text === '') return 'Vui lòng nhập thông tin'
                  return isValid(text) ? undefined : 'Vui lòng nhập đúng thông tin'
                }}
              />
            ))}
          </form>
        </Scroller>
        <BottomButton label="Gửi ngay" onTap={() => send()} />
      </div>
    </BannerPage>
  )
}

/**
 * One row of the form. Whatever isn't picked out by name when the fields are drawn, here the input
 * mode, goes straight to the text field.
 */
interface Entry {
  name: 'taxCode' | 'name' | 'address' | 'email'
  label: string
  hint: string
  /**
   * If absent, any text that isn't empty will do.
   */
  isValid?: (text: string) => boolean
  inputMode?: 'numeric' | 'email'
}

const fields: readonly Entry[] = [
  {
    name: 'taxCode',
    label: 'Mã số thuế',
    hint: 'Nhập mã số thuế',
    // Digits only, from start to end: "0101" passes, "01-01" doesn't. The length is left open.
    isValid: (text) => /^\d+$/.test(text),
    inputMode: 'numeric',
  },
  { name: 'name', label: 'Tên cá nhân/công ty', hint: 'Nhập tên cá nhân/công ty' },
  { name: 'address', label: 'Địa chỉ', hint: 'Nhập địa chỉ' },
  {
    name: 'email',
    label: 'Email nhận hóa đơn',
    hint: 'Nhập email nhận hóa đơn',
    isValid: emailValidator,
    inputMode: 'email',
  },
]
