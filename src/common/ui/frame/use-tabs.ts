import { type Key, useEffect, useState } from 'react'
import { TabController } from './tab-controller'

/**
 * The tabs of a view: others when their number changes, and moved when the wanted one does. By the keys of their pages
 * the one on show stays on show, wherever it stands among the others.
 */
export function useTabs(length: number, tabIndex = 0, keys: readonly Key[] = []): TabController {
  const [held, hold] = useState(() => ({ tabs: new TabController(length, tabIndex), keys }))
  let { tabs } = held
  if (tabs.length !== length) {
    const shown = held.keys[tabs.index]
    const place = shown === undefined ? -1 : keys.indexOf(shown)
    tabs = new TabController(length, place < 0 ? tabIndex : place)
    hold({ tabs, keys })
  }
  const wanted = keys[tabIndex] ?? tabIndex
  // biome-ignore lint/correctness/useExhaustiveDependencies: new tabs begin where they should
  useEffect(() => tabs.animateTo(tabIndex), [wanted])
  return tabs
}
