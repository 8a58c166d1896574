/*
 * Shows the bought packs and loads them again whenever refreshPurchasedEconomyPackList is sent. A
 * row's key joins the pack's id with its order number, because the same pack may be bought twice:
 * pack 7 in orders A and B gives "7 A" and "7 B".
 */
import { pubSub } from '@/grocery/base/core/pub-sub'
import { Fetched } from '@/platform/state/fetched'
import { useOwnBloc, useSignal } from '@/platform/state/use-bloc'
import { fetchPurchasedEconomyPacks } from '../economy-packs-api'
import { PackListView } from './pack-list-view'
import { PurchasedEconomyPackItem } from './purchased-economy-pack-item'

/** The packs that the buyer has bought. */
export function PurchasedEconomyPackList({ onEmptyButton }: { onEmptyButton: () => void }) {
  const packs = useOwnBloc(() => new Fetched(fetchPurchasedEconomyPacks))
  useSignal(pubSub.refreshPurchasedEconomyPackList, () => void packs.load())
  return (
    <PackListView packs={packs} onEmptyButton={onEmptyButton}>
      {(bought) => (
        <ul className="flex flex-col gap-8 px-16 pt-12 pb-16">
          {bought.map((pack) => (
            <li key={`${pack.id} ${pack.orderNumber}`}>
              <PurchasedEconomyPackItem pack={pack} />
            </li>
          ))}
        </ul>
      )}
    </PackListView>
  )
}
