/*
 * Draws a grocery claim from top to bottom and, apart from it, the buttons for the page's footer.
 * Sections appear only when the detail has something for them, and small lookup tables and status
 * lists turn codes into texts and colours. Actions open another page and reload the shared
 * ShownClaim only when that page reports a change, so the claim on screen follows what was done
 * there.
 */
import type { ReactNode } from 'react'
import { ActionArrow } from '@/common/ui/kit/action-arrow'
import { Badge } from '@/common/ui/kit/badge'
import { BigButton, WideButton } from '@/common/ui/kit/buttons'
import { Icon } from '@/common/ui/media/icon'
import { formatCurrencyD } from '@/platform/format/money'
import { useOneAtATime } from '@/platform/state/use-one-at-a-time'
import { careApp } from '../../base/care-app'
import { careLinks, showLink } from '../../base/care-links'
import { openPage } from '../../base/care-pages'
import { CopyableText } from '../../base/ui/copyable-text'
import { FactRow } from '../../base/ui/fact-row'
import type { Claim } from '../base/claim'
import { type ClaimDetail, kindOf, orderOf } from '../base/claim-detail'
import { ClaimGroupView } from '../base/claim-group-view'
import { OrderNumberRow } from '../base/order-number-row'
import { timeText } from '../base/time-text'
import { contactCare } from './contact-care'
import { PartSection } from './part-section'
import { reloadClaim } from './reload-claim'
import type { ShownClaim } from './shown-claim'
import { StationView } from './station-view'

interface GroceryClaimProps {
  shown: ShownClaim
  detail: ClaimDetail
}

/** A claim on a grocery order, which customer care decides. */
export function GroceryClaimView({ shown, detail }: GroceryClaimProps) {
  const { claim, groups } = detail
  const kind = kindOf(detail)
  const extend = useOneAtATime(async () => {
    // Products are added to this claim by its id, whereas reopening goes by the order number.
    // Leaving the form without a truthy result causes no reload.
    if (await openPage('groceryClaimForm', { purpose: 'extend', claimId: claim.id })) reloadClaim(shown)
  })
  // Hands over the ShownClaim itself, so the station page listens to the same state as this one.
  // It only shows details, hence no reload afterwards.
  const openStation = useOneAtATime(() => openPage('claimPart', { part: 'station', shown }))
  return (
    <div className="flex flex-col gap-8 bg-line text-14 text-body *:bg-white">
      <header className="flex flex-col gap-8 p-16">
        <h2 className="text-16">
          Mã {kind}: <CopyableText text={claim.number} className="font-bold text-ink" />
        </h2>
        <time className="text-12 text-muted">{timeText(claim.createdAt, dayPattern)}</time>
        <p className="flex gap-8">
          {claim.causeBy && (
            <span title={claim.causeBy} className="max-w-120">
              <Badge text={claim.causeBy} textColor="#EE2624" backgroundColor="#FDE5E4" radius={10} />
            </span>
          )}
          <Badge text={claim.statusText} {...colorsOf(claim)} radius={10} />
        </p>
      </header>
      <Section title={`Thông tin ${kind}`}>
        <OrderNumberRow number={claim.orderNumber} isGrocery />
        <FactRow label="Người nhận">
          {claim.buyerName} - {claim.buyerPhone}
        </FactRow>
        <FactRow label="Tổng tiền hàng">{formatCurrencyD(claim.total)}</FactRow>
        <FactRow label="Người tạo">{creators[claim.createdBy.toLowerCase()] ?? 'Trung tâm CSKH'}</FactRow>
        <StationJudgement claim={claim} />
      </Section>
      {detail.station && (
        <PartSection part="station" onOpen={openStation}>
          <StationView detail={detail} isFull={false} />
        </PartSection>
      )}
      {claim.status === 13 && claim.results.length > 0 && (
        <Section title="Kết quả khiếu nại">
          {claim.results.map(({ label, value, color }) => (
            <FactRow key={label} label={label} color={color}>
              {value}
            </FactRow>
          ))}
        </Section>
      )}
      <DecisionSection detail={detail} />
      {groups?.data.map((group, place) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: they have no ids, and don't change
        <ClaimGroupView key={place} group={group} />
      ))}
      {claim.isExtendable && (
        <button
          type="button"
          onClick={extend}
          className="flex items-center justify-center gap-8 p-16 text-info"
        >
          <Icon name="addCircle" className="size-20" />
          Bổ sung sản phẩm khiếu nại
        </button>
      )}
    </div>
  )
}

