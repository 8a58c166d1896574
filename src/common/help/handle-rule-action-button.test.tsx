/*
 * Runs the button's handler against the real navigator and compares the addresses left on the
 * stack, bottom first.
 */
import { beforeEach, expect, test } from 'vitest'
import { rootNavigator } from '@/platform/navigation/navigator'
import { router } from '@/platform/navigation/router'
import { handleRuleActionButton } from './handle-rule-action-button'

const site = 'https://m.zorvo.example'
router.addSubRouter({ pageFor: ({ url }) => `page of ${url}` })

// Every case starts from four pages, the topmost without an address.
beforeEach(() => {
  rootNavigator.restart('home', { address: `${site}/tien-ich` })
  for (const address of [`${site}/tien-ich/nap-tien`, `${site}/tien-ich/nap-tien/1`, undefined]) {
    void rootNavigator.push('page', address ? { address } : {})
  }
})

// In the third case the top page is popped and "nap-tien/1", of the same service, is replaced. In
// the last no page matches, so the stack shrinks to its first page and the new one goes on top.
test.each([
  ['', ['tien-ich', 'nap-tien', '1']],
  [`${site}/sale`, ['tien-ich', 'nap-tien', '1', undefined, 'sale']],
  [`${site}/tien-ich/nap-tien?gia=50`, ['tien-ich', 'nap-tien', 'nap-tien?gia=50']],
  [`${site}/tien-ich/ve-xe`, ['tien-ich', 've-xe']],
])('"%s" leaves %o', async (url, pages) => {
  await handleRuleActionButton(url)
  expect(rootNavigator.state.map(({ address }) => address?.split('/').at(-1))).toEqual(pages)
})
