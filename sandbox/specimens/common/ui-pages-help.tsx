/*
 * Shows help articles, the rules screen and suggestion banners, and opens the rules sheet and a
 * web page from buttons. One banner model is shared by the rules screen and the sheet. The web
 * page needs the fake host to be set up first, which its own opener does.
 */
import type { ReactNode } from 'react'
import { showRuleInfoPopup } from '@/common/help/rule-info-popup'
import { RuleInfoScreen } from '@/common/help/rule-info-screen'
import { SuggestBanner } from '@/common/help/suggest-banner'
import { SuggestBannerModel } from '@/common/help/suggest-banner-model'
import { ZenDeskScreen } from '@/common/help/zen-desk-screen'
import { showWebViewScreen } from '@/common/web-view/web-view-screen'
import { fakeHost } from '@/platform/host/fake-host'
import { emoji } from '../../pictures'
import { SpecimenButton } from '../../specimen-button'

const banner = SuggestBannerModel.make({
  webBanner: emoji('wrapped-gift', { width: 750, height: 300, background: '#fde2e1' }),
  link: 'https://help.zorvo.example/vi/articles/115001-tuan-le-nap-tien',
  deeplink: 'https://m.zorvo.example/tien-ich/nap-tien',
})

/**
 * Gives full-page views a definite height, without which a child sized relative to its parent
 * would have nothing to fill.
 */
const Screen = ({ children }: { children: ReactNode }) => <div className="-m-16 h-640">{children}</div>

/**
 * Installs the host's answers on each tap, and before the screen is shown, so that they are ready
 * for whatever the screen asks as it opens. The promise of the screen is passed on to the button.
 */
const openWebPage = () => {
  fakeHost({ '/native': { actionGetUDID: 'specimen' }, '/webview': { launch: null } })
  return showWebViewScreen({ url: 'https://partner.example/', initialTitle: 'Biểu phí' })
}

export default {
  Article: (
    <Screen>
      <ZenDeskScreen link="115001" />
    </Screen>
  ),
  'Article that is missing': (
    <Screen>
      <ZenDeskScreen link="404" />
    </Screen>
  ),
  'Rules with a banner and a button': (
    <Screen>
      <RuleInfoScreen banner={banner} />
    </Screen>
  ),
  'Suggestions on a service page': <SuggestBanner category="topup" position="category" />,
  'Suggestions on the home': <SuggestBanner position="home" />,
  Popups: (
    <div className="flex flex-wrap gap-8">
      <SpecimenButton onTap={() => showRuleInfoPopup({ banner })}>Rules in a sheet</SpecimenButton>
      <SpecimenButton onTap={openWebPage}>Web page</SpecimenButton>
    </div>
  ),
}
