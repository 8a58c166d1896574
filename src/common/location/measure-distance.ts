interface Point {
  latitude?: number | undefined
  longitude?: number | undefined
}

/** The kilometres between two points as the crow flies; 0 where a coordinate is missing. */
export function measureDistance(from: Point, to: Point): number {
  const parts = [from.latitude, from.longitude, to.latitude, to.longitude]
  if (parts.includes(undefined)) return 0
  const [latitude1 = 0, longitude1 = 0, latitude2 = 0, longitude2 = 0] = parts.map(
    (degrees = 0) => (degrees * Math.PI) / 180,
  )
  const chord =
    Math.sin((latitude2 - latitude1) / 2) ** 2 +
    Math.cos(latitude1) * Math.cos(latitude2) * Math.sin((longitude2 - longitude1) / 2) ** 2
  return 2 * earthRadius * Math.asin(Math.min(1, Math.sqrt(chord)))
}

const earthRadius = 6371
