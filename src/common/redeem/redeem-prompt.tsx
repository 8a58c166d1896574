/*
 * Shows the state of the shared `redeemPayment` as a card and turns taps into its operations. Data
 * goes round: the page passes the payment in, `usePayment` has the code redeemed for it, and the
 * new state is both drawn here and reported to the page through `onCodeChanged`. The card keeps no
 * code of its own, so a code held elsewhere, by a link for instance, appears here too. Choosing
 * goes through the input sheet, whose result is applied to the payment.
 */
import { type ReactNode, useEffect, useRef } from 'react'
import { openArticleLink, showZenDeskScreen } from '@/common/help/zen-desk-screen'
import { checkAndDo } from '@/common/session/check-and-do'
import { finalUser, isSignedIn } from '@/common/session/final-user'
import { ActionArrowButton } from '@/common/ui/kit/action-arrow'
import { BaseCard } from '@/common/ui/kit/base-card'
import { CircularLoading } from '@/common/ui/kit/circular-loading'
import { BasicHtml } from '@/common/ui/media/basic-html'
import { DashedBorderContainer } from '@/common/ui/media/dashed-border-container'
import { showToast } from '@/common/ui/toast/show-toast'
import { formatCurrencyD } from '@/platform/format/money'
import { useRoute } from '@/platform/navigation/use-route'
import { useBloc, useBlocListener } from '@/platform/state/use-bloc'
import type { RedeemPayment } from './redeem-api'
import { type AppliedCode, isDiscountVoucher } from './redeem-code'
import { showRedeemInputSheet } from './redeem-input-sheet'
import { appliedCode, type RedeemPaymentState, redeemPayment } from './redeem-payment'
import { CouponTitle, DeleteCodeButton, RedeemPromptRow } from './redeem-rows'

interface RedeemPromptProps {
  /** Whose codes can be chosen. */
  category: string
  /**
   * A held code waits until `paymentMethod` is set. A later change of method, method id or
   * `netAmount` asks the server again; other fields may change without a request.
   */
  payment: RedeemPayment
  /** Hears which code counts for the payment, and that none does. */
  onCodeChanged: (code: AppliedCode | undefined) => void
}

/** The card on which the buyer chooses a code while confirming a payment. */
export function RedeemPrompt({ category, payment, onCodeChanged }: RedeemPromptProps) {
  const state = useBloc(redeemPayment)
  usePayment(payment)
  useBlocListener(
    redeemPayment,
    (next) => {
      // While an answer is awaited the page keeps what it heard last, so its amounts don't jump to
      // "no code" and back. A held or refused code is reported as undefined. Because of `now`, the
      // state on mounting is told too.
      if (next.id !== 'Loading') onCodeChanged(appliedCode(next))
    },
    { now: true },
  )

  // Whatever the sheet gives goes to `apply`: a code is redeemed, even the same one again, and
  // nothing means that the present code is released.
  const choose = async (couponCode?: string) =>
    redeemPayment.apply(await showRedeemInputSheet(category, couponCode), payment)
  // Once the check is passed, the waiting code is redeemed. From the first row there is no code,
  // and `applyAgain` then does nothing.
  const link = () => void checkAndDo(() => void redeemPayment.applyAgain(payment), category)
  const chooseOrLink = () => {
    if (finalUser.state.user.userStatus === 'Linked') void choose()
    else link()
  }

  // A tap on a redeemed or refused code opens the sheet with it in capitals: "giam20k" fills the
  // field as "GIAM20K".
  return (
    <BaseCard hasShadow={false} className="px-12">
      {state.id === 'Prompt' && <RedeemPromptRow onTap={chooseOrLink} />}
      {state.id === 'Loading' && (
        <div className="flex h-50 items-center justify-center">
          <CircularLoading size={20} />
        </div>
      )}
      {state.id === 'HoldingCode' && <HeldCode code={state.couponCode} onLink={link} />}
      {(state.id === 'Success' || state.id === 'Error') && (
        <Result
          {...state}
          onTap={() => void choose(state.couponCode?.toUpperCase())}
          onRetry={() => void redeemPayment.applyAgain(payment)}
        />
      )}
    </BaseCard>
  )
}

/** Redeems the held code for the payment, and anew for another method or price; holds it again when its page is left. */
function usePayment(payment: RedeemPayment): void {
  // The payment seen last. It starts empty, and a missing method in it means that no method was
  // chosen before.
  const last = useRef<RedeemPayment>({})
  // Settles when the route of this page ends. The effect that waits for it has no cleanup, so the
  // code is put back on hold even if the card itself was unmounted earlier.
  const { answer: left } = useRoute()
  useEffect(() => {
    const { paymentMethod, paymentMethodId, netAmount } = last.current
    // Stored before the early return, so a price that came without a method is known later. Say
    // `netAmount` becomes 500 000, then the method "wallet": the first change only gets stored,
    // the second calls `startPayment`. If the price then goes to 750 000, the method is the same
    // but the amount isn't, and `applyAgain` runs.
    last.current = payment
    const isSameMethod =
      paymentMethod === payment.paymentMethod && paymentMethodId === payment.paymentMethodId
    // A discount changes what is paid, but not what the goods cost.
    if (!payment.paymentMethod || (isSameMethod && netAmount === payment.netAmount)) return
    // With the first method only a code on hold is redeemed; one that was already redeemed or
    // refused stays as it is. After that, whichever code there is gets asked about again.
    if (paymentMethod === undefined) void redeemPayment.startPayment(payment)
    else void redeemPayment.applyAgain(payment)
  }, [payment])
  // The page may be covered, or do without the card for a while: neither is a farewell.
  useEffect(() => void left.then(() => redeemPayment.leavePayment()), [left])
}

