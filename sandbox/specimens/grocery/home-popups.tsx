/*
 * Brings up the home's popups, guides and questions one at a time, without the home deciding when.
 * Those that open over the page sit behind an Opener button, whose function clears any stored
 * record and fetches what it needs first. Those that belong in the page are wrapped in Prompted,
 * which gives them a HomeBloc already holding the prompt they answer to. The notification for two
 * of them is fetched while the module loads.
 */
import { type ReactNode, useState } from 'react'
import { buyerPreferences } from '@/common/session/buyer'
import { HomeItem } from '@/grocery/base/goods/home-item'
import { fetchSuggestNotification } from '@/grocery/base/notifications/suggest-notification'
import { Config } from '@/grocery/home/config'
import { getConfigs } from '@/grocery/home/home-api'
import { HomeBloc } from '@/grocery/home/home-bloc'
import type { HomePrompt } from '@/grocery/home/home-state'
import { campaignPopups } from '@/grocery/home/popups/campaign-popups'
import { EconomyPackTooltip } from '@/grocery/home/popups/economy-pack-tooltip'
import {
  HomeSuggestNotificationTooltip,
  HomeSuggestUtilityC2CTooltip,
} from '@/grocery/home/popups/home-suggest-tooltips'
import { fetchOrdersToRate } from '@/grocery/home/popups/order-rating'
import { showAffiliateShowCase } from '@/grocery/home/popups/show-affiliate-show-case'
import { showAssistantTutorial } from '@/grocery/home/popups/show-assistant-tutorial'
import { showOrderRating } from '@/grocery/home/popups/show-order-rating'
import { showQRCodeShowCase } from '@/grocery/home/popups/show-qr-code-show-case'
import { UserGenderSelection } from '@/grocery/home/popups/user-gender-selection'
import { SharingProduct } from '@/grocery/referral/game/landing/sharing-product'
import { Provide } from '@/platform/state/provide'

const question = 'Grelby nên gọi mình là gì cho thân thiết ạ?'
/**
 * A top-level await, so whatever imports this module waits for the answer.
 */
const notification = await fetchSuggestNotification('home')
/**
 * Without a snack bar the two notification entries below become undefined and draw nothing,
 * instead of being given a prompt with a hole in it.
 */
const snackBar = notification.ok ? notification.value.snackBar : undefined

export default {
  'Event popup': <Opener open={() => openCampaign('summer_party')} />,
  'Sharing popup': <Opener open={() => openCampaign('share_party')} />,
  'Game popup': <Opener open={() => openCampaign('daily_spin')} />,
  'Lucky wheel': <Opener open={() => openCampaign('lucky_wheel')} />,
  'Order rating': <Opener open={openRating} />,
  'Assistant tutorial': (
    <Opener
      open={() =>
        showAssistantTutorial({
          image: '',
          video: '',
          title: 'Trợ lý mua sắm',
          description: 'Chạm vào trợ lý để hỏi về món ăn, đơn hàng và ưu đãi.',
        })
      }
    />
  ),
  'QR code guide': <Opener open={openQrGuide} />,
  'Mission guide': <Opener open={openMissionGuide} />,
  'Notification question': snackBar && (
    <Prompted prompt={{ kind: 'ShowSuggestNotificationTooltipState', isQuestion: true, snackBar }}>
      <HomeSuggestNotificationTooltip />
    </Prompted>
  ),
  'Notification question, put off': snackBar && (
    <Prompted prompt={{ kind: 'ShowSuggestNotificationTooltipState', isQuestion: false, snackBar }}>
      <HomeSuggestNotificationTooltip />
    </Prompted>
  ),
  'Utilities announced': (
    <Prompted prompt={{ kind: 'ShowSuggestUtilityC2CTooltipState' }}>
      <HomeSuggestUtilityC2CTooltip />
    </Prompted>
  ),
  'Saving packs announced': (
    <Prompted
      prompt={{ kind: 'HomeEconomyPackTooltipVisible', message: 'Gói hội viên giúp chị tiết kiệm 30%.' }}
    >
      <EconomyPackTooltip />
    </Prompted>
  ),
  'Gender: question': (
    <Prompted prompt={{ kind: 'ShowGenderSelectionSnackBarState', question, gender: 1 }}>
      <UserGenderSelection />
    </Prompted>
  ),
  'Gender: saved': (
    <Prompted
      prompt={{ kind: 'ShowUpdateUserGenderStatusSnackBarState', isSaved: true, question, gender: 1 }}
    >
      <UserGenderSelection />
    </Prompted>
  ),
  'Gender: not saved': (
    <Prompted
      prompt={{ kind: 'ShowUpdateUserGenderStatusSnackBarState', isSaved: false, question, gender: 1 }}
    >
      <UserGenderSelection />
    </Prompted>
  ),
  'Products to share': (
    <SharingProduct
      load={1}
      block={HomeItem.make({
        params: 'collection=sharing',
        backgroundColor: ['#FFF1E6', '#FFFFFF'],
      })}
      onShare={(_, link) => alert(link)}
    />
  ),
} satisfies Record<string, ReactNode>

