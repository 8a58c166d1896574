/*
 * Shows what purchases earn by rank, as the content of a TierSheet. The sheet does the fetching,
 * waiting and retrying, and calls the function below only with a successful answer, so no field
 * needs a check here. The description is rendered as HTML with its links going to goToUrl, while
 * both headings are plain text.
 */
import { HtmlView } from '@/common/ui/media/html-view'
import { goToUrl } from '@/grocery/base/links/go-to-url'
import { GlimroEarnTier } from './glimro-earn-tier'
import { TierSheet } from './tier-sheet'
import { fetchGlimroEarnTier } from './tiers-api'

/** What the buyer's purchases earn, by rank. */
export default function GlimroReceiveTierPage() {
  return (
    <TierSheet
      title="Quyền lợi và điều kiện tích điểm"
      errorTitle="Chưa lấy được thông tin"
      height={580}
      fetch={fetchGlimroEarnTier}
    >
      {({ title, description, titleInformation, informations }) => (
        <>
          <h3 className="font-bold">{title}</h3>
          <HtmlView html={description} onLinkTap={(link) => void goToUrl(link)} className="mt-8" />
          <h3 className="mt-16 mb-8 font-bold">{titleInformation}</h3>
          <GlimroEarnTier tiers={informations} />
        </>
      )}
    </TierSheet>
  )
}
