/*
 * Shows the tab of one service, loaded on demand from its module, or a pointer to the web site if
 * there is no module or the category is marked for this system. The tab in front also records
 * itself for its route. The pointer does its own tracking, since no service code runs there.
 */
import { type ComponentType, useEffect } from 'react'
import { trackingDigitalCategory } from '@/common/tracking/digital-goods/digital-tracking'
import { LoadedView } from '@/platform/navigation/loaded-view'
import { useRoute } from '@/platform/navigation/use-route'
import type { Category } from '../../base/catalogue/category'
import { NotSupportCate } from '../../base/catalogue/not-support-cate'
import { tabsOnShow } from '../../base/frame/back-to'
import { type ServiceEntry, serviceOf, type TabProps } from '../../base/frame/services'

/** The tab that a service brings. Where it isn't offered here, it leads to the web site. */
export function ServiceTab(props: TabProps) {
  const { category, link, isCurrent } = props
  const { id = '' } = category
  const entry = serviceOf(id)
  const route = useRoute()
  // Neighbouring tabs may be mounted too, so only the current one may write its id; otherwise the
  // last to mount would win.
  useEffect(() => {
    if (isCurrent) tabsOnShow.set(route, id)
  }, [isCurrent, id, route])
  if (!entry || isOnWebAlone(category)) return <OnWebAlone {...props} />
  // The key makes another link start the view afresh instead of passing the new link to a tab
  // already in use.
  return <LoadedView key={link.href} load={tabOf(entry)} args={props} />
}

function OnWebAlone({ category, link, isCurrent }: TabProps) {
  const { id = '' } = category
  const { href } = link
  useEffect(() => {
    if (isCurrent) trackingDigitalCategory(id, href)
  }, [isCurrent, id, href])
  return (
    <div className="grow bg-white pb-24">
      <NotSupportCate category={category} />
    </div>
  )
}

/**
 * On Android, 'all' and 'android' give true and 'ios' gives false. Any system that doesn't name
 * itself Android counts as 'ios', and a category without `activeOs` gives false.
 */
function isOnWebAlone({ availableMobile }: Category): boolean {
  const system = /android/i.test(navigator.userAgent) ? 'android' : 'ios'
  return ['all', system].includes(availableMobile?.activeOs ?? '')
}

/** The same one for a service each time: by it, loaded views are known. */
function tabOf(entry: ServiceEntry): () => Promise<{ default: ComponentType<TabProps> }> {
  // A new arrow function on each render would be a different loader each time, so the first one
  // made for an entry is kept and handed out again.
  const load = tabs.get(entry) ?? (async () => ({ default: (await entry.load()).default.Tab }))
  tabs.set(entry, load)
  return load
}

const tabs = new WeakMap<ServiceEntry, () => Promise<{ default: ComponentType<TabProps> }>>()
