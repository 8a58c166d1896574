/*
 * Asks on opening whether the buyer may redeem a code, then draws what the bloc's step calls for:
 * the entry field, or the rewards once a code is redeemed. A submitted code is verified first,
 * which may bring a warning, and redeemed after that. The bloc is created here and holds the
 * state; the sheet draws it and passes on what the buyer does.
 */
import { useEffect, useRef } from 'react'
import { useDragShut } from '@/common/ui/popup/use-drag-shut'
import { useKeyboardInset } from '@/common/ui/popup/use-keyboard-inset'
import { CentredSpinner } from '@/common/ui/state/with-spinner'
import { showActionDialog } from '@/grocery/base/dialogs/show-action-dialog'
import { useClose } from '@/platform/navigation/use-route'
import { useBloc, useOwnBloc } from '@/platform/state/use-bloc'
import { InputReferral } from './input-referral'
import { RedeemVoucher } from './redeem-voucher'
import { ReferralBloc, wrongCode } from './referral-bloc'

/** Where a buyer enters a friend's code, and sees what it brings. */
export default function ReferralRedeemBottomSheet() {
  const sheet = useRef<HTMLElement>(null)
  const close = useClose()
  const bloc = useOwnBloc(() => new ReferralBloc())
  // `void` drops the promise, since React takes what an effect returns for its clean-up function.
  useEffect(() => void bloc.checkCondition(), [bloc])
  const state = useBloc(bloc)
  useDragShut(sheet, true)
  useKeyboardInset(sheet)

  const submit = async (code: string) => {
    if (code === '') return bloc.refuse(wrongCode)
    const message = await bloc.verify(code)
    // When the bloc is disposed of during the wait, the matter ends here: no dialog opens and the
    // code isn't redeemed.
    if (bloc.isDisposed) return
    if (message !== '') {
      const answer = await showActionDialog({
        title: 'Ôi, anh/chị chưa thể nhận quà',
        message,
        labelNegative: 'Thoát',
        labelPositive: 'Nhập mã',
        barrierDismissible: false,
      })
      // Any answer but 'positive' leaves the sheet. 'positive' goes on to redeem the same code in
      // spite of the warning.
      if (answer !== 'positive') return close()
    }
    await bloc.redeem(code)
  }

  // During 'checking' the spinner stands alone in the sheet; during a busy 'entry' it lies over
  // the field.
  const isBusy = state.step === 'checking' || (state.step === 'entry' && state.isBusy)
  return (
    <section
      ref={sheet}
      className="relative flex h-[95dvh] min-h-0 flex-col overflow-hidden rounded-t-16 bg-white pb-[max(env(safe-area-inset-bottom),var(--keyboard,0px))]"
    >
      {state.step === 'redeemed' ? (
        <RedeemVoucher code={state.code} data={state.data} />
      ) : (
        state.step !== 'checking' && (
          <InputReferral
            isDisabled={state.step === 'barred'}
            onRetry={state.step === 'barred' && state.canRetry ? () => void bloc.checkCondition() : undefined}
            errorMessage={state.errorMessage}
            banners={bloc.banners}
            onSubmit={(code) => void submit(code)}
            onClear={() => bloc.clear()}
          />
        )
      )}
      {isBusy && (
        <div className="absolute inset-0">
          <CentredSpinner />
        </div>
      )}
    </section>
  )
}
