import { buyerPreferences } from './buyer'

/* The buyer's last known position, which all wings share; 0 when there is none. */

const latitudeKey = 'ogLatitudeKey'
const longitudeKey = 'ogLongitudeKey'

export const getLatitude = (): number => buyerPreferences.number(latitudeKey)
export const getLongitude = (): number => buyerPreferences.number(longitudeKey)

export const setLatitude = (latitude: number): void => buyerPreferences.set(latitudeKey, latitude)
export const setLongitude = (longitude: number): void => buyerPreferences.set(longitudeKey, longitude)
