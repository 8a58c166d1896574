/*
 * Sends the requests for one sort of delivery, whose two base paths separate goods and orders from
 * addresses. Calls on the products path wait for the paying user and carry two authorization
 * headers; those on the addresses path add none here. Each reading call names the codec that turns
 * its answer into a record.
 */
import { goodsClient } from '@/common/services/goods-client'
import { tirselUserTokenForApiDomain, zorvoToken } from '@/common/session/final-user'
import { payingUser } from '@/common/session/goods-authorization'
import { segment } from '@/platform/http/address'
import { required } from '@/platform/json/field-kinds'
import { list, maybe, or, strict, text } from '@/platform/json/fields'
import { type Codec, record } from '@/platform/json/record'
import { decimalText } from '@/platform/json/text-form'
import { DeliveryAddress, DeliveryConfig, PastOrder, Product } from './delivery-records'
import type { Sort } from './sort'

interface Place {
  latitude: number
  longitude: number
}

const placeTexts = ({ latitude, longitude }: Place) => ({
  latitude: decimalText(latitude),
  longitude: decimalText(longitude),
})

/**
 * Asked anew for each request, and awaited before sending: if payingUser rejects, nothing is sent.
 */
async function authorized() {
  const user = await payingUser()
  return { 'zorvo-authorization': zorvoToken(user), Authorization: tirselUserTokenForApiDomain(user) }
}

/**
 * The buyer's addresses arrive with this answer, so the address list is filled from here.
 */
export const fetchConfig = async ({ products }: Sort) =>
  goodsClient.get(`${products}/configs`, {
    as: required(strict.one(DeliveryConfig)),
    headers: await authorized(),
  })

/** What is delivered to a place. */
export const fetchProducts = async ({ products }: Sort, place: Place) =>
  goodsClient.post(
    `${products}/products`,
    { ...placeTexts(place), page: '1' },
    { as: record({ items: list(Product) }), headers: await authorized() },
  )

/** A product as it is sold at a place now, with its gifts; nothing when it isn't. */
export const fetchProduct = async ({ products }: Sort, sku: string, place: Place) =>
  goodsClient.post(
    `${products}/get_product`,
    { ...placeTexts(place), sku },
    { as: optional(Product), headers: await authorized() },
  )

export const fetchPastOrders = async ({ products }: Sort) =>
  goodsClient.get(`${products}/history_orders`, {
    as: or(strict.rows(PastOrder), []),
    headers: await authorized(),
  })

/** Adds an address that has no id yet, and changes any other. Some answers don't bring it back. */
export async function saveAddress({ addresses }: Sort, address: DeliveryAddress) {
  // Both go to the same path; for a change the id travels in the body as address_id.
  const send = address.addressId === undefined ? goodsClient.post : goodsClient.put
  // The service knows "not the default" as a number.
  const body = { ...DeliveryAddress.write(address), is_default: address.isDefault || 0 }
  return send(addresses, body, { as: optional(DeliveryAddress) })
}

/**
 * Here the id is part of the path, unlike in saveAddress.
 */
export const deleteAddress = ({ addresses }: Sort, id: number) =>
  goodsClient.delete(`${addresses}/${segment(String(id))}`)

/**
 * The id is text, while DeliveryAddress keeps cityId, districtId and wardId as whole numbers.
 */
export interface Area {
  id: string
  name: string
}

/**
 * The level gives the field names: "ward" reads ward_id and ward_name. A missing name becomes
 * empty, and the finders in match-area pass over such an area.
 */
const areas = (level: string) =>
  or(strict.rows(record({ id: text(`${level}_id`), name: or(maybe.text(`${level}_name`), '') })), [])

export const fetchProvinces = ({ addresses }: Sort) =>
  goodsClient.get(`${addresses}/region`, { as: areas('region') })

/**
 * Provinces need no key, but districts need their province and wards their district, so the lists
 * load from the widest down.
 */
export const fetchDistricts = ({ addresses }: Sort, province: string) =>
  goodsClient.get(`${addresses}/district/${segment(province)}`, { as: areas('district') })

export const fetchWards = ({ addresses }: Sort, district: string) =>
  goodsClient.get(`${addresses}/ward/${segment(district)}`, { as: areas('ward') })

/**
 * Null and undefined are read as undefined; other values, even 0 or an empty text, go to the inner
 * codec. Being a const, it can be used above only inside functions that run after the module has
 * loaded.
 */
const optional = <T>({ read, write }: Codec<T>): Codec<T | undefined> => ({
  read: (value) => (value == null ? undefined : read(value)),
  write: (value) => (value === undefined ? undefined : write(value)),
})
