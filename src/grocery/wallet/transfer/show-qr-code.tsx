import { type UIEvent, useState } from 'react'
import { CloseButton } from '@/common/ui/kit/close-button'
import { ZVResourceImage } from '@/common/ui/media/zv-resource-image'
import { showOGDialog } from '@/grocery/base/dialogs/show-og-dialog'
import { pictureOfCode } from '@/grocery/base/transfer/qr-code'
import { GroceryPicture } from '@/grocery/base/ui/grocery-picture'
import { useClose } from '@/platform/navigation/use-route'

/** Shows a code as large as the screen allows; a second page tells how to use it. */
export const showQRCode = (code: string, onSave: () => void) =>
  showOGDialog(<QRCode code={code} onSave={onSave} />, { label: title, radius: 22 })

const title = 'Quét QR chuyển khoản'

function QRCode({ code, onSave }: { code: string; onSave: () => void }) {
  const close = useClose()
  const [page, setPage] = useState(0)
  const follow = ({ currentTarget }: UIEvent<HTMLElement>) =>
    setPage(Math.round(currentTarget.scrollLeft / currentTarget.clientWidth))
  return (
    <section className="py-8">
      <header className="flex items-center text-muted">
        <CloseButton className="m-12" />
        <h2 className="grow text-center text-16 font-medium text-ink">{title}</h2>
        <button
          type="button"
          aria-label="Tải QR"
          onClick={() => {
            close()
            onSave()
          }}
          className="p-12"
        >
          <ZVResourceImage image="icon16_download" width={24} height={24} />
        </button>
      </header>
      <div
        onScroll={follow}
        className="flex snap-x snap-mandatory overflow-x-auto overscroll-x-contain leading-20 [scrollbar-width:none] *:w-full *:shrink-0 *:snap-center *:px-16 [&::-webkit-scrollbar]:hidden"
      >
        <div className="flex flex-col gap-16 pt-12 text-center text-body">
          <GroceryPicture
            url={pictureOfCode(code)}
            alt="Mã QR"
            placeholder={null}
            className="aspect-square w-full"
          />
          <p>Quét mã HOẶC tải mã về điện thoại và upload lên tính năng “Quét QR” trên ứng dụng ngân hàng</p>
        </div>
        <Explanation />
      </div>
      <div aria-hidden="true" className="flex justify-center gap-8 pt-16 pb-8">
        {[0, 1].map((mark) => (
          <span
            key={mark}
            className={`h-4 rounded-4 transition-[width] ${mark === page ? 'w-16 bg-primary' : 'w-4 bg-body'}`}
          />
        ))}
      </div>
    </section>
  )
}

const Explanation = () => (
  <div className="flex flex-col gap-12 pt-12 text-body">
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
    <p className="font-bold">Hãy lưu số tài khoản lại để lần nạp sau nhanh chóng hơn bạn nhé!</p>
  </div>
)

const steps = [
  'Tải mã QR đã được cung cấp về thiết bị',
  'Truy cập ứng dụng ngân hàng, chọn tính năng quét mã QR',
  'Chọn “Tải ảnh QR” hoặc “Tải ảnh từ thư viện”',
  'Chọn mã QR vừa tải về',
  'Hệ thống sẽ tự điền các thông tin cần thiết',
]