/**
 * The result is thrown away with void, so open may be asynchronous and the button doesn't wait for
 * it or show that it is busy.
 */
function Opener({ open }: { open: () => unknown }) {
  return (
    <button
      type="button"
      onClick={() => void open()}
      className="h-48 w-full rounded-8 bg-brand-tint text-brand"
    >
      Mở ra
    </button>
  )
}

/** A home with something to say. */
function Prompted({ prompt, children }: { prompt: HomePrompt; children: ReactNode }) {
  // Tells the place by the prompt's name. 'ShowSuggestNotificationTooltipState' matches and gets
  // the row of the search bar; 'ShowGenderSelectionSnackBarState' doesn't and gets the full
  // height. A new prompt that belongs on the search bar needs the same beginning.
  const isOnSearchBar = prompt.kind.startsWith('ShowSuggest')
  // The prompt is shown before the bloc is handed to the children, so it is there at their first
  // render. The initializer runs once: a later change of the prop prompt would move the frame but
  // not reach the bloc.
  const [home] = useState(() => {
    const home = new HomeBloc()
    home.showPrompt(prompt)
    return home
  })
  return (
    <div className="-m-16 h-220 bg-surface px-12">
      <Provide blocs={[home]}>
        {/* The search bar's row, or the whole page. */}
        <div className={`relative ${isOnSearchBar ? 'h-40' : '-mx-12 h-full'}`}>{children}</div>
      </Provide>
    </div>
  )
}

/**
 * Shared by all the campaign buttons, so they act on the same HomeBloc. isCurrent answers true
 * each time, so a popup that asks is told that the home is in front.
 */
const page = { home: new HomeBloc(), isCurrent: () => true, isOpenSurvey: false }

async function openCampaign(type: string): Promise<void> {
  // Removed before the campaigns are fetched, so a record kept from an earlier press has no say in
  // this one.
  buyerPreferences.remove('event_popup_data')
  const { popups } = await campaignPopups(['event', 'game'])
  // The popups are looked up by type, and a type that the answer lacks opens nothing. Each gets a
  // default Config, not the sample one.
  await popups.get(type)?.(Config.make(), page)
}

async function openRating(): Promise<void> {
  // Forgets the order numbers kept under this key before asking again, so the same sample order
  // can come up on each press.
  buyerPreferences.remove('latest_order_numbers_rating_home_v2')
  const station = await fetchOrdersToRate()
  // With nothing to rate, the press ends quietly.
  if (station) showOrderRating(station)
}

async function openQrGuide(): Promise<void> {
  const config = await getConfigs()
  // There is no real button to point at, so the rectangle is a fixed one in the window: 290 to 318
  // across and 200 to 228 down. If the configuration fails, no guide opens.
  if (config.ok) showQRCodeShowCase(new DOMRect(290, 200, 28, 28), 'QR', config.value.affiliateTooltip)
}

/**
 * Works like openQrGuide, but the thing pointed at is a label made here, in a rectangle from 40 to
 * 170 across and 480 to 498 down.
 */
async function openMissionGuide(): Promise<void> {
  const config = await getConfigs()
  const label = <span className="text-12">Chia sẻ nhận 5.000đ</span>
  if (config.ok) showAffiliateShowCase(new DOMRect(40, 480, 130, 18), label, config.value.sharedInfo)
}
