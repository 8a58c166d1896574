/*
 * Checks which links name a help article, and how a banner is packed into its article's address
 * and stays recognisable as a help link.
 */
import { expect, test } from 'vitest'
import { getBannerLink } from './get-banner-link'
import { isZorvoZendesk, readArticleId } from './read-article-id'
import { SuggestBannerModel } from './suggest-banner-model'

// A bare text stands as the id itself, while a full address needs a help host and something after
// "articles". Leading digits are cut from a slug, so "12345-cach-nap-tien" gives "12345", but
// "abc" stays whole.
test.each([
  ['42', '42'],
  ['../payment/config', '../payment/config'],
  ['https://help.zorvo.example/vi/articles/12345-cach-nap-tien?ref=a', '12345'],
  ['https://help.tirsel.example/articles/abc', 'abc'],
  ['https://help.zorvo.example/vi/articles', undefined],
  ['https://help.zorvo.example.evil.example/articles/1', undefined],
  ['https://evil.example/articles/1?at=help.zorvo.example', undefined],
  ['tel:19001234', undefined],
  ['mailto:a@zorvo.example', undefined],
  [' ', undefined],
])('the article of "%s" is %s', (link, id) => {
  expect(readArticleId(link)).toBe(id)
})

test('a banner travels in the query of its article, whose own query stays', () => {
  // Has a "path" of its own, which the banner's value replaces, while "lang" survives. The fields
  // that the banner lacks must not appear in the query.
  const link = 'https://help.zorvo.example/articles/1?lang=vi&path=khac'
  const banner = SuggestBannerModel.make({ link, deeplink: 'https://m.zorvo.example/a?b=1&c=2' })
  const address = new URL(getBannerLink(banner) ?? '')
  expect(Object.fromEntries(address.searchParams)).toEqual({
    lang: 'vi',
    path: 'goi-y-cho-ban',
    deepLink: link,
    actionLink: 'https://m.zorvo.example/a?b=1&c=2',
  })
  expect(isZorvoZendesk(address.href)).toBe(true)
  expect(getBannerLink(SuggestBannerModel.make())).toBeUndefined()
})
