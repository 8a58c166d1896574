/*
 * Picks one of three sliders by the type named in the block's data and hands it the pictures.
 */
import { list, text } from '@/platform/json/fields'
import { type Of, record } from '@/platform/json/record'
import { type BlockProps, eventBlock } from '../../base/blocks/event-block'
import { ImageItem } from '../../base/blocks/image-item'
import { FocusSlider } from './focus-slider'
import { SingleSlider } from './single-slider'
import { TileStrip } from './tile-strip'

const ImageSliderData = record({ type: text('slider_type'), images: list(ImageItem) })

/** Pictures that move by themselves, in one of three ways. */
function ImageSlider({ data: { type, images } }: BlockProps<Of<typeof ImageSliderData>>) {
  // A type that isn't in the table gives undefined, and the block then shows nothing, as it does
  // without pictures. The sliders can therefore count on at least one.
  const Slider = sliders[type]
  return Slider && images.length > 0 ? <Slider images={images} /> : null
}

export interface SliderProps {
  images: readonly ImageItem[]
}

const sliders: Partial<Record<string, React.ComponentType<SliderProps>>> = {
  single_slider: SingleSlider,
  focus_slider: FocusSlider,
  random_slider: TileStrip,
}

export default eventBlock('image_slider', ImageSliderData, ImageSlider)
