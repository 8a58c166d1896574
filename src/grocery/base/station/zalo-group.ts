import { text } from '@/platform/json/fields'
import { type Of, record } from '@/platform/json/record'

/** A chat group of a station's buyers. */
export const ZaloGroup = record({ link: text(), image: text(), description: text('description_v2') })
export type ZaloGroup = Of<typeof ZaloGroup>
