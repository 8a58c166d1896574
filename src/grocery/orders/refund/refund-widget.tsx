import { WidgetOGSnackBar } from '@/grocery/shared/kit/widget-og-snack-bar'
import { tryParseJson } from '@/platform/json/json'
import { isJsonObject } from '@/platform/json/json-object'
import { readText } from '@/platform/json/readers'
import { useBloc } from '@/platform/state/use-bloc'
import { type ClaimInfoWidgetProps, incidentViews } from './incident-views'

interface RefundInListProps {
  claimMessage: string
  iconClaimMessage: string
  onDetail: () => void
}

/** What an order's card says about a claim or a refund. */
export const RefundInList = ({ claimMessage, iconClaimMessage, onDetail }: RefundInListProps) => (
  <RefundInfoWidget message={claimMessage} icon={iconClaimMessage || 'warning'} onDetail={onDetail} />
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
  return <RefundInfoWidget message={message} icon="warning" onDetail={onDetail} />
}

/** The claim itself, at the end of the order's page. */
export function ClaimInfoInDetail(claim: ClaimInfoWidgetProps) {
  const { ClaimInfoWidget } = useBloc(incidentViews)
  return ClaimInfoWidget && <ClaimInfoWidget {...claim} />
}

interface RefundInfoWidgetProps {
  message: string
  icon: string
  onDetail: () => void
}

const RefundInfoWidget = ({ message, icon, onDetail }: RefundInfoWidgetProps) =>
  message && (
    <div className="relative">
      <WidgetOGSnackBar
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
