/*
 * Draws sections of packs on sale with WidgetEconomyPackSection. It makes the Fetched but doesn't
 * load it itself: PackListView does so on mount, and calls the child function just for a list that
 * isn't empty.
 */
import { Fetched } from '@/platform/state/fetched'
import { useOwnBloc } from '@/platform/state/use-bloc'
import { fetchEconomySections } from '../economy-packs-api'
import { PackListView } from './pack-list-view'
import { WidgetEconomyPackSection } from './widget-economy-pack-section'

/** The packs on sale. */
export function WidgetEconomyPackList() {
  const packs = useOwnBloc(() => new Fetched(fetchEconomySections))
  return (
    <PackListView packs={packs}>
      {(sections) => (
        <div className="flex flex-col gap-8">
          {sections.map((section) => (
            <WidgetEconomyPackSection key={section.id} {...section} />
          ))}
        </div>
      )}
    </PackListView>
  )
}
