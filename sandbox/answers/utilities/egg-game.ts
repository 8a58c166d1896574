/*
 * Plays the server of an egg-breaking game, including the zip of pictures and sounds that the game
 * downloads. Two counters hold the state: the turns left, and the eggs opened, whose parity
 * decides between a voucher and a wish. The assets handler tells the address and version of the
 * pack, and a handler at that same address delivers it. The pack is drawn on the first request
 * from the drawings table, whose entries are functions, so loading the module paints nothing.
 */
import { HttpResponse, http } from 'msw'
import { gradient, letters, paint } from '../../paint'
import { playTones } from '../../tones'
import { zip } from '../../zip'

const good = (data: unknown) => HttpResponse.json({ error: { status: 1 }, data })
/**
 * Used both in the assets answer and as the route of the download, so the two cannot drift apart.
 */
const packAddress = 'https://games.zorvo.example/egg_beater.zip'
/** A new pack comes with each start of the sandbox. */
const version = String(Date.now())
/**
 * Holds the promise, not the finished blob, so that requests arriving while the pack is still
 * being drawn wait for the same drawing.
 */
let pack: Promise<Blob> | undefined
/**
 * Goes down with each play and is not refilled while the module stays loaded.
 */
let turns = 3
let eggs = 0

const voucher = {
  _id: 'EGG50',
  title: 'Hoàn 50K',
  code: 'CB_EGG50',
  link: 'https://zorvo.example/tien-ich/nap-tien',
  type: 'cashback',
  cashback_type: 'fixed',
  amount: 50_000,
  min_order_amount: 200_000,
  category_name: ['Nạp tiền', 'Vé xe'],
  start_date: 1_767_200_000,
  due_date: 1_830_000_000,
  description: 'Áp dụng một lần cho đơn từ 200.000đ.',
}

/**
 * Spread into the answers of init and play once no turn is left. While turns remain the condition
 * is false, and spreading false adds no fields.
 */
const noTurns = {
  message: 'Bạn đã hết lượt đập trứng hôm nay.\nMai quay lại nhé!',
  mesageTitle: 'Hết lượt rồi!',
  messageType: 'het_luot',
}

/** Three eggs: the first has a voucher in it, the second a wish, and so on. */
export default [
  http.get('*/statistics/v1/games/init', () =>
    good({
      turn: turns,
      ...(turns === 0 && noTurns),
      gameConfig: {
        isActive: true,
        isActiveTime: true,
        guildLine:
          '<h3>Cách chơi</h3><p>Chạm liên tục để trứng mở. Mỗi ngày bạn có <b>3 lượt</b>.</p><h3>Quà tặng</h3><ul><li>Voucher hoàn tiền đến 50.000đ</li><li>Lời chúc may mắn</li></ul>',
      },
    }),
  ),
  http.get('*/statistics/v1/games/play', () => {
    // Checked before the count goes down, which keeps turns from falling below zero.
    if (turns === 0) return HttpResponse.json({ error: { status: 0, message: 'Bạn đã hết lượt chơi.' } })
    turns--
    // The old value of the counter is tested, so eggs 0 and 2 win and egg 1 does not: three turns
    // bring two vouchers. The play that uses the last turn carries both its result and the message
    // that no turns are left.
    const isWin = eggs++ % 2 === 0
    return good({
      turnLeft: turns,
      isWin,
      ...(isWin && { vouchderData: voucher }),
      ...(turns === 0 && noTurns),
    })
  }),
  http.get('*/statistics/v1/games/honorlist', ({ request }) => {
    // Without lastId the ids are 1 to 3; with lastId=3 they are 4 to 6. The list has no end, so a
    // client that pages on gets three more winners each time.
    const last = Number(new URL(request.url).searchParams.get('lastId') ?? 0)
    return good(
      [1, 2, 3].map((place) => ({
        id: last + place,
        message: `090***${4100 + last + place} vừa trúng voucher ${place * 10}K`,
      })),
    )
  }),
  http.get('*/statistics/v1/games/collections', () => good({ result: [voucher] })),
  http.get('*/statistics/v1/games/assets', () => good({ version, sound: packAddress })),
  http.get(packAddress, async () => {
    // Draws on the first download and reuses that result afterwards.
    pack ??= drawPack()
    const archive = await pack
    // States the size up front, which a client needs if it is to work out how much of the download
    // is done.
    return new HttpResponse(archive, { headers: { 'content-length': String(archive.size) } })
  }),
]