/** A code that waits for a linked wallet. */
function HeldCode({ code, onLink }: { code: string | undefined; onLink: () => void }) {
  // Follows the user, so the hint below disappears by itself as soon as the wallet is linked.
  const user = useBloc(finalUser, { select: (state) => state.user })
  // Who is signed in lacks only the wallet; the others have to sign in first. The line break in
  // the second text shows because the paragraph is `whitespace-pre-line`.
  const [text, button] = isSignedIn(user)
    ? ['Liên kết ví để được nhận ưu đãi', 'Xác thực']
    : ['Đăng nhập và liên kết ví để được\nnhận ưu đãi', 'Đăng nhập']
  // Deleting here just clears the state, without a request to the server, unlike the chip of a
  // redeemed code. With a linked wallet only the code is shown, until a payment method comes.
  return (
    <div className="flex flex-col gap-12 py-12">
      <CouponTitle>Mã ưu đãi</CouponTitle>
      <div className="flex items-center gap-8">
        <DashedBorderContainer color="var(--color-line-strong)" radius={4}>
          <span className="min-w-80 px-12 py-4 text-center text-14 font-bold">{code}</span>
        </DashedBorderContainer>
        <DeleteCodeButton onTap={() => redeemPayment.clear()} />
      </div>
      {user.userStatus !== 'Linked' && (
        <div className="flex items-center justify-between gap-8 text-12 text-muted">
          <p className="whitespace-pre-line">{text}</p>
          <ActionArrowButton text={button} style="text-12 font-medium text-info" onTap={onLink} />
        </div>
      )}
    </div>
  )
}

interface ResultProps extends RedeemPaymentState {
  /** Another code, or the same again. */
  onTap: () => void
  /** Asks once more what the same code is worth. */
  onRetry: () => void
}

function Result({ onTap, onRetry, ...state }: ResultProps) {
  const { id, couponCode = '', message, termsLink, cashBackAmount, isUnknown } = state
  const isGood = id === 'Success'
  // The voucher type is stored with a success only, so a refused code is never taken for a
  // discount.
  const isDiscount = isDiscountVoucher(state)
  const color = isDiscount ? 'text-success' : isGood ? 'text-utility-ink' : 'text-brand'
  const release = async () => {
    // False means that the server kept the code and it is shown as redeemed again; the toast tells
    // why it hasn't gone.
    if (!(await redeemPayment.release()))
      showToast('Đã có lỗi xảy ra. Bạn vui lòng thử lại!', { status: 'error' })
  }
  // A cashback stands beside the chip, such as "+10.000đ" for 10 000; a discount has only its
  // message, as it already lowers the amount to pay. The retry button appears when no answer came,
  // not after a refusal. With no message, retry or terms the last row is empty and takes no space.
  return (
    <div className="flex flex-col gap-8 py-12">
      <CouponTitle>Mã ưu đãi của bạn</CouponTitle>
      <div className="relative flex items-center justify-between">
        <button
          type="button"
          aria-label={`Đổi mã ${couponCode.toUpperCase()}`}
          className="absolute inset-0"
          onClick={onTap}
        />
        <CodeChip color={isGood ? 'text-utility-ink' : 'text-brand'} onDelete={() => void release()}>
          {couponCode}
        </CodeChip>
        {isGood && !isDiscount && (
          <span className="text-14 font-bold text-success">+{formatCurrencyD(cashBackAmount ?? 0)}</span>
        )}
      </div>
      <div className={`flex flex-wrap gap-x-4 text-12 empty:hidden ${color}`}>
        {message && (
          <BasicHtml
            data={message}
            linkClassName="text-info"
            onLinkTap={(link) => void openArticleLink(link)}
          />
        )}
        {isUnknown && (
          <button type="button" className="font-bold text-info" onClick={onRetry}>
            Thử lại
          </button>
        )}
        {termsLink && (
          <button type="button" className="text-info" onClick={() => void showZenDeskScreen(termsLink)}>
            Xem thể lệ
          </button>
        )}
      </div>
    </div>
  )
}

interface CodeChipProps {
  children: ReactNode
  color: string
  onDelete: () => void
}

/**
 * The capitals are a matter of style: the state keeps the code as it was typed.
 */
const CodeChip = ({ children, color, onDelete }: CodeChipProps) => (
  <span
    className={`flex min-w-80 items-center rounded-4 bg-white pl-8 text-14 font-bold uppercase shadow-[0_1px_4px_#00000029] ${color}`}
  >
    <span className="grow text-center">{children}</span>
    <DeleteCodeButton onTap={onDelete} />
  </span>
)
