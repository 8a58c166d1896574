/*
 * Shows the ways to pay one order and closes with the buyer's choice. A PaymentSourceBloc loads
 * the list, and the screen draws its loading, failed or loaded state. Tapping a row closes at once
 * with a PaymentMethod built from it. Adding a card goes through the e-wallet first, then reloads
 * the list, and closes only if the new card is found there and is not disabled. Otherwise the
 * screen stays open with whatever the reload brought.
 */
import { useEffect } from 'react'
import { Domain } from '@/common/services/domain'
import { deepLinkBloc, isQuickPaymentFromProfile } from '@/common/session/deep-link-bloc'
import { finalUser } from '@/common/session/final-user'
import { BackButton } from '@/common/ui/frame/back-button'
import { BasePaymentMain } from '@/common/ui/frame/base-payment-main'
import { WideButton } from '@/common/ui/kit/buttons'
import { hexToColor } from '@/common/ui/kit/hex-to-color'
import { SectionHeader } from '@/common/ui/kit/section-header'
import { MessageSectionWarning } from '@/common/ui/kit/warning-messages'
import { ImageEx } from '@/common/ui/media/image-ex'
import { Scroller } from '@/common/ui/scroll/scroller'
import { ErrorLoadingPage } from '@/common/ui/state/error-loading-page'
import { answerOrSilence } from '@/platform/navigation/answer-or-silence'
import { router } from '@/platform/navigation/router'
import { useBackHandler, useClose, useRoute } from '@/platform/navigation/use-route'
import { useBloc, useOwnBloc } from '@/platform/state/use-bloc'
import { useOneAtATime } from '@/platform/state/use-one-at-a-time'
import { openTirsel } from './open-tirsel'
import type { PaymentMethod } from './payment-method'
import { LoadingPaymentCard, PaymentMethodItem } from './payment-method-item'
import { paymentMethodOf } from './payment-method-of'
import { isGotoConfirmCheckoutScreen, PaymentSourceBloc, paymentMethodCache } from './payment-source-bloc'
import type { Common, PaymentMethods, PaymentMethodsData } from './payment-sources'
import { isAiaResultSuccess, type TirselResult } from './tirsel-result'

/** What the screen closes with; nothing when the buyer went back. */
export type PaymentSourceChoice =
  | { kind: 'method'; method: PaymentMethod }
  /** A card was added in the e-wallet and can be used. */
  | { kind: 'added'; result: TirselResult }

export interface PaymentSourceScreenProps {
  /**
   * Goes to the server with the category when the list is asked for, so the rows that come back
   * are those for this amount.
   */
  amount: number
  category: string
  /**
   * Plays no part in loading; it is only handed on to the method built from the chosen row.
   */
  checkoutVersion?: string | undefined
  /** The buyer didn't ask for the screen: a method was needed. */
  openedAutomatically?: boolean
}

