/*
 * Loads the cost of a top-up, settles on a source of money, and on confirmation creates the top-up
 * and pays it. Loading takes the last successful source if it can still be used, and otherwise
 * opens the page for choosing one. The stock of known top-ups is taken on mount, before any can be
 * created, so that one whose answer gets lost can be told from older ones. The page closes with
 * the top-up, with 'notLinked', or with nothing. Since the buyer, the visit or the page may change
 * during the awaits, each is checked again before its result is used.
 */
import { useEffect, useEffectEvent, useState } from 'react'
import { whoseItIs } from '@/common/session/buyer'
import { WideButton } from '@/common/ui/kit/buttons'
import { Scroller } from '@/common/ui/scroll/scroller'
import { CentredSpinner } from '@/common/ui/state/with-spinner'
import type { WalletPaymentInfo, WalletPaymentMethod } from '@/grocery/base/orders/wallet-payment-info'
import { trackWalletTopup } from '@/grocery/base/tracking/grelby-wallet-events'
import { PageBar } from '@/grocery/base/ui/page-bar'
import { formatCurrencyD } from '@/platform/format/money'
import { thisVisit } from '@/platform/host/native-methods'
import { readInt } from '@/platform/json/readers'
import { rootNavigator } from '@/platform/navigation/navigator'
import { useBackHandler, useClose, useRoute } from '@/platform/navigation/use-route'
import { useOneAtATime } from '@/platform/state/use-one-at-a-time'
import { ChoosePaymentMethodPage } from './choose-payment-method-page'
import { createTopup, lostTopups } from './create-topup'
import { loadPaymentInfo, type RequestPaymentInfo } from './online-api'
import { isInWallet, isWantedAfter, payTopup, tellFailure } from './pay-topup'
import { PaymentMethodLabel } from './payment-method-label'
import { showTopupStatus, type TopupEnd } from './topup-status-page'

/** A top-up that has begun, or nothing that could be paid: the buyer has no e-wallet. */
export type ConfirmedTopup = (TopupEnd & { hasArrived: boolean }) | 'notLinked'

interface ConfirmTopupProps {
  request: RequestPaymentInfo
  /** Until the money has arrived, the checkout would ask for it once more. */
  isForOrder: boolean
}

