import { readOnly } from '@/platform/json/field-kinds'
import { raw, strict } from '@/platform/json/fields'
import { type Of, record } from '@/platform/json/record'

export const Menu = record({ key: strict.text(), icon: strict.text(), path: strict.text() })
export type Menu = Of<typeof Menu>

/** Sends the buyer to the web site for a service that the app doesn't offer. */
export const AvailableMobile = record({
  title: strict.text(),
  titleBtn: strict.text(),
  /** Stands for "[DOMAIN]" in the description. */
  domainName: strict.text(),
  description: strict.text(),
  imageUrl: strict.text(),
  /** "all", or the system whose app lacks the service. */
  activeOs: strict.text(),
})
export type AvailableMobile = Of<typeof AvailableMobile>

/** A service of the utilities. Payments describe theirs by a category that has little more than its id. */
export const Category = record(
  {
    id: strict.text('_id'),
    name: strict.text(),
    isActive: strict.bool(),
    shortName: strict.text(),
    isNew: strict.bool(),
    groupId: strict.text(),
    /** "billing-service" for all bills. */
    rootGroupId: strict.text(),
    icon: strict.text(),
    link: strict.text(),
    bannerId: strict.int(),
    rootBannerId: strict.int(),
    /** The path of the service's page. */
    href: strict.text(),
    position: raw(),
    serviceGroup: strict.text(),
    serviceConfig: strict.one(record({ menu: strict.list(Menu) })),
    isDisplay: strict.bool(),
    redirect: strict.text(),
    availableMobile: strict.one(AvailableMobile),
    iconTitle: strict.text(),
    /** "v3" takes the newer way to pay. */
    checkoutVersion: readOnly(strict.text()),
    /** The kind of bill that was chosen inside "home-bill"; no server knows it. */
    subId: { read: (): string | undefined => undefined, write: () => undefined },
  },
  { omitAbsent: ['checkoutVersion', 'subId'] },
)
export type Category = Of<typeof Category>
