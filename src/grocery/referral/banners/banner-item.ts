/*
 * The banner that the carousel and its cubit work with.
 */
import { text } from '@/platform/json/fields'
import { type Of, record } from '@/platform/json/record'

export const BannerItem = record({ imageUrl: text('image_url'), deeplink: text() })
export type BannerItem = Of<typeof BannerItem>
