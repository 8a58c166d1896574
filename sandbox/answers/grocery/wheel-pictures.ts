/*
 * Draws the pictures of a prize wheel in code and serves them in two ways: all together in one zip
 * archive, and one by one as PNG files. Small builder functions turn sizes, colours and texts into
 * Drawing values, which one table names while the module loads. Both handlers read that table and
 * put its entries through paint. The archive is made once and its promise shared, while a single
 * picture is painted anew for each request.
 */
import { HttpResponse, http } from 'msw'
import { type Drawing, gradient, letters, paint } from '../../paint'
import { pictureHost } from '../../pictures'
import { zip } from '../../zip'

/** The parts of the lucky wheel, clockwise from the top. */
export const wheelParts = [
  { name: 'Quà tặng', emoji: 'wrapped-gift' },
  { name: 'May mắn lần sau', emoji: 'four-leaf-clover' },
  { name: '20.000đ', emoji: 'dollar-banknote' },
  { name: 'Hoàn 30%', emoji: 'money-bag' },
  { name: 'Quà tặng', emoji: 'shopping-bags' },
  { name: 'May mắn lần sau', emoji: 'crossed-fingers' },
  { name: '50.000đ', emoji: 'money-with-wings' },
  { name: 'Hoàn 30%', emoji: 'admission-tickets' },
] as const

export const wheelPackAddress = 'https://games.zorvo.example/wheel-summer.zip'

/** The archive with the wheel's pictures, drawn when it is first asked for. */
export default [
  http.get(wheelPackAddress, async () => {
    // The promise is stored before anything is awaited, so requests that arrive while the archive
    // is still being drawn wait for the same one instead of starting a second.
    pack ??= drawPack()
    return new HttpResponse(await pack, { headers: { 'content-type': 'application/zip' } })
  }),

  // Until the archive is on the device, the app's own pictures stand in.
  http.get(`${pictureHost}/packages/online_grocery_app/assets/images/:name.png`, async ({ params }) => {
    // A name without a drawing gives undefined; msw then takes the request as not answered here
    // and goes on to the next matching handler.
    const drawing = drawings[String(params.name)]
    return drawing && new HttpResponse(await paint(drawing), { headers: { 'content-type': 'image/png' } })
  }),
]

let pack: Promise<Blob> | undefined

async function drawPack(): Promise<Blob> {
  // The pictures are painted side by side. One failed painting fails the whole archive, so it
  // never goes out with a picture left out.
  const files = await Promise.all(
    Object.entries(drawings).map(
      async ([name, drawing]) => [`wheel_resources/${name}.png`, await paint(drawing)] as const,
    ),
  )
  return zip(Object.fromEntries(files))
}

/** A pill with a text, for what stands over the edge of a card; it may stand in a wider picture. */
const ribbon = (text: string, width: number, { height = 50, frame = width } = {}): Drawing => {
  // The pill is centred in the frame and inset by 2 to leave room for its stroke: width 280 in
  // frame 398 gives x 61 and width 276. At height 50 it is 42 high with radius 21, so its ends are
  // fully round, and the shadow, 4 lower, ends at 48.
  const pill = `x="${(frame - width) / 2 + 2}" y="2" width="${width - 4}" height="${height - 8}" rx="${height / 2 - 4}"`
  return {
    width: frame,
    height,
    ground: `${gradient('#FF9A3D', '#EE4D24')}<rect ${pill} fill="#B5331A" transform="translate(0 4)"/><rect ${pill} fill="url(#g)" stroke="#FFE9A8" stroke-width="3"/>${letters(text, { x: frame / 2, y: height / 2 + 4, size: 18 })}`,
  }
}

const sign = (path: string): Drawing => ({
  width: 24,
  height: 24,
  ground: `<circle cx="12" cy="12" r="11" fill="#0F1E29" fill-opacity="0.35"/><path d="${path}" fill="none" stroke="#fff" stroke-width="2" stroke-linecap="round" stroke-linejoin="round"/>`,
})

/**
 * Sixteen steps of 22.5 degrees close the circle, and each ray fills half of its step. The reach
 * of 1000 goes past the farthest corner of a 430 by 932 page, about 611 from (215, 360), so no ray
 * ends inside the picture.
 */
const rays = (x: number, y: number, color: string) =>
  Array.from({ length: 16 }, (_, index) => {
    const [from, to] = [index * 22.5, index * 22.5 + 11.25].map((angle) => (angle * Math.PI) / 180)
    const corner = (angle = 0) => `${x + 1000 * Math.cos(angle)} ${y + 1000 * Math.sin(angle)}`
    return `<path d="M${x} ${y}L${corner(from)}L${corner(to)}z" fill="${color}"/>`
  }).join('')