/** The buyer chooses how to pay an order of the utilities. */
export function PaymentSourceScreen({
  amount,
  category,
  checkoutVersion,
  openedAutomatically = false,
}: PaymentSourceScreenProps) {
  const bloc = useOwnBloc(() => new PaymentSourceBloc({ amount, category }))
  const { sources } = useBloc(bloc)
  // Closing is how the screen answers: the value given here is what the caller of push receives.
  const close = useClose<PaymentSourceChoice>()
  const route = useRoute()
  // The void keeps the promise from being returned, because React would take a returned value for
  // the effect's cleanup function.
  useEffect(() => void bloc.loadData(), [bloc])

  // Who came from the profile to pay at once has nothing to go back to.
  const isEntry = openedAutomatically && isQuickPaymentFromProfile(deepLinkBloc.state.originUri ?? '')
  const showUtilities = () => void router.show(`${Domain.WEB_URL()}tien-ich/`)
  // The handler returns true exactly when it has opened the utilities itself. It mirrors the
  // backButton below, so both ways back lead to the same place and must be changed together.
  useBackHandler(() => {
    if (isEntry) showUtilities()
    return isEntry
  })

  // Three ends are possible. A result with error code '2' stops before the reload; '1' with an
  // unlisted card reloads and stays; '1' with a listed, enabled card reloads and closes.
  const add = useOneAtATime(async () => {
    // The token is read when the buyer taps, not when the screen renders, so a token that changed
    // in between is used in its new form.
    const adding = openTirsel({
      merchant_token: finalUser.state.user.tirselMerchantToken,
      deep_link: `${Domain.WEB_URL()}tirsel/tirsel_link?ref=vexo`,
    })
    const result = await answerOrSilence(adding, route)
    // Only an answer that reports no success ends here. When no answer came at all, the list is
    // still reloaded, so a card that was added all the same can appear, but the screen does not
    // close by itself.
    if (result && !isAiaResultSuccess(result)) return
    // Has to finish before the check below, which searches the list loaded last: a card added a
    // moment ago is not in the older one. If the reload fails, the check still runs against that
    // older list.
    await bloc.loadData()
    if (result && isGotoConfirmCheckoutScreen(result)) close({ kind: 'added', result })
  })
  // The row alone is not enough: common belongs to the whole list, so it travels along with the
  // row to paymentMethodOf.
  const choose = (row: PaymentMethods, common: Common | undefined) =>
    close({ kind: 'method', method: paymentMethodOf(row, { common, checkoutVersion }) })

  return (
    <BasePaymentMain
      type="withBar"
      title="Chọn nguồn tiền"
      backButton={isEntry ? <BackButton onClick={showUtilities} /> : undefined}
    >
      {sources.kind === 'loading' && (
        <div role="status" aria-label="Đang tải" className="size-full overflow-hidden bg-white">
          {[1, 2, 3, 4, 5].map((place) => (
            <LoadingPaymentCard key={place} />
          ))}
        </div>
      )}
      {sources.kind === 'failed' && (
        <ErrorLoadingPage message={sources.message} onRetry={() => void bloc.loadData()} />
      )}
      {sources.kind === 'loaded' && (
        <Sources bloc={bloc} data={sources.data} onChoose={choose} onAdd={() => add()} />
      )}
    </BasePaymentMain>
  )
}

/**
 * The bloc is passed beside its data because the installed applications are read from it
 * separately from the list.
 */
interface SourcesProps {
  bloc: PaymentSourceBloc
  data: PaymentMethodsData
  onChoose: (row: PaymentMethods, common: Common | undefined) => void
  onAdd: () => void
}

/**
 * Both parts of the data may be absent. Without rows the list is empty, but the button for adding
 * a card remains, with its own label if the server gives none. A row whose status is missing is
 * left out just like an inactive one.
 */
function Sources({ bloc, data: { common, listMethods = [] }, onChoose, onAdd }: SourcesProps) {
  // This arrives independently of the list, possibly later. Until then both applications count as
  // not installed, and the rows are drawn again once the host has answered.
  const installed = useBloc(bloc, { select: (state) => state.installed })
  return (
    <div className="flex size-full flex-col bg-white">
      <Scroller className="min-h-0 grow px-16">
        {common?.message && (
          <MessageSectionWarning
            title={common.titleMsg ?? ''}
            message={common.message}
            backgroundColor={common.color ? hexToColor(common.color) : undefined}
            icon={common.icon ? <ImageEx url={common.icon} width={16} height={16} /> : undefined}
            className="mt-16"
          />
        )}
        <SectionHeader style="Header02" title="ZORVO GỢI Ý" />
        <ul className="flex flex-col gap-8 pb-16">
          {listMethods
            .filter(({ status }) => status?.isActive)
            .map((row) => (
              <li key={`${row.paymentMethodId} ${row.cardToken}`}>
                <PaymentMethodItem
                  method={row}
                  installed={installed}
                  lastChoice={paymentMethodCache.paymentMethod}
                  onTap={() => onChoose(row, common)}
                />
              </li>
            ))}
        </ul>
      </Scroller>
      <div className="px-16 pt-8 pb-[max(8px,env(safe-area-inset-bottom))]">
        <WideButton label={common?.titleBtn || 'Thêm nguồn tiền'} onTap={onAdd} />
        <div className="mt-8 flex justify-center gap-8 empty:hidden">
          {common?.methodsLogo?.map((logo) => (
            <ImageEx key={logo} url={logo} width={30} height={30} />
          ))}
        </div>
      </div>
    </div>
  )
}