/** What can be done about it; the station's answer comes first. */
export function GroceryClaimButtons({ shown, detail }: GroceryClaimProps) {
  // The reasons come with the detail and are passed on to the station's answer page for both
  // answers, valid or not.
  const { claim, refusalReasons } = detail
  // Shared by all buttons of the footer, so contacting care and changing the claim go through the
  // same runner.
  const act = useOneAtATime((action: () => Promise<unknown>) => action())
  // For pages that can change the claim: they complete with true when they did, and with undefined
  // when the user just went back. Contacting care skips this, since it doesn't touch the claim.
  const reloadAfter = (change: () => Promise<true | undefined>) =>
    act(async () => {
      if (await change()) reloadClaim(shown)
    })
  const contact = () => act(() => contactCare(detail))

  // Tested before isReopenable, so a claim with both flags set offers only the two station
  // answers, and neither contact nor reopening.
  if (claim.isToConfirm) {
    // Takes the verdict first and returns the tap handler, so both buttons open the same page and
    // differ only in isValid.
    const answer = (isValid: boolean) => () =>
      reloadAfter(() => openPage('stationAnswer', { claimId: claim.id, isValid, reasons: refusalReasons }))
    return (
      <div className="flex gap-12">
        <WideButton style="Secondary" label="Xác nhận không hợp lệ" onTap={answer(false)} />
        <WideButton label="Xác nhận hợp lệ" onTap={answer(true)} />
      </div>
    )
  }
  // Contact is the one action left here, so its button takes the full width.
  if (!claim.isReopenable)
    return <BigButton style="Secondary" label="Liên hệ Zorvo" onTap={contact} className="w-full" />
  const { orderNumber } = claim
  return (
    <div className="flex gap-12">
      <WideButton style="Secondary" label="Liên hệ Zorvo" onTap={contact} />
      <WideButton
        label="Khiếu nại"
        onTap={() =>
          reloadAfter(() => openPage('groceryClaimForm', { purpose: 'reopen', orderNumber, orderType: 'og' }))
        }
      />
    </div>
  )
}

const dayPattern = "HH:mm 'ngày' dd/MM/yyyy"

/**
 * Keys are in lower case because the creator is lowered before the lookup: "Buyer" finds 'Người
 * mua'. A creator not listed here is shown as 'Trung tâm CSKH'.
 */
const creators: Readonly<Record<string, string>> = { buyer: 'Người mua', station: 'Station' }

function StationJudgement({ claim }: { claim: Claim }) {
  const texts: Readonly<Record<number, string>> = {
    1: 'Xác nhận hợp lệ',
    2: 'Xác nhận không hợp lệ',
    3: 'Không xác nhận',
  }
  // The judgement's own value wins over the claim's, and ?? lets a 0 win as well. With 2 in the
  // judgement and 1 in the claim the row says 'Xác nhận không hợp lệ'. A code outside 1 to 3 finds
  // no text, and the row is left out.
  const text = texts[claim.judgement?.stationJudgement ?? claim.stationJudgement]
  return text && <FactRow label="Station xác nhận">{text}</FactRow>
}

/** What was decided, and what becomes of the money. */
function DecisionSection({ detail }: { detail: ClaimDetail }) {
  const { claim, decision } = detail
  // Status 1 and 4 hide the section. Status 2 shows the time of the cancellation, if known, and 3
  // the remedy; the responsible side and the causes follow for whatever gets past this line.
  if (!decision || [1, 4].includes(decision.status)) return null
  const { status, data } = decision
  const isDecided = status === 3
  // Hides everything for this type, the causes included, and not just the remedy.
  if (isDecided && data?.type === 16) return null
  return (
    <Section title={`Kết quả ${kindOf(detail)}`}>
      {status === 2 && data?.time && (
        <p>Khiếu nại đã được người mua hủy vào lúc {timeText(data.time, dayPattern)}</p>
      )}
      {isDecided && <Remedy detail={detail} />}
      {claim.causeByResult && <FactRow label="Bên chịu trách nhiệm">{claim.causeByResult}</FactRow>}
      {claim.causes.length > 0 && (
        <div className="rounded-8 bg-[#f1f3f9] p-12">
          <b>Chi tiết lỗi:</b>
          <ul className="mt-4 list-[square] pl-16">
            {claim.causes.map((cause) => (
              <li key={cause}>{cause}</li>
            ))}
          </ul>
        </div>
      )}
    </Section>
  )
}

