/*
 * Lists the judgements it is handed under the order number, each with its speaker, time and
 * entries. It loads nothing itself: the opener has already chosen between the loaded history and
 * the one in the claim.
 */
import { Avatar } from '@/common/ui/kit/avatar'
import { setting } from '@/platform/settings/setting'
import { CarePage } from '../../base/ui/care-page'
import { FactRow } from '../../base/ui/fact-row'
import type { Judgement } from '../base/claim'
import { timeText } from '../base/time-text'

interface HistoryPageProps {
  judgements: readonly Judgement[]
  orderNumber: string
}

/** What the buyer, the shop and customer care have said to a claim. */
export default function HistoryPage({ judgements, orderNumber }: HistoryPageProps) {
  // The order of the list is kept as given, and the first item gets a tinted background, so
  // whoever passes the judgements decides which one stands out.
  return (
    <CarePage title="Lịch sử thỏa thuận" name="cec_judgement_history_screen">
      <div className="border-b border-line p-16">
        <FactRow label="Mã đơn hàng" color="#0F62FE">
          {orderNumber}
        </FactRow>
      </div>
      <ol>
        {judgements.map((judgement, place) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: they have no ids, and don't change
          <li key={place} className="flex gap-8 p-16 first:bg-[#f5fbf7]">
            <Entry judgement={judgement} />
          </li>
        ))}
      </ol>
    </CarePage>
  )
}

function Entry({ judgement: { from, buyerName, storeName, time, entries } }: { judgement: Judgement }) {
  // The code in from picks the speaker: 1 the shop, 2 the buyer, 3 customer care. Another code
  // leaves the name empty but still shows the entry. Only 3 gets a picture, taken from the
  // settings.
  const names: Readonly<Record<number, string>> = { 1: storeName, 2: buyerName, 3: 'CSKH Zorvo' }
  const name = names[from] ?? ''
  // An entry titled 'Content' is printed without its title and keeps its line breaks; others read
  // "title: value".
  return (
    <>
      <Avatar name={name} imageUrl={from === 3 ? setting('care.avatar', '') : undefined} isSmallAvatarSize />
      <div className="min-w-0 grow">
        <b className="text-ink">{name}</b>
        <p className="mt-4 mb-8 text-12 text-muted">{timeText(time)}</p>
        {entries.map(({ title, value }, place) =>
          title === 'Content' ? (
            // biome-ignore lint/suspicious/noArrayIndexKey: they don't change
            <p key={place} className="pb-12 whitespace-pre-line wrap-anywhere">
              {value}
            </p>
          ) : (
            // biome-ignore lint/suspicious/noArrayIndexKey: they don't change
            <p key={place} className="pt-4 wrap-anywhere">
              {title}: <b>{value}</b>
            </p>
          ),
        )}
      </div>
    </>
  )
}
