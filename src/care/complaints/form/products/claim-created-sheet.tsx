/*
 * Shows a sheet after a claim was filed and leads on by the button that was tapped. The sheet
 * closes with a boolean, true for the claim's detail and false for the home page, and
 * `showClaimCreated` waits for it before it navigates. The app in which this runs decides the
 * wording, and whether the note on working hours may appear.
 */
import { BigButton } from '@/common/ui/kit/buttons'
import { ImageEx } from '@/common/ui/media/image-ex'
import { showSheet } from '@/common/ui/popup/show-sheet'
import { DateTime } from '@/platform/format/date-time'
import { useClose } from '@/platform/navigation/use-route'
import { careApp } from '../../../base/care-app'
import { type FiledClaim, openFiledClaim } from '../file-claim'
import { goShopping } from '../go-shopping'
import { isAtRest } from './is-at-rest'

/** Says that a claim has been filed; its two buttons are the only ways on. */
export async function showClaimCreated(
  { id, createdAt }: FiledClaim,
  { orderNumber, leave }: { orderNumber: string; leave: () => void },
): Promise<void> {
  // Dragging, "back" and dismissal are turned off, so that the buttons give the answer. The hours
  // are judged by the time the claim was created, or by the present where that is unknown; outside
  // the buyer's app the note is left out whatever the time.
  const wantsDetail = await showSheet<boolean>(
    <ClaimCreated
      orderNumber={orderNumber}
      isAtRest={careApp === 'buyer' && isAtRest(createdAt ?? DateTime.now())}
    />,
    { label: title, isDismissible: false, enableDrag: false, closesOnBack: false },
  )
  // `leave` is handed on only on the way to the shop. The way to the detail doesn't call it, so
  // the page that opened the sheet must cope with still being there.
  if (wantsDetail) await openFiledClaim(id, orderNumber)
  else await goShopping(leave)
}

/**
 * Serves as the label of the sheet and as its visible heading.
 */
const title = 'Tạo khiếu nại thành công'

interface ClaimCreatedProps {
  orderNumber: string
  /** Nobody answers until customer care is back at work. */
  isAtRest: boolean
}

export function ClaimCreated({ orderNumber, isAtRest }: ClaimCreatedProps) {
  // Its type must match that of `showSheet` above, which receives the value.
  const close = useClose<boolean>()
  const order = <b>{orderNumber}</b>
  return (
    <div className="flex flex-col gap-16 pt-16 text-14 text-body">
      <ImageEx url="assets/images/image_chi_dai_success.png" height={160} className="mx-auto max-w-full" />
      <h2 className="px-16 text-center text-20 font-bold text-ink">{title}</h2>
      <p className="px-16">
        {careApp === 'buyer' ? (
          <>
            Khiếu nại cho đơn {order} được tạo thành công. Anh/chị có thể theo dõi tiến độ xử lý qua mục Khiếu
            nại.
          </>
        ) : (
          <>
            Bạn đã tạo khiếu nại thành công cho mã đơn hàng {order}. Hãy đảm bảo rằng bạn đã thông báo đầy đủ
            thông tin liên quan đến khách hàng để khách hàng yên tâm. Cảm ơn bạn đã phối hợp cùng Zorvo giúp
            giải quyết khiếu nại cho khách hàng nhanh chóng.
          </>
        )}
      </p>
      {isAtRest && (
        <p className="px-16 text-12">
          Trung tâm chăm sóc khách hàng Zorvo hoạt động <b>từ 8:00 đến 17:30 các ngày trong tuần </b>
          (trừ các ngày Lễ, Tết).
          <br />
          <br />
          Grelby sẽ cố gắng phản hồi khiếu nại của anh/chị trong thời gian sớm nhất có thể trong thời gian làm
          việc. Mong anh/chị thông cảm.
        </p>
      )}
      <footer className="grid grid-cols-2 gap-12 border-t border-line p-16">
        <BigButton style="Secondary" label="Trở về trang chủ" onTap={() => close(false)} />
        <BigButton label="Xem chi tiết" onTap={() => close(true)} />
      </footer>
    </div>
  )
}
