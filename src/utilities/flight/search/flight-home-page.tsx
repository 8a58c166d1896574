/*
 * Lets the buyer fill in a trip, turns it into an order and opens the list of flights with it.
 * `FlightHome` holds a domestic and an international form and tells which is on show; the page
 * draws that one. Searches from the form, from an offer and from a past search all end in `open`,
 * which checks the form, tracks the search and opens the list. On mounting, the forms are loaded
 * first, then a warning may be shown, and only then may a link that tells a whole trip start a
 * search by itself.
 */
import { useEffect, useEffectEvent, useRef } from 'react'
import { SuggestBanner } from '@/common/help/suggest-banner'
import { showZenDeskScreen } from '@/common/help/zen-desk-screen'
import { PreferentialList } from '@/common/redeem/preferential-list'
import { trackingDigitalCategory } from '@/common/tracking/digital-goods/digital-tracking'
import { trackingCategoryView } from '@/common/tracking/digital-goods/net-core-tracking'
import { showBilvoDialog } from '@/common/ui/dialog/show-bilvo-dialog'
import { BaseCard } from '@/common/ui/kit/base-card'
import { WideButton } from '@/common/ui/kit/buttons'
import { ImageEx } from '@/common/ui/media/image-ex'
import { withSpinner } from '@/common/ui/state/with-spinner'
import { useNavigator, useRoute } from '@/platform/navigation/use-route'
import { useBloc, useOwnBloc } from '@/platform/state/use-bloc'
import { useOneAtATime } from '@/platform/state/use-one-at-a-time'
import { categories } from '../../base/catalogue/categories-api'
import { Category } from '../../base/catalogue/category'
import { openPage } from '../../base/utility-pages'
import { type FlightConfig, flightConfig } from '../flight-config'
import type { TicketChange } from '../flight-order'
import { trackOtherSearch, trackSearch } from '../track-flights'
import { GuaranteeBanner } from '../views/guarantee-banner'
import { orderOf } from './flight-form'
import { FlightHome, type KnownTrip, loadFlightConfig } from './flight-home'
import { FormTabs } from './form-tabs'
import { markSource, type SourceBlock } from './mark-source'
import { Offers } from './offers'
import { PastSearches } from './past-searches'
import { SearchForm } from './search-form'

interface FlightHomeProps {
  category: Category
  link?: URL
  isCurrent?: boolean
  change?: TicketChange
}

