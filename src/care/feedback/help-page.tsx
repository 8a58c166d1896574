/*
 * Shows pages of the help centre with a history of its own, so "back" walks through them before it
 * leaves. Links the shown page reports go to `follow`, which returns to a known page, adds a new
 * one, or opens the form or a chat above.
 */
import { useState } from 'react'
import { useBackOrExit } from '@/common/ui/frame/back-button'
import { useOneAtATime } from '@/platform/state/use-one-at-a-time'
import { openPage } from '../base/care-pages'
import { openCareChat } from '../base/chat/open-care-chat'
import { CarePage } from '../base/ui/care-page'
import { helpAddress, readHelpLink } from './help-link'
import { HelpView } from './help-view'

/** Pages of the help centre, one after another. Only the firm's own open. */
export function HelpPage({ link }: { link: string }) {
  const [title, setTitle] = useState('')
  /** Those that "back" leads through; the last one is shown. */
  const [history, setHistory] = useState<readonly string[]>([link])
  const leave = useBackOrExit()
  // The history never gets empty: "back" shortens it only from two entries on, and `follow` keeps
  // at least one.
  const shown = history.at(-1) ?? link

  const openAbove = useOneAtATime(async (next: string) => {
    const target = readHelpLink(next)
    if (target.kind === 'feedback') await openPage('feedback', { link: next })
    else if (target.kind === 'chat' && target.shopId !== undefined)
      await openCareChat({ shopId: target.shopId, from: 'helpCentre' })
  })
  const follow = (next: string) => {
    const address = helpAddress(next)
    if (!address) return
    // Both sides are normalised, as the first entry is the raw link. With pages A, B and C open, a
    // link to A cuts the history to A alone, so "back" can't run in circles.
    const place = history.findIndex((known) => helpAddress(known) === address)
    if (place >= 0) return setHistory(history.slice(0, place + 1))
    if (readHelpLink(next).kind === 'page') setHistory([...history, address])
    else openAbove(next)
  }

  return (
    <CarePage
      title={title}
      name="pavo_webview_screen"
      look="red"
      onBack={() => (history.length > 1 ? setHistory(history.slice(0, -1)) : leave())}
      isStill
    >
      <HelpView key={shown} link={shown} onTitle={setTitle} onFollow={follow} />
    </CarePage>
  )
}
