import { text } from '@/platform/json/fields'
import { type Of, record } from '@/platform/json/record'
import { setting } from '@/platform/settings/setting'

/** The buyer as one who invites friends. */
export const ReferralBuyerConfigEntity = record({
  referralCode: text('referral_code'),
  /** "buyer" for who takes part as a buyer: only they see their friends and rewards. */
  referralType: text('referral_type'),
  /** With "[referral_code]" and "[share_link]" in it. */
  shareTemplate: text('share_template'),
  referralLink: text('referral_link'),
  referralShareLink: text('referral_share_link'),
  /** Of the mini-app. */
  zmaId: text('zma_id'),
  zmaShareLink: text('zma_share_link'),
  referralGuidelineImage: text('referral_guideline_image'),
  /** An article of the help centre. */
  referralGuidelineZendesk: text('referral_guideline_zendesk'),
})
export type ReferralBuyerConfigEntity = Of<typeof ReferralBuyerConfigEntity>

export const getShareLink = ({
  referralShareLink,
  referralLink,
  referralCode,
}: ReferralBuyerConfigEntity): string => referralShareLink || `${referralLink}/${referralCode}`

/** Tells the server that the friend came by the QR code. */
export function getQRShareLink(config: ReferralBuyerConfigEntity): string {
  const link = getShareLink(config)
  const source = 'source_page_id=og_qrcode&source_block_id=og_qrcode_autogenerate'
  return `${link}${link.includes('?') ? '&' : '?'}${source}`
}

/** Opens the mini-app within Zalo. */
export const getZMAShareLink = ({ zmaShareLink, zmaId, referralCode }: ReferralBuyerConfigEntity): string =>
  zmaShareLink || `${miniApps}${zmaId}/nhap-ma-gioi-thieu/?referralCode=${referralCode}`

export const getShareContent = (
  { shareTemplate, referralCode }: ReferralBuyerConfigEntity,
  link: string,
): string =>
  shareTemplate.replaceAll('[referral_code]', () => referralCode).replaceAll('[share_link]', () => link)

const miniApps = setting('grocery.zaloMiniApps', 'https://zalo.example/app/link/zapps/')
