/*
 * Draws the block's text as a bold, upper-case heading of fixed height, handing it to
 * `ScaledToFit`, with tracking switched off.
 */
import { ScaledToFit } from '@/common/ui/dialog/scaled-to-fit'
import { hexToColor } from '@/common/ui/kit/hex-to-color'
import { text } from '@/platform/json/fields'
import { type Of, record } from '@/platform/json/record'
import { type BlockProps, eventBlock } from '../../base/blocks/event-block'

/**
 * `color` is hex text for `hexToColor`; an empty one skips the conversion and gives black.
 */
const TextTitleData = record({ text: text(), color: text() })

/** A heading in one line. */
const TextTitle = ({ data: { text, color } }: BlockProps<Of<typeof TextTitleData>>) => (
  <h2
    className="flex h-38 items-center px-12 font-bold text-16 uppercase"
    style={{ color: color === '' ? 'black' : hexToColor(color) }}
  >
    <ScaledToFit>{text}</ScaledToFit>
  </h2>
)

export default eventBlock('text_title', TextTitleData, TextTitle, { isTracked: false })
