/*
 * Draws the game's two-line title with an outline, popping in near the top of its positioned
 * parent; touches pass through to whatever lies beneath it.
 */
import { letterOutline } from '@/common/ui/kit/letter-outline'
import { PopIn } from '@/common/ui/motion/appear'
import { letters } from './letters'

export const GameTitle = () => (
  <div className="pointer-events-none absolute inset-x-0 top-[11%] text-center">
    <PopIn>
      <h1
        className={`text-[48px] leading-48 text-[#ffe45c] ${letters.title}`}
        style={letterOutline(4, '#a11a10')}
      >
        Quả trứng <br />
        may mắn
      </h1>
    </PopIn>
  </div>
)
