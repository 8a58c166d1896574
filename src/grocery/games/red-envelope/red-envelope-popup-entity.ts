import { nested } from '@/grocery/base/goods/product-fields'
import { text } from '@/platform/json/fields'
import { type Of, record } from '@/platform/json/record'

/** A picture with a text on it. */
export const RedEnvelopeButton = record({
  text: text(),
  image: text(),
  /** "go-to-deep-link", "open-cart". */
  action: text(),
  deepLink: text('deep_link'),
})
export type RedEnvelopeButton = Of<typeof RedEnvelopeButton>

/** A closed envelope, with the partner's greeting on it. */
export const RedEnvelopePopupEntity = record({
  images: nested(
    record({
      bgFlare: text('bg_flare'),
      boxBottom: text('box_bottom'),
      boxBack: text('box_back'),
      boxTop: text('box_top'),
      iconCoin: text('icon_coin'),
    }),
  ),
  action: nested(RedEnvelopeButton),
  partner: nested(record({ label: text(), name: text(), avatar: text() })),
})
export type RedEnvelopePopupEntity = Of<typeof RedEnvelopePopupEntity>
