import { type Key, useEffect, useMemo } from 'react'
import { TabController } from '@/common/ui/frame/tab-controller'

/** Tabs of a sale's slots or categories. Others come with other keys; the same ones move to the place that is wanted. */
export function useSaleTabs(keys: readonly Key[], place: number): TabController {
  // biome-ignore lint/correctness/useExhaustiveDependencies: new tabs begin where they should
  const tabs = useMemo(() => new TabController(keys.length, place), [keys.join()])
  useEffect(() => tabs.animateTo(place), [tabs, place])
  return tabs
}
