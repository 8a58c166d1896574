/*
 * Shows codes as a sideways strip of tickets, in one of two sections. One loads the buyer's codes
 * each time the session settles; the other asks once for the marketplace's offer, which may be
 * banners instead. Both drop codes that don't fit the category and share the same frame. Whether a
 * category is given decides if a ticket's button holds the code or follows its link. The held code
 * lives in redeemPayment, and the tickets read their selection from there.
 */
import { type ReactNode, useEffect, useState } from 'react'
import { SuggestBannerVerticalItem } from '@/common/help/suggest-banner'
import { finalUser } from '@/common/session/final-user'
import { userBloc } from '@/common/session/user-bloc'
import { trackingDigitalClickRules } from '@/common/tracking/digital-goods/digital-tracking'
import { BaseCard } from '@/common/ui/kit/base-card'
import { ShimmerContainer } from '@/common/ui/kit/loading-indicators'
import { Icon } from '@/common/ui/media/icon'
import { BouncingButton } from '@/common/ui/motion/bouncing-button'
import { ScrollStrip } from '@/common/ui/scroll/scroll-strip'
import { parseAddress } from '@/platform/navigation/address'
import { router } from '@/platform/navigation/router'
import { useBloc } from '@/platform/state/use-bloc'
import { CodeTicket, DetailsLink } from './code-ticket'
import { codeValue } from './code-values'
import { getPreferential, getRedeemCodes, type Preferential } from './redeem-api'
import { getCategoryName, type RedeemCode } from './redeem-code'
import { CodeFacts } from './redeem-item'
import { redeemPayment } from './redeem-payment'
import { showRedeemRuleSheet } from './rule-sheet'

interface PreferentialListProps {
  /** Whose codes are shown; those of all services when absent. A code of one service is held for its next payment. */
  category?: string
  /** Parts the list from what stands above it. */
  hasGraySpacing?: boolean
  /** Margins and a ground. */
  className?: string
}

/** The buyer's codes on a page of the utilities. Without any it is nothing. */
export function PreferentialList({ category, ...look }: PreferentialListProps) {
  // Undefined until the first answer, which shows the placeholders; an empty list, also one
  // emptied by the filter, removes the whole section.
  const codes = useWalletCodes()?.filter(isFor(category))
  if (codes?.length === 0) return
  return (
    <Section {...look} title="Ưu đãi dành cho bạn">
      {codes ? <Codes codes={codes} category={category} /> : <LoadingCodes />}
    </Section>
  )
}

/** What the marketplace offers after an order: codes, or banners. Without any it is nothing. */
export function MarketplacePreferentialList(look: Omit<PreferentialListProps, 'category'>) {
  const [offers, setOffers] = useState<Preferential>()
  useEffect(() => {
    // A failed answer leaves the offers undefined, and the section stays away.
    void getPreferential().then((answer) => answer.ok && setOffers(answer.value))
  }, [])

  const { type, title = '', promotions = [], banners = [], readMoreLink } = offers ?? {}
  const codes = promotions.filter(isFor(undefined))
  const section = { ...look, title, readMoreLink }
  // The type alone picks the kind of offer: promotions without a usable code do not fall back to
  // banners.
  if (type === 'promotion' && codes.length > 0)
    return (
      <Section {...section}>
        <Codes codes={codes} category={undefined} />
      </Section>
    )
  if (type === 'suggestion' && banners.length > 0)
    return (
      <Section {...section}>
        <ul className={`${row} gap-8 pb-16`}>
          {banners.map((banner, place) => (
            // biome-ignore lint/suspicious/noArrayIndexKey: banners have no ids and come once
            <li key={place}>
              <SuggestBannerVerticalItem banner={banner} category="" fixedItemSize={148} />
            </li>
          ))}
        </ul>
      </Section>
    )
  return undefined
}

/**
 * Without a category a code passes when its own is not empty; with one, its own must include it.
 */
const isFor =
  (category: string | undefined) =>
  ({ category: own }: RedeemCode) =>
    category === undefined ? own.length > 0 : own.includes(category)

/** Loaded anew with the buyer: a payment uses codes up. What can't be loaded leaves the last ones. */
function useWalletCodes(): readonly RedeemCode[] | undefined {
  const [codes, setCodes] = useState<readonly RedeemCode[]>()
  useEffect(() => {
    // Numbers the requests so that only the latest may set the codes. If the second starts before
    // the first has answered, newest is 2 and the answer numbered 1 is dropped.
    let newest = 0
    // Starts as true so that a buyer who is already settled at the first call also triggers a
    // load. INIT, LOADING, OK loads once, at OK; a further change that stays OK loads nothing.
    let isLoading = true
    const load = async () => {
      const own = ++newest
      const answer = await getRedeemCodes()
      // A first load that fails gives an empty list, which ends the placeholders; a later failure
      // keeps the codes already shown. An answer without a result counts as empty.
      if (own === newest) setCodes((last) => (answer.ok ? (answer.value.result ?? []) : (last ?? [])))
    }
    void userBloc.init()
    const stop = finalUser.subscribe(
      ({ id }) => {
        // Has to be read before the next line overwrites it, or the end of loading would go
        // unnoticed.
        const wasLoading = isLoading
        isLoading = id === 'INIT' || id === 'LOADING'
        if (wasLoading && !isLoading) void load()
      },
      { now: true },
    )
    return () => {
      // Requests count from 1, so no answer still under way can match 0 and set state after the
      // list is gone.
      newest = 0
      stop()
    }
  }, [])
  return codes
}

