/*
 * Draws one step of the guide, where the step's data decides whether a countdown, a second text
 * and a button appear. A tap on the button goes up to the parent with the button's description,
 * while links in the texts are followed here. The countdown turns the seconds left into a fixed
 * end and tells the parent when that has come.
 */
import { useState } from 'react'
import { useCountdown } from '@/common/ui/countdown/use-countdown'
import { SmallButton } from '@/common/ui/kit/buttons'
import { HtmlView } from '@/common/ui/media/html-view'
import { goToUrl } from '@/grocery/base/links/go-to-url'
import { ResourceImage } from '@/grocery/base/resources/resource-image'
import { addZero } from '@/platform/format/time-texts'
import type { ButtonDescription, Step } from '../lucky-wheel-entity'

interface StepPlayingItemProps {
  /** From 0. */
  index: number
  step: Step
  onCountdownEnd: () => void
  onButtonTap: (button: ButtonDescription) => void
}

/** Something that the buyer does for a turn, with the button to do it. */
export function StepPlayingItem({ index, step, onCountdownEnd, onButtonTap }: StepPlayingItemProps) {
  const { title, description, expiredDate, expiredTime, buttonDescription: button } = step
  // Status 3 replaces the numbered picture, which counts from 1: index 2 shows
  // img_wheel_step_3.png. The button's look depends on status 1 alone.
  const isCompleted = button.status === 3
  return (
    <li className="flex items-start pb-16">
      <ResourceImage
        name={isCompleted ? 'img_wheel_step_completed.png' : `img_wheel_step_${index + 1}.png`}
        alt={isCompleted ? 'Đã hoàn thành' : `Bước ${index + 1}`}
        width={48}
        height={48}
        className="shrink-0"
      />
      <div className="mr-4 ml-8 min-w-0 flex-1">
        <div className="flex items-start justify-between gap-4">
          <h3 className="text-14 leading-18 font-bold text-body">{title}</h3>
          {expiredTime > 0 && <LuckyWheelTextCountdown seconds={expiredTime} onComplete={onCountdownEnd} />}
        </div>
        <HtmlView html={description} onLinkTap={follow} className="mt-4 leading-18 text-body" />
        {expiredDate !== '' && (
          <HtmlView html={expiredDate} onLinkTap={follow} className="mt-8 leading-18 text-body" />
        )}
      </div>
      {button.description !== '' && (
        <SmallButton
          style={button.status === 1 ? 'Primary' : 'Disable'}
          label={button.description}
          onTap={() => onButtonTap(button)}
          className="mt-10 min-w-79 shrink-0"
        />
      )}
    </li>
  )
}

const follow = (link: string) => void goToUrl(link)

interface CountdownProps {
  seconds: number
  onComplete: () => void
}

function LuckyWheelTextCountdown({ seconds, onComplete }: CountdownProps) {
  // Fixed once, on mount: 90 seconds become now plus 90,000 ms. Later renders don't push the end
  // back, but new seconds don't count either until the component is mounted anew, hence
  // expiredTime in the key that PlayGuide gives.
  const [deadline] = useState(() => Date.now() + seconds * 1000)
  // Back to seconds for the text: 3725 gives the parts 1, 2 and 5.
  const left = useCountdown(deadline, onComplete) / 1000
  if (left === 0) return null
  return (
    <time className="shrink-0 rounded-4 bg-[#fbcbcb] px-8 py-2 text-12 leading-14 font-bold text-brand tabular-nums">
      {countDownFormat(left)}
    </time>
  )
}

/** Hours are never wrapped into days. */
const countDownFormat = (seconds: number) =>
  [seconds / 3600, (seconds / 60) % 60, seconds % 60].map((part) => addZero(Math.floor(part))).join(':')
