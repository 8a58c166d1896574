import { useState } from 'react'
import { useBackOrExit } from '@/common/ui/frame/back-button'
import { launchUrl } from '@/platform/device/launch-url'
import { openPage } from '../base/care-pages'
import { openCareChat } from '../base/chat/open-care-chat'
import { CarePage } from '../base/ui/care-page'
import { helpAddress, isForPhone, readHelpLink } from './help-link'
import { HelpView } from './help-view'

/** Pages of the help centre, one after another. Only the firm's own open. */
export function HelpPage({ link }: { link: string }) {
  const [title, setTitle] = useState('')
  /** Those that "back" leads through; the last one is shown. */
  const [history, setHistory] = useState<readonly string[]>([link])
  const leave = useBackOrExit()
  const shown = history.at(-1) ?? link

  const follow = (next: string) => {
    const address = helpAddress(next)
    if (!address) return void (isForPhone(next) && launchUrl(next))
    const place = history.findIndex((known) => helpAddress(known) === address)
    if (place >= 0) return setHistory(history.slice(0, place + 1))
    const target = readHelpLink(next)
    if (target.kind === 'page') setHistory([...history, address])
    else if (target.kind === 'feedback') void openPage('feedback', { link: next })
    else if (target.kind === 'chat' && target.shopId !== undefined)
      void openCareChat({ shopId: target.shopId, from: 'helpCentre' })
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
