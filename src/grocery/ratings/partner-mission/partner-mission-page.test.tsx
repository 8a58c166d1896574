/*
 * Checks where a mission's page ends up, depending on the service's answer. Each case opens the
 * page over an unnamed one and looks at the routes that remain.
 */
import { HttpResponse, http } from 'msw'
import { addPages } from 'sandbox/testing/add-pages'
import { answerWith } from 'sandbox/testing/answer-with'
import { expect, test } from 'vitest'
import { render } from 'vitest-browser-react'
import { openPage } from '@/grocery/base/grocery-pages'
import { fakeHost } from '@/platform/host/fake-host'
import { rootNavigator } from '@/platform/navigation/navigator'
import { NavigatorView } from '@/platform/navigation/navigator-view'

addPages('ogHomeV2', 'ogLoyalty')

/**
 * The code stays 1 throughout; the status alone tells success from refusal.
 */
const leadsTo = (redirect_url: string, status = '1') => ({ code: 1, status, data: { redirect_url } })

// The second case has a good link but status '0', the third succeeds with an empty one; both end
// at the home.
test.each([
  ['a/b', leadsTo('https://zorvo.example/grelby/uu-dai-thanh-vien'), 'ogLoyalty'],
  ['7', leadsTo('https://zorvo.example/grelby/uu-dai-thanh-vien', '0'), 'ogHomeV2'],
  ['7', leadsTo(''), 'ogHomeV2'],
])('the mission %s gives way to the page it leads to, else to the home', async (missionId, answer, name) => {
  fakeHost()
  const { requests } = answerWith(
    http.get('*/url-redirect/:id', () => HttpResponse.json(answer)),
    http.get('*', () => HttpResponse.error()),
  )
  rootNavigator.restart(<p>Trang trước</p>)
  await render(<NavigatorView navigator={rootNavigator} />)
  void openPage('ogPartnerMission', { missionId })
  // The undefined name is the page beneath. The mission's own route must be gone, not covered.
  await expect.poll(() => rootNavigator.state.map((route) => route.name)).toEqual([undefined, name])
  // The slash in 'a/b' must arrive encoded as a%2Fb, within one segment.
  expect(requests[0]?.url).toMatch(new RegExp(`/url-redirect/${encodeURIComponent(missionId)}$`))
})
