import { ZVResourceImage } from '@/common/ui/media/zv-resource-image'
import '../lucky-wheel.css'

/** What others have won, passing by. A single one would be no crowd. */
export const WinnersTicker = ({ winners }: { winners: readonly string[] }) => (
  <div className="relative mx-auto mt-8 h-24 w-300">
    <div className="h-full overflow-hidden rounded-full motion-reduce:overflow-x-auto bg-ink/50 pl-34">
      {winners.length > 1 && (
        <p
          className="w-max animate-[lucky-wheel-winners_linear_infinite] motion-reduce:animate-none text-12 leading-24 whitespace-nowrap text-white"
          style={{ animationDuration: `${winners.length * 3 + 5}s` }}
        >
          {winners.map((winner) => (
            <span key={winner} className="mr-16">
              {winner}
            </span>
          ))}
        </p>
      )}
    </div>
    <ZVResourceImage image="icon32_notify" width={26} height={32} className="absolute -top-4 left-4" />
  </div>
)
