/*
 * Opens an action sheet with the conditions of a redeem code or of a gift. Two entry functions
 * turn their different models into the same props, and one component draws both. That component
 * loads the help article through a bloc it creates itself, and watches the shared `redeemPayment`
 * to know which code is chosen. A tap on the button first closes the sheet and then hands over to
 * the caller's `onApply`.
 */
import { type ReactNode, useEffect } from 'react'
import { isZorvoZendesk } from '@/common/help/read-article-id'
import { ZenDeskBloc } from '@/common/help/zen-desk-bloc'
import { openArticleLink } from '@/common/help/zen-desk-screen'
import { WideButton } from '@/common/ui/kit/buttons'
import { CloseButton } from '@/common/ui/kit/close-button'
import { hexToColor } from '@/common/ui/kit/hex-to-color'
import { LoadingIndicator } from '@/common/ui/kit/loading-indicators'
import { HtmlView } from '@/common/ui/media/html-view'
import { showActionSheet } from '@/common/ui/popup/action-sheets'
import { useClose } from '@/platform/navigation/use-route'
import { useBloc, useOwnBloc } from '@/platform/state/use-bloc'
import { formatNumberToDay } from './code-ticket'
import { type GiftCode, getType } from './gift-code'
import { GiftItem } from './gift-item'
import type { RedeemCode } from './redeem-code'
import { kindOf, RedeemItem } from './redeem-item'
import { redeemPayment } from './redeem-payment'

interface RedeemRuleOptions {
  /** Runs when the sheet has closed. */
  onApply: () => void
  /**
   * Left out, it becomes "Dùng ngay".
   */
  label?: 'Dùng ngay' | 'Áp dụng'
  /** The button is idle for the code that is chosen already. */
  markSelected?: boolean
}

/** Shows the conditions of a code, above the sheet or page that offers it. */
export const showRedeemRuleSheet = (
  code: RedeemCode,
  { onApply, label = 'Dùng ngay', markSelected = true }: RedeemRuleOptions,
): Promise<unknown> =>
  showActionSheet(
    <RuleSheet
      ticket={<RedeemItem code={code} />}
      color={kindOf(code)?.header}
      period={[code.startDate, code.dueDate].map(formatNumberToDay).filter(Boolean).join(' đến ')}
      article={code.conditionZendeskId}
      articleHost={code.conditionZendeskHost}
      description={code.description}
      couponCode={markSelected ? code.couponCode : undefined}
      label={label}
      onApply={onApply}
    />,
    { overlay: true },
  )

/** Shows the conditions of a gift. A gift code isn't used here, but where the buyer likes. */
export const showGiftRuleSheet = (gift: GiftCode, onApply: () => void): Promise<unknown> =>
  showActionSheet(
    <RuleSheet
      ticket={<GiftItem gift={gift} />}
      color={hexToColor(gift.txtColor?.replaceAll('0x', ''), '') || undefined}
      period={gift.content}
      article={gift.conditionId?.toString()}
      articleHost={gift.conditionHost}
      description={gift.description}
      couponCode={gift.code}
      label="Dùng ngay"
      onApply={getType(gift) === 'giftcode' ? undefined : onApply}
    />,
    { overlay: true },
  )

/**
 * Absent values are typed as `undefined` instead of being optional, so a caller that forgets one
 * gets a type error.
 */
interface RuleSheetProps {
  /**
   * Drawn over the lower edge of the coloured header: the negative top margin of its box pulls it
   * into the header's deep bottom padding.
   */
  ticket: ReactNode
  /** A CSS colour. Without one the header is white, and its text dark. */
  color: string | undefined
  /**
   * Text that is ready to show. For a code, the two days are joined with " đến "; if one of them
   * formats to nothing, the other stands alone without the joining word.
   */
  period: string | undefined
  /** Id or link of the help article with the conditions; the description stands in for a missing one. */
  article: string | undefined
  /**
   * Only decides the bloc's `isZorvo` setting; a missing host counts as an empty text.
   */
  articleHost: string | undefined
  /**
   * Plain text whose line breaks are kept. It shows whenever loading is over and there is no
   * article body.
   */
  description: string | undefined
  /** Idles the button while this code is chosen. */
  couponCode: string | undefined
  label: string
  /**
   * Without it the whole footer is left out, as for a gift of type "giftcode".
   */
  onApply: (() => void) | undefined
}

function RuleSheet({
  ticket,
  color,
  period,
  description,
  couponCode,
  label,
  onApply,
  ...rules
}: RuleSheetProps) {
  const { article, articleHost = '' } = rules
  const bloc = useOwnBloc(() => new ZenDeskBloc(article, { isZorvo: isZorvoZendesk(articleHost) }))
  // `void` makes the effect return undefined, since React would take a returned promise for a
  // cleanup function.
  useEffect(() => void bloc.init(), [bloc])
  const state = useBloc(bloc)
  const selected = useBloc(redeemPayment, { select: (payment) => payment.couponCode })
  // The first check matters when `markSelected` is false: `couponCode` is then undefined, and with
  // no code chosen either, undefined === undefined would idle the button.
  const isSelected = couponCode !== undefined && couponCode === selected
  const close = useClose()

  // Stays undefined during loading and in any state other than "doneLoading", so the conditions
  // then rest on the description. While loading, their heading shows only if there is a
  // description.
  const body = state.id === 'doneLoading' ? state.data?.body : undefined
  return (
    <section className="flex h-[calc(100dvh-120px)] min-h-0 flex-col rounded-t-8 bg-white text-14 text-muted">
      <header
        className={`flex shrink-0 items-start justify-between rounded-t-8 px-13 pt-24 pb-50 ${color ? 'text-white' : 'text-ink'}`}
        style={{ background: color }}
      >
        <h2 className="text-16 leading-20 font-bold">Chi tiết</h2>
        <CloseButton size={16} className="mt-2" />
      </header>
      <div className="-mt-34 shrink-0 px-13">{ticket}</div>
      <div className="min-h-0 grow overflow-y-auto overscroll-contain px-13 pt-16 pb-16">
        <Heading>Thời gian áp dụng:</Heading>
        <p className="mt-16 mb-28">{period}</p>
        {(body || description) && <Heading>Điều kiện áp dụng:</Heading>}
        {state.id === 'loading' ? (
          <LoadingIndicator height={80} />
        ) : body ? (
          <HtmlView
            html={body}
            onLinkTap={(address) => void openArticleLink(address)}
            className="mt-16 [&_a]:text-[#007bff]!"
          />
        ) : (
          <p className="mt-16 whitespace-pre-line">{description}</p>
        )}
      </div>
      {onApply && (
        <footer className="shrink-0 border-line border-t px-13 py-8">
          <WideButton
            label={label}
            style={isSelected ? 'Disable' : 'Primary'}
            onTap={() => {
              // The closing is asked for before `onApply` runs, so whatever the callback opens
              // comes after it.
              close()
              onApply()
            }}
          />
        </footer>
      )}
    </section>
  )
}

const Heading = ({ children }: { children: string }) => (
  <h3 className="text-16 font-bold text-ink">{children}</h3>
)
