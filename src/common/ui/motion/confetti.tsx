import { useEffect, useRef } from 'react'
import { wantsLessMotion } from '@/platform/device/less-motion'

interface ConfettiProps {
  /** While it is, new pieces burst out; those in the air fall to the end. */
  isPlaying: boolean
  /** Pieces in each burst. */
  count: number
  /** Where they burst out, in parts of the height; always in the middle of the width. */
  height: number
}

/** Coloured paper over a popup that can be used as before. Its place is the layer around it. */
export function Confetti({ isPlaying, count, height }: ConfettiProps) {
  const canvas = useRef<HTMLCanvasElement>(null)
  const pieces = useRef<Piece[]>([])

  useEffect(() => {
    const drawing = canvas.current?.getContext('2d')
    if (!drawing || wantsLessMotion()) return
    const { canvas: layer } = drawing
    layer.width = layer.clientWidth
    layer.height = layer.clientHeight
    const burst = () => {
      for (let piece = 0; piece < count; piece++)
        pieces.current.push(newPiece(layer.width / 2, layer.height * height))
    }
    if (isPlaying) burst()

    let last = performance.now()
    let frame = requestAnimationFrame(function draw(now) {
      // The forces are those of one step, whatever rate the screen has; a pause is no leap.
      const steps = Math.min((now - last) / step, 4)
      last = now
      if (isPlaying && Math.random() < 0.02 * steps) burst()
      pieces.current = pieces.current.filter(({ y }) => y < layer.height + 30)
      drawing.clearRect(0, 0, layer.width, layer.height)
      for (const piece of pieces.current) {
        move(piece, steps)
        paint(drawing, piece)
      }
      if (isPlaying || pieces.current.length > 0) frame = requestAnimationFrame(draw)
    })
    return () => cancelAnimationFrame(frame)
  }, [isPlaying, count, height])

  return <canvas ref={canvas} className="pointer-events-none absolute inset-0 size-full" />
}

/** Milliseconds. */
const step = 1000 / 60
const gravity = 0.3
const drag = 0.05

const colors = ['#ee2624', '#ffb700', '#55ba78', '#0f62fe', '#f472b6', '#fff3c4']

interface Piece {
  x: number
  y: number
  speedX: number
  speedY: number
  width: number
  height: number
  color: string
  angle: number
  spin: number
}

function newPiece(x: number, y: number): Piece {
  const direction = Math.random() * 2 * Math.PI
  const force = 5 + Math.random() * 15
  const size = Math.random()
  return {
    x,
    y,
    speedX: Math.cos(direction) * force,
    speedY: Math.sin(direction) * force,
    width: 12 + size * 12,
    height: 4 + size * 6,
    color: colors[Math.floor(Math.random() * colors.length)] ?? '',
    angle: direction,
    spin: (Math.random() - 0.5) * 0.3,
  }
}

function move(piece: Piece, steps: number): void {
  const kept = (1 - drag) ** steps
  piece.speedX *= kept
  piece.speedY = piece.speedY * kept + gravity * steps
  piece.x += piece.speedX * steps
  piece.y += piece.speedY * steps
  piece.angle += piece.spin * steps
}

/** Seen from the side now and then, as paper that turns. */
function paint(drawing: CanvasRenderingContext2D, { x, y, angle, width, height, color }: Piece): void {
  drawing.save()
  drawing.translate(x, y)
  drawing.rotate(angle)
  drawing.scale(1, Math.cos(angle * 3))
  drawing.fillStyle = color
  drawing.fillRect(-width / 2, -height / 2, width, height)
  drawing.restore()
}
