/*
 * Draws a centred picture above a line saying there is no data.
 */
import { Picture } from '../../../base/kit/picture'

export const EmptyHistory = () => (
  <div className="flex flex-col items-center gap-16 py-48 text-14 text-muted">
    <Picture url="assets/images/empty_history.png" width={56} height={56} />
    Chưa có dữ liệu
  </div>
)
