/*
 * Takes the customer's code and shows what is wrong with it. Typed text goes through `formatCode`,
 * which also gets the kind and the provider's name, and then to the form; the field shows the
 * form's code, error and progress. Until there is a provider, general words stand in for its own
 * and the button for the sample is absent.
 */
import { TextField } from '@/common/ui/input/text-field'
import { WideButton } from '@/common/ui/kit/buttons'
import { CircularLoading } from '@/common/ui/kit/circular-loading'
import { ImageEx } from '@/common/ui/media/image-ex'
import { parseHtml } from '@/common/ui/media/sanitise-html'
import { showTopupActionSheet } from '@/common/ui/popup/action-sheets'
import { useClose } from '@/platform/navigation/use-route'
import { useBloc } from '@/platform/state/use-bloc'
import { BaseTopupBottomSheet } from '../../base/pickers/base-topup-bottom-sheet'
import { isLoan } from '../bill-kind'
import { type BillForm, formatCode } from './bill-form'
import { Card } from './card'

/** The code by which the provider knows its customer. */
export function CodeCard({ form }: { form: BillForm }) {
  const { provider, code, codeError, missing, isChecking } = useBloc(form)
  const { id: kind = '' } = form.category
  // The empty object lets this work before a provider is there. The title and placeholder fall
  // back with `||` further down, so an empty text from the provider is replaced as well as a
  // missing one.
  const { title, placeholder, invoiceSample = '', providerName } = provider ?? {}
  // A missing code is reported ahead of the server's error. `plainText` parses only words with a
  // '<' in them: 'Mã <b>sai</b>' becomes 'Mã sai'. The code can't be cleared by the field's button
  // while it is being checked.
  return (
    <Card
      title={title || 'Thông tin khách hàng'}
      trailing={
        provider && (
          <button
            type="button"
            onClick={() => void showTopupActionSheet(<SampleSheet picture={invoiceSample} />)}
            className="-m-8 flex shrink-0 items-center gap-4 p-8 text-info"
          >
            <ImageEx url="assets/payment/bill/ic_bill_helper.svg" className="size-20" />
            Hướng dẫn lấy mã
          </button>
        )
      }
    >
      <TextField
        value={code}
        format={(text) => formatCode(text, kind, providerName)}
        onChange={(text) => form.setCode(text)}
        placeholder={placeholder || (isLoan(kind) ? 'Nhập mã số hợp đồng' : 'Nhập mã khách hàng')}
        autoCapitalize={kind === 'electric-bill' ? 'characters' : 'none'}
        autoComplete="off"
        enterKeyHint="done"
        error={missing === 'code' ? (reminders.get(kind) ?? 'Xin nhập mã khách hàng.') : plainText(codeError)}
        isClearable={!isChecking}
        after={isChecking && <CircularLoading size={16} />}
      />
    </Card>
  )
}

/** The server's words may have marks. */
const plainText = (html: string) => (html.includes('<') ? (parseHtml(html).textContent ?? '') : html)

/**
 * A kind without an entry, such as 'cabletv-bill', gets the general sentence given in `CodeCard`.
 */
const reminders = new Map([
  ['water-bill', 'Vui lòng nhập số danh bộ hoặc mã khách hàng.'],
  ['finance-bill', 'Vui lòng nhập mã số hợp đồng hoặc thẻ căn cước/CMND.'],
  ['electric-bill', 'Vui lòng nhập mã khách hàng.'],
  ['internet-bill', 'Vui lòng nhập mã khách hàng.'],
])

/**
 * The picture's height stops at two thirds of the screen's, which leaves room for the button under
 * a tall sample.
 */
function SampleSheet({ picture }: { picture: string }) {
  const close = useClose()
  return (
    <BaseTopupBottomSheet title="Mẫu hợp đồng" titleFontSize={16}>
      <div className="p-16">
        <ImageEx
          url={picture}
          alt="Mẫu hợp đồng"
          className="mb-16 max-h-[66vh] min-h-120 w-full rounded-4 border border-line"
        />
        <WideButton label="Đã hiểu" onTap={() => close()} />
      </div>
    </BaseTopupBottomSheet>
  )
}
