/*
 * Opens a sheet over the page and settles a promise with the code that the buyer ends up with. The
 * typed text, a ticket from the list and the button of the rule sheet all end in the same `close`,
 * which hands the choice to whoever awaits `showRedeemInputSheet`. Nothing is redeemed here: the
 * caller passes the result on to `redeemPayment.apply`. The list is loaded when the sheet appears
 * and cut down to one category.
 */
import { useEffect, useState } from 'react'
import { TextField } from '@/common/ui/input/text-field'
import { MediumButton } from '@/common/ui/kit/buttons'
import { CloseButton } from '@/common/ui/kit/close-button'
import { showSheet } from '@/common/ui/popup/show-sheet'
import { ErrorLoadingPage } from '@/common/ui/state/error-loading-page'
import { hideKeyboard, useClose } from '@/platform/navigation/use-route'
import { codeValue } from './code-values'
import { getRedeemCodes } from './redeem-api'
import type { RedeemCode } from './redeem-code'
import { RedeemList } from './redeem-list'
import type { ChosenCode } from './redeem-payment'
import { showRedeemRuleSheet } from './rule-sheet'

/**
 * Lets the buyer type a code or choose one of theirs for a category of goods. Closed by its cross, the sheet gives back
 * the code that it was opened with; "back" gives nothing.
 */
export const showRedeemInputSheet = (
  category: string,
  couponCode: string | undefined,
): Promise<ChosenCode | undefined> =>
  showSheet<ChosenCode>(<RedeemInputSheet category={category} initial={couponCode} />, {
    background: 'transparent',
    // Pulled down by mistake, it would take the code away.
    enableDrag: false,
    isDismissible: false,
    duration: 150,
    entrance: { easing: 'linear', from: { transform: 'translateY(10%)' } },
    label: 'Mã ưu đãi',
  })

interface RedeemInputSheetProps {
  category: string
  /**
   * Fills the field at first and is what the cross gives back; undefined if there was no code.
   */
  initial: string | undefined
}

function RedeemInputSheet({ category, initial }: RedeemInputSheetProps) {
  const close = useClose<ChosenCode>()
  const [text, setText] = useState(initial ?? '')
  const { codes, load } = useCodesFor(category)

  // Gives back `initial`, not the text as edited since. The caller hands the result to `apply`,
  // where nothing at all means "take the code away", so a code in use has to be named again to
  // survive.
  const leave = () => close(initial === undefined ? undefined : { couponCode: initial })
  const choose = (code: RedeemCode) => close({ couponCode: code.couponCode, couponValue: codeValue(code) })
  // The rule sheet's button goes through `choose` as well, so applying from there closes this
  // sheet too, with the code and its value.
  const showRules = (code: RedeemCode) => {
    hideKeyboard()
    void showRedeemRuleSheet(code, { label: 'Áp dụng', onApply: () => choose(code) })
  }

  // The first button fills the clear strip above the white section: a tap there leaves just as the
  // cross does. It is kept out of the tab order and hidden from screen readers, which have the
  // cross.
  return (
    <div className="flex h-dvh min-h-0 flex-col">
      <button type="button" tabIndex={-1} aria-hidden="true" className="h-120 shrink-0" onClick={leave} />
      <section className="relative flex min-h-0 grow flex-col rounded-t-8 bg-white pt-27">
        <CloseButton onClose={leave} className="absolute top-25 left-12 text-muted" />
        <h2 className="border-line border-b pb-13 text-center text-16 leading-20 font-medium">Mã ưu đãi</h2>
        <form
          className="flex items-center gap-12 px-12 pt-16 pb-12"
          onSubmit={(event) => {
            // Otherwise the browser would submit the form itself and load the page anew.
            event.preventDefault()
            // Enter on an empty field does nothing: an empty code, handed on, would count as none
            // and release the present one.
            if (text) close({ couponCode: text })
          }}
        >
          <TextField
            value={text}
            onChange={setText}
            format={(typed) => typed.slice(0, 35)}
            placeholder="Nhập mã ưu đãi"
            autoCapitalize="characters"
            enterKeyHint="done"
            isClearable
            className="min-w-0 grow"
          />
          <MediumButton
            label="Dùng mã"
            style={text ? 'Primary' : 'Disable'}
            onTap={() => close({ couponCode: text })}
          />
        </form>
        <div className="min-h-0 grow">
          {codes === 'failed' ? (
            <ErrorLoadingPage onRetry={() => void load()} />
          ) : (
            <RedeemList codes={codes} onApply={choose} onRule={showRules} markSelected />
          )}
        </div>
      </section>
    </div>
  )
}

/** The buyer's codes that count for a category of goods. */
function useCodesFor(category: string) {
  // Undefined while loading, 'failed' for the error page, otherwise the codes, perhaps none.
  // `load` goes back to undefined first, so a retry shows the loading indicator again. The filter
  // wants the whole category name among those of the code.
  const [codes, setCodes] = useState<readonly RedeemCode[] | 'failed'>()
  const load = async () => {
    setCodes(undefined)
    const answer = await getRedeemCodes()
    if (answer.ok) setCodes((answer.value.result ?? []).filter((code) => code.category.includes(category)))
    // Who has no wallet has no codes.
    else setCodes(answer.failure.kind === 'refused' && answer.failure.answer === undefined ? [] : 'failed')
  }
  // biome-ignore lint/correctness/useExhaustiveDependencies: once for each sheet
  useEffect(() => void load(), [])
  return { codes, load }
}
