/** A place on the map, in degrees. */
export interface MapPoint {
  lat: number
  long: number
}

/** A place on the flat map of the world, which is 1 wide and 1 high, with the north pole's side at 0. */
export interface FlatPoint {
  x: number
  y: number
}

export function flatten({ lat, long }: MapPoint): FlatPoint {
  const angle = (lat * Math.PI) / 180
  return { x: long / 360 + 0.5, y: 0.5 - Math.asinh(Math.tan(angle)) / (2 * Math.PI) }
}

export function unflatten({ x, y }: FlatPoint): MapPoint {
  const angle = Math.atan(Math.sinh((0.5 - y) * 2 * Math.PI))
  return { lat: (angle * 180) / Math.PI, long: (x - 0.5) * 360 }
}