function Remedy({ detail }: { detail: ClaimDetail }) {
  const { claim, decision } = detail
  // Defaults let the rows be tested without looking for a missing decision: amounts become 0 and
  // their rows disappear, while the remedy's row stays with an empty text.
  const { detail: remedy = '', makeUpOrder, buyerRefund = 0, compensation = 0 } = decision?.data ?? {}
  // Uses the same limits as the two amount rows, so the refund method never appears without an
  // amount above it. With buyerRefund 0 and compensation 20000 only the compensation row is shown,
  // followed by the method in the buyer app.
  const hasRefund = buyerRefund >= 1 || compensation > 0
  return (
    <>
      <FactRow label="Phương án">{remedy}</FactRow>
      {makeUpOrder && <OrderNumberRow label="Mã đơn hàng bù" number={makeUpOrder} isGrocery />}
      {buyerRefund >= 1 && <FactRow label="Số tiền">{formatCurrencyD(buyerRefund)}</FactRow>}
      {compensation > 0 && (
        <FactRow label="Tiền đền bù theo cam kết">{formatCurrencyD(compensation)}</FactRow>
      )}
      {careApp === 'buyer' && hasRefund && (
        <>
          <FactRow label="Phương thức hoàn tiền">
            {isPaidByWallet(detail) ? (
              <button
                type="button"
                onClick={() => void showLink(careLinks.groceryWallet())}
                className="inline-flex items-center gap-4 font-bold text-ink"
              >
                Ví Grelby
                <ActionArrow size={16} color="currentColor" />
              </button>
            ) : (
              claim.refundTo
            )}
          </FactRow>
          {claim.refundTime && <FactRow label="Thời gian hoàn tiền">{claim.refundTime}</FactRow>}
          {claim.refundStatus && <FactRow label="Trạng thái hoàn tiền">{claim.refundStatus}</FactRow>}
        </>
      )}
    </>
  )
}

/**
 * One matching type among the three payment fields is enough, so an order paid in parts counts
 * too. Without an order all three are undefined and the result is false, which makes the caller
 * show the claim's refundTo instead of the wallet button.
 */
function isPaidByWallet(detail: ClaimDetail): boolean {
  const order = orderOf(detail)
  return [order?.paymentType, order?.paymentType1, order?.paymentType2].some(
    (type) => type === 19 || type === 22,
  )
}

function colorsOf({ status, isToConfirm }: Claim) {
  // Has to come before the next test, because status 4 is in both: with isToConfirm it turns
  // orange here, without it the next line makes it teal.
  if ([1, 2, 17].includes(status) || (status === 4 && isToConfirm))
    return { textColor: '#EE6C0E', backgroundColor: '#FDEDE2' }
  if ([4, 9, 10, 18].includes(status)) return { textColor: '#11A7A9', backgroundColor: '#E2F6F7' }
  // What is left is grey for 13 and green for any other status, so a status unknown to these lists
  // turns green.
  return status === 13
    ? { textColor: '#576169', backgroundColor: '#E7E8EA' }
    : { textColor: '#449460', backgroundColor: '#EAF6EE' }
}

/**
 * Frame for the titled blocks of this view; the station's part uses PartSection instead, which can
 * be opened.
 */
const Section = ({ title, children }: { title: string; children: ReactNode }) => (
  <section className="flex flex-col gap-12 p-16">
    <h2 className="border-b border-line pb-12 text-16 font-medium text-ink">{title}</h2>
    {children}
  </section>
)
