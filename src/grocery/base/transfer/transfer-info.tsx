/*
 * Shows the details of a bank transfer as rows of label and value, with the description and a QR
 * code below. Tapping the code opens it large in a dialog, and the button under it saves it to the
 * gallery. Rows marked as copyable are buttons that put their value on the clipboard.
 */
import { CloseButton } from '@/common/ui/kit/close-button'
import { pictureOfCode } from '@/common/ui/media/code-picture'
import { HtmlView } from '@/common/ui/media/html-view'
import { parseHtml } from '@/common/ui/media/sanitise-html'
import { ZVResourceImage } from '@/common/ui/media/zv-resource-image'
import { showOGDialog } from '../dialogs/show-og-dialog'
import { copyWithNotice } from '../ui/copy-with-notice'
import { GroceryPicture } from '../ui/grocery-picture'
import { saveCode } from './save-code'
import type { Transfer } from './transfer'

/** What the buyer needs to pay an order by a bank transfer. */
export function TransferInfo({ transfer }: { transfer: Transfer }) {
  const { itemInfos, description, qrAccount } = transfer
  // The small and the large picture share this address, while saving starts again from the bare
  // `qrAccount`.
  const picture = pictureOfCode(qrAccount)
  // Rows are keyed by their label, so the labels within one transfer have to differ.
  return (
    <div className="rounded-8 border border-info bg-[#f1f3f9] p-12">
      <dl className="flex flex-col gap-8">
        {itemInfos.map((item) => (
          <TransferItem key={item.label} item={item} />
        ))}
      </dl>
      <div className="mt-16 flex items-start gap-8">
        <ZVResourceImage image="icon16_info_solid" width={16} height={16} iconColor="#133096" />
        <p className="min-w-0 grow text-body">{description}</p>
        <div className="flex w-76 shrink-0 flex-col gap-8">
          <button
            type="button"
            aria-label="Xem mã QR"
            onClick={() => void showOGDialog(<LargeCode picture={picture} />, { label: scan, radius: 16 })}
            className="size-76 overflow-hidden rounded-8 bg-white"
          >
            <GroceryPicture url={picture} placeholder={null} width={76} height={76} />
          </button>
          <button
            type="button"
            onClick={() => void saveCode(qrAccount)}
            className="flex h-28 items-center justify-center gap-4 rounded-4 bg-white text-12"
          >
            <ZVResourceImage image="icon16_download" width={16} height={16} />
            Tải QR
          </button>
        </div>
      </div>
    </div>
  )
}

/**
 * The displayed value is HTML in both branches; `isCopyable` only decides whether it sits in a
 * button. What is copied is `copiedValue`, or, when that is empty, the displayed value without its
 * markup.
 */
function TransferItem({ item }: { item: Transfer['itemInfos'][number] }) {
  const { label, displayedValue, copiedValue, isCopyable } = item
  return (
    <div className="flex items-center justify-between gap-12">
      <dt className="min-w-0 truncate text-body">{label}</dt>
      <dd className="shrink-0">
        {isCopyable ? (
          <button
            type="button"
            className="flex items-center gap-6"
            onClick={() => void copyWithNotice(copiedValue || plainText(displayedValue))}
          >
            <HtmlView html={displayedValue} />
            <ZVResourceImage image="icon16_copy" alt="Sao chép" width={16} height={16} iconColor="#133096" />
          </button>
        ) : (
          <HtmlView html={displayedValue} />
        )}
      </dd>
    </div>
  )
}

/**
 * Serves as both the dialog's label and its visible heading. It may stand below `TransferInfo`,
 * since it is read only on a tap or while drawing, after the module has loaded.
 */
const scan = 'Quét mã QR'

/**
 * Fills the width of the dialog. It has an alternative text, unlike the small picture, whose
 * button already carries a label.
 */
function LargeCode({ picture }: { picture: string }) {
  return (
    <div className="relative text-center">
      <h2 className="py-16 font-bold">{scan}</h2>
      <CloseButton className="absolute top-8 right-8 text-muted" />
      <GroceryPicture url={picture} alt="Mã QR" placeholder={null} className="aspect-square w-full" />
    </div>
  )
}

/**
 * "<b>1.000 đ</b> " is copied as "1.000 đ"; without any text content the result is empty.
 */
const plainText = (html: string): string => parseHtml(html).textContent?.trim() ?? ''