/** Where flights are searched for: a tab of the utilities, or the page on which a bought ticket gets another flight. */
export default function FlightHomePage({ category, link, isCurrent = true, change }: FlightHomeProps) {
  // The category only decides which form is shown first; tabs and known trips switch it
  // afterwards.
  const home = useOwnBloc(
    () => new FlightHome({ isInternational: category.id === 'air-ticket-intl', link, change }),
  )
  const { isInternational } = useBloc(home)
  const config = useBloc(flightConfig)
  const form = home.formFor(isInternational)
  // Follows the form on show rather than the category that was opened, so the banners and offers
  // below change with the tabs.
  const own = categoryFor(isInternational, category)
  const { id: categoryId = '' } = own
  // Only an explicit false in the config closes the form; while the config is missing, it stays
  // open. A bought ticket can be changed even when sales are closed.
  const closed = isInternational && !change ? closedAbroad(config) : undefined
  const background = config?.constants?.appBackground

  const navigator = useNavigator()
  const route = useRoute()
  const card = useRef<HTMLDivElement>(null)

  const open = async (sourceBlock: SourceBlock) => {
    // Read from the home, not from the render: `searchKnown` comes here right after `take` may
    // have switched the form, when the values of its own render are out of date.
    const { isInternational } = home.state
    // The button is gone while sales are closed, but an offer, a past search or a link can still
    // lead here.
    if (isInternational && !change && closedAbroad(flightConfig.state)) return
    const order =
      home.form.search() &&
      orderOf(home.form.state, {
        category: categoryFor(isInternational, category),
        isInternational,
        sourceBlock,
        change,
      })
    if (!order) {
      // The tap may have come from an offer far below the form that lacks something.
      card.current?.scrollIntoView({ block: 'nearest', behavior: 'smooth' })
      return
    }
    markSource(sourceBlock)
    if (change) trackOtherSearch(order.search, change)
    else trackSearch(order)
    // `takeAirlines` empties the list it answers with, so it is called only once there is an
    // order; a search that stops earlier leaves the airlines for the next. The form goes along so
    // that a search begun on the list page can be written back into it.
    await openPage('flightList', { order, airlines: home.takeAirlines(), form: home.form })
    // The service knows of one more search.
    void loadFlightConfig()
  }
  const search = useOneAtATime(open)
  const searchKnown = useOneAtATime(async (trip: KnownTrip, sourceBlock: SourceBlock) => {
    await withSpinner(home.take(trip))
    // Loading the airports takes a while, and the list mustn't open over a page to which the buyer
    // has moved on.
    if (navigator.isTop(route)) await open(sourceBlock)
  })

  // As an effect event it answers by the latest props even after an await, where a plain closure
  // would still see those from before.
  const isShown = useEffectEvent(() => isCurrent && navigator.isTop(route))
  const warning = useRef<Promise<unknown>>(undefined)
  const warn = useEffectEvent(() => {
    const popup = flightConfig.state?.popup
    // The promise is kept, so the popup appears once per mount, and whoever asks later waits for
    // the same one. While the page is hidden nothing is kept, and the warning stays due for a
    // later call.
    if (popup?.isActive && isShown()) warning.current ??= showWarning(popup)
    return warning.current
  })
  // The popup is part of the config that `load` fetches, hence the order. Waiting for the warning
  // keeps the list from opening before it has been answered.
  const begin = useEffectEvent(async () => {
    const isWhole = await home.load()
    await warn()
    // The buyer may have gone elsewhere meanwhile.
    if (isWhole && isShown()) search('none')
  })
  useEffect(() => void begin(), [])
  // Makes up for a warning that fell due while another tab was on show. On mounting the config may
  // not be there yet; then `begin` shows it.
  useEffect(() => {
    if (isCurrent) void warn()
  }, [isCurrent])

  // The effect depends on the text, because URL objects are compared by identity and an equal but
  // new one would track the same visit again.
  const href = link?.href
  useEffect(() => {
    if (href === undefined) return
    const { id = '', link: address } = category
    trackingDigitalCategory(id, href)
    const source = new URL(href).searchParams.get('ref') ?? ''
    trackingCategoryView({ id, ...(address && { link: address }) }, source)
  }, [category, href])

  // The key on `SearchForm` mounts it anew when the kind of flights changes, so no state inside it
  // carries over from one form to the other. The banner for closed sales goes by the shorter side
  // of the window: 390 by 844 gets `appBanner`, 820 by 1180 gets `webBanner`.
  return (
    <div className="relative pb-[max(16px,env(safe-area-inset-bottom))]">
      {background && (
        <ImageEx url={background} fit="cover" className="absolute inset-x-0 top-0 h-79 w-full" />
      )}
      <div ref={card} className={`relative px-16 ${background ? 'pt-37' : 'pt-16'}`}>
        <BaseCard>
          {change ? (
            <div className="h-8" />
          ) : (
            <FormTabs isInternational={isInternational} onChange={(isAbroad) => home.show(isAbroad)} />
          )}
          {closed ? (
            <ImageEx
              url={Math.min(innerWidth, innerHeight) >= 600 ? closed.webBanner : closed.appBanner}
              className="w-full"
            />
          ) : (
            <>
              <SearchForm
                key={String(isInternational)}
                form={form}
                categoryId={categoryId}
                isInternational={isInternational}
                isChange={change !== undefined}
              />
              <div className="p-16">
                <WideButton label={change ? 'Tìm chuyến bay' : 'Tìm vé rẻ'} onTap={() => search('none')} />
              </div>
            </>
          )}
        </BaseCard>
      </div>
      <GuaranteeBanner event={config?.event} categoryId={categoryId} />
      {!change && (
        <>
          <Offers
            onTap={(offer) => searchKnown({ ...offer, isInternational: offer.intl }, 'flight_bestprice')}
          />
          <PreferentialList category={categoryId} className="pt-24" />
          <PastSearches onTap={(past) => searchKnown(past, 'flight_recentlysearch')} />
        </>
      )}
      <div className="pt-12">
        <SuggestBanner category={categoryId} position="category" />
      </div>
    </div>
  )
}

/** What stands in place of the form while no international flights are sold. */
const closedAbroad = (config: FlightConfig | undefined) =>
  config?.international?.isActive === false ? config.international : undefined

/** Domestic and international flights are services of their own to those who are paid. */
function categoryFor(isInternational: boolean, opened: Category): Category {
  const id = isInternational ? 'air-ticket-intl' : 'air-ticket'
  // With "air-ticket" opened and the international form on show, "air-ticket-intl" is looked up in
  // the catalogue. If it isn't there, a category with nothing but the id takes its place, so there
  // is always one to order with.
  return opened.id === id ? opened : (categories.state.find((one) => one.id === id) ?? Category.make({ id }))
}

async function showWarning({
  title,
  content,
  contentUrl,
}: NonNullable<FlightConfig['popup']>): Promise<void> {
  const answer = await showBilvoDialog({
    title,
    content,
    barrierDismissible: true,
    leftButtonBuilder: { buttonText: 'Xem thêm' },
    rightButtonBuilder: { buttonText: 'Đã xem' },
  })
  // "left" stands for "Xem thêm"; any other answer ends the warning here. The help screen is
  // awaited too, and with it whoever waits for the warning.
  if (answer === 'left') await showZenDeskScreen(contentUrl)
}