async function drawPack(): Promise<Blob> {
  // Paints all pictures at once and pairs each with its file name: the key egg_1 becomes
  // eb_egg_1.png. If one drawing fails, Promise.all rejects and no pack is made.
  const pictures = await Promise.all(
    Object.entries(drawings).map(async ([name, drawing]) => [`eb_${name}.png`, await drawing()] as const),
  )
  const files = {
    ...Object.fromEntries(pictures),
    'sounds/eb_sound_bg.mp3': playTones({ pitches: [392, 494, 587, 494, 440, 523, 659, 523], length: 0.3 }),
    'sounds/eb_sound_tap.mp3': playTones({ pitches: [900], length: 0.04 }),
    'sounds/eb_sound_broken_egg.mp3': playTones({ pitches: [220, 180], length: 0.05 }),
    'sounds/eb_sound_open_voucher.mp3': playTones({ pitches: [523, 659, 784, 1047], length: 0.14 }),
  }
  // Puts the folder before each name, as in pack/egg_beater/sounds/eb_sound_tap.mp3.
  return zip(
    Object.fromEntries(Object.entries(files).map(([name, file]) => [`pack/egg_beater/${name}`, file])),
  )
}

/**
 * Returns a function that paints later, like the other helpers below. The frame is inset by 2 on
 * each side because its stroke is 4 wide and half of it lies outside the rectangle; without the
 * inset the picture's edge would cut it off.
 */
const label =
  (text: string, width: number, [from, to] = ['#ffdd5e', '#ff6730']) =>
  () =>
    paint({
      width,
      height: 60,
      ground: `${gradient(from as string, to as string)}<rect x="2" y="2" width="${width - 4}" height="56" rx="28" fill="url(#g)" stroke="#fff3b0" stroke-width="4"/>${letters(text, { x: width / 2, y: 38, size: 22, outline: '#902f15' })}`,
    })

/**
 * Centred on a picture 375 wide. The text is not wrapped or shrunk here, so a longer title needs a
 * smaller size, as the cashback title does with 30.
 */
const heading =
  (text: string, size = 40) =>
  () =>
    paint({
      width: 375,
      height: 110,
      ground: letters(text, { x: 187, y: 70, size, color: '#ffe45c', outline: '#a11a10' }),
    })

/**
 * Paints one picture into a square file of its own, centred, when called.
 */
const emoji =
  (name: string, size = 200) =>
  () =>
    paint({ width: size, height: size, ground: '', emojis: [{ name, x: size / 2, y: size / 2, size }] })

/**
 * Each piece starts with an absolute move, so the pieces can be joined into one path without a
 * separator and do not depend on where the one before ended.
 */
const cracks = [
  'M150 110l24 26-18 22 26 24',
  'M92 190l34 18 20-20 30 26 26-24 30 22 26-18 26 12',
  'M182 182l-14 40 30 24-20 44M230 120l-16 34 24 22M130 240l20 18-10 26',
]

/**
 * The stage is the number of crack pieces drawn: 0 gives an empty path and a whole egg, 3 gives
 * all of them. The pictures egg_1 to egg_4 use stages 0 to 3.
 */
const egg = (stage: number) => () =>
  paint({
    width: 375,
    height: 375,
    ground: `<radialGradient id="e" cx=".4" cy=".35"><stop stop-color="#fffbe8"/><stop offset="1" stop-color="#f2a93b"/></radialGradient><ellipse cx="187" cy="318" rx="80" ry="12" fill="#0003"/><path d="M187 55c60 0 100 85 100 150s-44 105-100 105S87 270 87 205 127 55 187 55z" fill="url(#e)"/><g fill="none" stroke="#8a5a1d" stroke-width="6" stroke-linejoin="round"><path d="${cracks.slice(0, stage).join('')}"/></g>`,
  })

const paper = (width: number, height: number, ground: string) => () => paint({ width, height, ground })

/**
 * The keys become file names in the pack, so renaming one renames the file the game receives. The
 * table stands below the handlers that lead to it, which works because it is first read when a
 * download is requested.
 */
