import type { Placemark } from '@/platform/device/geocoding'
import { removeAccents } from '@/platform/format/search-text'
import type { Area } from '../delivery-api'

/*
 * Finds the province, district and ward of a place on the map by their names, which the map, the phone and the
 * service each write in their own way.
 */

/** What the map tells of a place: "8 Lê Lợi, Phường 1, Quận 1, Hồ Chí Minh, Việt Nam", and what the phone knows of it. */
export interface FoundPlace {
  name: string
  placemarks: readonly Placemark[]
}

export const streetOf = ({ name }: FoundPlace): string => name.split(',')[0]?.trim() ?? ''

/** The name's part, where it has them all: street, ward, district, province, country. */
function partOf({ name }: FoundPlace, place: number): string {
  const parts = name.split(',')
  return parts.length === 5 ? (parts[place] ?? '') : ''
}

export const findProvince = (provinces: readonly Area[], place: FoundPlace): Area | undefined =>
  find(provinces, provinceForm, (own, told) => holds(own, told) || holds(told, own), [
    [partOf(place, 3)],
    place.placemarks.map(({ administrativeArea }) => administrativeArea),
  ])

export const findDistrict = (
  districts: readonly Area[],
  place: FoundPlace,
  province: string,
): Area | undefined =>
  find(districts, (name) => districtForm(name, province), holds, [
    [partOf(place, 2)],
    place.placemarks.map(({ subAdministrativeArea }) => subAdministrativeArea),
  ])

export const findWard = (wards: readonly Area[], place: FoundPlace): Area | undefined =>
  find(wards, wardForm, holds, [
    [partOf(place, 1)],
    place.placemarks.map(({ subLocality }) => subLocality),
    place.placemarks.map(({ locality }) => locality),
  ])

/** Whole words only: "Phường 10" isn't "Phường 1". */
const holds = (name: string, other: string) => ` ${name} `.includes(` ${other} `)

/** Of each source's names, an equal one counts before a similar one. */
function find(
  areas: readonly Area[],
  formOf: (name: string) => string,
  isSimilar: (own: string, told: string) => boolean,
  sources: readonly (readonly string[])[],
): Area | undefined {
  const known = areas.map((area) => ({ area, form: formOf(area.name) })).filter(({ form }) => form)
  for (const source of sources) {
    const names = source.map(formOf).filter(Boolean)
    const found =
      known.find(({ form }) => names.includes(form)) ??
      known.find(({ form }) => names.some((name) => isSimilar(form, name)))
    if (found) return found.area
  }
  return undefined
}

const plain = (text: string) => removeAccents(text).trim().toUpperCase()

const provinceForm = (name: string) => plain(name.replaceAll('-', ' '))

/** Districts that were made one city since. */
const merged = /Quận 2(?!\d)|Quận 9(?!\d)|Thu Duc/g

function districtForm(name: string, province: string): string {
  const isInTheSouth = provinceForm(province).includes('HO CHI MINH')
  return plain(
    (isInTheSouth ? name.replace(merged, 'Thanh Pho Thu Duc') : name)
      .replace(/\bH\./i, 'Huyện ')
      .replace(/\bTX\./i, 'Thị Xã ')
      .replace(/\bTP\./i, 'Thành phố '),
  ).replace(/\s+/g, ' ')
}

const wardForm = (name: string) =>
  plain(
    name
      .replace(/\bP\./i, 'Phường ')
      .replace(/\bTT\. /gi, 'Thị trấn ')
      .replace(/ 0/g, ' '),
  ).replace(/\s+/g, ' ')
