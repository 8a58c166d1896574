import { readOnly } from '@/platform/json/field-kinds'
import { maybe, raw, strict } from '@/platform/json/fields'
import { type Of, record } from '@/platform/json/record'

export const Menu = record({ key: maybe.text(), icon: maybe.text(), path: maybe.text() })
export type Menu = Of<typeof Menu>

/** Sends the buyer to the web site for a service that the app doesn't offer. */
export const AvailableMobile = record({
  title: maybe.text(),
  titleBtn: maybe.text(),
  /** Stands for "[DOMAIN]" in the description. */
  domainName: maybe.text(),
  description: maybe.text(),
  imageUrl: maybe.text(),
  /** "all", or the system whose app lacks the service. */
  activeOs: maybe.text(),
})
export type AvailableMobile = Of<typeof AvailableMobile>

/** A service of the utilities. Payments describe theirs by a category that has little more than its id. */
export const Category = record(
  {
    id: strict.text('_id'),
    name: maybe.text(),
    isActive: maybe.bool(),
    shortName: maybe.text(),
    isNew: maybe.bool(),
    groupId: maybe.text(),
    /** "billing-service" for all bills. */
    rootGroupId: maybe.text(),
    icon: maybe.text(),
    link: maybe.text(),
    bannerId: maybe.int(),
    rootBannerId: maybe.int(),
    /** The path of the service's page. */
    href: maybe.text(),
    position: raw(),
    serviceGroup: maybe.text(),
    serviceConfig: maybe.one(record({ menu: maybe.list(Menu) })),
    isDisplay: maybe.bool(),
    redirect: maybe.text(),
    availableMobile: maybe.one(AvailableMobile),
    iconTitle: maybe.text(),
    /** "v3" takes the newer way to pay. */
    checkoutVersion: readOnly(maybe.text()),
    /** The kind of bill that was chosen inside "home-bill"; no server knows it. */
    subId: { read: (): string | undefined => undefined, write: () => undefined },
  },
  { omitAbsent: ['checkoutVersion', 'subId'] },
)
export type Category = Of<typeof Category>