const drawings: Record<string, () => Promise<Blob>> = {
  bg_play: paper(
    375,
    812,
    `<radialGradient id="p" cy=".45"><stop stop-color="#e8442a"/><stop offset="1" stop-color="#5a0b12"/></radialGradient><path d="M0 0h375v812H0z" fill="url(#p)"/>`,
  ),
  bg_light: paper(
    375,
    812,
    `<radialGradient id="l"><stop stop-color="#ffe45c" stop-opacity=".7"/><stop offset="1" stop-color="#ffe45c" stop-opacity="0"/></radialGradient><circle cx="187" cy="406" r="187" fill="url(#l)"/>`,
  ),
  egg_1: egg(0),
  egg_2: egg(1),
  egg_3: egg(2),
  egg_4: egg(3),
  win_voucher: () =>
    paint({
      width: 375,
      height: 300,
      ground: '',
      emojis: [{ name: 'hatching-chick', x: 187, y: 150, size: 260 }],
    }),
  // Its head is to come down on the right.
  hammer: () =>
    paint({
      width: 200,
      height: 200,
      ground: '',
      emojis: [{ name: 'hammer', x: 100, y: 100, size: 190, turned: 90 }],
    }),
  cracking: emoji('collision', 90),
  hand_tap: emoji('backhand-index-pointing-up', 90),
  prepare_win_title: heading('Trứng mở rồi!'),
  win_title: heading('Chúc mừng bạn!'),
  win_title_cashback: heading('Bạn được hoàn tiền!', 30),
  left_voucher: paper(188, 100, '<path d="M8 0h180v100H8a8 8 0 0 1-8-8V8a8 8 0 0 1 8-8z" fill="#fff"/>'),
  right_voucher: paper(
    101,
    100,
    `<path d="M0 0h93a8 8 0 0 1 8 8v84a8 8 0 0 1-8 8H0z" fill="#ffbe00"/><path d="M0 6v88" stroke="#fff" stroke-width="3" stroke-dasharray="6 6"/>${letters('Dùng', { x: 52, y: 46, size: 18, color: '#342809' })}${letters('ngay', { x: 52, y: 68, size: 18, color: '#342809' })}`,
  ),
  btn_play: label('CHƠI NGAY', 210),
  btn_login: label('ĐĂNG NHẬP', 210),
  btn_verify_phone: label('XÁC THỰC SĐT', 230),
  btn_continue_play: label('Chơi tiếp', 170),
  btn_collection_2: label('Bộ sưu tập', 170, ['#ff8a3c', '#d2171f']),
  btn_collection: label('Bộ sưu tập', 220, ['#ff8a3c', '#d2171f']),
  term_condition_long: label('Thể lệ', 220, ['#ff8a3c', '#d2171f']),
  btn_skip: label('Bỏ qua', 150),
  bg_turns: paper(
    109,
    40,
    '<rect x="2" y="2" width="105" height="36" rx="18" fill="#a11a10" stroke="#ffdd5e" stroke-width="3"/>',
  ),
  bg_popup_lose: paper(
    375,
    221,
    '<rect x="23" y="20" width="329" height="190" rx="28" fill="#fff3d6" stroke="#ffbe00" stroke-width="6"/>',
  ),
  bg_terms_top: paper(
    375,
    40,
    '<path d="M3 40V27A24 24 0 0 1 27 3h321a24 24 0 0 1 24 24v13" fill="#fffbe8" stroke="#ffbe00" stroke-width="6"/>',
  ),
  bg_terms: paper(
    375,
    40,
    '<path d="M3 0h369v40H3z" fill="#fffbe8"/><path d="M3 0v40M372 0v40" stroke="#ffbe00" stroke-width="6"/>',
  ),
  bg_terms_bottom: paper(
    375,
    40,
    '<path d="M3 0v13a24 24 0 0 0 24 24h321a24 24 0 0 0 24-24V0" fill="#fffbe8" stroke="#ffbe00" stroke-width="6"/>',
  ),
  term_condition_title: heading('Thể lệ'),
  bg_voucher: paper(
    375,
    640,
    '<rect x="3" y="3" width="369" height="634" rx="24" fill="#ffe9b3" stroke="#ffbe00" stroke-width="6"/>',
  ),
  voucher_title: heading('Bộ sưu tập'),
}
