import { PackPicture } from '../kit/pack-picture'

/** The egg with its cracks, from 0 to 3; one state fades into the next. */
export const EggPicture = ({ cracks }: { cracks: number }) => (
  <div role="img" aria-label={cracks === 0 ? 'Quả trứng' : 'Quả trứng đã nứt'} className="grid w-full">
    {stages.map((name, stage) => (
      <PackPicture
        key={name}
        name={name}
        className={`col-start-1 row-start-1 w-full transition-opacity duration-300 ease-in-out ${stage === cracks ? '' : 'opacity-0'}`}
        instead={stage === cracks && <DrawnEgg cracks={cracks} />}
      />
    ))}
  </div>
)

/**
 * The index is the number of cracks: `cracks` 2 shows "eb_egg_3.png".
 */
const stages = ['eb_egg_1.png', 'eb_egg_2.png', 'eb_egg_3.png', 'eb_egg_4.png']

/** For a pack without eggs. */
const DrawnEgg = ({ cracks }: { cracks: number }) => (
  <svg viewBox="0 0 375 375" className="col-start-1 row-start-1 w-full" aria-hidden="true">
    <path
      d="M187 55c60 0 100 85 100 150s-44 105-100 105S87 270 87 205 127 55 187 55z"
      fill="#ffe9b3"
      stroke="#e8a33d"
      strokeWidth="6"
    />
    <g fill="none" stroke="#8a5a1d" strokeWidth="6" strokeLinejoin="round">
      {cracks > 0 && <path d="M150 110l24 26-18 22 26 24" />}
      {cracks > 1 && <path d="M92 190l34 18 20-20 30 26 26-24 30 22 26-18 26 12" />}
      {cracks > 2 && <path d="M182 182l-14 40 30 24-20 44M230 120l-16 34 24 22" />}
    </g>
  </svg>
)
