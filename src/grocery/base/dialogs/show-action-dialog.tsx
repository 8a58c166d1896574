import { BigButton } from '@/common/ui/kit/buttons'
import { HtmlView } from '@/common/ui/media/html-view'
import { ZVResourceImage } from '@/common/ui/media/zv-resource-image'
import { useClose } from '@/platform/navigation/use-route'
import { showOGDialog } from './show-og-dialog'

/** The button that closed a dialog; nothing when the buyer turned away from it. */
export type DialogAnswer = 'positive' | 'negative'

interface Buttons {
  /** A button without a label isn't there. */
  labelPositive?: string
  labelNegative?: string
  /** At the end of the row, as wide as their labels, or sharing its width. */
  buttonRowStyle?: 'alignEnd' | 'expanded'
}

interface ActionDialog extends Buttons {
  title?: string
  message?: string
  /** A tap beside it and the system's back close it. */
  barrierDismissible?: boolean
}

/** Asks the buyer to decide. */
export const showActionDialog = ({
  title = '',
  message,
  barrierDismissible = true,
  ...buttons
}: ActionDialog): Promise<DialogAnswer | undefined> =>
  showOGDialog(
    <div className="px-16 pt-24 pb-16">
      <h2 className="min-h-19 text-16 font-medium">{title}</h2>
      {message ? <p className="mt-16 whitespace-pre-line text-body">{message}</p> : <div className="h-8" />}
      <ButtonRow {...buttons} className="mt-16" />
    </div>,
    { isDismissible: barrierDismissible, label: title },
  )

/** Asks whether the buyer wants to lose an offer: "positive" keeps it. */
export const showActionDialogWithHtmlContent = (htmlContent: string): Promise<DialogAnswer | undefined> =>
  showOGDialog(
    <div className="px-16 pt-24 pb-16">
      <HtmlView html={htmlContent} className="text-body" />
      <ButtonRow
        labelNegative="Bỏ ưu đãi"
        labelPositive="Giữ ưu đãi"
        buttonRowStyle="expanded"
        className="mt-24"
      />
    </div>,
  )

/** Says sorry, and waits for one of the buttons. */
export const showActionWithImageDialog = ({
  htmlContent,
  ...buttons
}: Buttons & { htmlContent: string }): Promise<DialogAnswer | undefined> =>
  showOGDialog(
    <div className="p-16">
      <ZVResourceImage image="img_chi_dai_sorry" height={160} className="mx-auto mb-8" alignment="top" />
      <HtmlView html={htmlContent} />
      <ButtonRow {...buttons} className="mt-16" />
    </div>,
    { isDismissible: false },
  )

function ButtonRow({
  labelNegative,
  labelPositive,
  buttonRowStyle = 'alignEnd',
  className,
}: Buttons & { className: string }) {
  const close = useClose<DialogAnswer>()
  const width = buttonRowStyle === 'expanded' ? 'min-w-0 flex-1' : ''
  return (
    <div className={`flex flex-wrap justify-end gap-8 ${className}`}>
      {labelNegative && (
        <BigButton
          style="Secondary"
          label={labelNegative}
          onTap={() => close('negative')}
          className={width}
        />
      )}
      {labelPositive && <BigButton label={labelPositive} onTap={() => close('positive')} className={width} />}
    </div>
  )
}
