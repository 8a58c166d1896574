/*
 * Shows ImageEx and BannerImage with pictures that load and with one that does not. The addresses
 * are made once at load by emoji() and shared between specimens, so the differences on screen come
 * from the props: fit, rounding, tint, fade and placeholder.
 */
import { BannerImage } from '@/common/ui/media/banner-image'
import { ImageEx } from '@/common/ui/media/image-ex'
import { emoji } from '../../pictures'

/**
 * The background makes the edges of the picture visible, which shows the difference between
 * contain and cover in a box of 72 by 48.
 */
const rice = emoji('cooked-rice', { background: '#fef6f1' })
/**
 * Asks for 750 by 300, a ratio of 5 to 2, like a wide banner.
 */
const banner = emoji('shopping-bags', { width: 750, height: 300, background: '#ffd133' })
/**
 * Used wherever a specimen shows the state without a picture.
 */
const broken = emoji('no-such-picture')

/**
 * Some images get their size from width and height, others from classes, so both ways stay
 * covered. The broken address is used twice in ImageEx, without and with loadingPlaceHolder, to
 * set the two results side by side.
 */
export default {
  'ImageEx: contain, cover, rounded, tinted, faded in': (
    <div className="flex items-center gap-12 bg-surface">
      <ImageEx url={rice} alt="Cơm" width={72} height={48} className="bg-white" />
      <ImageEx url={rice} alt="Cơm" width={72} height={48} fit="cover" />
      <ImageEx url={rice} alt="Cơm" className="size-48 rounded-full" />
      <ImageEx url="assets/ic_phone_call.svg" alt="Gọi" width={24} color="var(--color-primary)" />
      <ImageEx url={rice} alt="Cơm" className="size-48 rounded-8" fadeIn />
    </div>
  ),
  'ImageEx: without a picture, and with a placeholder': (
    <div className="flex gap-12">
      <ImageEx url={broken} alt="Không có ảnh" className="size-72 rounded-8 border border-line" />
      <ImageEx
        url={broken}
        alt="Không có ảnh"
        className="size-72 rounded-8"
        loadingPlaceHolder={
          <span className="flex size-full items-center justify-center bg-surface text-11 text-muted">
            Không có ảnh
          </span>
        }
      />
    </div>
  ),
  'BannerImage: loaded, and without a picture': (
    <div className="flex flex-col gap-12 bg-surface py-12">
      <div className="h-140">
        <BannerImage url={banner} alt="Khuyến mãi" />
      </div>
      <div className="h-140">
        <BannerImage url={broken} alt="Khuyến mãi" />
      </div>
    </div>
  ),
}
