/*
 * Collects the details of an invoice and closes with them, so that whoever opened the page gets
 * the finished invoice as its result. One state object holds every entry, and one list of names
 * decides which fields are shown, checked and handed back. The company's fields are always there,
 * while the contact and the note depend on the arguments. Ticking the receiver's box copies the
 * known receiver into that same state, where the texts can still be edited.
 */
import { type ReactNode, useEffect, useRef, useState } from 'react'
import { openArticleLink } from '@/common/help/zen-desk-screen'
import { getUsableConfig } from '@/common/payment/config-api'
import { BackButton } from '@/common/ui/frame/back-button'
import { BannerPage } from '@/common/ui/frame/banner-page'
import { CheckBox } from '@/common/ui/input/check-box'
import { TextField } from '@/common/ui/input/text-field'
import { emailValidator } from '@/common/ui/input/validators'
import { BottomButton } from '@/common/ui/kit/bottom-button'
import { Scroller } from '@/common/ui/scroll/scroller'
import { hideKeyboard, useClose } from '@/platform/navigation/use-route'
import { checkForm } from '../check-form'
import { Invoice } from '../orders/invoice'

/**
 * The contact fields that a service may pick from.
 */
type ContactField = 'contactName' | 'contactPhoneNumber' | 'contactEmail' | 'contactAddress'
/**
 * Without the one flag, what remains are the texts, so a single set of labels, faults and inputs
 * can serve them by name.
 */
type TextName = Exclude<keyof Invoice, 'sendInvoiceToReceiver'>

/** What a service wants to know for an invoice, beside the company. */
export interface InvoiceForm {
  /** The one that was entered before. */
  invoice?: Invoice
  title?: string
  note?: string
  /** Follows the note, and leads to the help centre's article on invoices unless it has an address. */
  link?: { text: string; address?: string }
  /**
   * Shown in the order given; without any, the whole block is left out, and the receiver's box
   * with it.
   */
  contact?: readonly ContactField[]
  hasNote?: boolean
  /** Who receives the goods: the contact can be taken from there. */
  receiver?: { name?: string | undefined; phoneNumber?: string | undefined; email?: string | undefined }
  receiverLabel?: string
}

export default function InvoiceFormPage({
  invoice,
  title = 'Vui lòng điền đầy đủ thông tin công ty để nhận hóa đơn GTGT',
  note = 'Hóa đơn điện tử sẽ được gửi về Email từ 3-7 ngày làm việc kể từ lúc giao dịch hoàn tất.',
  link = { text: 'Tìm hiểu thêm' },
  contact = [],
  hasNote = false,
  receiver = {},
  receiverLabel = 'Người nhận vé',
}: InvoiceForm) {
  const form = useRef<HTMLFormElement>(null)
  const close = useClose<Invoice>()
  // The earlier invoice only fills in the start. Edits stay in this page until it closes, so going
  // back leaves the caller's invoice untouched.
  const [entered, setEntered] = useState(invoice ?? Invoice.make({}))
  // The flag may be absent, which counts as unticked.
  const isForReceiver = entered.sendInvoiceToReceiver === true
  // Must name the same fields as the blocks below, since the finished invoice is built from this
  // list alone.
  const shown: readonly TextName[] = [...company, ...contact, ...(hasNote ? (['note'] as const) : [])]

  // Ticking with the receiver Mai, 0901234567 fills in both, and the email too. Unticking clears
  // the phone number and the email but leaves the name. The delivery address isn't touched either
  // way.
  const takeReceiver = (isChecked: boolean) =>
    setEntered({
      ...entered,
      sendInvoiceToReceiver: isChecked,
      // Another receiver may still have the same name.
      ...(isChecked && { contactName: receiver.name ?? '' }),
      contactEmail: isChecked ? (receiver.email ?? '') : '',
      contactPhoneNumber: isChecked ? (receiver.phoneNumber ?? '') : '',
    })
  const finish = () => {
    // The fields' own validators decide here; with a fault the page stays open and nothing is
    // returned.
    if (!checkForm(form.current)) return
    hideKeyboard()
    // Takes only the fields on show: a note from an earlier invoice is dropped if this service
    // doesn't ask for one.
    const texts = Object.fromEntries(shown.map((name) => [name, entered[name] ?? '']))
    close(Invoice.make({ ...texts, sendInvoiceToReceiver: isForReceiver }))
  }

  // Each edit replaces the state object with a copy that differs in one name, which keeps the flag
  // and the other texts.
  const fields = (names: readonly TextName[]) =>
    names.map((name) => (
      <TextField
        key={name}
        label={labels[name]}
        value={entered[name] ?? ''}
        onChange={(text) => setEntered({ ...entered, [name]: text })}
        validate={(text) => faultIn(name, text)}
        {...(name === 'contactPhoneNumber' && { inputMode: 'tel' })}
        {...(name === 'contactEmail' && { inputMode: 'email' })}
      />
    ))

  return (
    <BannerPage title="Thông tin hoá đơn" leading={<BackButton />} isLeftTitle>
      <div className="flex size-full flex-col">
        <Scroller className="min-h-0 grow">
          <form
            ref={form}
            noValidate
            onSubmit={(event) => event.preventDefault()}
            className="flex flex-col gap-8 py-8 text-14 text-utility-ink"
          >
            <header className="bg-white p-16">
              <h2 className="font-medium">{title}</h2>
              <p className="pt-8 text-12 text-utility-muted">
                {note} <NoteLink {...link} />
              </p>
            </header>
            <Block heading="Thông tin hóa đơn">{fields(company)}</Block>
            {contact.length > 0 && (
              <Block
                heading="Gửi thông tin hóa đơn cho"
                trailing={
                  <CheckBox isChecked={isForReceiver} onChange={takeReceiver}>
                    {receiverLabel}
                  </CheckBox>
                }
              >
                {fields(contact)}
              </Block>
            )}
            {hasNote && <Block heading="Ghi chú khác">{fields(['note'])}</Block>}
          </form>
        </Scroller>
        <BottomButton label="Hoàn tất" onTap={finish} />
      </div>
    </BannerPage>
  )
}

