/*
 * Opens a dialog with two pages in a row: the picture of a QR code, then the ways to use it.
 * `showCode` passes its argument whole to the card as props. The card holds no state of its own;
 * its download button closes the dialog and then calls back, so the saving is the caller's work.
 */
import type { ReactNode } from 'react'
import { CloseButton } from '@/common/ui/kit/close-button'
import { pictureOfCode } from '@/common/ui/media/code-picture'
import { ZVResourceImage } from '@/common/ui/media/zv-resource-image'
import { PageDots, PagedRow } from '@/common/ui/scroll/paged-row'
import { showDialog } from '@/platform/navigation/show-dialog'
import { useClose } from '@/platform/navigation/use-route'

interface LargeCode {
  /**
   * Used twice: as the heading in the card and as the label of the dialog.
   */
  title: string
  /** A picture in Base64. */
  code: string
  /**
   * Runs after the dialog has been told to close, so it must not count on the card still being on
   * the screen.
   */
  onSave: () => void
  /** Stands below the explanation. */
  note?: ReactNode
}

/** Shows a code as large as the screen allows; a second page tells how to use it. */
export const showCode = (code: LargeCode) =>
  showDialog(<Card {...code} />, {
    overlay: true,
    align: 'fill',
    label: code.title,
    barrier: 'rgb(0 0 0 / 54%)',
  })

/**
 * The row has two children, and the dots below it get `count={2}` by hand. Another page means
 * changing both.
 */
function Card({ title, code, onSave, note }: LargeCode) {
  const close = useClose()
  // Closing comes first, so the dialog is on its way out even if `onSave` throws. Neither call is
  // awaited.
  const save = () => {
    close()
    onSave()
  }
  return (
    <section className="mx-16 my-auto overflow-y-auto overscroll-contain rounded-20 bg-white py-8">
      <header className="flex items-center text-muted">
        <CloseButton className="m-12" />
        <h2 className="grow text-center text-16 font-medium text-ink">{title}</h2>
        <button type="button" aria-label="Tải QR" onClick={save} className="p-12">
          <ZVResourceImage image="icon16_download" width={24} height={24} />
        </button>
      </header>
      <PagedRow className="*:px-16 leading-20 text-body">
        <div className="flex flex-col gap-16 pt-12 text-center">
          <img src={pictureOfCode(code)} alt="Mã QR" className="aspect-square w-full object-contain" />
          <p>Quét mã HOẶC tải mã về điện thoại và upload lên tính năng “Quét QR” trên ứng dụng ngân hàng</p>
        </div>
        <div className="flex flex-col gap-12 pt-12">
          <p className="flex items-center gap-8 rounded-6 bg-info-tint p-12 font-bold">
            <ZVResourceImage image="icon16_qrcode" width={16} height={16} iconColor="#015bd2" />
            Sử dụng QR để chuyển khoản nhanh hơn
          </p>
          <h3 className="font-bold">Cách 1: Quét mã QR từ thiết bị khác</h3>
          <h3 className="font-bold">Cách 2: Tải mã về thiết bị đang sử dụng</h3>
          <ul className="list-disc pl-20">
            {steps.map((step) => (
              <li key={step}>{step}</li>
            ))}
          </ul>
          {note}
        </div>
      </PagedRow>
      <div className="pt-16 pb-8">
        <PageDots count={2} />
      </div>
    </section>
  )
}

/**
 * The steps of the second way, in the order in which the user does them. Each text is also its
 * React key, so no two may be alike. Standing below the card is fine, as the list is read when the
 * card renders, after the module has run.
 */
const steps = [
  'Tải mã QR đã được cung cấp về thiết bị',
  'Truy cập ứng dụng ngân hàng, chọn tính năng quét mã QR',
  'Chọn “Tải ảnh QR” hoặc “Tải ảnh từ thư viện”',
  'Chọn mã QR vừa tải về',
  'Hệ thống sẽ tự điền các thông tin cần thiết',
]
