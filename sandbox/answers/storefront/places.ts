/*
 * Answers address searches from a fixed list of places: suggestions by text, coordinates by the id
 * of a suggestion, and the place whose street occurs in a given address.
 */
import { HttpResponse, http } from 'msw'
import { normalizeString } from '@/platform/format/search-text'
import { addressOf, places } from '../address/places'

/**
 * Without a place, result is undefined and JSON leaves it out, so data is an empty object.
 */
const found = (place: (typeof places)[number] | undefined) =>
  HttpResponse.json({
    success: true,
    data: {
      result: place && {
        formatted_address: addressOf(place),
        geometry: { location: { lat: place.lat, lng: place.long } },
      },
    },
  })

const queryOf = (request: Request, name: string) => new URL(request.url).searchParams.get(name) ?? ''

export default [
  http.get('*/api/mobile/v1/goong/autocomplete', ({ request }) => {
    const wanted = normalizeString(queryOf(request, 'input'))
    // Ids carry the index in the full list, so they must be given before the filter; goong-3 then
    // leads back to places[3].
    const predictions = places
      .map((place, index) => ({
        description: addressOf(place),
        place_id: `goong-${index}`,
        structured_formatting: { main_text: place.street },
      }))
      .filter(({ description }) => normalizeString(description).includes(wanted))
    return HttpResponse.json({ data: { predictions } })
  }),
  http.get('*/api/mobile/v1/goong/get-lat-long', ({ request }) =>
    found(places[Number(queryOf(request, 'place_id').replace('goong-', ''))]),
  ),
  http.get('*/api/mobile/v1/goong/get-place', ({ request }) => {
    const wanted = normalizeString(queryOf(request, 'input'))
    return found(places.find(({ street }) => wanted.includes(normalizeString(street))))
  }),
]
