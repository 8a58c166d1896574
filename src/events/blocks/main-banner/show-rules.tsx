import { useEffect } from 'react'
import { sendEventToFireBase } from '@/common/tracking/tracking-manager'
import { showCard } from '@/common/ui/dialog/show-card'
import { CloseButton } from '@/common/ui/kit/close-button'
import { HtmlView } from '@/common/ui/media/html-view'
import { actionDeepLinkZorvo } from '@/platform/host/native-methods'
import { useClose } from '@/platform/navigation/use-route'

/** Shows the rules of an event, as HTML. */
export const showRules = (rules: string, eventName = ''): Promise<unknown> =>
  showCard(<Rules rules={rules} eventName={eventName} />, { label: 'Thể lệ' })

function Rules({ rules, eventName }: { rules: string; eventName: string }) {
  const close = useClose()
  useEffect(() => track(eventName, 'view'), [eventName])
  const leave = (action: string) => {
    track(eventName, action)
    close()
  }
  return (
    <div className="flex max-h-[calc(100dvh-64px)] flex-col text-ink">
      <header className="flex shrink-0 items-center justify-between p-16 pb-8">
        <h2 className="font-bold text-20 text-brand">Thể lệ</h2>
        <CloseButton onClose={() => leave('close')} />
      </header>
      <HtmlView
        html={rules}
        onLinkTap={(link) => void actionDeepLinkZorvo(link)}
        className="min-h-0 overflow-y-auto overscroll-contain px-16 text-14"
      />
      <button
        type="button"
        onClick={() => leave('click_i_understand')}
        className="m-16 shrink-0 rounded-4 bg-brand px-20 py-12 text-16 text-white active:brightness-92"
      >
        HIỂU RỒI NHA!
      </button>
    </div>
  )
}

const track = (event_name: string, action: string) =>
  sendEventToFireBase({ event_name, pop_up_name: 'term_and_condition', action }, 'event_landing_pop_up')
