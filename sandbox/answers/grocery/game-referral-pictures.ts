/** A drawing of its own as an address. */
const drawn = (width: number, height: number, content: string) =>
  `data:image/svg+xml,${encodeURIComponent(`<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 ${width} ${height}" width="${width * 2}" height="${height * 2}" preserveAspectRatio="none">${content}</svg>`)}`

/**
 * Takes the id as a parameter, since a drawing may hold more than one gradient. The fill must name
 * the same id.
 */
const ramp = (id: string, from: string, to: string) =>
  `<linearGradient id="${id}" x2="0" y2="1"><stop stop-color="${from}"/><stop offset="1" stop-color="${to}"/></linearGradient>`

/** A gift with a bow, its middle at the given place. */
const gift = (x: number, y: number, size: number, colors = ['#F2554A', '#C9201F']) =>
  `<g transform="translate(${x} ${y}) scale(${size / 100})"><rect x="-42" y="-14" width="84" height="60" rx="6" fill="${colors[1]}"/><rect x="-50" y="-32" width="100" height="24" rx="6" fill="${colors[0]}"/><path d="M-9-32H9V46H-9z" fill="#FFD36E"/><path d="M0-32C-14-62-46-56-36-40-30-31-12-32 0-32zM0-32C14-62 46-56 36-40 30-31 12-32 0-32z" fill="none" stroke="#FFBE3D" stroke-width="8"/></g>`

/**
 * The rims grow with the radius. For a radius of 10 the outer line is 2 wide, so the coin reaches
 * 11 from its middle; leave that much room at the picture's edge.
 */
const coin = (x: number, y: number, radius: number) =>
  `<circle cx="${x}" cy="${y}" r="${radius}" fill="#FFC83D" stroke="#F59E0B" stroke-width="${radius / 5}"/><circle cx="${x}" cy="${y}" r="${radius * 0.55}" fill="none" stroke="#F59E0B" stroke-width="${radius / 8}"/>`

/**
 * Twelve wedges, 30 degrees apart, with their tips at the origin. They have no fill or position of
 * their own: the group around them must move them into place and give the colour. The fading
 * gradient is centred on the origin too, so it follows the same move.
 */
const rays = Array.from(
  { length: 12 },
  (_, place) => `<path d="M0 0L-40-700H40z" transform="rotate(${place * 30})"/>`,
).join('')

/** For the rays: they end before the picture does. */
const fading =
  '<radialGradient id="r" gradientUnits="userSpaceOnUse" cx="0" cy="0" r="280"><stop stop-color="#FFD98A"/><stop offset="1" stop-color="#FFD98A" stop-opacity="0"/></radialGradient>'

/**
 * The panel begins at top and the strip above it stays transparent, so a gift can rise over the
 * edge. With a height of 329 and a top of 56, the panel is 273 high. The drawing comes last in the
 * markup because later shapes cover earlier ones.
 */
const card = (width: number, height: number, top: number, drawing: string) =>
  drawn(
    width,
    height,
    `${ramp('g', '#FFF3D6', '#FFFFFF')}<rect y="${top}" width="${width}" height="${height - top}" rx="16" fill="url(#g)" stroke="#FFDC83" stroke-width="2"/>${drawing}`,
  )

/** The light behind the game's popups: black stays dark. */
export const gameFlare = drawn(
  375,
  545,
  `<radialGradient id="g"><stop stop-color="#FFD36E"/><stop offset="1" stop-color="#FFD36E" stop-opacity="0"/></radialGradient>${fading}<rect width="375" height="545" fill="#000"/><g transform="translate(187 250)" fill="url(#r)" fill-opacity="0.4">${rays}</g><circle cx="187" cy="250" r="230" fill="url(#g)" fill-opacity="0.8"/>`,
)

/**
 * The header's colour runs out to transparent at the bottom, so the page behind shows through
 * there. The header holds two gradients, 'g' and 'r', whose ids must differ. The failure card
 * takes the same gift in grey by passing its own colours.
 */
export const gamePictures = {
  header: drawn(
    375,
    463,
    `<linearGradient id="g" x2="0" y2="1"><stop stop-color="#FF9A3D"/><stop offset="1" stop-color="#FFCE7D" stop-opacity="0"/></linearGradient>${fading}<rect width="375" height="463" fill="url(#g)"/><g transform="translate(187 180)" fill="url(#r)" fill-opacity="0.5">${rays}</g>`,
  ),
  decoration: drawn(
    375,
    220,
    `${gift(46, 152, 62)}${gift(330, 156, 70, ['#55BA78', '#2E8B50'])}${coin(24, 70, 12)}${coin(352, 48, 14)}${coin(92, 184, 10)}${coin(286, 186, 9)}${coin(64, 16, 8)}${coin(300, 14, 9)}`,
  ),
  mission: drawn(
    250,
    130,
    `${ramp('g', '#FFFFFF', '#FFF6E4')}<rect width="250" height="130" rx="8" fill="url(#g)"/>${gift(216, 34, 34)}`,
  ),
  start: card(306, 329, 56, `${gift(153, 56, 92)}${coin(64, 78, 11)}${coin(246, 70, 13)}`),
  success: card(
    343,
    371,
    70,
    `${gift(171, 78, 118)}${coin(70, 96, 14)}${coin(276, 84, 16)}${coin(40, 150, 9)}`,
  ),
  failure: card(306, 377, 60, gift(153, 66, 104, ['#B7BBBF', '#878E94'])),
  sharing: card(306, 336, 60, `${gift(153, 98, 150)}${coin(52, 100, 14)}${coin(256, 92, 12)}`),
}
