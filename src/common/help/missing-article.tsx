/*
 * Fills its space with a notice that the address isn't valid, and one button to leave. It takes no
 * props and keeps no state; where the button leads is decided by useBackOrExit.
 */
import { useBackOrExit } from '@/common/ui/frame/back-button'
import { MediumButton } from '@/common/ui/kit/buttons'
import { ImageEx } from '@/common/ui/media/image-ex'

/** Stands for an article that the help centre doesn't have. */
export function MissingArticle() {
  const leave = useBackOrExit()
  return (
    <div className="flex size-full flex-col items-center justify-center overflow-y-auto px-16 text-center text-14 text-muted">
      <ImageEx url="assets/404.png" height={120} />
      <h2 className="mt-24 mb-12 font-bold text-16 text-body">Địa chỉ không hợp lệ</h2>
      <p>Địa chỉ URL bạn yêu cầu không tìm thấy trên server.</p>
      <p className="mt-14 mb-40">Có thể bạn gõ sai địa chỉ hoặc dữ liệu này đã bị xóa khỏi server</p>
      <MediumButton label="Trở về trang chủ" onTap={leave} />
    </div>
  )
}
