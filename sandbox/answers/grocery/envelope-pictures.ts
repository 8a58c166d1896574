/*
 * Builds the pictures of the red envelope game as SVG data addresses, once, when the module loads.
 * Each export passes its markup through drawn, which encodes it, because a bare # in a colour
 * would end the address and start a fragment. The view box holds the drawing's own units while
 * width and height are doubled, and the picture stretches to whatever box it is put in. The
 * envelope's back, top and bottom share a width of 230 units, so they line up when laid over each
 * other.
 */
import { emoji } from '../../pictures'

/** A drawing of its own as an address. */
const drawn = (width: number, height: number, content: string) =>
  `data:image/svg+xml,${encodeURIComponent(`<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 ${width} ${height}" width="${width * 2}" height="${height * 2}" preserveAspectRatio="none">${content}</svg>`)}`

/**
 * Runs from top to bottom. The id is fixed, so a drawing can hold one such gradient and must fill
 * with url(#g); separate pictures don't clash, as each is a document of its own.
 */
const gradient = (from: string, to: string) =>
  `<linearGradient id="g" x2="0" y2="1"><stop stop-color="${from}"/><stop offset="1" stop-color="${to}"/></linearGradient>`

/**
 * The outline is 2 wide and half of it falls outside the shape, so the rectangle starts at 1 and
 * is 198 wide: it reaches from 0 to 200 and isn't cut off. The text goes into the markup as it is,
 * so a & or < in it would have to be escaped first.
 */
const pill = (from: string, to: string, text = '', color = '#D52220') =>
  drawn(
    200,
    48,
    `${gradient(from, to)}<rect x="1" y="1" width="198" height="46" rx="23" fill="url(#g)" stroke="#FFF3C4" stroke-width="2"/><text x="100" y="30" text-anchor="middle" font-family="Roboto, sans-serif" font-size="17" font-weight="900" fill="${color}">${text}</text>`,
  )

/**
 * Without a text the pill is a bare button, for a label laid over it.
 */
export const goldButton = pill('#FFE9A8', '#FFBE3D')
export const redButton = pill('#FF5A4D', '#D52220')

/** The parts of a red envelope, as the games name them. */
export const envelopePictures = {
  bg_flare: drawn(
    430,
    932,
    '<radialGradient id="g" cy="0.48" r="0.6"><stop stop-color="#FFC857"/><stop offset="0.5" stop-color="#8A2E1B"/><stop offset="1" stop-color="#000"/></radialGradient><rect width="430" height="932" fill="url(#g)"/>',
  ),
  button_open: pill('#FFE9A8', '#FFBE3D', 'MỞ LÌ XÌ'),
  button_bottom: '',
  box_back: drawn(230, 79, '<path d="M0 79V12Q0 0 12 0H218Q230 0 230 12V79z" fill="#8E1515"/>'),
  box_top: drawn(
    230,
    79,
    `${gradient('#F2554A', '#D92B2B')}<path d="M0 12Q0 0 12 0H218Q230 0 230 12V34Q115 116 0 34z" fill="url(#g)"/><path d="M0 34Q115 116 230 34" fill="none" stroke="#FFD36E" stroke-width="2"/>`,
  ),
  box_bottom: drawn(
    230,
    260,
    `${gradient('#DC2F2B', '#B3191C')}<path d="M0 0Q115 44 230 0V248Q230 260 218 260H12Q0 260 0 248z" fill="url(#g)"/><path d="M0 0Q115 44 230 0" fill="none" stroke="#FFD36E" stroke-width="2"/><g fill="none" stroke="#FFD36E" stroke-opacity="0.25" stroke-width="2"><circle cx="30" cy="222" r="26"/><circle cx="30" cy="222" r="14"/><circle cx="204" cy="96" r="22"/><circle cx="204" cy="96" r="11"/></g>`,
  ),
  progress_indicator: emoji('wrapped-gift', { width: 48 }),
  icon_coin: emoji('coin', { width: 128 }),
}

/** What stands in the place of an envelope when all are gone. */
export const soldOut = {
  image_pick_failed: drawn(
    230,
    340,
    `${gradient('#E0484A', '#A91518')}<rect width="230" height="340" rx="16" fill="url(#g)"/><g font-family="Roboto, sans-serif" text-anchor="middle" fill="#FFF3C4"><text x="115" y="120" font-size="22" font-weight="900">Hết lì xì rồi!</text><text x="115" y="152" font-size="13">Hẹn chị vào lượt phát</text><text x="115" y="170" font-size="13">9 giờ sáng mai</text></g>`,
  ),
  button_pick_failed: pill('#FFE9A8', '#FFBE3D', 'ĐI CHỢ TIẾP'),
}

/** The head of the lucky money's page, with a place for the amount. */
export const luckyHeader = drawn(
  375,
  415,
  `${gradient('#FACBCC', '#FFFFFF')}<rect width="375" height="415" fill="url(#g)"/><circle cx="279" cy="84" r="82" fill="#fff" fill-opacity="0.35"/><g transform="rotate(-6 279 84)"><rect x="227" y="30" width="104" height="110" rx="8" fill="#E0322F"/><path d="M227 38Q227 30 235 30H323Q331 30 331 38V50Q279 84 227 50z" fill="#F2554A" stroke="#FFD36E"/></g><rect x="219" y="73" width="120" height="36" rx="18" fill="#fff" stroke="#FFD36E" stroke-width="2"/>`,
)

/**
 * Fills the whole area with the gradient; the coins are a separate picture.
 */
export const rulesGround = drawn(
  375,
  812,
  `${gradient('#F2554A', '#FACBCC')}<rect width="375" height="812" fill="url(#g)"/>`,
)

/** Lies over the upper edge of the rules. */
export const rulesCoins = drawn(
  375,
  420,
  '<g fill="#FFC83D" stroke="#F59E0B" stroke-width="3"><circle cx="40" cy="22" r="16"/><circle cx="66" cy="34" r="12"/><circle cx="336" cy="24" r="18"/><circle cx="306" cy="36" r="10"/></g>',
)
