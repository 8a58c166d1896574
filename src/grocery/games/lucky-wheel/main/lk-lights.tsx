import { useEffect, useState } from 'react'

/** The lights around the wheel. While it turns, every other one is lit; then they stay as they are. */
export function LKLights({ isBlinking }: { isBlinking: boolean }) {
  const [lit, setLit] = useState<'all' | 'odd' | 'even'>('all')
  useEffect(() => {
    if (!isBlinking) return
    const timer = setInterval(() => setLit((last) => (last === 'odd' ? 'even' : 'odd')), 600)
    return () => clearInterval(timer)
  }, [isBlinking])

  return (
    <div aria-hidden="true" className="pointer-events-none absolute inset-0">
      {lights.map(({ place, isEven }) => (
        <span
          key={`${place.left} ${place.top}`}
          className={light}
          style={{ ...place, backgroundImage: unlitGround }}
        >
          <span
            className={`absolute inset-0 rounded-full will-change-[opacity] ${lit === 'all' || (lit === 'even') === isEven ? '' : 'opacity-0'}`}
            style={{ backgroundImage: litGround }}
          />
        </span>
      ))}
    </div>
  )
}

const light = 'absolute size-20 -translate-1/2 rounded-full'
const litGround = 'radial-gradient(closest-side, #fff594, #ffe074, #ef8b0128)'
const unlitGround = 'radial-gradient(closest-side, #fff594, #fff59428, #ef8b0114)'

/** On a ring 6 px inside the edge, clockwise from the right. */
const lights = Array.from({ length: 16 }, (_, index) => {
  const angle = (index * Math.PI) / 8
  const along = (share: number) => `calc(50% + (50% - 6px) * ${share.toFixed(4)})`
  return { place: { left: along(Math.cos(angle)), top: along(Math.sin(angle)) }, isEven: index % 2 === 0 }
})
