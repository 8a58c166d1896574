/*
 * Checks that what is read under one key is written under another.
 */
import { expect, test } from 'vitest'
import { BannerResponse, CampaignResponse, CampaignTabResponse } from './campaign-response'

test('banners and tabs are written under other keys than they come with', () => {
  // `app_with` is a key for reading, `web_width` one for writing only: 375 becomes '375', and
  // '1200' is passed over, leaving an empty text.
  const banner = BannerResponse.read({ app: 'a.png', app_with: 375, web_width: '1200' })
  expect(banner).toMatchObject({ appWidth: '375', webWidth: '' })
  expect(BannerResponse.write(banner)).toMatchObject({ app: 'a.png', app_width: '375', web_width: '' })
  const tab = CampaignTabResponse.read({ name: 'Rau', params: { category_id: 7 } })
  expect(CampaignTabResponse.write(tab)).toEqual({ name: 'Rau', param: { category_id: '7', slot_id: '' } })
  expect(CampaignResponse.read({ tabs: null }).tabs).toEqual([])
})
