import './wheel-kit.css'
import { useState } from 'react'
import type { WheelKind } from '../base/wheel-kind'
import { WheelPicture } from './wheel-picture'

interface WinnersLineProps {
  wheel: WheelKind
  winners: readonly { fullName: string; rewardName: string }[]
  /** All have passed by: the time to ask for new ones. They pass again once that has ended. */
  onPassed: () => unknown
}

/** Who has won what lately, passing by below a wheel. */
export function WinnersLine({ wheel, winners, onPassed }: WinnersLineProps) {
  const [pass, setPass] = useState(0)
  if (winners.length === 0) return null
  const isSale = wheel === 'sale'
  return (
    <div
      className={`flex w-full items-center text-white ${
        isSale
          ? 'h-36 rounded-18 bg-linear-to-r from-[#e18c11] to-[#e18c1100] text-16'
          : 'h-30 bg-[linear-gradient(90deg,#e18c1100_10%,#fa900f_45%,#fa900f_55%,#e18c1100_90%)] text-14'
      }`}
    >
      <WheelPicture
        wheel={wheel}
        name="graphic_elements/speaker_icon.png"
        fit={isSale ? 'contain' : 'cover'}
        className={`size-36 shrink-0 ${isSale ? 'mx-12' : 'mx-10'}`}
      />
      <div className="@container min-w-0 grow overflow-hidden motion-reduce:overflow-x-auto">
        <p
          // New winners pass from the beginning.
          key={`${pass} ${winners.map(({ fullName }) => fullName).join()}`}
          className="w-max animate-[wheel-winners_linear_forwards] whitespace-pre pl-[100cqw] motion-reduce:animate-none motion-reduce:pl-0"
          style={{ animationDuration: `${(winners.length + 1) * 3}s` }}
          onAnimationEnd={async () => {
            await onPassed()
            setPass((passes) => passes + 1)
          }}
        >
          {winners.map(({ fullName, rewardName }, place) => (
            // biome-ignore lint/suspicious/noArrayIndexKey: one may win the same twice
            <span key={place}>
              <b className={isSale ? 'font-bold' : 'font-extrabold uppercase'}>{fullName}</b>
              {` trúng ${rewardName}   `}
            </span>
          ))}
        </p>
      </div>
    </div>
  )
}
