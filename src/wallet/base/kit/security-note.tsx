/*
 * Renders a short note on card protection whose button opens a sheet with the longer text. The tap
 * runs `showExplanation`, which hands `Explanation` to `showSheet`; that content then closes its
 * own sheet through `useClose`.
 */
import { CloseButton } from '@/common/ui/kit/close-button'
import { showSheet } from '@/common/ui/popup/show-sheet'
import { useClose } from '@/platform/navigation/use-route'
import { MainButton } from './main-button'
import { Picture } from './picture'

/** Stands above the button of a page where money moves: how cards are protected. */
export const SecurityNote = () => (
  <p className="flex items-center gap-12 pb-12 text-11 text-body">
    <Picture url="assets/images/pci-dss.png" alt="PCI DSS" width={60} height={24} className="shrink-0" />
    <span>
      Thông tin được bảo vệ theo chuẩn bảo mật quốc tế PCI DSS.{' '}
      <button type="button" onClick={showExplanation} className="-my-8 py-8 text-12 text-info">
        Xem thêm
      </button>
    </span>
  </p>
)

/**
 * Serves as the sheet's label and as its visible heading, so the two stay the same.
 */
const title = 'Bảo mật thanh toán'

/**
 * The promise is dropped with `void` because nothing follows the closing. A tap beside the sheet
 * doesn't close it, so its content must bring its own ways out.
 */
const showExplanation = () =>
  void showSheet(<Explanation />, { label: title, radius: 10, isDismissible: false })

function Explanation() {
  // Belongs to the sheet around this component, so it has to be rendered inside one.
  const close = useClose()
  // Header and foot keep their height; `min-h-0` lets the middle shrink and scroll on low screens,
  // so the button stays in reach.
  return (
    <>
      <header className="mt-12 flex h-48 shrink-0 items-center border-line border-b px-16">
        <CloseButton className="text-muted" />
        <h2 className="grow pr-24 text-center text-16 font-medium">{title}</h2>
      </header>
      <div className="min-h-0 overflow-y-auto px-16 pt-16 text-12">
        <Picture url="assets/images/payment-security.png" className="aspect-343/160 w-full" />
        <ul className="my-8 flex list-disc flex-col gap-8 pl-12">
          <li>
            PCI DSS là tiêu chuẩn được xác lập bởi Hội đồng Tiêu chuẩn Bảo mật (PCI Security Standards
            Council) nhằm đảm bảo tính bảo mật khi khách hàng giao dịch qua thẻ.
          </li>
          <li>
            Giao dịch đáp ứng đủ 12 điều kiện của PCI DSS trong việc xây dựng hệ thống tường lửa, mã hoá thông
            tin giao dịch,... Để bảo mật <b>TUYỆT ĐỐI</b> mọi thông tin khách hàng.
          </li>
          <li>
            Để duy trì được chứng chỉ bảo mật, tổ chức trung gian thanh toán phải thường xuyên được kiểm tra
            định kỳ hàng tháng/hàng năm về tất cả các tiêu chuẩn đã được quy định.
          </li>
        </ul>
      </div>
      <footer className="mt-8 shrink-0 border-line border-t p-16 pb-24">
        <MainButton label="Đã hiểu" onTap={() => close()} />
      </footer>
    </>
  )
}
