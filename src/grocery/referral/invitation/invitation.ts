import { setting } from '@/platform/settings/setting'

/** What somebody invites friends with, as the server tells it. */
export interface Invitation {
  referralCode: string
  /** With "[referral_code]" and "[share_link]" in it. */
  shareTemplate: string
  referralLink: string
  referralShareLink: string
  /** Of the mini-app. */
  zmaId: string
  zmaShareLink: string
}

/** Empty when the server gives neither a link nor what makes one. */
export const getShareLink = ({ referralShareLink, referralLink, referralCode }: Invitation): string =>
  referralShareLink || (referralLink && referralCode && `${referralLink}/${referralCode}`)

/** Tells the server that the friend came by the QR code. */
export function getQRShareLink(invitation: Invitation): string {
  const link = getShareLink(invitation)
  if (link === '') return ''
  const source = 'source_page_id=og_qrcode&source_block_id=og_qrcode_autogenerate'
  return `${link}${link.includes('?') ? '&' : '?'}${source}`
}

/** Opens the mini-app within Zalo, which asks for a code. */
export function getZMAShareLink(invitation: Invitation): string {
  const { zmaShareLink, zmaId, referralCode } = invitation
  if (zmaShareLink) return zmaShareLink
  if (!referralCode) return getShareLink(invitation)
  return `${miniApps}${zmaId}/nhap-ma-gioi-thieu/?referralCode=${referralCode}`
}

export const getShareContent = ({ shareTemplate, referralCode }: Invitation, link: string): string =>
  shareTemplate.replaceAll('[referral_code]', () => referralCode).replaceAll('[share_link]', () => link)

const miniApps = setting('grocery.zaloMiniApps', 'https://zalo.example/app/link/zapps/')
