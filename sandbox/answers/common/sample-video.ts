/*
 * Draws a clip of 40 seconds in the browser, encodes it as VP8 and packs it into a WebM file by
 * hand, then serves it whole or in ranges. The first request starts the drawing and later ones
 * share its result. Encoded pictures are gathered in groups that each start with a key picture;
 * each group becomes a cluster of the file and an entry of its index, which is what makes seeking
 * work.
 */
import { HttpResponse, http } from 'msw'

/** Any address below this one plays the same clip: a ball that bounces under a clock. */
export const sampleVideoAddress = 'https://videos.zorvo.example/clip.webm'

export default [
  http.get('https://videos.zorvo.example/*', async ({ request }) => {
    const clip = await sampleVideo()
    const headers = { 'content-type': clip.type, 'accept-ranges': 'bytes' }
    // Understands one range with a start, such as bytes=100-199 or bytes=100-. Other forms get the
    // whole clip with status 200.
    const [, from, to] = /^bytes=(\d+)-(\d*)$/.exec(request.headers.get('range') ?? '') ?? []
    if (from === undefined) return new HttpResponse(clip, { headers })
    // The header names the last byte, while slice wants the one after it: bytes=0-99 gives an end
    // of 100, a slice of 100 bytes and the range 0-99 in the answer.
    const end = to ? Number(to) + 1 : clip.size
    return new HttpResponse(clip.slice(Number(from), end), {
      status: 206,
      headers: { ...headers, 'content-range': `bytes ${from}-${end - 1}/${clip.size}` },
    })
  }),
]

let clip: Promise<Blob> | undefined

export function sampleVideo(): Promise<Blob> {
  // The promise is kept rather than the blob, so requests that arrive while the clip is being
  // drawn wait for the same drawing.
  clip ??= drawVideo()
  return clip
}

const [width, height] = [480, 270]
const [seconds, rate] = [40, 8]

async function drawVideo(): Promise<Blob> {
  const canvas = new OffscreenCanvas(width, height)
  const groups: { time: number; blocks: Uint8Array[] }[] = []
  const encoder = new VideoEncoder({
    output(chunk) {
      const time = Math.round(chunk.timestamp / 1000)
      const isKey = chunk.type === 'key'
      // Each key picture opens a group, so playback can begin at the start of any group.
      if (isKey) groups.push({ time, blocks: [] })
      const group = groups.at(-1)
      if (!group) return
      const block = new Uint8Array(4 + chunk.byteLength)
      // Block times are signed 16-bit milliseconds counted from the group's start. With a key
      // picture every 16 pictures the last offset is 1875, far below the limit of 32767.
      new DataView(block.buffer).setInt16(1, time - group.time)
      block[0] = 0x81
      block[3] = isKey ? 0x80 : 0
      chunk.copyTo(block.subarray(4))
      group.blocks.push(block)
    },
    error(error) {
      throw error
    },
  })
  encoder.configure({ codec: 'vp8', width, height, bitrate: 300_000, latencyMode: 'realtime' })
  for (let index = 0; index < seconds * rate; index++) {
    drawPicture(canvas, index / rate)
    // Encoder times are in microseconds: picture 3 stands at 375,000 and lasts 125,000.
    const frame = new VideoFrame(canvas, { timestamp: (index / rate) * 1e6, duration: 1e6 / rate })
    encoder.encode(frame, { keyFrame: index % (2 * rate) === 0 })
    // The encoder holds its own reference, and an unclosed frame would keep its memory.
    frame.close()
  }
  // Chunks arrive through the callback at some later time; the groups are complete only after
  // this.
  await encoder.flush()
  encoder.close()
  return new Blob([webm(groups)], { type: 'video/webm' })
}

