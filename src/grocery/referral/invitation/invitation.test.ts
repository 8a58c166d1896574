/*
 * Checks the links and the text of an invitation, built from one configuration that each test uses
 * as it is or with a link added.
 */
import { expect, test } from 'vitest'
import { getQRShareLink, getShareContent, getZMAShareLink, type Invitation } from './invitation'

/**
 * The code holds "$&" on purpose: as a plain replacement string it would insert the matched text,
 * giving "MAI[referral_code]1".
 */
const config: Invitation = {
  referralCode: 'MAI$&1',
  referralLink: 'https://ref.example/r',
  zmaId: '42',
  referralShareLink: '',
  zmaShareLink: '',
  shareTemplate: '[referral_code]: [share_link] ([referral_code])',
}

test('a buyer without a link of their own shares one that is made from the code', () => {
  expect(getQRShareLink(config)).toMatch(
    'https://ref.example/r/MAI$&1?source_page_id=og_qrcode&source_block_id=',
  )
  expect(getZMAShareLink(config)).toMatch(/\/zapps\/42\/nhap-ma-gioi-thieu\/\?referralCode=MAI\$&1$/)
})

test('the QR code adds to the parameters of a link', () => {
  // This link already has a "?", so the source has to follow with "&".
  const link = getQRShareLink({ ...config, referralShareLink: 'https://a.example/?x=1' })
  expect(link).toMatch('https://a.example/?x=1&source_page_id=og_qrcode')
})

test('the invitation names the code and the link as they are', () => {
  expect(getShareContent(config, 'https://a.example')).toBe('MAI$&1: https://a.example (MAI$&1)')
})
