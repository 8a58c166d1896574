import { useEffect, useEffectEvent, useState } from 'react'
import { HtmlView } from '@/common/ui/media/html-view'
import { ZVResourceImage } from '@/common/ui/media/zv-resource-image'
import { Confetti } from '@/common/ui/motion/confetti'
import { after } from '@/platform/time/timer'
import { Shaking } from '../shaking'
import { GameCard, Prize } from './game-card'
import type { RFGamePopup } from './play-popup'

interface RFGameGiftAnimationProps {
  card: RFGamePopup
  /** The buyer has had time to look at it. */
  onSeen: () => void
}

/** The gift grows, and what was in it appears, with confetti. */
export function RFGameGiftAnimation({ card, onSeen }: RFGameGiftAnimationProps) {
  const [isShown, setIsShown] = useState(false)
  const [isPlaying, setIsPlaying] = useState(false)
  const seen = useEffectEvent(onSeen)
  // A picture that never comes mustn't keep the buyer here.
  useEffect(() => after(isShown ? 3000 : 8000, () => seen()), [isShown])
  useEffect(() => after(growing + appearing, () => setIsPlaying(true)), [])

  return (
    <div className="relative flex h-[60dvh] items-center justify-center">
      <div
        className="absolute"
        style={{ animation: `referral-game-growing ${growing}ms cubic-bezier(0.4, 0, 0.2, 1)` }}
      >
        <Shaking>
          <ZVResourceImage image="img_referral_game_gift_box" width={200} height={200} />
        </Shaking>
      </div>
      <div
        className="relative w-full"
        style={{ animation: `referral-game-appearing ${appearing}ms ease-out ${growing}ms backwards` }}
      >
        <GameCard
          background={card.background}
          onShown={() => setIsShown(true)}
          className="mx-16 aspect-343/371 text-[#3aaa35]"
        >
          <HtmlView html={card.title} className="text-16 leading-22 font-bold" />
          <Prize value={card.value} unit={card.currency} className="text-[70px]" />
          <HtmlView html={card.description} className="mt-32 leading-18" />
        </GameCard>
      </div>
      <Confetti isPlaying={isPlaying} count={20} height={0.4} />
    </div>
  )
}

/** Milliseconds. */
const growing = 1050
const appearing = 300