function drawPicture(canvas: OffscreenCanvas, time: number): void {
  // Drawn by the processor, whence the encoder takes it.
  const context = canvas.getContext('2d', { willReadFrequently: true })
  if (!context) return
  context.fillStyle = `hsl(${200 + time * 4} 45% 32%)`
  context.fillRect(0, 0, width, height)
  context.fillStyle = '#ffffff'
  context.font = '700 72px sans-serif'
  context.textAlign = 'center'
  context.fillText(`0:${String(Math.floor(time)).padStart(2, '0')}`, width / 2, 110)
  context.fillStyle = '#ffb300'
  context.beginPath()
  // Zero at whole seconds and one halfway between, so the ball touches the ground once a second
  // while it crosses the picture in ten.
  const bounce = Math.abs(Math.sin(time * Math.PI))
  context.arc(30 + ((width - 60) * (time % 10)) / 10, height - 45 - bounce * 75, 20, 0, 2 * Math.PI)
  context.fill()
}

/** The pictures as a WebM file; its index makes every key picture a place to jump to. */
function webm(groups: readonly { time: number; blocks: readonly Uint8Array[] }[]): Uint8Array<ArrayBuffer> {
  const head = join([
    element(0x1549a966, [element(0x2ad7b1, number(1e6)), element(0x4489, real(seconds * 1000))]),
    element(0x1654ae6b, [
      element(0xae, [
        element(0xd7, number(1)),
        element(0x73c5, number(1)),
        element(0x83, number(1)),
        element(0x86, text('V_VP8')),
        element(0xe0, [element(0xb0, number(width)), element(0xba, number(height))]),
      ]),
    ]),
  ])
  const clusters = groups.map(({ time, blocks }) =>
    element(0x1f43b675, [element(0xe7, number(time)), ...blocks.map((block) => element(0xa3, block))]),
  )
  // Places are counted from the start of the segment's content. The index lies before the
  // clusters, so its own length has to be part of the start it is given.
  const index = (start: number) => {
    let place = start
    const points = groups.map(({ time }, group) => {
      const at = element(0xb7, [element(0xf7, number(1)), element(0xf1, number(place))])
      place += clusters[group]?.length ?? 0
      return element(0xbb, [element(0xb3, number(time)), at])
    })
    return element(0x1c53bb6b, points)
  }
  return join([
    element(0x1a45dfa3, [
      element(0x4282, text('webm')),
      element(0x4287, number(4)),
      element(0x4285, number(2)),
    ]),
    // The index is as long whatever places it names.
    element(0x18538067, [head, index(head.length + index(0).length), ...clusters]),
  ])
}

type Bytes = Uint8Array<ArrayBufferLike>

function element(id: number, content: Bytes | readonly Bytes[]): Uint8Array<ArrayBuffer> {
  const body = content instanceof Uint8Array ? content : join(content)
  // The first byte, 1, announces a size field of eight bytes, and the other seven hold the size: a
  // body of 300 bytes gives 01 00 00 00 00 00 01 2c.
  const size = number(body.length, 8)
  size[0] = 1
  // Ids already contain their length marker and are written as they are: 0xae takes one byte,
  // 0x2ad7b1 three.
  const idLength = Math.ceil(id.toString(16).length / 2)
  return join([number(id, idLength), size, body])
}

function number(value: number, length = 4): Uint8Array<ArrayBuffer> {
  const bytes = new Uint8Array(length)
  // Fills from the last byte backwards, highest byte first. Division is used because bit operators
  // would cut the value to 32 bits.
  for (let rest = value, at = length - 1; at >= 0; at--, rest = Math.floor(rest / 256)) bytes[at] = rest % 256
  return bytes
}

function real(value: number): Uint8Array<ArrayBuffer> {
  const bytes = new Uint8Array(8)
  new DataView(bytes.buffer).setFloat64(0, value)
  return bytes
}

const text = (value: string) => new TextEncoder().encode(value)

function join(parts: readonly Bytes[]): Uint8Array<ArrayBuffer> {
  const whole = new Uint8Array(parts.reduce((length, part) => length + part.length, 0))
  let at = 0
  for (const part of parts) {
    whole.set(part, at)
    at += part.length
  }
  return whole
}
