import { useEffect, useState } from 'react'
import { TabController } from './tab-controller'

/** The tabs of a view: others when their number changes, and moved when the wanted one does. */
export function useTabs(length: number, tabIndex = 0): TabController {
  const [tabs, setTabs] = useState(() => new TabController(length, tabIndex))
  const current = tabs.length === length ? tabs : new TabController(length, tabIndex)
  if (current !== tabs) setTabs(current)
  // biome-ignore lint/correctness/useExhaustiveDependencies: new tabs begin with the wanted one
  useEffect(() => current.animateTo(tabIndex), [tabIndex])
  return current
}
