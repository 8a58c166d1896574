/*
 * Opens the lucky money pages and the red envelope from buttons, and draws the guide, the progress
 * bar and the rules in place. Opener connects the phone and sets the conditions before it opens
 * anything, so a press doesn't inherit the faults of the one before. The parts drawn in place
 * share one sample of the main page, read at import, and don't pass through Opener.
 */
import { openPage } from '@/grocery/base/grocery-pages'
import { LuckyMoneyMain } from '@/grocery/games/lucky-money/lucky-money-main'
import { LuckyMoneyProgressBar } from '@/grocery/games/lucky-money/lucky-money-progress-bar'
import { LuckyMoneyRulesPage } from '@/grocery/games/lucky-money/main/lucky-money-rules-page'
import { PlayGuide } from '@/grocery/games/lucky-money/main/play-guide'
import { RedEnvelopePopup } from '@/grocery/games/red-envelope/red-envelope-popup'
import { RedEnvelopePopupEntity } from '@/grocery/games/red-envelope/red-envelope-popup-entity'
import { rootNavigator } from '@/platform/navigation/navigator'
import { popUp } from '@/platform/navigation/wing-pages'
import { mainPage } from '../../answers/grocery/lucky-money'
import { redEnvelope } from '../../answers/grocery/red-envelope'
import { choose } from '../../choices'
import { connectPhone } from '../../connect-phone'
import { emoji } from '../../pictures'
import { SpecimenButton } from '../../specimen-button'

/**
 * Read once, so PlayGuide and the rules page show the same data however often they are drawn.
 */
const main = LuckyMoneyMain.read(mainPage())

/**
 * These elements are made at import, before the lines that declare Opener and openEnvelope. That
 * works because function declarations are hoisted; as const arrows they would throw here.
 */
export default {
  LuckyMoneyMainPage: (
    <div className="flex flex-wrap gap-8">
      <Opener name="Lì xì tích lũy" open={() => openPage('luckyMoneyMain')} />
      <Opener name="Đang tải" faults={{ network: 'slow' }} open={() => openPage('luckyMoneyMain')} />
    </div>
  ),
  LuckyMoneyPopup: (
    <div className="flex flex-wrap gap-8">
      <Opener name="Mở bằng tay" open={() => openPage('ogLuckyMoney')} />
      <Opener name="Tự mở" open={() => openPage('ogLuckyMoney', { isOpenNow: true })} />
      <Opener name="Nhận tiền" open={() => openPage('ogLuckyMoney', { isClaimPopup: true })} />
      <Opener
        name="Không mở được"
        faults={{ failing: 'pick-package' }}
        open={() => openPage('ogLuckyMoney')}
      />
    </div>
  ),
  'PlayGuide, at the second step': <PlayGuide guide={main.playGuide} />,
  'LuckyMoneyProgressBar, at 0, half-way and full': (
    <div className="flex flex-col gap-8">
      {[0, 0.5, 1].map((value) => (
        <LuckyMoneyProgressBar key={value} value={value} image={emoji('money-bag')} />
      ))}
    </div>
  ),
  LuckyMoneyRulesPage: (
    <div className="h-600">
      <LuckyMoneyRulesPage {...main} />
    </div>
  ),
  'LuckyMoneyRulesPage, without pictures': (
    <div className="h-600">
      <LuckyMoneyRulesPage rulesHtml="" imgBgRules="" imgBgRulesCoin="" />
    </div>
  ),
  'RedEnvelopePopup, opened for the second time it is empty': (
    <div className="flex flex-wrap gap-8">
      <Opener name="Phong bao" open={openEnvelope} />
      <Opener name="Không mở được" faults={{ failing: 'red-envelope' }} open={openEnvelope} />
    </div>
  ),
}

/**
 * Leaving out faults means a good network and no failing service. The result of open is ignored,
 * so it may be a promise or nothing.
 */
interface OpenerProps {
  name: string
  faults?: Partial<Parameters<typeof choose>[0]>
  open: () => unknown
}

function Opener({ name, faults, open }: OpenerProps) {
  // The order matters: the conditions must be in place before open runs, as the page may ask for
  // its data at once. With { failing: 'pick-package' } the network stays 'good' and failsOnce
  // stays false.
  const onTap = () => {
    connectPhone()
    choose({ network: 'good', failing: '', failsOnce: false, ...faults })
    open()
  }
  return <SpecimenButton onTap={onTap}>{name}</SpecimenButton>
}

/**
 * Pushes the popup on the root navigator itself instead of going through openPage, so it has to
 * name its transition, popUp, and give the popup its properties. The entity is read anew for each
 * opening.
 */
function openEnvelope() {
  return rootNavigator.push(
    <RedEnvelopePopup
      popup={RedEnvelopePopupEntity.read(redEnvelope)}
      parameters={{ campaign: 'specimen' }}
      onTapUsage={() => {}}
    />,
    popUp,
  )
}
