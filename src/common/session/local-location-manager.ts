import { preferences } from '@/platform/storage/preferences'

/* The buyer's last known position, which all wings share; 0 when there is none. */

const latitudeKey = 'ogLatitudeKey'
const longitudeKey = 'ogLongitudeKey'

export const getLatitude = (): number => preferences.number(latitudeKey)
export const getLongitude = (): number => preferences.number(longitudeKey)

export const setLatitude = (latitude: number): void => preferences.set(latitudeKey, latitude)
export const setLongitude = (longitude: number): void => preferences.set(longitudeKey, longitude)
