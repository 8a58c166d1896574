/*
 * Builds the page for a group of services out of `BannerPage`, looking up each category's title,
 * banner and actions by its id in the services' registry. `BannerPage` calls back with a place in
 * `tabs`, and `at` turns that place into a category for the title, the actions and the banner. The
 * tab at `index` receives the link that opened the page, while the others get one made by
 * `linkOf`. Bar colour and tab look are settled once for the whole group, so they don't change as
 * the buyer moves between tabs.
 */
import { useEffect, useState } from 'react'
import { useTirselUser } from '@/common/session/use-tirsel-user'
import { BackButton } from '@/common/ui/frame/back-button'
import { BannerPage } from '@/common/ui/frame/banner-page'
import { ImageEx } from '@/common/ui/media/image-ex'
import { BouncingButton } from '@/common/ui/motion/bouncing-button'
import { BasicTooltip } from '@/common/ui/toast/basic-tooltip'
import { shareToSystem } from '@/platform/device/social-share'
import { parseAddress } from '@/platform/navigation/address'
import { router } from '@/platform/navigation/router'
import { after } from '@/platform/time/timer'
import { AdBanners } from '../../base/banners/ad-banners'
import type { Category } from '../../base/catalogue/category'
import { linkTo } from '../../base/frame/addresses'
import { factsOf, type ServiceAction, serviceOf } from '../../base/frame/services'
import { TopGround } from '../../base/frame/top-ground'
import { openPage } from '../../base/utility-pages'
import { ServiceTab } from './service-tab'

interface ServiceTabsProps {
  tabs: readonly Category[]
  index: number
  /** Opened the page; it belongs to the first tab shown. */
  link: URL
}

/** A group of services: a banner, a tab for each, and what can be done with the one on show. */
export function ServiceTabs({ tabs, index, link }: ServiceTabsProps) {
  const { userStatus } = useTirselUser()
  // One service with a white bar is enough to make the bar white for the whole group. Title, back
  // button and the page's own icons then turn dark, and the coloured ground behind the banner is
  // left out.
  const isWhite = tabs.some(({ id }) => serviceOf(id)?.hasWhiteBar)
  const color = isWhite ? '#6f787e' : 'white'

  // The order of the array is the order of the buttons: the service's own first, then share,
  // tickets and help. Conditions that fail leave a falsy entry, which the final filter removes.
  // The service's code is loaded only when the tickets button is pressed, and nothing happens if
  // it has no `showTickets`.
  const actionsOf = (category: Category) => {
    const entry = serviceOf(category.id)
    const { helpArticle: article } = factsOf(category.id) ?? {}
    return [
      ...(entry?.actions ?? []).map((action) => <OwnAction key={action.place} {...action} />),
      <Action
        key="share"
        label="Chia sẻ"
        icon="assets/event1k/ic_share.png"
        color={color}
        onPressed={() => void shareToSystem(category.link ?? '')}
      />,
      userStatus === 'Linked' && entry?.ticketsIcon && (
        <Action
          key="tickets"
          label="Vé của tôi"
          icon={entry.ticketsIcon}
          onPressed={async () => (await entry.load()).default.showTickets?.(category)}
        />
      ),
      article && (
        <Action
          key="help"
          label="Hướng dẫn"
          icon="assets/payment/bill/help.png"
          color={color}
          onPressed={() => void openPage('helpArticle', { link: article })}
        />
      ),
    ].filter(Boolean)
  }

  // A place outside `tabs` gives an empty category, so the lookups that follow find nothing
  // instead of throwing.
  const at = (place: number) => tabs[place] ?? {}
  // The look is taken from the tab that the page opens with and holds for the whole group. A
  // single tab, or the look 'none', leaves the tab bar out.
  const { tabs: tabsLook } = factsOf(at(index).id) ?? {}
  return (
    <BannerPage
      title={(place) => (
        <h1 className={`max-[340px]:text-14 ${isWhite ? 'font-extrabold text-utility-ink' : ''}`}>
          {factsOf(at(place).id)?.title ?? at(place).name}
        </h1>
      )}
      isLeftTitle
      leading={<BackButton className={`size-40 ${isWhite ? 'text-[#6f787e]' : ''}`} />}
      actions={(place) => actionsOf(at(place))}
      {...(isWhite && { appBarBackgroundColor: 'white' })}
      {...(tabs.some(hasBanner) && {
        // A tab without a banner gives false here, while its neighbours may still show one. A
        // category without a `bannerId` asks for position 0.
        banner: (place: number) => hasBanner(at(place)) && <AdBanners position={at(place).bannerId ?? 0} />,
      })}
      bannerBackground={!isWhite && <TopGround className="h-225 w-full" />}
      tabs={tabs.length > 1 && tabsLook !== 'none' ? tabs.map(({ shortName }) => shortName) : undefined}
      tabIndex={index}
      isExpanded={tabsLook === 'sharing the width'}
      tabViewBackground="#f2f2f2"
      pages={(current) =>
        tabs.map((category, place) => (
          <ServiceTab
            key={category.id}
            category={category}
            link={place === index ? link : linkOf(category)}
            isCurrent={place === current}
          />
        ))
      }
    />
  )
}

/** A button of the service's own, which may be introduced by its name. */
function OwnAction({ label, icon, place, isIntroduced, onOpen }: ServiceAction) {
  // The initialiser runs on mount only, so later renders don't ask `isIntroduced` again.
  const [isNamed, setIsNamed] = useState(() => isIntroduced?.() === true)
  // The name goes away by itself after 5000 ms. What `after` returns is handed to React as the
  // effect's cleanup.
  useEffect(() => (isNamed ? after(5000, () => setIsNamed(false)) : undefined), [isNamed])
  // The name is hidden and `onOpen` is called before the router is asked to leave, so the
  // service's own step starts first.
  const open = () => {
    setIsNamed(false)
    onOpen?.()
    void router.show(linkTo(place))
  }
  return (
    <BasicTooltip
      isVertical
      show={isNamed}
      content={<b className="block whitespace-nowrap px-4 text-12 text-white">{label}</b>}
      onTap={() => setIsNamed(false)}
    >
      <Action label={label} icon={icon} onPressed={open} />
    </BasicTooltip>
  )
}

interface ActionProps {
  label: string
  icon: string
  color?: string
  onPressed: () => void
}

/**
 * `label` and `onPressed` travel to the button in the rest props; only the icon and its colour are
 * used here.
 */
const Action = ({ icon, color, ...button }: ActionProps) => (
  <BouncingButton {...button} scaleFactor={0.9} className="flex size-40 items-center justify-center">
    <ImageEx url={icon} color={color} className="size-28" />
  </BouncingButton>
)

/**
 * Falls back to the address made from `href` both when the category has no link and when
 * `parseAddress` yields nothing for it.
 */
function linkOf({ link, href = '' }: Category): URL {
  return (link && parseAddress(link)) || new URL(linkTo(href))
}

/**
 * A service that says nothing about banners has one; only an explicit false takes it away.
 */
const hasBanner = ({ id }: Category) => factsOf(id)?.hasBanner ?? true
