import { RefundNotice } from '@/care/base/ui/refund-notice'
import { later } from '@/common/ui/frame/later'
import { tryParseJson } from '@/platform/json/json'
import { isJsonObject } from '@/platform/json/json-object'
import { readText } from '@/platform/json/readers'

interface RefundInListProps {
  claimMessage: string
  iconClaimMessage: string
  onDetail: () => void
}

/** What an order's card says about a claim or a refund. */
export const RefundInList = ({ claimMessage, iconClaimMessage, onDetail }: RefundInListProps) => (
  <RefundNotice
    message={claimMessage}
    look={(iconClaimMessage || 'warning') === 'warning' ? 'warning' : 'error'}
    onDetail={onDetail}
  />
)

interface RefundInDetailProps {
  /** The claims as the server sends them, in JSON. */
  claimInfo: string
  onDetail: () => void
}

/** The same on the order's page. */
export function RefundInDetail({ claimInfo, onDetail }: RefundInDetailProps) {
  const claims = tryParseJson(claimInfo)
  const message = isJsonObject(claims) ? readText(claims.Message) : ''
  return <RefundNotice message={message} look="warning" onDetail={onDetail} />
}

/** The claims themselves, at the end of the order's page. */
export const ClaimsInDetail = later(async () => (await import('@/care/incidents/claim-cards')).ClaimCards)
