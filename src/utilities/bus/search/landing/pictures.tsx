/*
 * Draws the parts of the landing scene as inline SVG. Each picture goes through `Drawing`, which
 * fills the width of its parent and takes its height from the proportions of the box, so the scene
 * sizes a picture by width alone. Nothing is clipped at the edge of a box, which some pictures
 * rely on, and all are hidden from screen readers.
 */
import type { ReactNode } from 'react'

/* What the scene is made of; each picture is as wide as its place. */

const Drawing = ({ box, children }: { box: string; children: ReactNode }) => (
  <svg viewBox={box} className="block w-full overflow-visible" aria-hidden="true">
    {children}
  </svg>
)

/**
 * Later shapes cover earlier ones: the darker row stands in front of the paler one, and both reach
 * down to the bottom of the box at 330.
 */
export const Skyline = () => (
  <Drawing box="0 0 375 330">
    <path
      d="M0 330V150h34v-30h40v52h22V92h14V76h12v16h18v88h26v-48h44v34h20V108h38v62h18v-28h32v56h16v-70h41v202z"
      fill="#cfe3f1"
    />
    <path d="M0 330V210h52v-26h40v40h36v-54h34v66h50v-36h46v30h38v-46h40v56h39v90z" fill="#bcd6e8" />
    <g fill="#fff">
      <path d="M36 62a12 12 0 0 1 4-23 16 16 0 0 1 30-3 13 13 0 0 1 9 26z" />
      <path d="M286 44a9 9 0 0 1 3-18 13 13 0 0 1 24-2 10 10 0 0 1 7 20z" />
    </g>
  </Drawing>
)

/**
 * One path, 80 high, is repeated at each x, with every second tree 12 lower, so the feet stand at
 * 80 or 92. The outer trees spread 25 to each side, from -7 to 339, and show beyond the box of 330
 * only because `Drawing` does not clip.
 */
export const Trees = () => (
  <Drawing box="0 0 330 110">
    <g fill="#7cc48d">
      {[18, 62, 106, 232, 276, 314].map((x, place) => (
        <path key={x} d={`M${x} ${place % 2 ? 12 : 0}l20 46h-9l14 34h-50l14-34h-9z`} />
      ))}
    </g>
    <path d="M0 92h330v18H0z" fill="#a9d9b4" />
  </Drawing>
)

/** Waits at its stop; it looks to the right. */
export const Van = () => (
  <Drawing box="0 0 165 84">
    <path
      d="M6 14A8 8 0 0 1 14 6h104a16 16 0 0 1 14 9l18 30 8 4a6 6 0 0 1 3 5v14a6 6 0 0 1-6 6H12a6 6 0 0 1-6-6z"
      fill="#3f81fe"
    />
    <path
      d="M16 16h26v24H16zM48 16h26v24H48zM80 16h26v24H80zM112 16h7a6 6 0 0 1 5 3l12 21h-24z"
      fill="#dcebff"
    />
    <path d="M6 50h146" stroke="#fff" strokeWidth="4" />
    <Wheels at={[38, 126]} y={72} />
  </Drawing>
)

/**
 * Looks to the right like the van, but the scene does not mirror it. The wheels come last so that
 * they lie over the lower edge of the body, on which they are centred at 102.
 */
export const Coach = () => (
  <Drawing box="0 0 262 118">
    <path
      d="M8 18A12 12 0 0 1 20 6h206a16 16 0 0 1 15 11l13 42a16 16 0 0 1 1 5v30a8 8 0 0 1-8 8H16a8 8 0 0 1-8-8z"
      fill="#ff4651"
    />
    <path
      d="M20 20h36v32H20zM62 20h36v32H62zM104 20h36v32h-36zM146 20h36v32h-36zM192 20h32a5 5 0 0 1 5 4l9 32h-46z"
      fill="#ffe9ea"
    />
    <path d="M8 68h246" stroke="#fff" strokeWidth="6" />
    <path d="M246 76h9v10h-9z" fill="#ffd76a" />
    <Wheels at={[58, 206]} y={102} />
  </Drawing>
)

/**
 * With half of its stroke a wheel reaches 13 from its centre. The van's, at 72, end at 85, one
 * beyond its box of 84. The x values serve as keys and must differ within a vehicle.
 */
const Wheels = ({ at, y }: { at: readonly number[]; y: number }) => (
  <g fill="#cfd2d4" stroke="#3f4b53" strokeWidth="6">
    {at.map((x) => (
      <circle key={x} cx={x} cy={y} r="10" />
    ))}
  </g>
)

/**
 * As wide a box as the coach has, so that at equal width the two line up.
 */
export const Shadow = () => (
  <Drawing box="0 0 262 14">
    <ellipse cx="131" cy="7" rx="124" ry="6" fill="#000" opacity="0.15" />
  </Drawing>
)

/**
 * Lit or not, the shapes are the same and only colours differ. The scene lays the lit phone over
 * the unlit one and fades it in, which works without a jump only while both match.
 */
export const Phone = ({ isLit = false }: { isLit?: boolean }) => (
  <Drawing box="0 0 165 320">
    <rect x="3" y="3" width="159" height="314" rx="22" fill="#27343e" />
    <rect x="11" y="13" width="143" height="294" rx="14" fill={isLit ? '#fff' : '#eef1f3'} />
    <rect x="57" y="13" width="51" height="9" rx="4" fill="#27343e" />
    <rect x="24" y="40" width="117" height="34" rx="6" fill={isLit ? '#ffd3d6' : '#dfe3e6'} />
    <rect x="24" y="86" width="117" height="34" rx="6" fill={isLit ? '#ffe9ea' : '#dfe3e6'} />
    <rect x="34" y="138" width="97" height="38" rx="19" fill={isLit ? '#ff4651' : '#b7bbbf'} />
    <path d="M58 157h49" stroke="#fff" strokeWidth="6" strokeLinecap="round" />
  </Drawing>
)

/**
 * The scene draws the tapping ring in a box of the same 35 by 35, centred on 14, 14, which lies
 * within the raised finger. Moving the finger means moving that centre too.
 */
export const Hand = () => (
  <Drawing box="0 0 35 35">
    <path
      d="M13 31l-7-9a2.6 2.6 0 0 1 4-3.300l2 2V8.500a2.5 2.5 0 0 1 5 0V16l9 1.800a4 4 0 0 1 3.2 4.500L28 31z"
      fill="#ffd9b8"
      stroke="#3f4b53"
      strokeWidth="1.5"
      strokeLinejoin="round"
    />
  </Drawing>
)

/**
 * The tail points down to the left. The words are hidden from screen readers with the rest of the
 * drawing; the scene's own label says the same.
 */
export const Balloon = () => (
  <Drawing box="0 0 131 74">
    <path
      d="M14 4h103a10 10 0 0 1 10 10v34a10 10 0 0 1-10 10H58L44 71l1-13H14A10 10 0 0 1 4 48V14A10 10 0 0 1 14 4z"
      fill="#ffd76a"
    />
    <text x="65" y="37" textAnchor="middle" fontSize="18" fontWeight="bold" fill="#bf1c1b">
      Sắp ra mắt
    </text>
  </Drawing>
)