/**
 * Kept as a literal tuple, so that its names fit TextName; the order is that of the fields on the
 * page.
 */
const company = ['companyName', 'companyAddress', 'taxCode'] as const

/**
 * The Record type makes the compiler ask for a label as soon as a text is added to Invoice.
 */
const labels: Record<TextName, string> = {
  companyName: 'Tên công ty (*)',
  companyAddress: 'Địa chỉ công ty (*)',
  taxCode: 'Mã số thuế (*)',
  contactName: 'Họ tên (*)',
  contactPhoneNumber: 'Số điện thoại (*)',
  contactEmail: 'Email (*)',
  contactAddress: 'Địa chỉ nhận hóa đơn (*)',
  note: 'Nhập ghi chú',
}

/**
 * The note has no fault text, and this is what makes it optional: an empty note fails the check
 * below but yields undefined, which means valid.
 */
const faults: Record<TextName, string | undefined> = {
  companyName: 'Tên công ty không hợp lệ',
  companyAddress: 'Địa chỉ công ty không hợp lệ',
  taxCode: 'Mã số thuế không hợp lệ',
  contactName: 'Tên người nhận không hợp lệ',
  contactPhoneNumber: 'Số điện thoại không hợp lệ',
  contactEmail: 'Email không hợp lệ',
  contactAddress: 'Địa chỉ nhận hóa đơn không hợp lệ',
  note: undefined,
}

/**
 * Gives the text of the fault, or undefined for a good entry. A phone number must be exactly 10
 * characters long, so "0901234567" passes and "090123456" doesn't; the other texts, apart from the
 * email, need something besides spaces.
 */
function faultIn(name: TextName, text: string): string | undefined {
  if (name === 'contactEmail') return emailValidator(text) ? undefined : faults[name]
  const isGood = name === 'contactPhoneNumber' ? text.length === 10 : text.trim() !== ''
  return isGood ? undefined : faults[name]
}

interface BlockProps {
  heading: string
  trailing?: ReactNode
  children: ReactNode
}

/**
 * A titled white section; the trailing slot holds the receiver's box in the contact block.
 */
const Block = ({ heading, trailing, children }: BlockProps) => (
  <section className="bg-white">
    <div className="flex items-center justify-between border-line border-b px-16 py-12">
      <h3 className="font-bold">{heading}</h3>
      {trailing}
    </div>
    <div className="flex flex-col gap-16 p-16">{children}</div>
  </section>
)

/** Nothing while its address isn't known. */
function NoteLink({ text, address }: { text: string; address?: string }) {
  const [article, setArticle] = useState('')
  useEffect(() => {
    // The configuration is asked only when the caller gave no address.
    if (address === undefined) void getUsableConfig().then((config) => setArticle(config.exportInvoice ?? ''))
  }, [address])
  // An address from the caller wins over the configured article.
  const target = address ?? article
  return (
    target && (
      <button type="button" className="text-info" onClick={() => void openArticleLink(target)}>
        {text}
      </button>
    )
  )
}
