import { createContext, use } from 'react'
import { sendEventToFireBase } from '@/common/tracking/tracking-manager'
import { useEventPage } from '../page/use-event-page'

/** The id of the block that a view stands in. */
export const BlockContext = createContext('')

interface BlockClick {
  /** What was used: "url", "item", "tab" … */
  identifier?: string
  /** Which one: a link, a code, a tab's name. */
  value?: string | undefined
  /** What the buyer did with it: "click_open", "remind_me" … */
  action?: string
}

/** Tells analytics of a tap in a block. */
export function useBlockClick(): (click: BlockClick) => void {
  const page = useEventPage()
  const block = use(BlockContext)
  return ({ identifier, value = '', action }) => {
    // Analytics refuse texts of more than a hundred characters.
    const identifier_value = value.length > 100 ? value.slice(0, 99) : value
    const parameters = { event_name: page?.eventKey, block_name: block, identifier, identifier_value, action }
    sendEventToFireBase(parameters, 'event_landing_block_click')
  }
}
