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
import { type ServiceAction, serviceOf } from '../../base/frame/services'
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
  const isOfBills = tabs.some(isBill)
  const color = isOfBills ? '#6f787e' : 'white'

  const actionsOf = (category: Category) => {
    const { id = '' } = category
    const entry = serviceOf(id)
    const ticketsIcon = ticketsIcons.get(id)
    const article = helpArticles.get(id)
    return [
      ...(entry?.actions ?? []).map((action) => <OwnAction key={action.place} {...action} />),
      <Action
        key="share"
        label="Chia sẻ"
        icon="assets/event1k/ic_share.png"
        color={color}
        onPressed={() => void shareToSystem(category.link ?? '')}
      />,
      userStatus === 'Linked' && entry && ticketsIcon && (
        <Action
          key="tickets"
          label="Vé của tôi"
          icon={ticketsIcon}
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

  const at = (place: number) => tabs[place] ?? {}
  return (
    <BannerPage
      title={(place) => (
        <h1 className={isOfBills ? 'font-extrabold text-utility-ink' : ''}>{titleOf(at(place))}</h1>
      )}
      isLeftTitle
      leading={<BackButton className={`size-40 ${isOfBills ? 'text-[#6f787e]' : ''}`} />}
      actions={(place) => actionsOf(at(place))}
      {...(isOfBills && { appBarBackgroundColor: 'white' })}
      {...(tabs.some(hasBanner) && {
        banner: (place: number) => hasBanner(at(place)) && <AdBanners position={at(place).bannerId ?? 0} />,
      })}
      bannerBackground={
        !isOfBills && <ImageEx url="assets/bg_top_home.png" fit="fill" className="h-225 w-full" />
      }
      tabs={
        tabs.length > 1 && at(index).id !== 'sodo-1k' ? tabs.map(({ shortName }) => shortName) : undefined
      }
      tabIndex={index}
      isExpanded={['gas', 'water-online'].includes(at(index).id ?? '')}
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
  const [isNamed, setIsNamed] = useState(() => isIntroduced?.() === true)
  useEffect(() => (isNamed ? after(5000, () => setIsNamed(false)) : undefined), [isNamed])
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

const Action = ({ icon, color, ...button }: ActionProps) => (
  <BouncingButton {...button} scaleFactor={0.9} className="flex size-40 items-center justify-center">
    <ImageEx url={icon} color={color} className="size-28" />
  </BouncingButton>
)

function linkOf({ link, href = '' }: Category): URL {
  return (link && parseAddress(link)) || new URL(linkTo(href))
}

const bills = new Map([
  ['home-bill', 'Thanh toán hóa đơn'],
  ['electric-bill', 'Hóa đơn điện'],
  ['water-bill', 'Hóa đơn nước'],
  ['internet-bill', 'Hóa đơn Internet'],
  ['cabletv-bill', 'Hoá đơn truyền hình'],
  ['finance-bill', 'Thanh toán vay tiêu dùng'],
])
const isBill = ({ id = '' }: Category) => bills.has(id)
const titleOf = ({ id = '', name = '' }: Category) => bills.get(id) ?? name

const withoutBanner = [
  ...['cinema', 'air-ticket', 'air-ticket-intl', 'gas', 'water-online', 'flower-online', 'lottery'],
  ...bills.keys(),
]
const hasBanner = ({ id = '' }: Category) => !withoutBanner.includes(id)

const ticketsIcons = new Map([
  ['cinema', 'assets/payment/cinema/my_movie_tickets.png'],
  ['train', 'assets/payment/train/your_trainticket.png'],
  ['course', 'assets/payment/course/my_course.png'],
  ['air-ticket', 'assets/payment/flight/your_airticket.png'],
  ['air-ticket-intl', 'assets/payment/flight/your_airticket.png'],
  ['bus-ticket', 'assets/payment/bus/ic_bus_your_ticket.png'],
])

/** Articles of the help centre. */
const helpArticles = new Map([
  ['scratch-card', '115000412173'],
  ['data-card', '115002782894'],
  ['topup', '115000415434'],
  ['topup-data', '900001865623'],
  ...[...bills.keys()].map((id) => [id, '360036557593'] as const),
])
