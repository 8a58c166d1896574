/*
 * Shows a single part of a claim in full, chosen by the part it is given. It reads the ShownClaim
 * of the page that opened it instead of loading its own, so a reload started by an answer reaches
 * both. Only the shop's part can have a footer, and only while its offer is open.
 */
import { useClose } from '@/platform/navigation/use-route'
import { useBloc } from '@/platform/state/use-bloc'
import { useOneAtATime } from '@/platform/state/use-one-at-a-time'
import { CarePage } from '../../base/ui/care-page'
import { useFiling } from '../base/use-filing'
import { acceptOffer, refuseOffer } from './answer-offer'
import { BuyerView } from './buyer-view'
import { DecisionView } from './decision-view'
import { historyOpener } from './history-opener'
import { type ClaimPart, partTitles } from './part-section'
import { isOpenOffer, OfferButtons, ShopView } from './shop-view'
import type { ShownClaim } from './shown-claim'
import { StationView } from './station-view'

interface ClaimPartPageProps {
  part: ClaimPart
  shown: ShownClaim
}

/** One part of a claim with all its details. An answer to the shop's offer leads back to the claim. */
export default function ClaimPartPage({ part, shown }: ClaimPartPageProps) {
  const { detail, history } = useBloc(shown)
  const close = useClose()
  // Undefined when neither the loaded history nor the detail holds a judgement; ShopView then gets
  // no onHistory.
  const openHistory = detail && historyOpener(detail, history)
  // One runner serves accepting, refusing and opening the history, so the three are held back
  // together and not each on its own.
  const act = useOneAtATime((action: () => Promise<unknown>) => action())
  const filing = useFiling()
  const answer = (send: typeof acceptOffer) => () =>
    act(async () => {
      // False, as after a cancelled dialog, keeps the page open. True also covers a failed request
      // that may have arrived.
      if (await send(shown, filing)) close()
    })
  return (
    <CarePage
      title={partTitles[part]}
      name="cec_detail_info_section_screen"
      footer={
        part === 'shop' &&
        isOpenOffer(detail?.shop?.status) && (
          <OfferButtons onRefuse={answer(refuseOffer)} onAccept={answer(acceptOffer)} />
        )
      }
    >
      {detail && (
        <div className="flex flex-col gap-12 p-16">
          {part === 'buyer' && <BuyerView detail={detail} isFull />}
          {part === 'shop' && (
            <ShopView detail={detail} isFull onHistory={openHistory && (() => act(openHistory))} />
          )}
          {part === 'station' && <StationView detail={detail} isFull />}
          {part === 'decision' && <DecisionView detail={detail} isFull />}
        </div>
      )}
    </CarePage>
  )
}
