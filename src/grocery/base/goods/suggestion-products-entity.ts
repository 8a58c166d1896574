/*
 * Reads a product list with a heading, first bringing both forms of the heading into one object so
 * that a single record can read them.
 */
import { one, text } from '@/platform/json/fields'
import { readMap } from '@/platform/json/readers'
import { type Codec, type Of, record } from '@/platform/json/record'
import { HomeItemTitle } from './home-item-title'
import { listedProducts, withListAlgo } from './list-product'

const Suggestions = withListAlgo(
  record({ ...listedProducts, title: one(HomeItemTitle), backgroundColor: text('background_color') }),
)

/** A strip of products under a heading. */
export const SuggestionProductsEntity: Codec<SuggestionProductsEntity> = {
  read(value) {
    const answer = readMap(value)
    const { title, icon_image } = answer
    // A plain text takes the icon from beside it and a fixed colour; an object passes unchanged,
    // without that icon.
    const heading =
      typeof title === 'string' ? { icon_image, text_name: title, text_color: '#0F1E29' } : title
    return Suggestions.read({ ...answer, title: heading })
  },
  write: Suggestions.write,
}
export type SuggestionProductsEntity = Of<typeof Suggestions>
