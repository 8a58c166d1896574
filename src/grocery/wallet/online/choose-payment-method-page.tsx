/*
 * Lists the sources a top-up can be paid from and closes with the one that is tapped. The list
 * starts from what the caller has already loaded and is replaced when the buyer pulls to refresh
 * or comes back from linking a source in the e-wallet. Both ways go through the same reload, which
 * asks again with the caller's request. Leaving without a tap gives the caller no method.
 */
import { useState } from 'react'
import { openTirsel } from '@/common/payment/open-tirsel'
import { Domain } from '@/common/services/domain'
import { Icon } from '@/common/ui/media/icon'
import { RefreshIndicator } from '@/common/ui/scroll/refresh-indicator'
import { Scroller } from '@/common/ui/scroll/scroller'
import { withSpinner } from '@/common/ui/state/with-spinner'
import type { WalletPaymentInfo, WalletPaymentMethod } from '@/grocery/base/orders/wallet-payment-info'
import { GroceryPicture } from '@/grocery/base/ui/grocery-picture'
import { PageBar } from '@/grocery/base/ui/page-bar'
import { showSnackBar } from '@/grocery/base/ui/show-snack-bar'
import { useClose } from '@/platform/navigation/use-route'
import { loadPaymentInfo, type RequestPaymentInfo, topupFailureText } from './online-api'
import { PaymentMethodLabel } from './payment-method-label'

interface ChoosePaymentMethodProps {
  info: WalletPaymentInfo
  request: RequestPaymentInfo
  /**
   * Undefined before a first choice; then no entry is marked as pressed.
   */
  selected: WalletPaymentMethod | undefined
}

/** Lets the buyer choose the source of money, and closes with it. */
export function ChoosePaymentMethodPage({ request, selected, ...first }: ChoosePaymentMethodProps) {
  const close = useClose<WalletPaymentMethod>()
  // The caller's info is only the starting value. A reload replaces this state and leaves the
  // caller's own copy as it was.
  const [info, setInfo] = useState(first.info)
  const { paymentMethods, iconPaymentMethods, mToken } = info
  // Sources flagged for the new section stand under their own heading. The main list filters by
  // the opposite test, so a method appears in exactly one of the two.
  const points = paymentMethods.filter(({ isNewSectionPayment }) => isNewSectionPayment)

  // A failed reload leaves the old list in place, still usable, and tells the reason in a snack
  // bar.
  const reload = async () => {
    const answer = await loadPaymentInfo(request)
    if (answer.ok) setInfo(answer.value)
    else showSnackBar({ type: 'error', message: topupFailureText(answer.failure) })
  }
  // Reached only while mToken is filled, since the section with both of its buttons is hidden
  // without one.
  const link = async () => {
    const { code } = await openTirsel({
      deep_link: `${Domain.WEB_URL()}tirsel/tirsel_link?ref=og`,
      merchant_token: mToken,
      triggeredBy: 'grelby_wallet',
    })
    // Every code but the one for turning back leads to a reload, errors included: the list is then
    // read from the server and not inferred from the code.
    if (code !== cancelled) await withSpinner(reload())
  }
  // Used for both sections. The key joins three fields because sources may share a type and differ
  // only by method or card. For the mark, isSameSource looks at the selected one first: with a
  // card id of 7, only a method with the same id matches; with no id above 0, the payment type
  // decides.
  const list = (methods: readonly WalletPaymentMethod[]) => (
    <ul className="flex flex-col gap-8">
      {methods.map((method) => (
        <li key={`${method.paymentType}/${method.paymentMethod}/${method.cardId}`}>
          <button
            type="button"
            aria-pressed={selected !== undefined && isSameSource(method, selected)}
            disabled={method.isDisable}
            onClick={() => close(method)}
            className="group flex w-full items-center gap-12 rounded-4 border-2 border-white bg-white p-14 text-left disabled:opacity-70 aria-pressed:border-info"
          >
            <PaymentMethodLabel method={method} />
            <Icon name="check" className="size-20 text-brand group-aria-[pressed=false]:invisible" />
          </button>
        </li>
      ))}
    </ul>
  )

  return (
    <main className="flex size-full flex-col bg-surface">
      <PageBar title="Chọn phương thức thanh toán" showBottomBorder />
      <Scroller className="flex min-h-0 grow flex-col gap-16 px-16 pb-16">
        <RefreshIndicator onRefresh={reload} />
        {list(paymentMethods.filter(({ isNewSectionPayment }) => !isNewSectionPayment))}
        {points.length > 0 && (
          <section>
            <h2 className="mb-8 text-muted uppercase">Thanh toán bằng điểm</h2>
            {list(points)}
          </section>
        )}
        {mToken && (
          <section>
            <h2 className="mb-12 font-bold">Các phương thức khác</h2>
            {/* The button below says what this does. */}
            <button
              type="button"
              aria-hidden="true"
              tabIndex={-1}
              onClick={() => void link()}
              className="mb-16 flex w-full flex-wrap gap-6"
            >
              {iconPaymentMethods.map((icon) => (
                <GroceryPicture
                  key={icon}
                  url={icon}
                  alt=""
                  width={24}
                  height={24}
                  className="rounded-4 border border-line-strong bg-white"
                />
              ))}
            </button>
            <button
              type="button"
              onClick={() => void link()}
              className="flex h-40 w-full items-center justify-center gap-8 rounded-4 border border-brand-line bg-brand-tint text-brand"
            >
              <Icon name="plus" className="size-16" />
              Thêm phương thức thanh toán
            </button>
          </section>
        )}
      </Scroller>
    </main>
  )
}

/** The e-wallet's code for a buyer who turned back. */
const cancelled = 2

/** Cards have an id; other sources are known by their kind. */
const isSameSource = (method: WalletPaymentMethod, other: WalletPaymentMethod): boolean =>
  Number(other.cardId) > 0 ? method.cardId === other.cardId : method.paymentType === other.paymentType
