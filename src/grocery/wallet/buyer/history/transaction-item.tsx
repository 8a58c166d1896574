/*
 * Lays out one transaction: name and amount, then result and time, then a message if the record
 * carries one. The texts are shown just as the record has them, without formatting here. Only the
 * success flag is interpreted, and it decides nothing but the colour of the result.
 */
import { WalletMessage } from '../wallet-message'
import type { TransactionItemEntity } from '../wallet-records'

/** Money that came into the wallet or left it. */
export function TransactionItem({ item }: { item: TransactionItemEntity }) {
  const { typeMessage } = item
  return (
    <div className="flex flex-col gap-4 p-16">
      <div className="flex justify-between gap-12">
        <p className="line-clamp-3 min-w-0 leading-20 text-body">{item.transactionName}</p>
        <b className="shrink-0 text-16 leading-20">{item.transactionValue}</b>
      </div>
      <div className="flex justify-between gap-12">
        <b className={`truncate ${item.isTransactionSuccess ? 'text-[#449460]' : 'text-brand'}`}>
          {item.transactionResult}
        </b>
        <span className="shrink-0 text-muted">{item.transactionTime}</span>
      </div>
      {typeMessage && (
        <div className="mt-6">
          <WalletMessage message={typeMessage} />
        </div>
      )}
    </div>
  )
}
