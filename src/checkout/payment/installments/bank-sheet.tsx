/*
 * Two sheets, one over the other, turn a tap on a bank and a tap on a term into one pair of bank
 * id and period. The bank sheet keeps the search text and the chosen bank in its own state, and
 * its button opens the second sheet with that bank's terms. The period picked there comes back to
 * the waiting bank sheet, which then closes with the pair. The banks are read from the checkout
 * state once, when the sheet is opened.
 */
import { useState } from 'react'
import type { ArgumentsOf } from '@/checkout/base/checkout-pages'
import { checkout } from '@/checkout/base/checkout-session'
import type { InstallmentBank } from '@/checkout/base/payment'
import { SheetHeader } from '@/checkout/base/sheet-header'
import { SearchField } from '@/common/ui/input/search-field'
import { WideButton } from '@/common/ui/kit/buttons'
import { HtmlView } from '@/common/ui/media/html-view'
import { ImageEx } from '@/common/ui/media/image-ex'
import { showSheet } from '@/common/ui/popup/show-sheet'
import { useClose } from '@/platform/navigation/use-route'
import { findByName } from './find-banks'

/**
 * The same shape that the card page takes as its arguments, so the result can be handed to
 * `openPage` unchanged.
 */
type BankTerm = ArgumentsOf<'installmentCard'>

/** Lets the buyer choose a bank, and then one of its terms. */
export const chooseBankTerm = (): Promise<BankTerm | undefined> =>
  showSheet<BankTerm>(<Banks banks={checkout.state.model?.payment.installmentBanks ?? []} />, {
    label: 'Chọn ngân hàng',
  })

/**
 * The first bank is chosen from the start. With an empty list `chosen` is undefined, and the
 * button stays disabled.
 */
function Banks({ banks }: { banks: readonly InstallmentBank[] }) {
  const [text, setText] = useState('')
  const [chosen, setChosen] = useState(banks[0])
  const close = useClose<BankTerm>()
  // The search hands back the very entries it was given, not copies, which is why banks can be
  // compared by identity below.
  const found = findByName(banks, text)
  // A search may hide the chosen bank; it comes back with it.
  const bank = found.find((bank) => bank === chosen)
  // The bank sheet stays open while the terms are shown. When no period comes back, nothing is
  // closed, so the buyer returns to the same search and the same bank and can choose another.
  const chooseTerm = async ({ id, terms }: InstallmentBank) => {
    const period = await showSheet<number>(<Terms terms={terms} />, { label: 'Chọn kỳ hạn' })
    if (period) close({ bankId: id, period })
  }
  return (
    <div className="flex min-h-0 flex-col px-16 pb-16 text-14">
      <SheetHeader title="Chọn ngân hàng" />
      <h3 className="mt-16 font-bold">Ngân hàng hỗ trợ trả góp 0%</h3>
      <p className="mt-4 mb-12 text-12 text-muted">
        Chỉ áp dụng cho thẻ tín dụng (credit card), không áp dụng cho thẻ ghi nợ (debit card).
      </p>
      <SearchField value={text} onChange={setText} hint="Tìm ngân hàng" />
      {/* The sheet keeps its height while the buyer types. */}
      <ul className="grid h-[40vh] grid-cols-3 content-start gap-8 overflow-y-auto overscroll-contain py-16">
        {found.map((bank) => (
          <li key={bank.id}>
            <button
              type="button"
              aria-label={bank.name}
              aria-pressed={bank === chosen}
              onClick={() => setChosen(bank === chosen ? undefined : bank)}
              className="flex h-56 w-full items-center justify-center rounded-8 border border-line p-8 aria-pressed:border-2 aria-pressed:border-brand"
            >
              <ImageEx
                url={bank.logo}
                className="h-32 w-80"
                loadingPlaceHolder={
                  <span className="flex size-full items-center justify-center text-11">{bank.name}</span>
                }
              />
            </button>
          </li>
        ))}
      </ul>
      <WideButton
        style={bank ? 'Primary' : 'Disable'}
        label="Chọn"
        onTap={() => bank && chooseTerm(bank)}
        className="shrink-0"
      />
    </div>
  )
}

/**
 * Has no state: a tap on a term is the choice, and its period is the result that `chooseTerm`
 * waits for. The period is also the list key, so it has to be unique within a bank.
 */
function Terms({ terms }: Pick<InstallmentBank, 'terms'>) {
  const close = useClose<number>()
  return (
    <div className="px-16 pb-16 text-14">
      <SheetHeader title="Chọn kỳ hạn" />
      <ul className="divide-y divide-line">
        {terms.map(({ period, label }) => (
          <li key={period}>
            <button type="button" onClick={() => close(period)} className="w-full py-16 text-left">
              <b className="block font-medium">{period} tháng</b>
              <HtmlView html={label} className="text-body" />
            </button>
          </li>
        ))}
      </ul>
    </div>
  )
}
