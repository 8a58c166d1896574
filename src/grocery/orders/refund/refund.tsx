import { NoticeBar } from '@/grocery/base/ui/notice-bar'
import { tryParseJson } from '@/platform/json/json'
import { isJsonObject } from '@/platform/json/json-object'
import { readText } from '@/platform/json/readers'
import { useBloc } from '@/platform/state/use-bloc'
import { type ClaimInfoProps, incidentViews } from './incident-views'

interface RefundInListProps {
  claimMessage: string
  iconClaimMessage: string
  onDetail: () => void
}

/** What an order's card says about a claim or a refund. */
export const RefundInList = ({ claimMessage, iconClaimMessage, onDetail }: RefundInListProps) => (
  <RefundInfo message={claimMessage} icon={iconClaimMessage || 'warning'} onDetail={onDetail} />
)

interface RefundInDetailProps {
  /** The claim as the server sends it, in JSON. */
  claimInfo: string
  onDetail: () => void
}

/** The same on the order's page. */
export function RefundInDetail({ claimInfo, onDetail }: RefundInDetailProps) {
  const claim = tryParseJson(claimInfo)
  const message = isJsonObject(claim) ? readText(claim.Message) : ''
  return <RefundInfo message={message} icon="warning" onDetail={onDetail} />
}

/** The claim itself, at the end of the order's page. */
export function ClaimInfoInDetail(claim: ClaimInfoProps) {
  const { ClaimInfoWidget } = useBloc(incidentViews)
  return ClaimInfoWidget && <ClaimInfoWidget {...claim} />
}

interface RefundInfoProps {
  message: string
  icon: string
  onDetail: () => void
}

const RefundInfo = ({ message, icon, onDetail }: RefundInfoProps) =>
  message && (
    <div className="relative">
      <NoticeBar
        type={icon === 'warning' ? 'warning' : 'error'}
        message={`${message} <strong>Xem chi tiết</strong>.`}
      />
      <button
        type="button"
        aria-label="Xem chi tiết khiếu nại"
        onClick={onDetail}
        className="absolute inset-0"
      />
    </div>
  )
