/*
 * Fills the place of an empty order list with a picture, a short text and a button that takes the
 * buyer to 'tien-ich' through backTo, so that the page still leads somewhere.
 */
import { MediumButton } from '@/common/ui/kit/buttons'
import { ImageEx } from '@/common/ui/media/image-ex'
import { backTo } from '../../base/frame/back-to'

export const NoOrders = () => (
  <div className="flex grow flex-col items-center justify-center gap-8 px-32 text-center">
    <ImageEx url="assets/ic_history_empty.png" width={50} height={50} />
    <h2 className="font-bold text-16 text-utility-ink">Chưa có giao dịch</h2>
    <p className="text-14 text-muted">
      Tiếp tục mua sắm và nhận những chương trình khuyến mãi hấp dẫn từ Zorvo
    </p>
    <MediumButton label="Mua dịch vụ" onTap={() => void backTo('tien-ich')} className="mt-16" />
  </div>
)