function wheel(colors: readonly [string, string], rim: string, isPale = false): Drawing {
  // Degrees run clockwise from the top, since SVG's y axis points down and 90 is taken off first:
  // point(0, 100) is (200, 100) and point(90, 100) is (300, 200).
  const point = (degrees: number, radius: number) => {
    const angle = ((degrees - 90) * Math.PI) / 180
    return { x: 200 + radius * Math.cos(angle), y: 200 + radius * Math.sin(angle) }
  }
  // Each part spans 45 degrees around its middle, so the first reaches from -22.5 to 22.5. These
  // angles hold for eight parts; another number needs new ones, and an odd number would put two
  // parts of one colour side by side.
  const parts = wheelParts.map(({ name }, index) => {
    const middle = index * 45
    const [from, to] = [point(middle - 22.5, 178), point(middle + 22.5, 178)]
    // Only 'May mắn lần sau', with 15 characters, passes this limit. The two lines are fixed
    // words, not cut from the name, so another long name needs a case of its own.
    const words = name.length > 12 ? ['May mắn', 'lần sau'] : [name]
    const color = index % 2 === 0 ? '#fff' : '#B5331A'
    const text = words
      .map((word, line) => letters(word, { x: 200, y: 52 + line * 15, size: 14, color }))
      .join('')
    return `<path d="M200 200L${from.x} ${from.y}A178 178 0 0 1 ${to.x} ${to.y}z" fill="${colors[index % 2]}"/><g transform="rotate(${middle} 200 200)" opacity="${isPale ? 0.6 : 1}">${text}</g>`
  })
  return {
    width: 400,
    height: 400,
    ground: `<circle cx="200" cy="200" r="198" fill="${rim}"/><circle cx="200" cy="200" r="181" fill="#FFE9A8"/>${parts.join('')}`,
    emojis: isPale
      ? []
      : wheelParts.map(({ emoji }, index) => ({
          name: emoji,
          ...point(index * 45, 100),
          size: 44,
          turned: index * 45,
        })),
  }
}

const wheelButton = (from: string, to: string, edge: string): Drawing => ({
  width: 82,
  height: 90,
  ground: `${gradient(from, to)}<path d="M41 0L55 18H27z" fill="${edge}"/><circle cx="41" cy="49" r="40" fill="${edge}"/><circle cx="41" cy="48" r="34" fill="url(#g)"/>${letters('QUAY', { x: 41, y: 55, size: 19, outline: edge })}`,
})

/**
 * A selected card is 16 taller, yet its circle and emoji keep y 106, the same distance from the
 * top. The frame is inset by 2, half its stroke of 4, so none of it is cut off.
 */
const card = (from: string, to: string, isSelected: boolean): Drawing => ({
  width: 109,
  height: isSelected ? 227 : 211,
  ground: `${gradient(from, to)}<rect width="109" height="${isSelected ? 227 : 211}" rx="8" fill="url(#g)"/><circle cx="54.5" cy="106" r="36" fill="#fff" fill-opacity="0.25"/>${isSelected ? '<rect x="2" y="2" width="105" height="223" rx="7" fill="none" stroke="#FFE9A8" stroke-width="4"/>' : ''}`,
  emojis: [{ name: 'money-bag', x: 54.5, y: 106, size: isSelected ? 56 : 48 }],
})

const step = (text: string): Drawing => ({
  width: 48,
  height: 48,
  ground: `${gradient('#AEE571', '#5FAE1B')}<circle cx="24" cy="24" r="22" fill="url(#g)" stroke="#fff" stroke-width="3"/>${letters(text, { x: 24, y: 32, size: 22 })}`,
})

/**
 * The ticket turns about the picture's centre. At 24 degrees, the widest turn in use, its corners
 * reach about 39 above and below the centre, just within the half height of 40.
 */
const voucher = (text: string, turned: number): Drawing => ({
  width: 120,
  height: 80,
  ground: `<g transform="rotate(${turned} 60 40)"><rect x="14" y="18" width="92" height="44" rx="6" fill="#FF7A2F"/><circle cx="14" cy="40" r="7" fill="#438719"/><path d="M38 22V58" stroke="#fff" stroke-dasharray="4 4"/>${letters(text, { x: 72, y: 47, size: 18 })}</g>`,
})