/** Shows what a top-up costs, and pays it with the e-wallet. */
export function ConfirmTopupPage({ request, isForOrder }: ConfirmTopupProps) {
  const close = useClose<ConfirmedTopup>()
  // Kept to find out, after the payment, whether this very page is still open.
  const route = useRoute()
  // Undefined means loading: the spinner takes the place of the whole content.
  const [info, setInfo] = useState<WalletPaymentInfo>()
  const [method, setMethod] = useState<WalletPaymentMethod>()
  // Only this page waits: the app may open its wallet in this module, above it.
  const [isPaying, setIsPaying] = useState(false)
  useBackHandler(() => isPaying)

  // The info comes as an argument because load calls this right after setInfo, when the info of
  // this render is still undefined.
  const choose = async (known: WalletPaymentInfo) => {
    const chosen = await rootNavigator.push<WalletPaymentMethod>(
      <ChoosePaymentMethodPage info={known} request={request} selected={method} />,
    )
    // Turning back keeps an earlier choice. The page closes only when there was none and the last
    // source can't be used either.
    if (chosen) setMethod(chosen)
    // Nothing can be paid without one.
    else if (!method && !isUsable(known.lastSuccessPayment)) close()
  }
  // Runs on mount and again from the retry button that shows while mToken is empty.
  const load = async () => {
    setInfo(undefined)
    const answer = await loadPaymentInfo(request)
    if (!answer.ok) {
      const { failure } = answer
      await tellFailure(failure)
      // Only a refusal with the code '-15' becomes 'notLinked'. Other failures close with
      // undefined, in each case after the buyer has been told.
      return close(failure.kind === 'refused' && failure.code === notLinked ? 'notLinked' : undefined)
    }
    // Counted for each load that succeeds, so a retry counts as another view.
    track('view')
    setInfo(answer.value)
    if (isUsable(answer.value.lastSuccessPayment)) setMethod(answer.value.lastSuccessPayment)
    else await choose(answer.value)
  }
  // As an effect event it can be left out of the dependencies, and the effect below runs on mount
  // instead of after each render.
  const start = useEffectEvent(() => {
    lostTopups.takeStock()
    return load()
  })
  useEffect(() => void start(), [])

  // Takes the info that was on screen at the tap, so the amount and fee sent are the ones the
  // buyer confirmed.
  const topUp = async (known: WalletPaymentInfo): Promise<void> => {
    setIsPaying(true)
    // Both checks are made before the first await, as they have to remember the buyer and the
    // visit from the moment of the tap.
    const isOwn = whoseItIs()
    const isHere = thisVisit()
    const answer = await createTopup({
      buyerPhoneNumber: request.account.phone,
      buyerZorvoId: request.account.userId,
      currentPayment: method,
      topUpAmount: readInt(known.topupAmount),
      topUpFee: readInt(known.transactionFee),
      isInstalledQuilo: request.isInstalledQuilo,
      isAddPhoneBook: request.isAddPhoneBook,
    })
    // A lost answer whose transaction turned up in the history carries its number and goes on like
    // a success. If it wasn't found, the number is '' and the branch below treats it as a failure.
    const lostCode = !answer.ok && answer.failure.kind === 'lost' ? answer.failure.number : ''
    if (!answer.ok && !lostCode) {
      // The overlay goes away before the buyer is asked; a further try sets it again. That try
      // calls topUp and not pay, so 'confirm' isn't tracked twice.
      setIsPaying(false)
      return (await isWantedAfter(answer.failure, request)) ? topUp(known) : undefined
    }
    // The e-wallet isn't opened for who has left the module: the history tells of it.
    if (!isHere()) return
    // What the e-wallet would need for one whose answer got lost is lost, too.
    const topup = answer.ok ? await payTopup(answer.value, known.mToken) : { orderCode: lostCode }
    // The order matters: the wallet is asked only for an order, and only while the same buyer is
    // there. In other cases hasArrived is false without a request, which doesn't mean that the
    // payment failed.
    const hasArrived = isForOrder && isOwn() && (await isInWallet(topup))
    // On this path isPaying stays true, as the page goes away with its result.
    if (rootNavigator.isOpen(route)) return close({ ...topup, hasArrived })
    // The app has opened another page meanwhile: the buyer hears of their money all the same, and nobody else does.
    if (isOwn()) void showTopupStatus(topup)
  }
  // One run covers the whole of topUp, with its questions and repeated tries.
  const pay = useOneAtATime((known: WalletPaymentInfo) => {
    track('confirm')
    return topUp(known)
  })

  return (
    <main className="relative flex size-full flex-col bg-surface">
      <PageBar title="Xác nhận nạp tiền" showBottomBorder />
      {!info && <CentredSpinner />}
      {info && (
        <>
          <Scroller className="flex min-h-0 grow flex-col gap-8">
            <section className="bg-white p-16">
              <div className="mb-12 flex items-center justify-between">
                <h2 className="font-bold">Nguồn tiền</h2>
                <button
                  type="button"
                  onClick={() => {
                    track('change')
                    void choose(info)
                  }}
                  className="-m-8 p-8 text-info"
                >
                  Thay đổi
                </button>
              </div>
              {method && <PaymentMethodLabel method={method} />}
            </section>
            <section className="bg-white px-16">
              <h2 className="flex h-48 items-center font-bold">Chi tiết giao dịch</h2>
              <dl className="divide-y divide-line border-t border-line">
                <Row label="Số điện thoại nhận" value={info.buyerPhone} />
                <Row label="Người nhận" value={info.buyerName} />
                <Row label="Số tiền nạp" value={formatCurrencyD(readInt(info.topupAmount))} />
                <Row label="Phí giao dịch" value={feeText(readInt(info.transactionFee))} />
              </dl>
            </section>
          </Scroller>
          <footer className="shrink-0 border-t border-line bg-white px-16 pb-[calc(env(safe-area-inset-bottom)+8px)]">
            <p className="flex h-48 items-center justify-between">
              Tổng thanh toán
              <b className="text-16 text-brand">{formatCurrencyD(readInt(info.totalAmount))}</b>
            </p>
            {!info.mToken && (
              <p role="status" className="mb-8 text-center text-body">
                Chưa kết nối được với Ví Tirsel.{' '}
                <button type="button" onClick={() => void load()} className="-m-8 p-8 text-info">
                  Thử lại
                </button>
              </p>
            )}
            <WideButton
              style={method && info.mToken ? 'Primary' : 'Disable'}
              label="Xác nhận"
              onTap={() => pay(info)}
            />
          </footer>
        </>
      )}
      {isPaying && (
        <div className="absolute inset-0">
          <CentredSpinner />
        </div>
      )}
    </main>
  )
}

const Row = ({ label, value }: { label: string; value: string }) => (
  <div className="flex min-h-44 items-center justify-between gap-16">
    <dt className="shrink-0 text-body">{label}</dt>
    <dd className="min-w-0 text-right font-bold">{value}</dd>
  </div>
)

const track = (action: 'view' | 'change' | 'confirm') =>
  trackWalletTopup('og_wallet_recharge_confirmation', { action })

/**
 * Fees are whole amounts, so anything below 1 counts as free: 0 gives 'Miễn phí', 1 is written as
 * money.
 */
const feeText = (fee: number): string => (fee < 1 ? 'Miễn phí' : formatCurrencyD(fee))

/**
 * An empty payment type stands for no source at all, as for a buyer without an earlier payment.
 */
const isUsable = ({ paymentType, isDisable }: WalletPaymentMethod): boolean =>
  paymentType !== '' && !isDisable

/** The server's code for a buyer without the e-wallet. */
const notLinked = '-15'
