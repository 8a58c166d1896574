/**
 * The modules of a QR code, row by row; true is dark. A third of it may be covered, by a logo for instance. It takes up
 * to 382 bytes.
 */
export function encodeQRCode(text: string): boolean[][] {
  // The limits count bytes, not characters: "ã" takes two.
  const data = new TextEncoder().encode(text)
  // The smallest version that fits is taken. Kind, length and closing zeros cost 2 bytes, or 3
  // from version 10 on, where the length is written wider. Version 1 has 9 bytes for data and so
  // holds 7 of text.
  const index = blocks.findIndex((_, at) => data.length <= dataLength(at + 1) - (at + 1 < 10 ? 2 : 3))
  if (index < 0) throw new RangeError(`A QR code can't hold ${data.length} bytes`)
  const version = index + 1
  const size = version * 4 + 17
  const grid = new Grid(size)
  drawPatterns(grid, version)
  drawData(grid, withCorrection(codewords(data, version), version))

  // Each mask is tried on a copy of its own. The format names the mask, so it is drawn after
  // masking, and penalty then judges the finished code.
  const candidates = masks.map((mask, at) => {
    const masked = grid.masked(mask)
    drawFormat(masked, at)
    return masked.modules
  })
  // On equal penalties the earlier mask stays.
  return candidates.reduce((best, next) => (penalty(next) < penalty(best) ? next : best))
}

/** For the highest correction, by version: the bytes of correction in each block, and how many blocks there are. */
const blocks: readonly (readonly [correction: number, count: number])[] = [
  ...([
    [17, 1],
    [28, 1],
    [22, 2],
    [16, 4],
    [22, 4],
    [28, 4],
    [26, 5],
    [26, 6],
    [24, 8],
    [28, 8],
  ] as const),
  ...([
    [24, 11],
    [28, 11],
    [22, 16],
    [24, 16],
    [24, 18],
    [30, 16],
    [28, 19],
    [28, 21],
    [26, 25],
    [28, 25],
  ] as const),
]

const blocksOf = (version: number) => blocks[version - 1] ?? [0, 1]

/** All bytes that fit beside the patterns. */
function capacity(version: number): number {
  // Alignment patterns begin with version 2, and version 7 adds 36 modules that tell the version.
  // Version 2 has (160 * 2 + 64 - 25) / 8, rounded down to 44 bytes; 7 modules are left over.
  const alignments = version < 2 ? 0 : Math.floor(version / 7) + 2
  const patterns = alignments && (25 * alignments - 10) * alignments - 55
  return Math.floor(((16 * version + 128) * version + 64 - patterns - (version < 7 ? 0 : 36)) / 8)
}

function dataLength(version: number): number {
  const [correction, count] = blocksOf(version)
  return capacity(version) - correction * count
}

/** The text's bytes behind their kind and number, filled up to the full length. */
function codewords(data: Uint8Array, version: number): number[] {
  const length = data.length.toString(2).padStart(version < 10 ? 8 : 16, '0')
  // The 4 bits of kind, 8 or 16 of length and 4 closing zeros add up to whole bytes, so the match
  // below drops nothing.
  const bits = `0100${length}${[...data].map((byte) => byte.toString(2).padStart(8, '0')).join('')}0000`
  const bytes = (bits.match(/.{8}/g) ?? []).map((byte) => Number.parseInt(byte, 2))
  // Can't be negative, as the version was chosen to fit. "Grelby" makes 8 of version 1's 9 bytes
  // and gets a single 0xec.
  const padding = Array.from({ length: dataLength(version) - bytes.length }, (_, at) =>
    at % 2 ? 0x11 : 0xec,
  )
  return [...bytes, ...padding]
}

/** Splits the bytes into blocks, each with its correction, and deals them out in turn. */
function withCorrection(data: readonly number[], version: number): number[] {
  const [correction, count] = blocksOf(version)
  // What doesn't divide evenly makes the last blocks one byte longer: version 5 splits 46 bytes
  // into 11, 11, 12 and 12.
  const short = Math.floor(data.length / count)
  const shortBlocks = count - (data.length % count)
  const generator = generatorOf(correction)
  let start = 0
  const parts = Array.from({ length: count }, (_, at) => {
    const part = data.slice(start, start + short + (at < shortBlocks ? 0 : 1))
    start += part.length
    return { part, rest: remainder(part, generator) }
  })
  // Takes the first byte of each block, then the second, and so on. Short blocks have none at the
  // last index, and flatMap drops the empty array.
  const dealt = (length: number, of: (block: (typeof parts)[number]) => readonly number[]) =>
    Array.from({ length }, (_, at) => parts.flatMap((block) => of(block)[at] ?? [])).flat()
  return [...dealt(short + 1, ({ part }) => part), ...dealt(correction, ({ rest }) => rest)]
}

