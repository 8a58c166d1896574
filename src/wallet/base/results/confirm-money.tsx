import { type ReactNode, useEffect, useEffectEvent, useState } from 'react'
import { formatCurrencyD } from '@/platform/format/money'
import { useNavigator, useRoute } from '@/platform/navigation/use-route'
import type { Result } from '@/platform/result/result'
import { useOneAtATime } from '@/platform/state/use-one-at-a-time'
import type { WalletFailure } from '../client/open-answer'
import { WaitingDots } from '../kit/loading-marks'
import { MainButton } from '../kit/main-button'
import { PageFrame } from '../kit/page-frame'
import { AmountHeading, type Detail, Details } from '../kit/receipt'
import { SecurityNote } from '../kit/security-note'
import { useRequest } from '../kit/use-request'
import type { PageCall, PageType } from '../wallet-pages'
import type { MoneyEnd } from './money-end'
import { type MoneyFlow, moveMoney } from './sent-money'

/** What a transaction costs, and whatever else the service tells before it. */
export interface Terms {
  fee: number
}

interface ConfirmMoneyProps<T extends Terms, E extends MoneyEnd> {
  title: string
  /** What is done, and the text that tells it apart from what may be done besides: see `moveMoney`. */
  action: string
  purpose: string
  amountLabel: string
  amount: number
  feeLabel: string
  fetchTerms: () => Promise<Result<T, WalletFailure>>
  /** Stand above the fee and below it; the terms are absent until they are known. */
  rowsAbove: (terms: T | undefined) => readonly Detail[]
  rowsBelow?: (terms: T | undefined) => readonly Detail[]
  /** How the transaction is protected. */
  protection?: ReactNode
  /** Lets the user confirm it, and moves the money. Nothing comes when none was moved. */
  send: (terms: T, flow: MoneyFlow<E>) => Promise<E | undefined>
  resultOf: (end: E, terms: T) => PageCall
  /** Stays below the result, in place of the wallet's home. */
  start?: PageType
}

/**
 * The page before money moves: what it is about, and what that costs. The transaction goes on though the page is left,
 * and its result comes in the place of the flow's pages.
 */
export function ConfirmMoney<T extends Terms, E extends MoneyEnd>({
  title,
  action,
  purpose,
  amountLabel,
  amount,
  feeLabel,
  fetchTerms,
  rowsAbove,
  rowsBelow = () => [],
  protection = <SecurityNote />,
  send,
  resultOf,
  start,
}: ConfirmMoneyProps<T, E>) {
  const [terms, setTerms] = useState<T>()
  const [isSending, setIsSending] = useState(false)
  const request = useRequest()
  const navigator = useNavigator()
  const route = useRoute()

  const ask = async () => {
    const answer = await request.send(fetchTerms)
    if (answer?.ok) setTerms(answer.value)
  }
  const begin = useEffectEvent(() => void ask())
  useEffect(() => begin(), [])

  const confirm = useOneAtATime(async (terms: T) => {
    setIsSending(true)
    try {
      await moveMoney<E>({
        ...{ purpose, action, start },
        isLeft: () => !navigator.isOpen(route),
        move: (flow) => send(terms, flow),
        resultOf: (end) => resultOf(end, terms),
      })
    } finally {
      setIsSending(false)
    }
  })

  const fee = terms ? formatCurrencyD(terms.fee || undefined) || 'Miễn phí' : 'Có lỗi khi lấy phí'
  return (
    <PageFrame
      title={title}
      footer={
        isSending ? (
          <div className="flex h-48 items-center justify-center">
            <WaitingDots />
          </div>
        ) : terms || request.isLoading ? (
          <MainButton label="Xác nhận" isDisabled={!terms} onTap={() => terms && confirm(terms)} />
        ) : (
          <MainButton label="Thử lại" onTap={() => void ask()} />
        )
      }
    >
      <AmountHeading label={amountLabel} amount={amount} />
      <div className="border-surface border-t-8 p-16">
        <h2 className="mb-16 text-16 font-bold">Chi tiết giao dịch</h2>
        <Details
          rows={[
            ...rowsAbove(terms),
            { label: feeLabel, value: request.isLoading ? <WaitingDots size={4} /> : fee },
            ...rowsBelow(terms),
          ]}
        />
      </div>
      <div className="px-16 pt-8">{protection}</div>
    </PageFrame>
  )
}
