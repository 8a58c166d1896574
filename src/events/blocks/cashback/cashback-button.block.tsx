/*
 * Shows either a button that joins a cashback campaign or a still label for one that can't be
 * joined. The page's data decides first; after a tap, the text kept in `received` overrules it
 * until the page is loaded anew. A tap passes the buyer gate before the request is sent.
 */
import { useState } from 'react'
import { hexToColor } from '@/common/ui/kit/hex-to-color'
import { CentredSpinner } from '@/common/ui/state/with-spinner'
import { showToast } from '@/common/ui/toast/show-toast'
import { maybe, text } from '@/platform/json/fields'
import { type Of, record } from '@/platform/json/record'
import { type BlockProps, eventBlock } from '../../base/blocks/event-block'
import { useEventPage, useReload } from '../../base/page/use-event-page'
import { useBuyerGate } from '../../base/use-buyer-gate'
import { activateCashback } from './activate-cashback'
import { askToVerifyPhone } from './ask-to-verify-phone'

const CashbackButtonData = record({
  label: text('btn_text'),
  campaignId: text('cashback_campaign_id'),
  isActive: maybe.bool('is_active_btn'),
  background: text('normal_button_background_color'),
  color: text('normal_button_text_color'),
  receivedBackground: text('disabled_button_background_color'),
  receivedColor: text('disabled_button_text_color'),
})

/** Lets the buyer join a cashback campaign with one tap. */
function CashbackButton({ data }: BlockProps<Of<typeof CashbackButtonData>>) {
  const page = useEventPage()
  // Undefined means that nothing was received since the page was loaded. An empty text does count
  // as received, so this is compared with undefined below and not tested for truth.
  const [received, setReceived] = useState<string>()
  const [isSending, setIsSending] = useState(false)
  // The page has come anew, and tells whether the campaign can still be joined.
  useReload(() => setReceived(undefined))
  const { gate } = useBuyerGate({ screenName: 'Event', verifyPhone: askToVerifyPhone })
  const activate = gate(async () => {
    setIsSending(true)
    const { isDone, message, received } = await activateCashback(data.campaignId, page?.eventKey ?? '')
    setIsSending(false)
    // After a refusal or a lost request this is undefined, so the button comes back and can be
    // tapped again. The same happens after a success whose answer says that the button is still
    // active.
    setReceived(received)
    if (message) showToast(message, { status: isDone ? 'success' : 'error' })
  })

  const shape = 'max-w-full truncate rounded-[14px] px-12 py-6 font-bold text-14 leading-18 uppercase'
  // A missing `isActive` counts as inactive. With no label and nothing received, the text is "Đã
  // nhận mã"; a received text, if there is one, takes the place of the label.
  if (data.isActive !== true || received !== undefined) {
    const colors = {
      background: hexToColor(data.receivedBackground, '#e0e0e0'),
      color: hexToColor(data.receivedColor, '#757575'),
    }
    return (
      <p className="flex h-30 justify-center">
        <span className={shape} style={colors}>
          {received === undefined ? data.label || 'Đã nhận mã' : received || 'Nhận mã ngay'}
        </span>
      </p>
    )
  }
  const colors = { background: hexToColor(data.background, 'red'), color: hexToColor(data.color, 'white') }
  return (
    <div className="flex h-30 justify-center">
      {isSending ? (
        <CentredSpinner />
      ) : (
        <button type="button" className={shape} style={colors} onClick={activate}>
          {data.label || 'Nhận mã ngay'}
        </button>
      )}
    </div>
  )
}

export default eventBlock('cashback_activation_button', CashbackButtonData, CashbackButton)