interface SectionProps extends Omit<PreferentialListProps, 'category'> {
  title: string
  readMoreLink?: string | undefined
  children: ReactNode
}

const Section = ({ title, readMoreLink, hasGraySpacing, className = '', children }: SectionProps) => (
  <section className={className}>
    {hasGraySpacing && <div className="h-8 bg-line" />}
    <header className="flex items-center justify-between px-16 pt-16 pb-12">
      <h2 className="text-16 font-bold">{title}</h2>
      {readMoreLink && (
        <button
          type="button"
          className="-m-8 p-8 text-14 text-info"
          onClick={() => void router.show(readMoreLink)}
        >
          Xem thêm
        </button>
      )}
    </header>
    {children}
  </section>
)

const row = 'flex overflow-x-auto overscroll-x-contain px-16 [scrollbar-width:none]'

/**
 * Each card is as wide as the strip, so the second one is reached only past the edge, like a
 * second code.
 */
const LoadingCodes = () => (
  <div role="status" aria-label="Đang tải" className={`${row} gap-16 overflow-x-clip pb-18`}>
    {[1, 2].map((place) => (
      <BaseCard key={place} radius={8} animate={false} className="flex w-full shrink-0 flex-col gap-14 p-12">
        <ShimmerContainer className="h-12 w-120 rounded-4" />
        <ShimmerContainer className="h-14 w-220 rounded-4" />
        <ShimmerContainer className="h-14 w-180 rounded-4" />
      </BaseCard>
    ))}
  </div>
)

interface CodesProps {
  codes: readonly RedeemCode[]
  category: string | undefined
}

function Codes({ codes, category }: CodesProps) {
  // Shared with whatever else holds a code, so one chosen in the banner is marked here too. The
  // check for undefined below matters: with nothing held, a code that has no couponCode would
  // otherwise count as selected.
  const selected = useBloc(redeemPayment, { select: ({ couponCode }) => couponCode })
  return (
    <div className="pb-8">
      <ScrollStrip hasThumb={codes.length > 1} className="flex snap-x scroll-px-16 gap-16 px-16">
        {codes.map((code, place) => (
          <li key={code.id ?? code.couponCode ?? place} className="w-full shrink-0 snap-start">
            <PromotionItem
              code={code}
              category={category}
              isSelected={selected !== undefined && code.couponCode === selected}
            />
          </li>
        ))}
      </ScrollStrip>
    </div>
  )
}

interface PromotionItemProps {
  code: RedeemCode
  category: string | undefined
  isSelected: boolean
}

function PromotionItem({ code, category, isSelected }: PromotionItemProps) {
  const { couponCode, link } = code
  const isForAll = category === undefined
  const hold = () => {
    // Comes first, so a held code is let go even where the button would otherwise open a link.
    // Without a category or a link, a tap does nothing.
    if (isSelected) redeemPayment.clear()
    else if (!isForAll) redeemPayment.hold({ couponCode, couponValue: codeValue(code) })
    else if (link) void router.show(link)
  }
  const showRules = () => {
    // When the link yields no address, the click is not tracked, but the rules still open.
    const query = parseAddress(link ?? '')?.searchParams
    if (query)
      trackingDigitalClickRules(
        category ?? '',
        query.get('ref') ?? 'none',
        query.get('source_block_id') ?? 'none',
      )
    void showRedeemRuleSheet(code, { label: isForAll ? 'Dùng ngay' : 'Áp dụng', onApply: hold })
  }
  // The link to the rules appears only for codes whose category has a name.
  return (
    <CodeTicket
      stub={
        <BouncingButton
          scaleFactor={0.9}
          onPressed={hold}
          aria-pressed={isSelected}
          label={isSelected ? 'Bỏ chọn' : undefined}
          className="flex h-32 w-82 items-center justify-center rounded-4 bg-line text-12 font-bold text-body"
        >
          {isSelected ? <Icon name="check" className="size-16" /> : isForAll ? 'Dùng ngay' : 'Áp dụng'}
        </BouncingButton>
      }
    >
      <CodeFacts code={code} details={getCategoryName(code) && <DetailsLink onTap={showRules} />} />
    </CodeTicket>
  )
}