/** In the field of 256 numbers that the codes are made in. */
function multiply(one: number, other: number): number {
  // Goes through the bits of other from the top and doubles the product each time; where that
  // passes 255, 0x11d brings it back. Adding is XOR, so nothing carries.
  let product = 0
  for (let bit = 7; bit >= 0; bit--) {
    product = (product << 1) ^ ((product >>> 7) * 0x11d)
    product ^= ((other >>> bit) & 1) * one
  }
  return product
}

/**
 * Multiplies out (x + 1)(x + 2)(x + 4) and so on, highest power first. The leading 1 isn't kept:
 * degree 2 gives [3, 2] for x² + 3x + 2.
 */
function generatorOf(degree: number): number[] {
  let factors = [...Array.from({ length: degree - 1 }, () => 0), 1]
  let root = 1
  for (let step = 0; step < degree; step++) {
    factors = factors.map((factor, at) => multiply(factor, root) ^ (factors[at + 1] ?? 0))
    root = multiply(root, 2)
  }
  return factors
}

/**
 * Long division, byte by byte: the leading byte of the rest sets the factor, then the rest moves
 * up one place. The result is as long as the generator.
 */
function remainder(data: readonly number[], generator: readonly number[]): number[] {
  let rest = generator.map(() => 0)
  for (const byte of data) {
    const factor = byte ^ (rest[0] ?? 0)
    rest = generator.map((part, at) => (rest[at + 1] ?? 0) ^ multiply(part, factor))
  }
  return rest
}

type Mask = (x: number, y: number) => boolean

/**
 * The index of a mask is written into the format, so the order must stay.
 */
const masks: readonly Mask[] = [
  (x, y) => (x + y) % 2 === 0,
  (_, y) => y % 2 === 0,
  (x) => x % 3 === 0,
  (x, y) => (x + y) % 3 === 0,
  (x, y) => (Math.floor(x / 3) + Math.floor(y / 2)) % 2 === 0,
  (x, y) => ((x * y) % 2) + ((x * y) % 3) === 0,
  (x, y) => (((x * y) % 2) + ((x * y) % 3)) % 2 === 0,
  (x, y) => (((x + y) % 2) + ((x * y) % 3)) % 2 === 0,
]

class Grid {
  readonly size: number
  readonly modules: boolean[][]
  /** Parts of a pattern, which hold no data. */
  readonly #fixed: boolean[][]

  constructor(size: number, modules = blank(size), fixed = blank(size)) {
    this.size = size
    this.modules = modules
    this.#fixed = fixed
  }

  /**
   * Places outside are ignored, so the rings round a corner may reach over the edge.
   */
  fix(x: number, y: number, isDark: boolean): void {
    if (x < 0 || y < 0 || x >= this.size || y >= this.size) return
    this.set(x, y, isDark)
    const row = this.#fixed[y]
    if (row) row[x] = true
  }

  set(x: number, y: number, isDark: boolean): void {
    const row = this.modules[y]
    if (row) row[x] = isDark
  }

  isFixed = (x: number, y: number): boolean => this.#fixed[y]?.[x] ?? true

