import { useEffect, useRef } from 'react'
import { hexToColor } from '@/common/ui/kit/hex-to-color'
import { HtmlView } from '@/common/ui/media/html-view'
import { ZVResourceImage } from '@/common/ui/media/zv-resource-image'
import { GroceryPicture } from '@/grocery/base/ui/grocery-picture'
import { after } from '@/platform/time/timer'
import type { RFGameMission } from './landing-page-data'

/** The missions in their order. Where some are done, it scrolls to the next one when it is first shown. */
export function RFGameMissionList({ missions }: { missions: readonly RFGameMission[] }) {
  const list = useRef<HTMLUListElement>(null)
  const next = missions[0]?.isCompleted ? missions.findIndex(({ isCompleted }) => !isCompleted) : -1
  // biome-ignore lint/correctness/useExhaustiveDependencies: only when it is first shown
  useEffect(
    () =>
      after(100, () => {
        const card = list.current?.children[next]
        if (card instanceof HTMLElement) list.current?.scrollTo({ left: card.offsetLeft, behavior: 'smooth' })
      }),
    [],
  )
  return (
    <ul
      ref={list}
      className="relative mt-16 flex gap-8 overflow-x-auto overscroll-x-contain px-24 [scrollbar-width:none] [&::-webkit-scrollbar]:hidden"
    >
      {missions.map((mission, place) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: missions are known by their place
        <RFGameMissionItem key={place} mission={mission} />
      ))}
    </ul>
  )
}

const RFGameMissionItem = ({ mission }: { mission: RFGameMission }) => (
  <li className="relative w-[calc(100vw*2/3)] shrink-0 px-12 pt-16 pb-12">
    <div aria-hidden="true" className="absolute inset-0 overflow-hidden rounded-8 bg-white">
      <GroceryPicture url={mission.backgroundImage} fit="fill" placeholder={null} className="size-full" />
    </div>
    <div className="relative">
      <div className="flex text-32 leading-38 font-bold text-warning">
        <HtmlView html={mission.label} />
        <HtmlView html={mission.currency} />
      </div>
      <HtmlView html={mission.description} className="mt-4 mb-12" />
      <Progress {...mission} />
    </div>
  </li>
)

function Progress({ progress, isCompleted }: RFGameMission) {
  const { label, percent, indicator, progressBackground, backgroundColor } = progress
  const color = hexToColor(progressBackground, 'var(--color-warning)')
  const done = `${Math.min(Math.max(percent, 0), 1) * 100}%`
  return (
    <div className="flex items-center gap-8">
      <div
        className="relative h-8 flex-1 rounded-6"
        style={{ background: hexToColor(backgroundColor, 'var(--color-line)') }}
      >
        <div className="h-full rounded-6" style={{ width: done, background: color }} />
        {indicator && (
          <div
            className="absolute top-1/2 -translate-1/2"
            style={{ left: `clamp(8px, ${isCompleted ? '100%' : done}, 100% - 8px)` }}
          >
            <GroceryPicture
              url={indicator}
              width={16}
              height={16}
              placeholder={
                <ZVResourceImage image="icon16_progress_indicator" width={16} height={16} iconColor={color} />
              }
            />
          </div>
        )}
      </div>
      <HtmlView html={label} />
    </div>
  )
}
