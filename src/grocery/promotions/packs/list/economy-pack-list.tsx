/*
 * Draws the sections of packs on sale once they are there. PackListView starts the load of the
 * Fetched made here and handles waiting, failure and emptiness, so the child function gets a list
 * with at least one section.
 */
import { Fetched } from '@/platform/state/fetched'
import { useOwnBloc } from '@/platform/state/use-bloc'
import { fetchEconomySections } from '../economy-packs-api'
import { EconomyPackSection } from './economy-pack-section'
import { PackListView } from './pack-list-view'

/** The packs on sale. */
export function EconomyPackList() {
  const packs = useOwnBloc(() => new Fetched(fetchEconomySections))
  return (
    <PackListView packs={packs}>
      {(sections) => (
        <div className="flex flex-col gap-8">
          {sections.map((section) => (
            <EconomyPackSection key={section.id} {...section} />
          ))}
        </div>
      )}
    </PackListView>
  )
}
