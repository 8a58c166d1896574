/*
 * Loads the vouchers of a programme through its own bloc and draws them as a sideways list, with a
 * countdown if the section asks for one. The effect asks again whenever the query or the load
 * number changes, and the old vouchers stay on the page meanwhile. Saving a voucher loads the
 * section again and signals the change through pubSub, as the end of the countdown does without
 * loading here.
 */
import { useEffect } from 'react'
import { pubSub } from '@/grocery/base/core/pub-sub'
import { GroceryPicture } from '@/grocery/base/ui/grocery-picture'
import { Shimmer } from '@/grocery/base/ui/shimmer'
import { SidewaysList } from '@/grocery/base/ui/sideways-list'
import { saveVoucher } from '@/grocery/base/vouchers/save-voucher'
import { VoucherCampaignItem } from '@/grocery/base/vouchers/voucher-campaign-item'
import type { VoucherCampaignEntity } from '@/grocery/base/vouchers/voucher-campaign-section'
import { useBloc, useOwnBloc } from '@/platform/state/use-bloc'
import { VoucherCampaignBloc } from './voucher-campaign-bloc'
import { VoucherCampaignSectionRemainTime } from './voucher-campaign-section-remain-time'

interface VoucherCampaignProps {
  /** The query of its request. */
  params: string
  /** Another number loads it anew. */
  load: number
  /** The buyer wants to spend a saved voucher. */
  onUse: () => void
}

/** The vouchers of a programme, to be saved and used. Without any, nothing is drawn. */
export function VoucherCampaign({ params, load, onUse }: VoucherCampaignProps) {
  const campaign = useOwnBloc(() => new VoucherCampaignBloc())
  const state = useBloc(campaign)
  // biome-ignore lint/correctness/useExhaustiveDependencies: it only tells when
  useEffect(() => void campaign.load(params), [campaign, params, load])

  // The bloc never goes back to this state, so the placeholders show only until the first answer.
  if (state.kind === 'VoucherCampaignInitial') return <Loading />
  // The failed state comes only when no vouchers were loaded before; a later failure keeps the
  // section as it is.
  if (state.kind === 'VoucherCampaignLoadFail' || state.section.vouchers.length === 0) return null

  // The server tells the time left in seconds as of the answer, so the deadline is counted from
  // loadedAt and not from the moment of drawing: 600 seconds put it 600,000 milliseconds after the
  // answer.
  const { section, loadedAt } = state
  const { icon, title, description, timestampRemain, isCountdownSaveVoucher } = section
  const save = (voucher: VoucherCampaignEntity) => {
    // In seconds, to match timestampRemain. It is taken at the tap, since the section may have
    // been on the page for a while.
    const elapsed = (Date.now() - loadedAt) / 1000
    // The signal alone isn't enough: nothing in this component listens to it, so the section asks
    // for its own vouchers directly.
    const onSaved = () => {
      void campaign.load(params)
      pubSub.syncVoucherCampaign.send()
    }
    // The section is passed on as a copy with the time that is really left: 600 seconds at loading
    // and a tap 90 seconds later make 510. The section in the bloc's state must keep its value,
    // because the deadline is computed from it at every drawing.
    void saveVoucher({ ...section, timestampRemain: timestampRemain - elapsed }, voucher, {
      elapsed,
      onSaved,
    })
  }
  return (
    <section aria-label={title} className="bg-white pb-8">
      <header className="flex items-center gap-8 px-16 py-12">
        <GroceryPicture url={icon} width={24} height={24} />
        <h2 className="min-w-0 grow truncate text-16 font-bold">{title}</h2>
        {isCountdownSaveVoucher && (
          <VoucherCampaignSectionRemainTime
            message={section.messageRemain}
            deadline={loadedAt + timestampRemain * 1000}
            onFinished={() => pubSub.syncVoucherCampaign.send()}
          />
        )}
      </header>
      {description && <p className="px-16 font-medium">{description}</p>}
      <SidewaysList className="gap-8 px-16 py-12">
        {section.vouchers.map((voucher, position) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: several vouchers may belong to one scheme
          <li key={position} className="shrink-0">
            <VoucherCampaignItem voucher={voucher} onSave={() => save(voucher)} onUse={onUse} />
          </li>
        ))}
      </SidewaysList>
    </section>
  )
}

const Loading = () => (
  <div role="status" aria-label="Đang tải" className="p-16">
    <Shimmer className="h-24" />
    <Shimmer className="mt-12 h-12" />
    <div className="mt-16 flex gap-8">
      <Shimmer className="h-44 flex-1 rounded-4" />
      <Shimmer className="h-44 flex-1 rounded-4" />
    </div>
  </div>
)
