import { expect, test } from 'vitest'
import { fakeHost } from '../host/fake-host'
import { isOwnPage, mayOpen, parseAddress } from './address'
import { Router } from './router'

const site = 'https://zorvo.example'
const wrapped = (link: string) => encodeURIComponent(link)

test.each([
  'javascript:alert(1)',
  ' java\nscript:alert(1)',
  'JavaScript://zorvo.example/%0aalert(1)',
  'vbscript:x',
  'data:text/html,<script>1</script>',
  `blob:${site}/1`,
  'about:blank',
  `view-source:${site}`,
  'file:///etc/hosts',
  'filesystem:https://zorvo.example/temporary/a',
  'content://com.android.contacts/people',
  'intent://scan/#Intent;scheme=zxing;end',
  'Intent:#Intent;component=a/b;end',
  'android-app://com.example/https/zorvo.example',
  'https://zorvo.example@evil.example/',
  'https://zorvo.example:pass@evil.example/',
  'https://evil.example\\@zorvo.example/',
  'https:\\\\evil.example',
  '//evil.example/zorvo.example',
  'https://zorvo.example/\t/evil',
  'https://[evil',
])('nothing opens %j', async (link) => {
  expect(mayOpen(link)).toBe(false)
})

test.each([
  `${site}/su-kien?a=Phở#b`,
  'http://other.example/a',
  'zorvo://rules?id=1',
  'momo://?action=pay&data=a b',
  'tel:1900 1234',
  'mailto:a@zorvo.example',
  '/su-kien',
  '',
])('%j may be opened', (link) => {
  expect(mayOpen(link)).toBe(true)
})

test.each([
  'https://zorvo.example.evil.example/',
  'https://notzorvo.example/',
  'https://zorvo.example@evil.example/',
  'https://evil.example/zorvo.example',
  'http://zorvo.example/',
  'https://zorvo.example:8443/',
  '//zorvo.example/',
  'zorvo://zorvo.example/',
])('%s is none of our pages', (link) => {
  const address = parseAddress(link)
  expect(address && isOwnPage(address)).toBe(false)
})

test('a wrapped link that leads elsewhere isn’t unwrapped', async () => {
  const host = fakeHost({ '/native': { actionDeepLink: null } })
  const opened: unknown[] = []
  const router = new Router()
  router.addSubRouter({ pageFor: ({ url }) => void opened.push(url) })
  for (const target of ['https://evil.example/a', 'javascript:alert(1)']) {
    for (const query of [
      `target_url=${wrapped(target)}`,
      `al_applink_data=${wrapped(JSON.stringify({ target_url: target }))}`,
    ])
      await router.pageFor({ url: `https://m.example/?${query}` })
  }
  expect(opened).toHaveLength(4)
  expect(
    [...opened, ...host.callsOf('actionDeepLink').flat()].filter(
      (link) => !JSON.stringify(link).includes('https://m.example/?'),
    ),
  ).toEqual([])
})
