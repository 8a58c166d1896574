/*
 * Lets the buyer pick which text of a card to pass on, then copies it and opens the system's
 * sharing. The choices come from `textsToSend`: the full card details, and the top-up syntax where
 * the provider has one. The sheet only answers the chosen text; copying and sharing happen after
 * it has closed.
 */
import { useState } from 'react'
import { Radio, RadioGroup } from '@/common/ui/input/radio-group'
import { WideButton } from '@/common/ui/kit/buttons'
import { showTopupActionSheet } from '@/common/ui/popup/action-sheets'
import { copyText } from '@/platform/device/copy-text'
import { shareToSystem } from '@/platform/device/social-share'
import { useClose } from '@/platform/navigation/use-route'
import type { Cards } from '../../base/orders/card-meta-data'
import { BaseTopupBottomSheet } from '../../base/pickers/base-topup-bottom-sheet'
import type { CardOrder } from './card-codes-api'
import { textsToSend } from './card-texts'

/** Hands a card's code to another application, and copies it. */
export async function showSendSheet(order: CardOrder, card: Cards): Promise<void> {
  const text = await showTopupActionSheet<string>(<SendSheet texts={textsToSend(order, card)} />)
  // Closing the sheet without sending gives no text, and then the clipboard is left as it was.
  if (!text) return
  // Copying is awaited first, so sharing starts only after the copy has finished.
  await copyText(text)
  await shareToSystem(text)
}

/**
 * `shown` and `sent` may differ: for a Viettel scratch card with pin 123 the second choice reads
 * "Cú pháp: *100*123#", but only "*100*123#" is sent.
 */
function SendSheet({ texts }: { texts: ReturnType<typeof textsToSend> }) {
  const close = useClose<string>()
  // An index into `texts`. The first entry, with all details, always exists, so there is a valid
  // choice from the start.
  const [chosen, setChosen] = useState(0)
  return (
    <BaseTopupBottomSheet title="Gửi thông tin thẻ" titleFontSize={16}>
      <RadioGroup label="Nội dung gửi" className="px-16 pt-8">
        {texts.map(({ title, shown }, place) => (
          <Radio
            key={title}
            isChosen={place === chosen}
            onChoose={() => setChosen(place)}
            className="items-start gap-12 border-line border-b py-12"
          >
            <span className="min-w-0">
              <b className="block font-bold text-14 text-body">{title}</b>
              <span className="block whitespace-pre-line text-12 text-utility-muted wrap-anywhere">
                {shown}
              </span>
            </span>
          </Radio>
        ))}
      </RadioGroup>
      <div className="p-16">
        <WideButton label="Gửi mã" onTap={() => close(texts[chosen]?.sent)} />
      </div>
    </BaseTopupBottomSheet>
  )
}
