import { useEffect } from 'react'
import { ok } from '@/platform/result/result'
import { Fetched } from '@/platform/state/fetched'
import { useBloc, useOwnBloc } from '@/platform/state/use-bloc'
import { isAnswered } from '../../base/client/open-answer'
import { AwaitedPage } from '../../base/kit/awaited-page'
import { WaitingDots } from '../../base/kit/loading-marks'
import { PageFrame } from '../../base/kit/page-frame'
import { Details, Receipt } from '../../base/kit/receipt'
import { tellIfSessionOver } from '../../base/kit/tell-failure'
import { fetchCashbackMovement } from '../cashback'
import type { Entry } from '../entry'
import type { TransactionReference } from '../pages'
import { fetchTransaction } from '../transactions'
import { CopyButton } from './copy-button'
import { FlightTicket } from './flight-ticket'
import { type CardCode, fetchOrder, type Order } from './order'
import { orderRows } from './order-rows'

/** A transaction of the wallet, and what was bought with it. */
export default function TransactionDetailPage(reference: TransactionReference) {
  const { transType, transId, paymentSourceType } = reference
  const transaction = useOwnBloc(
    () =>
      new Fetched(async () =>
        tellIfSessionOver(
          await (paymentSourceType === '1'
            ? fetchTransaction(transType, transId)
            : fetchCashbackMovement(transId)),
        ),
      ),
  )
  const { isLoading, answer } = useBloc(transaction)
  useEffect(() => void transaction.load(), [transaction])

  const title = 'Chi tiết giao dịch'
  if (!answer?.ok)
    return <AwaitedPage title={title} isLoading={isLoading} onRetry={() => void transaction.load()} />
  const entry = answer.value
  const orderId = reference.orderId || entry.reference.orderId
  return (
    <PageFrame title={title} className="bg-surface">
      <div className="flex flex-col gap-16 p-16">
        <Receipt head={<Heading {...entry} />}>
          <Details
            rows={[{ label: 'Thời gian', value: entry.time.format('HH:mm - dd/MM/yyyy') }, ...entry.rows]}
          />
        </Receipt>
        {orderId && <OrderDetails id={orderId} />}
      </div>
    </PageFrame>
  )
}

const Heading = ({ title, amount, status }: Entry) => (
  <>
    <h2 className="text-14 text-body">{title}</h2>
    <b className="mt-8 block text-24">{amount}</b>
    <p className="mt-8 text-14 font-medium" style={{ color: status.color }}>
      {status.label}
    </p>
  </>
)

function OrderDetails({ id }: { id: string }) {
  const order = useOwnBloc(() => new Fetched(() => findOrder(id)))
  const { isLoading, answer } = useBloc(order)
  useEffect(() => void order.load(), [order])

  if (!answer?.ok)
    return (
      <div className="flex h-48 items-center justify-center text-14">
        {isLoading ? (
          <WaitingDots />
        ) : (
          <button type="button" className="h-full px-16 text-wallet" onClick={() => void order.load()}>
            Không tải được thông tin đơn hàng. Thử lại
          </button>
        )}
      </div>
    )
  if (!answer.value) return
  const { cards = [], flight } = answer.value
  return (
    <section className="flex flex-col gap-16 rounded-10 bg-white p-16" aria-label="Thông tin đơn hàng">
      <Details rows={orderRows(answer.value)} />
      {cards.length > 0 && <CardCodes cards={cards} />}
      {flight && <FlightTicket {...flight} />}
    </section>
  )
}

/** Nothing for an order that isn't one of digital goods: payments in the shops have a number as well. */
async function findOrder(id: string) {
  const answer = await fetchOrder(id)
  const isUnknown = !answer.ok && (isAnswered(answer.failure) || answer.failure.kind === 'empty')
  return isUnknown ? ok<Order | undefined>(undefined) : answer
}

const CardCodes = ({ cards }: { cards: readonly CardCode[] }) => (
  <section>
    <h2 className="mb-8 text-14 font-bold">DANH SÁCH MÃ THẺ ({cards.length})</h2>
    <ol className="flex flex-col gap-12">
      {cards.map(({ pin = '', serial }, at) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: the list never changes
        <li key={at} className="rounded-8 bg-surface p-12">
          <Details
            rows={[
              {
                label: 'Mã thẻ',
                value: pin && (
                  <>
                    {pin} <CopyButton text={pin} />
                  </>
                ),
              },
              { label: 'Số seri', value: serial },
            ]}
          />
        </li>
      ))}
    </ol>
  </section>
)
