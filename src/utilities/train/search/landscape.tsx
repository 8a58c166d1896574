import { useEffect, useRef } from 'react'

/** The land outside the window, which passes once a minute while trains are searched for. */
export function Landscape() {
  const picture = useRef<SVGSVGElement>(null)
  useEffect(() => {
    const ride = picture.current?.animate(
      { transform: ['translateX(0)', 'translateX(-75%)'] },
      { duration: 60_000, iterations: Infinity },
    )
    return () => ride?.cancel()
  }, [])
  return (
    <div
      className="absolute inset-0 overflow-hidden bg-linear-to-b from-[#d8efff] to-[#fdf6e6]"
      aria-hidden="true"
    >
      <svg
        aria-hidden="true"
        ref={picture}
        viewBox="0 0 1600 700"
        preserveAspectRatio="none"
        className="absolute inset-y-0 left-0 h-full w-[400%] will-change-transform"
      >
        <g fill="#fff">
          {[90, 470, 830, 1220, 1500].map((x, place) => (
            <path
              key={x}
              d="M0 24c0-12 12-18 20-13 5-15 32-15 36 1 12-5 24 2 24 12z"
              transform={`translate(${x} ${210 + (place % 3) * 34})`}
            />
          ))}
        </g>
        <path
          fill="#b9dcc8"
          d="M0 700V430c70-90 130-100 210-20 60-120 170-150 260 10 90-60 150-70 230 0 80-130 190-140 280 0 70-50 120-60 190-10 70-110 160-130 240 0 60-40 120-50 190 0v290z"
        />
        <path
          fill="#8cc6a4"
          d="M0 700V520c120-60 220-50 330 0 130-60 260-60 390 10 120-70 240-60 350-10 130-60 250-60 340 0 70-30 130-30 190 0v180z"
        />
        <path fill="#66ae84" d="M0 590c260-40 520-30 800 0 280 30 540 20 800 0v110H0z" />
        {Array.from({ length: 22 }, (_, place) => (
          <g
            // biome-ignore lint/suspicious/noArrayIndexKey: the trees never move
            key={place}
            transform={`translate(${30 + place * 74} ${560 + ((place * 37) % 26)})`}
          >
            <path fill="#8a6b4f" d="M7 20h4v24H7z" />
            <path fill={place % 3 === 0 ? '#3f8f65' : '#4c9d73'} d="M9-12 20 24H-2z" />
          </g>
        ))}
        <path fill="#9c8a78" d="M0 640h1600v10H0zM0 662h1600v6H0z" />
      </svg>
    </div>
  )
}
