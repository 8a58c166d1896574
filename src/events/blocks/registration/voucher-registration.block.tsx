/*
 * Draws a button that opens a registration sheet and takes another label and other colours once
 * the buyer is registered. A press first tells of the click and then goes through the buyer gate,
 * so presses that end at the login are told too. After success a local flag turns the button at
 * once, while the page reloads to bring the block's data up to date.
 */
import { useState } from 'react'
import { hexToColor } from '@/common/ui/kit/hex-to-color'
import { showSheet } from '@/common/ui/popup/show-sheet'
import { useBlockClick } from '../../base/blocks/block-context'
import { type BlockProps, eventBlock } from '../../base/blocks/event-block'
import { useEventPage, useEventPageState } from '../../base/page/use-event-page'
import { useBuyerGate } from '../../base/use-buyer-gate'
import { RegistrationData } from './registration-form'
import { RegistrationSheet } from './registration-sheet'

/** Lets the buyer register for a deal, and then get a voucher's code. */
function VoucherRegistration({ data }: BlockProps<RegistrationData>) {
  const page = useEventPage()
  const click = useBlockClick()
  const ground = useEventPageState(({ content }) => content?.info.backgroundColor)
  const [hasRegistered, setHasRegistered] = useState(false)
  // Either source is enough: the flag covers the time until the reload has brought new data, and
  // the data cover a buyer who registered on an earlier visit. The button stays enabled in both
  // states.
  const isRegistered = hasRegistered || data.isRegistered === 1

  const succeed = () => {
    setHasRegistered(true)
    void page?.reload()
  }
  const { gate } = useBuyerGate({
    screenName: 'Event',
    skipsVerification: true,
    onLogin: () => void page?.reload(),
  })
  const open = gate(() =>
    showSheet(<RegistrationSheet data={data} onSuccess={succeed} />, { label: data.title || data.label }),
  )
  return (
    <div className="flex h-40 items-center justify-center" style={{ background: hexToColor(ground) }}>
      <button
        type="button"
        onClick={() => {
          click({ action: 'click_open' })
          open()
        }}
        className="max-w-full truncate rounded-full px-42 py-5 font-bold text-14 active:opacity-50"
        style={{
          color: hexToColor(isRegistered ? data.registeredColor : data.color),
          background: hexToColor(isRegistered ? data.registeredBackground : data.background),
        }}
      >
        {isRegistered ? data.registeredLabel : data.label}
      </button>
    </div>
  )
}

export default eventBlock('voucher_registration_button', RegistrationData, VoucherRegistration)
