import type { ReactNode } from 'react'
import { openPage } from '@/wallet/base/wallet-pages'
import { refreshPartner } from '@/wallet/withdraw/station/partner'
import { historyTypes } from '../../answers/wallet/station'
import { connectPhone } from '../../connect-phone'
import { SpecimenButton } from '../../specimen-button'

const slip = {
  ...{ id: '8000', amount: 250_000, fee: 5500, bankName: 'VPBank', accountNumber: '**** 1015' },
  ...{ holder: 'NGUYEN THI MAI', at: Date.UTC(2026, 10, 28, 2, 30) },
}

const open = (show: () => unknown) => async () => {
  connectPhone()
  await refreshPartner()
  show()
}

const row = (specimens: readonly (readonly [name: string, show: () => unknown])[]) => (
  <div className="flex flex-wrap gap-8">
    {specimens.map(([name, show]) => (
      <SpecimenButton key={name} onTap={() => void open(show)()}>
        {name}
      </SpecimenButton>
    ))}
  </div>
)

const message = 'Dự kiến nhận tiền chậm nhất ngày 05/12/2026'

export default {
  'The wallet of a pickup station': row([
    ['Rút tiền', () => openPage('station_withdraw', { types: historyTypes })],
    ['Thêm tài khoản', () => openPage('station_choose_bank')],
    ['Lịch sử giao dịch', () => openPage('station_history', { types: historyTypes })],
  ]),
  'A withdrawal': row([
    [
      'Thành công',
      () =>
        openPage('station_transaction', {
          transaction: { ...slip, status: 'success', message: '', receivedAt: slip.at },
        }),
    ],
    [
      'Đang xử lý',
      () => openPage('station_transaction', { transaction: { ...slip, status: 'unknown', message } }),
    ],
    [
      'Thất bại',
      () =>
        openPage('station_transaction', {
          transaction: { ...slip, status: 'failure', message: 'Số tài khoản không đúng' },
        }),
    ],
  ]),
} satisfies Record<string, ReactNode>
