import { PopIn } from '@/common/ui/motion/appear'
import { letters } from './letters'

export const GameTitle = () => (
  <div className="pointer-events-none absolute inset-x-0 top-[11%] text-center">
    <PopIn>
      <h1
        className={`text-[48px] leading-48 text-[#ffe45c] [-webkit-text-stroke:8px_#a11a10] [paint-order:stroke_fill] ${letters.title}`}
      >
        Quả trứng <br />
        may mắn
      </h1>
    </PopIn>
  </div>
)
