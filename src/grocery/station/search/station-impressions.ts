import type { GroceryStation } from '@/grocery/base/core/grocery-station'
import { trackLocationImpression } from '../station-events'

/** Tells analytics once of each station that the buyer has scrolled past. */
export class StationImpressions {
  #highestSeenIndex = -1
  #reportedPositions = new Set<number>()

  /** A card has come into view; the first one has the index 1. */
  see(index: number, stations: readonly GroceryStation[]): void {
    const before = this.#highestSeenIndex
    if (index <= before) return
    this.#highestSeenIndex = index
    stations.slice(0, Math.max(before, 0)).forEach(({ code, distance }, position) => {
      if (this.#reportedPositions.has(position)) return
      this.#reportedPositions.add(position)
      trackLocationImpression({ stationCode: code, distance, position })
    })
  }

  /** The list is loaded anew. */
  reset(): void {
    this.#highestSeenIndex = -1
    this.#reportedPositions.clear()
  }
}
