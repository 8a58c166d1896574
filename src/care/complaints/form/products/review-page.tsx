/*
 * Shows the drafted groups as the claim will have them and files them once the buyer confirms. The
 * drafts are only read here: one mapping makes them fit the view, another turns them into what is
 * sent. Success closes the page with the filed claim as its result, while a failure is told and
 * leaves the page open to confirm again.
 */
import { WideButton } from '@/common/ui/kit/buttons'
import { useClose } from '@/platform/navigation/use-route'
import { useOneAtATime } from '@/platform/state/use-one-at-a-time'
import { CarePage } from '../../../base/ui/care-page'
import { ClaimGroupView } from '../../base/claim-group-view'
import { useFiling } from '../../base/use-filing'
import type { FiledClaim } from '../file-claim'
import { tellFailure } from '../tell-failure'
import type { ClaimBasis } from './claim-basis'
import { type DraftGroup, written } from './draft-groups'
import { OrderFacts } from './order-facts'

interface ReviewPageProps {
  /**
   * Brings the order to show and `file`, which starts the sending.
   */
  basis: ClaimBasis
  groups: readonly DraftGroup[]
}

/** Shows a claim once more, and files it. Going back leads to the form as it was. */
export default function ReviewPage({ basis: { order, file }, groups }: ReviewPageProps) {
  const close = useClose<FiledClaim>()
  const filing = useFiling()
  // The guard spans the whole run, including the message about a failure, so a second tap can't
  // file the claim alongside the first.
  const send = useOneAtATime(async () => {
    const answer = await filing(file(groups.map(written)))
    if (answer.ok) close(answer.value.claim)
    else await tellFailure(answer.failure)
  })
  return (
    <CarePage title="Xác nhận" look="white" footer={<WideButton label="Xác nhận" onTap={send} />}>
      <div className="flex flex-col gap-8 bg-line *:bg-white">
        <OrderFacts order={order} />
        {groups.map((group) => (
          <ClaimGroupView key={group.id} group={shown(group)} />
        ))}
      </div>
    </CarePage>
  )
}

/** As the claim will show it. */
const shown = ({ reason, claimed, photos, detail }: DraftGroup) => ({
  reason: reason?.name ?? '',
  products: [...claimed].map(([product, quantity]) => ({ ...product, quantity })),
  evidences: photos.map(({ url }, order) => ({ order, name: '', url })),
  detail,
})
