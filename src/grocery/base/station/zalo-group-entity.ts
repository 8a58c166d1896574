import { text } from '@/platform/json/fields'
import { type Of, record } from '@/platform/json/record'

/** A chat group of a station's buyers. */
export const ZaloGroupEntity = record({ link: text(), image: text(), description: text('description_v2') })
export type ZaloGroupEntity = Of<typeof ZaloGroupEntity>
