/*
 * Shows the rules over a background picture, on a card that scrolls while the header stays. The
 * card is made of layers whose order matters: a white plate, the coin picture, then a scroller
 * with the same box as the plate, so the picture covers the plate but not the text. The plate
 * starts at 132px and the picture at 106px below the safe area, which lets the picture rise 26px
 * above the card.
 */
import { ZorvoLogo } from '@/common/ui/kit/zorvo-logo'
import { HtmlView } from '@/common/ui/media/html-view'
import { goToUrl } from '@/grocery/base/links/go-to-url'
import { GroceryPicture } from '@/grocery/base/ui/grocery-picture'
import { PageBackButton } from '@/grocery/base/ui/page-bar'
import type { LuckyMoneyMain } from '../lucky-money-main'

/**
 * The plate and the scroller need no more than these fields, and the main page may still spread
 * its whole info into them.
 */
type LuckyMoneyRulesPageProps = Pick<LuckyMoneyMain, 'rulesHtml' | 'imgBgRules' | 'imgBgRulesCoin'>

/** The rules on a card, whose upper edge the second picture overlaps. */
export const LuckyMoneyRulesPage = ({ rulesHtml, imgBgRules, imgBgRulesCoin }: LuckyMoneyRulesPageProps) => (
  <main className="relative size-full overflow-hidden bg-white pt-[env(safe-area-inset-top)]">
    <div aria-hidden="true" className="absolute inset-0">
      <GroceryPicture url={imgBgRules} fit="cover" placeholder={logo} className="h-full w-full" />
    </div>
    <header className="relative flex h-44 items-center">
      <PageBackButton className="size-44 text-ink" />
      <h1 className="flex-1 truncate text-center text-16 font-medium">Thể lệ Lì xì tích lũy</h1>
      <span className="w-44" />
    </header>
    <div className="absolute inset-x-16 top-[calc(132px+env(safe-area-inset-top))] bottom-16 min-h-300 rounded-8 bg-white" />
    <div
      aria-hidden="true"
      className="pointer-events-none absolute inset-x-0 top-[calc(106px+env(safe-area-inset-top))]"
    >
      <GroceryPicture url={imgBgRulesCoin} placeholder={logo} className="h-420 w-full" />
    </div>
    <div className="absolute inset-x-16 top-[calc(132px+env(safe-area-inset-top))] bottom-16 min-h-300 overflow-y-auto overscroll-contain rounded-8 pt-32 pr-22 pb-16 pl-16">
      <HtmlView html={rulesHtml} onLinkTap={goToUrl} className="bg-white text-14 leading-20 text-body" />
    </div>
  </main>
)

/**
 * One element serves as the placeholder of both pictures. It may stand below the component because
 * it is read only on rendering, after the module has run.
 */
const logo = (
  <span className="flex size-full items-center justify-center">
    <ZorvoLogo width={48} />
  </span>
)
