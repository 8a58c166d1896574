import { fail } from '@/platform/result/result'
import { type Checkout, confirm } from '@/utilities/base/frame/checkout'
import { showPaymentResult } from '@/utilities/base/paying/paid-order'
import { connectPhone } from '../../connect-phone'
import { SpecimenButton } from '../../specimen-button'
import { sampleCheckout } from '../../testing/sample-checkout'

connectPhone()

const open = (name: string, more?: Partial<Checkout>) => (
  <SpecimenButton key={name} onTap={() => confirm(sampleCheckout(more))}>
    {name}
  </SpecimenButton>
)

const refused = (code: string, message: string): Partial<Checkout> => ({
  pay: async () => fail({ kind: 'refused', code, message, answer: {} }),
})

const row = 'flex flex-wrap gap-8'

export default {
  'An order is confirmed and paid': (
    <div className={row}>
      {open('Vé xe')}
      {open('Giữ chỗ 2 phút', {
        hold: {
          until: Date.now() + 120_000,
          endMessage: 'Phiên đặt vé này đã hết hạn.',
          label: 'Chọn lại ghế',
          to: 'tien-ich',
        },
      })}
      {open('Hóa đơn điện', { category: { ...sampleCheckout().category, id: 'electric-bill' } })}
    </div>
  ),
  'An order that can’t be made': (
    <div className={row}>
      {open('Nguồn tiền khác', refused('100', 'Nguồn tiền này không dùng được cho đơn hàng.'))}
      {open('Hạn mức ví', refused('21', 'Bạn đã vượt hạn mức giao dịch trong ngày.'))}
      {open('Hết ghế', {
        ...refused('4', 'Ghế A7 vừa có người đặt.'),
        wayOut: () => ({ label: 'Chọn lại ghế', to: 'tien-ich' }),
      })}
      {open('Giá mới', {
        pay: async () =>
          fail({
            kind: 'priceChanged',
            code: '02',
            message: 'Giá vé đã đổi thành <b>270.000đ</b>. Bạn có muốn tiếp tục?',
            dataError: { totalAmount: 270_000 },
          }),
      })}
      {open('Không rõ', { pay: async () => fail({ kind: 'timeout' }) })}
      {open('Không có phí', { quote: async () => fail({ kind: 'timeout' }) })}
    </div>
  ),
  'The result of an order': (
    <SpecimenButton onTap={() => showPaymentResult({ orderId: 'DG0', categoryId: 'bus-ticket' })}>
      Không tìm thấy
    </SpecimenButton>
  ),
}
