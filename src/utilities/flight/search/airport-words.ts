/*
 * Gives the airport picker its titles and hints for both ends.
 */
import type { StationWords } from '../../base/station-picker/station-pair'

export const airportWords: StationWords = {
  start: { title: 'Điểm đi', hint: 'Chọn điểm đi' },
  end: { title: 'Điểm đến', hint: 'Chọn điểm đến' },
}
