/*
 * Serves each of the two wheels a description of its asset pack and the pack itself, a zip put
 * together in the sandbox. The description gives the version and the address, and a request to
 * that address makes drawPack paint the pictures, make the sounds and zip them. The finished pack
 * is kept in packs for later downloads.
 */
import { HttpResponse, http } from 'msw'
import { gradient, letters, paint } from '../../paint'
import { playTones } from '../../tones'
import { zip } from '../../zip'

/**
 * The names cross over: lucky-wheel is the service of missions, while the folder lucky_wheel
 * belongs to sale. Both tables are read while the handlers are being built, so they must stand
 * above the export.
 */
const services = { sale: 'lucky-sale', missions: 'lucky-wheel' }
const folders = { sale: 'lucky_wheel', missions: 'lucky_wheel_v2' }
const addressOf = (wheel: keyof typeof folders) => `https://games.zorvo.example/${folders[wheel]}.zip`

/**
 * A pack for each wheel: its sounds, and some pictures in the place of the module's own. A new version comes with each
 * start of the sandbox.
 */
export default (['sale', 'missions'] as const).flatMap((wheel) => [
  http.get(`*/${services[wheel]}/other/assets/package`, () =>
    HttpResponse.json({
      status: 1,
      data: {
        last_version: version,
        link: addressOf(wheel),
        rule_id: '360001234567',
        title: wheel === 'sale' ? 'Vòng quay săn sale' : 'Vòng quay số đỏ',
        need_update: false,
        buy_now_url: 'https://zorvo.example/flash-sale',
      },
    }),
  ),
  http.get(addressOf(wheel), async () => {
    // Keeps the promise, not the finished blob, so a second request during the drawing waits for
    // the same pack instead of starting another.
    packs[wheel] ??= drawPack(wheel)
    const pack = await packs[wheel]
    return new HttpResponse(pack, { headers: { 'content-length': String(pack.size) } })
  }),
])

const version = Math.floor(Date.now() / 1000)
const packs: { sale?: Promise<Blob>; missions?: Promise<Blob> } = {}

async function drawPack(wheel: keyof typeof folders): Promise<Blob> {
  const name = wheel === 'sale' ? 'SĂN SALE' : 'SỐ ĐỎ'
  const title = (isPlaying: boolean) =>
    paint({
      width: 315,
      height: 90,
      ground: `${letters('VÒNG QUAY', { x: 157, y: 38, size: 34, color: '#FFE45C', outline: '#8E1508' })}${letters(isPlaying ? 'ĐANG QUAY…' : name, { x: 157, y: 78, size: 34, outline: '#D3220F' })}`,
    })
  // Five folds on the left, drawn again in a group that mirrors x to 375 - x. The last fold starts
  // at x = 64 and ends at x = 4, so its copy runs from 311 to 371.
  const curtains = paint({
    width: 375,
    height: 812,
    ground: `${gradient('#E5331F', '#7F0A16')}<rect width="375" height="812" fill="url(#g)"/>${[0, 1, 2, 3, 4]
      .map(
        (fold) => `<path d="M${fold * 16} 0h9Q${fold * 14 - 4} 300 ${fold * 4 - 12} 620h-9z" fill="#0002"/>`,
      )
      .join('')}<g transform="matrix(-1 0 0 1 375 0)">${[0, 1, 2, 3, 4]
      .map(
        (fold) => `<path d="M${fold * 16} 0h9Q${fold * 14 - 4} 300 ${fold * 4 - 12} 620h-9z" fill="#0002"/>`,
      )
      .join('')}</g>`,
  })
  const files = {
    'graphic_elements/title.png': await title(false),
    'graphic_elements/title_playing.png': await title(true),
    [wheel === 'sale' ? 'graphic_elements/nen_do_va_rem.png' : 'local/common_background.png']: await curtains,
    'sounds/wheel_spin_stick.wav': playTones({ pitches: [1400], length: 0.03 }),
    // A small tune, whatever its name says.
    'sounds/game.mp3': playTones({ pitches: [392, 523, 659, 523, 440, 587, 698, 587], length: 0.3 }),
    'sounds/click.wav': playTones({ pitches: [700], length: 0.06 }),
    'sounds/success.wav': playTones({ pitches: [523, 659, 784, 1047], length: 0.14 }),
    'sounds/failed.wav': playTones({ pitches: [392, 330, 262], length: 0.2 }),
  }
  // Puts the wheel's folder before the paths, as in pack/lucky_wheel/sounds/click.wav.
  return zip(
    Object.fromEntries(
      Object.entries(files).map(([place, file]) => [`pack/${folders[wheel]}/${place}`, file]),
    ),
  )
}
