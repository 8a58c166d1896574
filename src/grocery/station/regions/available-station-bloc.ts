/*
 * Fetches the introductions and the regions that have stations in one request, and turns the
 * answer into one of three states. Each state carries just what it needs: texts when loaded, a
 * message when the request failed.
 */
import { getStationData } from '@/grocery/base/station/get-station-data'
import { list, text } from '@/platform/json/fields'
import { type Of, record } from '@/platform/json/record'
import { Bloc, type Handlers } from '@/platform/state/bloc'
import { tryAgainText } from '../station-api'

/** A region with stations, or a word on how they work. */
const AvailableStationData = record({
  imageUrl: text('image_url'),
  title: text(),
  /** HTML. */
  description: text(),
})
export type AvailableStationData = Of<typeof AvailableStationData>

const AvailableStation = record({
  introductions: list(AvailableStationData, 'introduction'),
  stations: list(AvailableStationData),
  stationDescription: text('station_description'),
})

/**
 * The lists exist on 'loaded' alone, so a reader must check the kind before touching them.
 */
export type AvailableStationState =
  | { kind: 'loading' }
  | ({ kind: 'loaded' } & Of<typeof AvailableStation>)
  | { kind: 'empty'; errorMessage: string }

/** Loads where there are stations. */
export class AvailableStationBloc extends Bloc<{ kind: 'GetAvailableStationEvent' }, AvailableStationState> {
  constructor() {
    super({ kind: 'loading' })
  }

  protected override readonly on: Handlers<{ kind: 'GetAvailableStationEvent' }> = {
    GetAvailableStationEvent: async () => {
      // Sent again on each retry, which takes the error off the screen while the new request runs.
      this.emit({ kind: 'loading' })
      const answer = await getStationData('/config/support-stations', {}, AvailableStation)
      // Any successful answer counts as 'loaded', even one whose lists hold nothing. 'empty' is
      // kept for failure.
      this.emit(
        answer.ok ? { kind: 'loaded', ...answer.value } : { kind: 'empty', errorMessage: tryAgainText },
      )
    },
  }
}
