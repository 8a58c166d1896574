import { router } from '@/platform/navigation/router'
import { useBlockClick } from '../../base/blocks/block-context'
import { type ReminderInfo, remind } from '../../base/blocks/reminder'

interface Tappable {
  url?: string
  isReminder: boolean
  reminder?: ReminderInfo | undefined
}

/** What a tap on a picture does, if anything: it sets a reminder, or else opens a link. */
export function useItemTap(open: (url: string) => void = openLink) {
  const click = useBlockClick()
  return ({ url = '', isReminder, reminder }: Tappable): (() => void) | undefined => {
    if (isReminder) {
      return () => {
        click({ action: 'remind_me' })
        void remind(reminder)
      }
    }
    if (url.trim() === '') return undefined
    return () => {
      click({ identifier: 'url', value: url, action: 'click_open' })
      open(url)
    }
  }
}

const openLink = (url: string) => void router.show(url)
