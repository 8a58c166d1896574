/*
 * Renders SliderBanner in a browser against faked answers for the buyer, the banners and the
 * programme's settings. One test follows the impressions as the row is scrolled, the other checks
 * what stands there when no banners are to be shown. Both go through open, which returns only
 * after loading has ended.
 */
import { http } from 'msw'
import { ogAnswer } from 'sandbox/answers/grocery/core'
import { answerWith } from 'sandbox/testing/answer-with'
import { beforeEach, expect, test } from 'vitest'
import { page } from 'vitest/browser'
import { render } from 'vitest-browser-react'
import { eventsAt } from '@/grocery/base/tracking/events-at'
import { fakeHost } from '@/platform/host/fake-host'
import { referralConfig } from '../referral-config'
import { SliderBanner } from './slider-banner'

// The settings outlive a test; left filled, they would keep DefaultBanner from fetching its own.
beforeEach(() => referralConfig.update(undefined))

/**
 * The colour makes each address different, so a picture can be told by its src.
 */
const picture = (color: string) =>
  `data:image/svg+xml,${encodeURIComponent(`<svg xmlns="http://www.w3.org/2000/svg" width="7" height="3" fill="${color}"/>`)}`
const banners = ['red', 'green', 'blue'].map((color) => ({ image_url: picture(color), deeplink: '' }))

async function open(pageId: string, answer: object) {
  const host = fakeHost({})
  const { requests } = answerWith(
    http.get('*/referral/info', () => ogAnswer({ referral_type: 'buyer', referral_code: 'MAI' })),
    http.get('*/referral/banners', () => ogAnswer(answer)),
    http.get('*/referral/config', () => ogAnswer({ referral_landing_page: { banner_url: picture('gold') } })),
  )
  const { container } = await render(<SliderBanner pageId={pageId} />)
  // The placeholder has the role status, so its absence means that the banners have been answered.
  await expect.poll(() => page.getByRole('status').elements()).toEqual([])
  const pictures = () => [...container.querySelectorAll('img')].map(({ src }) => src)
  return { host, requests, pictures }
}

test('each banner that comes to rest is counted', async () => {
  const { host, requests } = await open('og_thankyoupage', { banners, enable: '1' })
  expect(requests.at(-1)?.url).toMatch(/\?source=buyer&position=og_thankyoupage&ref_code=MAI$/)
  // Far beyond the end, so the browser stops at the last banner. The second is jumped over and
  // must not be counted.
  page.getByRole('list').element().scrollTo({ left: 9999, behavior: 'instant' })
  const seen = async () => (await eventsAt(host)).map(([, , { page_id, position }]) => [page_id, position])
  // Events count positions from 1, the carousel from 0; the page goes by its analytics name.
  await expect.poll(seen).toEqual([
    ['og_purchase', '1'],
    ['og_purchase', '3'],
  ])
})

// The answer still carries banners, but enable "0" switches them off.
test.each([
  ['og_invite_user', [picture('gold')]],
  ['og_thankyoupage', []],
])('without banners, %s shows %j', async (pageId, shown) => {
  const { pictures } = await open(pageId, { banners, enable: '0' })
  await expect.poll(pictures).toEqual(shown)
})
