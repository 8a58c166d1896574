/*
 * Reads a banner's picture and link from the server's JSON.
 */
import { text } from '@/platform/json/fields'
import { type Of, record } from '@/platform/json/record'

export const BannerItemEntity = record({ imageUrl: text('image_url'), deeplink: text() })
export type BannerItemEntity = Of<typeof BannerItemEntity>