const greenGround = `${gradient('#8FD14A', '#2F6B10')}<rect width="430" height="932" fill="url(#g)"/>${rays(215, 360, '#ffffff14')}`

/**
 * The keys are the file names both in the archive and in the single addresses, so a new entry
 * appears in both. The builders run as the module loads, so those held in constants must stand
 * above this table.
 */
const drawings: Record<string, Drawing> = {
  icon16_wheel_back: sign('M16 12H8M11.5 8L7.5 12L11.5 16'),
  icon_wheel_info: sign('M12 11.5V17M12 7.5V7.6'),
  icon_wheel_close_game: sign('M8 8L16 16M16 8L8 16'),
  img_wheel_bg_page: { width: 430, height: 932, ground: greenGround },
  img_wheel_bg_pick_reward_page: {
    width: 430,
    height: 932,
    ground: `${gradient('#FFD98A', '#FFF4DC')}<rect width="430" height="932" fill="url(#g)"/>${rays(215, 330, '#ffffff59')}`,
  },
  img_wheel_title: {
    width: 350,
    height: 190,
    ground: `${letters('VÒNG QUAY', { x: 175, y: 80, size: 46, color: '#FFE45C', outline: '#B5331A' })}${letters('MAY MẮN', { x: 175, y: 128, size: 46, outline: '#EE4D24' })}`,
  },
  img_wheel: wheel(['#EE4D24', '#FFD45C'], '#B5331A'),
  img_wheel_default: wheel(['#B7BBBF', '#E7E8EA'], '#878E94', true),
  img_wheel_rotate_enabled: wheelButton('#FFD45C', '#FF7A2F', '#B5331A'),
  img_wheel_rotate_pressed: wheelButton('#FF9A3D', '#EE4D24', '#8E2512'),
  img_wheel_rotate_disabled: wheelButton('#CFD2D4', '#9FA5A9', '#6F787E'),
  img_wheel_voucher_top_left: voucher('20K', -14),
  img_wheel_voucher_bottom_left: voucher('50K', 12),
  img_wheel_voucher_bottom_left_2: voucher('30%', -24),
  img_wheel_title_guid: ribbon('CÁCH NHẬN LƯỢT QUAY', 280, { frame: 398 }),
  img_title_rule: ribbon('THỂ LỆ', 180),
  img_wheel_title_disconnected: ribbon('MẤT KẾT NỐI', 242),
  img_wheel_title_notification: ribbon('THÔNG BÁO', 242),
  img_wheel_title_out_of_turns: ribbon('HẾT LƯỢT QUAY', 242),
  img_wheel_title_wrong: ribbon('CHƯA TRÚNG RỒI', 242),
  img_wheel_step_1: step('1'),
  img_wheel_step_2: step('2'),
  img_wheel_step_3: step('3'),
  img_wheel_step_completed: step('✓'),
  img_wheel_reward_1: card('#7DCB28', '#3A9A00', false),
  img_wheel_reward_2: card('#4DA3FF', '#0F62FE', false),
  img_wheel_reward_3: card('#FF9A3D', '#EE4D24', false),
  img_wheel_reward_selected_1: card('#7DCB28', '#3A9A00', true),
  img_wheel_reward_selected_2: card('#4DA3FF', '#0F62FE', true),
  img_wheel_reward_selected_3: card('#FF9A3D', '#EE4D24', true),
  img_wheel_icon_recommend: {
    width: 40,
    height: 28,
    ground: `<path d="M0 8Q0 0 8 0H40L34 14L40 28H0z" fill="#EE2624"/>${letters('HOT', { x: 18, y: 19, size: 13 })}`,
  },
  img_wheel_refund_30: ribbon('CHÚC MỪNG! HOÀN TIỀN 30%', 340, { height: 70, frame: 430 }),
  img_wheel_congratulation_banner: ribbon('CHÚC MỪNG!', 340, { height: 70, frame: 430 }),
  img_gift_background: {
    width: 211,
    height: 211,
    ground: `${gradient('#FF9A3D', '#EE4D24')}<rect width="211" height="211" rx="24" fill="url(#g)"/><circle cx="105" cy="72" r="62" fill="#fff" fill-opacity="0.3"/>`,
  },
  img_wheel_money_reward: {
    width: 211,
    height: 211,
    ground: `${gradient('#FF9A3D', '#EE4D24')}<rect width="211" height="211" rx="24" fill="url(#g)"/><circle cx="105" cy="80" r="62" fill="#fff" fill-opacity="0.3"/>`,
    emojis: [{ name: 'money-bag', x: 105, y: 80, size: 104 }],
  },
}
