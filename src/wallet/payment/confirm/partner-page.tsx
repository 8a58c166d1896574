import { useState } from 'react'
import { BankPage, type BankPageEnd } from '../../base/kit/bank-page'
import { endOfPage } from '../end-of-page'
import { LeavingPayment } from '../leaving-payment'
import type { Payment } from '../payment'
import { useStart } from '../use-start'

export type PageToOpen = { url: string } | { html: string }

interface PartnerPageProps {
  payment: Payment
  page: PageToOpen
}

/** The page of a bank's or a partner's on which the payment goes on, and ends. */
export function PartnerPage({ payment, page }: PartnerPageProps) {
  const [left, setLeft] = useState<BankPageEnd>()
  useStart(() => {
    // From here on it may be paid at any time, also while the module is loaded anew.
    payment.isMoving = true
  })
  const end = (ended: BankPageEnd) => {
    const told = ended.url === undefined ? undefined : endOfPage(ended.url)
    if (told) payment.end(told)
    else setLeft(ended)
  }
  if (left) return <LeavingPayment payment={payment} isAtWork={left.isAtWork} />
  return (
    <BankPage
      {...page}
      title="Thanh toán"
      quit={{ message: 'Bạn có chắc muốn ngưng thực hiện giao dịch này không?' }}
      isEnd={(url) => endOfPage(url) !== undefined}
      onEnd={end}
    />
  )
}
