/*
 * Paints an invented town on a canvas, white streets first and coloured blocks over them. The
 * plane is cut into a tilted grid of equal squares, and each square near the camera is split again
 * and again into blocks. All choices are hashed from the square's column and row, so a place looks
 * the same at every redraw with nothing stored. The buyer's dot comes last, outside the tilt.
 */
import type { FlatPoint } from '@/address/base/map-point'
import type { MapCamera } from './plain-map'

/** Draws the part of the world that a camera sees, and the buyer's place. */
export function drawPlainMap(canvas: HTMLCanvasElement, { middle, size }: MapCamera, me?: FlatPoint): void {
  const context = canvas.getContext('2d')
  const { clientWidth: width, clientHeight: height } = canvas
  if (!context || width === 0) return
  const density = Math.min(devicePixelRatio, 2)
  // Assigning a canvas size clears the canvas and resets its context even when the value is the
  // same, hence the comparison.
  if (canvas.width !== Math.round(width * density)) canvas.width = Math.round(width * density)
  if (canvas.height !== Math.round(height * density)) canvas.height = Math.round(height * density)

  // Puts the origin in the middle of the canvas and makes one unit a CSS pixel.
  context.setTransform(density, 0, 0, density, (width / 2) * density, (height / 2) * density)
  context.fillStyle = colors.street
  context.fillRect(-width / 2, -height / 2, width, height)

  context.save()
  context.rotate(tilt)
  // Half the diagonal, so the corners are covered at any tilt: 300 by 400 gives 250.
  const reach = Math.hypot(width, height) / 2
  // The context is rotated by the tilt, so the camera's middle is turned the other way to find its
  // place in the grid.
  const turned = turn(middle)
  const town = 2 ** -14
  const place = (value: number, from: number) => (value - from) * size
  const first = { x: Math.floor(turned.x / town), y: Math.floor(turned.y / town) }
  // At size 2 ** 24 a square is 1024 pixels wide; a reach of 250 then gives 1, so 3 by 3 squares
  // are visited.
  const around = Math.ceil(reach / (town * size))
  for (let column = first.x - around; column <= first.x + around; column++) {
    for (let row = first.y - around; row <= first.y + around; row++) {
      const street = (size * town) / 110
      const side = size * town - street
      const block = {
        x: place(column * town, turned.x),
        y: place(row * town, turned.y),
        width: side,
        height: side,
      }
      drawBlock(context, block, { seed: mix(column, row), depth: 0, reach, street })
    }
  }
  context.restore()

  if (me) drawMe(context, (me.x - middle.x) * size, (me.y - middle.y) * size)
}

const colors = {
  street: '#ffffff',
  ground: ['#f1f0ec', '#eeede9', '#f3f2ee'],
  park: '#d7ecd2',
  water: '#c9e4f4',
}

// Straight up and down would look like a table.
const tilt = -0.22

const turn = ({ x, y }: FlatPoint): FlatPoint => ({
  x: x * Math.cos(tilt) + y * Math.sin(tilt),
  y: y * Math.cos(tilt) - x * Math.sin(tilt),
})

interface Block {
  x: number
  y: number
  width: number
  height: number
}

interface Plan {
  seed: number
  depth: number
  /** How far one sees from the middle. */
  reach: number
  /** The width of the streets around a block of this depth. */
  street: number
}

/** Divides a part of the town by streets until its blocks are small enough; the same seed gives the same town. */
function drawBlock(context: CanvasRenderingContext2D, block: Block, { seed, depth, reach, street }: Plan) {
  const { x, y, width, height } = block
  // Leaving here also spares all the smaller blocks inside.
  if (x > reach || y > reach || x + width < -reach || y + height < -reach) return
  const chance = mix(seed, 7) / 2 ** 32
  const isOpen = depth > 4 && chance < 0.035
  if (isOpen || Math.max(width, height) < 74) {
    const [first = ''] = colors.ground
    const ground = colors.ground[seed % colors.ground.length] ?? first
    context.fillStyle = !isOpen ? ground : chance < 0.009 ? colors.water : colors.park
    context.beginPath()
    const radius = isOpen ? Math.min(width, height) / 5 : 3
    context.roundRect(x, y, width, height, radius)
    context.fill()
    return
  }
  const isWide = width > height
  const part = 0.36 + 0.28 * (mix(seed, 3) / 2 ** 32)
  const next = { depth: depth + 1, reach, street: Math.max(street * 0.82, 1.5) }
  const along = (isWide ? width : height) * part
  const rest = (isWide ? width : height) - along
  // Half the street is taken from each side of the cut. Width 200, part 0.4 and street 10 give
  // blocks of 75 and 115 with 10 between them.
  const near = along - street / 2
  const far = rest - street / 2
  const one = isWide ? { ...block, width: near } : { ...block, height: near }
  const other = isWide
    ? { ...block, x: x + along + street / 2, width: far }
    : { ...block, y: y + along + street / 2, height: far }
  // Different second numbers keep the two halves, the place of the cut and the chance of open
  // ground independent.
  drawBlock(context, one, { ...next, seed: mix(seed, 1) })
  drawBlock(context, other, { ...next, seed: mix(seed, 2) })
}

function drawMe(context: CanvasRenderingContext2D, x: number, y: number): void {
  const disc = (radius: number, color: string) => {
    context.fillStyle = color
    context.beginPath()
    context.arc(x, y, radius, 0, 2 * Math.PI)
    context.fill()
  }
  disc(26, 'rgb(15 98 254 / 14%)')
  disc(9, 'white')
  disc(6.5, '#0f62fe')
}

/** Scatters two whole numbers over 32 bits. */
function mix(one: number, other: number): number {
  let bits = Math.imul(one ^ 0x9e3779b9, 0x85ebca6b) ^ Math.imul(other + 0x165667b1, 0xc2b2ae35)
  bits = Math.imul(bits ^ (bits >>> 15), 0x2c1b3c6d)
  bits = Math.imul(bits ^ (bits >>> 12), 0x297a2d39)
  // The shift by 0 makes the result unsigned; callers divide it by 2 ** 32 or use its remainder as
  // an index, where a negative number would fail.
  return (bits ^ (bits >>> 15)) >>> 0
}
