/*
 * Shows the card form, the instalment picker, vouchers, group buys and refused repayments with
 * fixed data. The card form and the picker are controlled, so small wrappers hold their state and
 * feed each change back. Vouchers are parsed once at module load, whereas a refusal is parsed on a
 * tap, just before its page opens.
 */
import { useState } from 'react'
import { CardForm } from '@/checkout/base/card/card-form'
import { emptyCard } from '@/checkout/base/card/card-rules'
import { CheckoutError } from '@/checkout/base/checkout-error'
import { openPage } from '@/checkout/base/checkout-pages'
import { Voucher } from '@/checkout/base/vouchers'
import { SelectBox } from '@/checkout/payment/installments/select-box'
import { GroupBuyBox } from '@/checkout/success/group-buy-box'
import { VoucherCard } from '@/checkout/voucher/voucher-card'
import { vouchers } from '../../answers/checkout/offers'
import { SpecimenButton } from '../../specimen-button'

/**
 * These are raw answers, in the shape that CheckoutError.read takes. Only the last has
 * error_actions, one pointing to a full address and the other to a path.
 */
const refusals = {
  'Đã thanh toán': { code: '201', message: 'Đơn hàng <b>đã được thanh toán</b>.' },
  'Không tìm thấy': { code: '404', message: 'Không tìm thấy đơn hàng.' },
  'Không hỗ trợ': {
    code: '400',
    message: 'Đơn hàng này không hỗ trợ thanh toán lại.',
    error_actions: [
      { label: 'Về trang chủ', action: 'https://zorvo.example/' },
      { label: 'Xem đơn hàng', action: 'sales/order/history' },
    ],
  },
}

/**
 * Vouchers are picked by position, so the answers must keep the order shipping, promotion,
 * cashback, shop. With a shorter list the later names are undefined, and the guards below leave
 * those cards out.
 */
const [shipping, promotion, cashback, ofShop] = vouchers.map(Voucher.read)
const labels = ['Toàn sàn', 'Đơn từ 100K'].map((value) => ({ type: 'text', value, image: '' }))

/**
 * With 3 wanted, the specimens pass joined 1 for an open group, 3 for a full one, and 2 with no
 * time left for a late one.
 */
const group = {
  subTitle: 'Cần 3 người',
  wanted: 3,
  inviteLink: 'https://zorvo.example/',
  inviteLabel: 'Mời bạn bè',
}

export default {
  'CardForm: 4111 1111 1111 1111 is a right number': <Card />,
  SelectBox: <Terms />,
  'VoucherCard: offered, chosen, money back, disabled': (
    <div className="flex flex-col gap-16">
      {shipping && <VoucherCard voucher={{ ...shipping, labels }} look="offered" onDetail={() => {}} />}
      {ofShop && <VoucherCard voucher={ofShop} look="chosen" onDetail={() => {}} />}
      {cashback && <VoucherCard voucher={cashback} look="offered" />}
      {promotion && <VoucherCard voucher={{ ...promotion, labels }} look="disabled" />}
    </div>
  ),
  'GroupBuyBox: open, full, late': (
    <div className="flex flex-col gap-12">
      <GroupBuyBox {...group} joined={1} timeLeft={3725} />
      <GroupBuyBox {...group} joined={3} timeLeft={65} />
      <GroupBuyBox {...group} joined={2} timeLeft={0} />
    </div>
  ),
  'Why an order can’t be paid again': (
    <div className="flex flex-wrap gap-8">
      {Object.entries(refusals).map(([name, error]) => (
        <SpecimenButton
          key={name}
          onTap={() =>
            openPage('repaymentEnd', { error: CheckoutError.read(error), orderNumber: '77', shopIds: [] })
          }
        >
          {name}
        </SpecimenButton>
      ))}
    </div>
  ),
}

function Card() {
  const [card, setCard] = useState(emptyCard)
  return <CardForm card={card} onChange={setCard} />
}

function Terms() {
  // The first period must be one of the option values below, or the box would start with a value
  // that matches no option.
  const [period, setPeriod] = useState(3)
  // The number stays the value and also starts the label, so 6 is listed as '6 tháng'.
  const options = [3, 6, 9, 12, 18].map((value) => ({ value, label: `${value} tháng, <b>không phí</b>` }))
  return <SelectBox label="Kỳ hạn thanh toán" options={options} value={period} onChange={setPeriod} />
}
