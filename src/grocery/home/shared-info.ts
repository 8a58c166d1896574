import { nested } from '@/grocery/base/goods/product-fields'
import { text } from '@/platform/json/fields'
import { type Of, record } from '@/platform/json/record'

/** How the home explains the missions that buyers share with friends. */
export const SharedInfo = record({
  /** The sheet that introduces them. */
  showCase: nested(record({ title: text(), image: text() }), 'show_case'),
  /** The bubble beside the first of them. */
  inAppGuidance: nested(record({ title: text(), content: text(), image: text() }), 'in_app_guidance'),
  missionRule: nested(record({ title: text(), content: text() }), 'mission_rule'),
})
export type SharedInfo = Of<typeof SharedInfo>

export const isSharedInfoEmpty = (info: SharedInfo): boolean =>
  Object.values(info)
    .flatMap((part) => Object.values(part))
    .every((part) => part === '')

/** The bubble at the QR code in the search bar; its link is also where the code leads. */
export const AffiliateTooltip = record({ title: text(), content: text(), deepLink: text('deep_link') })
export type AffiliateTooltip = Of<typeof AffiliateTooltip>
