/*
 * Draws the guide as a card with an ordered list of steps, coloured by the frame settings from
 * lwConfigs. The component keeps no state of its own: the guide comes in as data, and both
 * callbacks go on unchanged to each step, so whoever renders it decides what an ended countdown or
 * a tapped button leads to.
 */
import { hexToColor } from '@/common/ui/kit/hex-to-color'
import { ResourceImage } from '@/grocery/base/resources/resource-image'
import { useBloc } from '@/platform/state/use-bloc'
import type { ButtonDescription, LuckyWheelEntity } from '../lucky-wheel-entity'
import { lwConfigs } from '../lw-configs'
import { StepPlayingItem } from './step-playing-item'

interface PlayGuideProps {
  guide: LuckyWheelEntity['playGuide']
  onCountdownEnd: () => void
  onButtonTap: (button: ButtonDescription) => void
}

/** How to win turns. The title's picture lies over the upper edge of the card. */
export function PlayGuide({ guide: { title, steps }, ...actions }: PlayGuideProps) {
  const { frame } = useBloc(lwConfigs)
  // Without steps, neither the title's picture nor an empty card appears. The check has to stay
  // below useBloc, since React needs the same hooks on each render.
  if (steps.length === 0) return null
  return (
    <section className="relative px-16 pt-50">
      <h2 className="pointer-events-none absolute inset-x-16 top-16">
        <ResourceImage name="img_wheel_title_guid.png" alt="Hướng dẫn chơi" className="w-full" />
      </h2>
      <div
        className="rounded-[38px] border-6 px-16 pt-28"
        style={{
          background: hexToColor(frame.backgroundColor),
          borderColor: hexToColor(frame.borderColor),
        }}
      >
        <p className="px-16 text-center text-14 leading-18 text-body">{title}</p>
        <ol className="mt-8">
          {steps.map((step, index) => (
            // A step with another end counts down anew.
            <StepPlayingItem
              key={`${step.title} ${step.expiredTime}`}
              index={index}
              step={step}
              {...actions}
            />
          ))}
        </ol>
      </div>
    </section>
  )
}
