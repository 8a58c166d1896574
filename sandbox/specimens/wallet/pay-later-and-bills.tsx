import { endOf } from '@/wallet/base/results/money-end'
import { openPage, type Pages } from '@/wallet/base/wallet-pages'
import { payLater } from '../../answers/wallet/pay-later'
import { connectPhone } from '../../connect-phone'
import { SpecimenButton } from '../../specimen-button'

const accounts = {
  'Chưa đăng ký': { isOpen: false },
  'Đang dùng': { isOpen: true, status: 1 },
  'Tạm khóa': { isOpen: true, status: 0 },
  'Đã đóng': { isOpen: true, status: 2 },
}

const ends = { 'Thành công': 'success', 'Thất bại': 'failure', 'Chưa rõ': 'unknown' } as const

const resultOf = (
  status: 'success' | 'failure' | 'unknown',
): Pages['billing_payment_result']['arguments'] => ({
  end: { ...endOf(status, 'B1'), orderId: '' },
  slip: { kind: 'electric-bill', ids: 'A1', price: 100_000, fee: 0, source: 'Ví Tirsel' },
})

export default {
  'Pay-later accounts': (
    <div className="flex flex-wrap gap-8">
      {Object.entries(accounts).map(([name, account]) => (
        <SpecimenButton
          key={name}
          onTap={() => {
            connectPhone()
            Object.assign(payLater, account)
            void openPage('grelby_paylater_register')
          }}
        >
          {name}
        </SpecimenButton>
      ))}
    </div>
  ),
  'Ends of a payment of bills': (
    <div className="flex flex-wrap gap-8">
      {Object.entries(ends).map(([name, status]) => (
        <SpecimenButton
          key={name}
          onTap={() => {
            connectPhone()
            void openPage('billing_payment_result', resultOf(status))
          }}
        >
          {name}
        </SpecimenButton>
      ))}
    </div>
  ),
}
