import { hasPage, PageView } from '../base/care-pages'
import { CarePage } from '../base/ui/care-page'
import { readClaimLink } from './read-claim-link'

/** What the app's link asks for; an empty page for one that leads nowhere. */
export default function ClaimLink({ link }: { link: string }) {
  const call = readClaimLink(link)
  return call && hasPage(call.page) ? <PageView {...call} /> : <CarePage title="" name="pavo_empty_screen" />
}
