import type { NameImage } from './name-image'
import icon48_switching_button from './pictures/icon48-switching-button.svg?no-inline'
import img_asset_mascot_error from './pictures/img-asset-mascot-error.svg?no-inline'
import img_coin from './pictures/img-coin.svg?no-inline'
import img_wheel_loading from './pictures/img-wheel-loading.svg?no-inline'

/** The build's own addresses are paths, which elsewhere mean the picture host. */
const whole = (path: string) => new URL(path, import.meta.url).href

const lines = (size: number, path: string) =>
  svg(
    size,
    `<path d="${path}" fill="none" stroke="#3f4b53" stroke-width="1.6" stroke-linecap="round" stroke-linejoin="round"/>`,
  )

const svg = (size: number, drawing: string) =>
  `data:image/svg+xml,${encodeURIComponent(`<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 ${size} ${size}">${drawing}</svg>`)}`

/** Pictures of the module's own. Buttons can't do without theirs, so these are part of the code. */
export const builtInPictures: Partial<Record<NameImage, string>> = {
  icon16_plus: lines(16, 'M3 8h10M8 3v10'),
  icon16_reduce: lines(16, 'M3 8h10'),
  icon24_back: lines(24, 'M20 12H5M11 5.5L4.5 12l6.5 6.5'),
  icon24_close: lines(24, 'M6 6l12 12M18 6L6 18'),
  icon24_chevron_right: lines(24, 'M9 5.5l6.5 6.5L9 18.5'),

  icon48_switching_button: whole(icon48_switching_button),
  img_asset_mascot_error: whole(img_asset_mascot_error),
  img_coin: whole(img_coin),
  img_wheel_loading: whole(img_wheel_loading),
}