  /**
   * Flips only the data, in new rows, so the source can be masked again. The fixed map is shared;
   * that holds because drawFormat later fixes only what drawPatterns has fixed already.
   */
  masked(mask: Mask): Grid {
    const modules = this.modules.map((row, y) =>
      row.map((isDark, x) => (this.isFixed(x, y) ? isDark : isDark !== mask(x, y))),
    )
    return new Grid(this.size, modules, this.#fixed)
  }
}

const blank = (size: number) => Array.from({ length: size }, () => Array.from({ length: size }, () => false))

function drawPatterns(grid: Grid, version: number): void {
  const { size } = grid
  // These lines run from edge to edge; the corners are drawn later and overwrite their ends.
  for (let at = 0; at < size; at++) {
    grid.fix(6, at, at % 2 === 0)
    grid.fix(at, 6, at % 2 === 0)
  }
  const places = alignmentPlaces(version, size)
  const last = places.length - 1
  places.forEach((x, i) => {
    places.forEach((y, j) => {
      const isCorner = (i === 0 && j === 0) || (i === 0 && j === last) || (i === last && j === 0)
      if (!isCorner) drawRings(grid, { x, y, reach: 2, light: [1] })
    })
  })
  for (const [x, y] of [
    [3, 3],
    [size - 4, 3],
    [3, size - 4],
  ] as const)
    drawRings(grid, { x, y, reach: 4, light: [2, 4] })
  // Kept free until the mask is known.
  drawFormat(grid, 0)
  if (version < 7) return
  // The version and a remainder of 12 bits, 0x7c94 for version 7, drawn twice and mirrored across
  // the diagonal.
  const bits = (version << 12) | divided(version, 12, 0x1f25)
  for (let at = 0; at < 18; at++) {
    const isDark = ((bits >>> at) & 1) === 1
    const [near, far] = [Math.floor(at / 3), size - 11 + (at % 3)]
    grid.fix(far, near, isDark)
    grid.fix(near, far, isDark)
  }
}

function alignmentPlaces(version: number, size: number): number[] {
  if (version === 1) return []
  const count = Math.floor(version / 7) + 2
  // Steps back evenly from the far edge, so an uneven gap falls right after 6: version 16 gives 6,
  // 26, 50, 74.
  const step = Math.floor((version * 8 + count * 3 + 5) / (count * 4 - 4)) * 2
  const others = Array.from({ length: count - 1 }, (_, at) => size - 7 - at * step)
  return [6, ...others.reverse()]
}

interface Rings {
  x: number
  y: number
  reach: number
  /** So far from the middle are the light ones. */
  light: readonly number[]
}

function drawRings(grid: Grid, { x, y, reach, light }: Rings): void {
  for (let dy = -reach; dy <= reach; dy++)
    for (let dx = -reach; dx <= reach; dx++)
      grid.fix(x + dx, y + dy, !light.includes(Math.max(Math.abs(dx), Math.abs(dy))))
}

/** Tells readers the correction and the mask, twice. */
function drawFormat(grid: Grid, mask: number): void {
  const { size } = grid
  const format = (2 << 3) | mask
  const bits = ((format << 10) | divided(format, 10, 0x537)) ^ 0x5412
  const bit = (at: number) => ((bits >>> at) & 1) === 1
  // One copy bends round the top left corner and steps over row and column 6; the other is split
  // between the two other corners.
  for (let at = 0; at < 15; at++) {
    if (at < 6) grid.fix(8, at, bit(at))
    else if (at < 8) grid.fix(8, at + 1, bit(at))
    else if (at === 8) grid.fix(7, 8, bit(at))
    else grid.fix(14 - at, 8, bit(at))
    if (at < 8) grid.fix(size - 1 - at, 8, bit(at))
    else grid.fix(8, size - 15 + at, bit(at))
  }
  grid.fix(8, size - 8, true)
}

/**
 * Division without carries. The value must be below 2 ** bits at the start; each step pushes the
 * top bit out, and the divisor cancels it.
 */
function divided(value: number, bits: number, divisor: number): number {
  let rest = value
  for (let step = 0; step < bits; step++) rest = (rest << 1) ^ ((rest >>> (bits - 1)) * divisor)
  return rest
}

/** Up and down in pairs of columns, from the right. */
function drawData(grid: Grid, data: readonly number[]): void {
  const { size } = grid
  let place = 0
  for (let column = size - 1; column >= 1; column -= 2) {
    // The sixth holds a pattern.
    const right = column <= 6 ? column - 1 : column
    // The size less one is a multiple of 4, so the first pair runs upwards. The pairs alternate
    // from there, also across the skipped column.
    const isUpwards = ((right + 1) & 2) === 0
    for (let row = 0; row < size; row++) {
      const y = isUpwards ? size - 1 - row : row
      for (const x of [right, right - 1]) {
        if (grid.isFixed(x, y)) continue
        // Highest bit first; modules left over after the last byte count as light.
        grid.set(x, y, (((data[place >>> 3] ?? 0) >>> (7 - (place & 7))) & 1) === 1)
        place++
      }
    }
  }
}

/** How hard a code is to read: long runs, blocks, what looks like a corner, too much of one colour. */
function penalty(modules: readonly (readonly boolean[])[]): number {
  const rows = modules.map((row) => row.map(Number).join(''))
  const columns = modules.map((_, x) => modules.map((row) => Number(row[x])).join(''))
  let sum = 0
  for (const line of [...rows, ...columns]) {
    for (const [run] of line.matchAll(/0{5,}|1{5,}/g)) sum += run.length - 2
    // The lookahead also finds matches that overlap: 000010111010000 holds both patterns and costs
    // 80.
    sum += 40 * [...line.matchAll(/(?=00001011101|10111010000)/g)].length
  }
  for (let y = 1; y < rows.length; y++)
    for (let x = 1; x < rows.length; x++) {
      const block = `${rows[y - 1]?.slice(x - 1, x + 1)}${rows[y]?.slice(x - 1, x + 1)}`
      if (block === '0000' || block === '1111') sum += 3
    }
  // Each full 5% away from an even half costs 10: 57% dark costs 10, 62% costs 20.
  const dark = rows.join('').replaceAll('0', '').length / rows.length ** 2
  return sum + 10 * Math.floor(Math.abs(dark - 0.5) * 20)
}
