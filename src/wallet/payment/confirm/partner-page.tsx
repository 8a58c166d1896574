import { useState } from 'react'
import { BankPage } from '../../base/kit/bank-page'
import { endOfPage } from '../end-of-page'
import { leaveUnlessPaid } from '../find-out'
import type { Payment } from '../payment'

export type PageToOpen = { url: string } | { html: string }

interface PartnerPageProps {
  payment: Payment
  page: PageToOpen
}

/** The page of a bank's or a partner's on which the payment goes on, and ends. */
export function PartnerPage({ payment, page }: PartnerPageProps) {
  const [isLeaving, setIsLeaving] = useState(false)
  const end = async (url: string | undefined) => {
    const told = url === undefined ? undefined : endOfPage(url)
    if (told) return payment.end(told)
    setIsLeaving(true)
    await leaveUnlessPaid(payment)
  }
  return (
    <BankPage
      {...page}
      title="Thanh toán"
      quit={{ message: 'Bạn có chắc muốn ngưng thực hiện giao dịch này không?' }}
      isEnd={(url) => endOfPage(url) !== undefined}
      onEnd={(url) => void end(url)}
      isProcessing={isLeaving}
    />
  )
}
