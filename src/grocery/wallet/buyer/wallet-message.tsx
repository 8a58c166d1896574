/*
 * Draws one wallet message as a tinted box with an icon, the text as HTML and sometimes a button.
 * The button appears only when the action has a label and the caller passed onAction; a tap then
 * hands the action's value back to the caller.
 */
import { HtmlView } from '@/common/ui/media/html-view'
import { ZVResourceImage } from '@/common/ui/media/zv-resource-image'
import type { TypeMessage } from '@/grocery/base/grelby-wallet/wallet-balance'

interface WalletMessageProps {
  message: TypeMessage
  /** Called with the action's value. */
  onAction?: (value: string) => void
}

/** A box with what the buyer should know about the wallet or a transaction. */
export function WalletMessage({ message: { type, message, action }, onAction }: WalletMessageProps) {
  // A type other than 'warning' gets the look of plain information, so a new type needs no change
  // here to be shown.
  const isWarning = type === 'warning'
  return (
    <div className={`flex gap-8 rounded-8 p-12 ${isWarning ? 'bg-warning-tint' : 'bg-[#f1f3f9]'}`}>
      <ZVResourceImage
        image={isWarning ? 'icon16_warning_solid' : 'icon16_info_blue'}
        width={16}
        height={16}
        className="mt-1 shrink-0"
      />
      <HtmlView html={message} className="min-w-0 grow leading-20 text-body" />
      {action?.label && onAction && (
        <button
          type="button"
          onClick={() => onAction(action.value)}
          className="-my-12 max-w-80 shrink-0 py-12 text-right font-medium text-info"
        >
          {action.label}
        </button>
      )}
    </div>
  )
}
