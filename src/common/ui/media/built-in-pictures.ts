import type { NameImage } from './name-image'

const lines = (size: number, path: string) =>
  svg(
    size,
    `<path d="${path}" fill="none" stroke="#3f4b53" stroke-width="1.6" stroke-linecap="round" stroke-linejoin="round"/>`,
  )

const svg = (size: number, drawing: string) =>
  `data:image/svg+xml,${encodeURIComponent(`<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 ${size} ${size}">${drawing}</svg>`)}`

/** Pictures that must stand there without network. */
export const builtInPictures: Partial<Record<NameImage, string>> = {
  icon16_plus: lines(16, 'M3 8h10M8 3v10'),
  icon16_reduce: lines(16, 'M3 8h10'),
  icon24_back: lines(24, 'M20 12H5M11 5.5L4.5 12l6.5 6.5'),
  icon24_close: lines(24, 'M6 6l12 12M18 6L6 18'),
  icon24_chevron_right: lines(24, 'M9 5.5l6.5 6.5L9 18.5'),

  icon48_switching_button: svg(
    48,
    `<circle cx="24" cy="24" r="23" fill="#fff" stroke="#e7e8ea"/>
    <path d="M15 19.5h17.5M28 15l4.5 4.5M33 28.5H15.5M20 33l-4.5-4.5" fill="none" stroke="#ee2624" stroke-width="2.5"
      stroke-linecap="round" stroke-linejoin="round"/>`,
  ),

  img_coin: svg(
    48,
    `<circle cx="24" cy="24" r="23" fill="#f1893e"/><circle cx="24" cy="22.5" r="22" fill="#ffd133"/>
    <circle cx="24" cy="22.5" r="16.5" fill="#ffbf1a"/>
    <path d="M24 12l3.2 6.8 7.3 1-5.3 5.2 1.3 7.4L24 28.9l-6.5 3.5 1.3-7.4-5.3-5.2 7.3-1z" fill="#fff3c4"/>`,
  ),

  img_wheel_loading: svg(
    100,
    `<circle cx="50" cy="50" r="49" fill="#bf1c1b"/>
    <path d="M50 50L34 11A42 42 0 0 1 66 11zM50 50L66 89A42 42 0 0 1 34 89z" fill="#ffd133"/>
    <path d="M50 50L66 11A42 42 0 0 1 89 34zM50 50L34 89A42 42 0 0 1 11 66z" fill="#ee2624"/>
    <path d="M50 50L89 34A42 42 0 0 1 89 66zM50 50L11 66A42 42 0 0 1 11 34z" fill="#fff3c4"/>
    <path d="M50 50L89 66A42 42 0 0 1 66 89zM50 50L11 34A42 42 0 0 1 34 11z" fill="#f1893e"/>
    <circle cx="50" cy="50" r="45.5" fill="none" stroke="#ffe58a" stroke-width="4" stroke-linecap="round"
      stroke-dasharray="0 35.74"/>
    <circle cx="50" cy="50" r="11" fill="#fff"/><path d="M50 32l6 12H44z" fill="#fff"/>
    <circle cx="50" cy="50" r="6" fill="#ee2624"/>`,
  ),

  img_asset_mascot_error: svg(
    160,
    `<ellipse cx="80" cy="148" rx="46" ry="6" fill="#e7e8ea"/>
    <path d="M36 146c0-26 18-38 44-38s44 12 44 38z" fill="#ee2624"/>
    <path d="M66 100h28v14a14 14 0 0 1-28 0z" fill="#f3c09a"/>
    <g fill="#4a3128"><circle cx="80" cy="17" r="14"/>
      <path d="M30 74C30 40 52 24 80 24s50 16 50 50c0 20-6 30-12 34H42c-6-4-12-14-12-34z"/></g>
    <path d="M40 72c0-8 3-15 8-20 18 4 42 2 56-10 10 6 16 18 16 30 0 24-16 40-40 40S40 96 40 72z" fill="#fbd3b0"/>
    <g fill="none" stroke="#4a3128" stroke-width="3.5" stroke-linecap="round">
      <path d="M55 63c4-4 8-5 12-5M93 58c4 0 8 1 12 5M69 97c6-7 16-7 22 0"/></g>
    <g fill="#4a3128"><circle cx="63" cy="74" r="4.5"/><circle cx="97" cy="74" r="4.5"/></g>
    <g fill="#f4978e" opacity=".7"><ellipse cx="54" cy="86" rx="6" ry="4"/><ellipse cx="106" cy="86" rx="6" ry="4"/></g>
    <path d="M122 42c5 7 8 11 8 15a8 8 0 0 1-16 0c0-4 3-8 8-15z" fill="#7fb8ff"/>`,
  ),
}
