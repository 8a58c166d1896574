import type { ReactNode } from 'react'
import { rootNavigator } from '@/platform/navigation/navigator'
import { endOf } from '@/wallet/base/results/money-end'
import { PaymentResult } from '@/wallet/base/results/payment-result'
import { openPage, type Pages } from '@/wallet/base/wallet-pages'
import { connectPhone } from '../../connect-phone'
import { SpecimenButton } from '../../specimen-button'

const contacts = {
  'Chưa có ví': '0933222111',
  'Tài khoản bị khoá': '0903111222',
  'Chưa liên kết ngân hàng': '0903111333',
  'Chưa chứng thực': '0903111444',
}

const ends = { 'Thành công': 'success', 'Thất bại': 'failure', 'Chưa rõ': 'unknown' } as const

const resultOf = (status: 'success' | 'failure' | 'unknown'): Pages['transfer_result']['arguments'] => ({
  end: endOf(status, '5001', status === 'failure' ? 'Số dư không đủ' : ''),
  amount: 150_000,
  receiver: 'Trần Văn Nam',
})

const open = (show: () => unknown) => () => {
  connectPhone()
  show()
}

const row = (specimens: readonly (readonly [string, () => unknown])[]) => (
  <div className="flex flex-wrap gap-8">
    {specimens.map(([name, show]) => (
      <SpecimenButton key={name} onTap={open(show)}>
        {name}
      </SpecimenButton>
    ))}
  </div>
)

export default {
  'Who can receive nothing': row(
    Object.entries(contacts).map(([name, phone]) => [
      name,
      () => openPage('transfer_amount', { contact: { phone, name } }),
    ]),
  ),
  'Ends of a transfer': row(
    Object.entries(ends).map(([name, status]) => [name, () => openPage('transfer_result', resultOf(status))]),
  ),
  'Ends of a payment': row(
    Object.entries(ends).map(([name, status]) => [
      name,
      () =>
        rootNavigator.push(
          <PaymentResult
            status={status}
            action="thanh toán hóa đơn điện"
            paid="Bạn đã thanh toán thành công 152.500đ"
            amount={152_500}
            transactionId="5002"
          />,
        ),
    ]),
  ),
  'Codes that give money back': row([['Mã hoàn tiền', () => openPage('refund_code_listing')]]),
} satisfies Record<string, ReactNode>
