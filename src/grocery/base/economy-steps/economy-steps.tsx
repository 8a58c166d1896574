/*
 * Draws the steps in a row, with a line before each but the first. The steps' own `isActive`
 * decides the colours and which one is announced as current; `number` is the key and so must
 * differ between steps.
 */
import { Fragment } from 'react'
import type { EconomyStep } from './economy-step'

/** How far the buyer has come with a saving package. */
export const EconomySteps = ({ steps }: { steps: readonly EconomyStep[] }) => (
  <ol className="flex h-28 shrink-0 items-center justify-center border-b border-line px-16 text-12 font-bold">
    {steps.map(({ number, text, isActive }, index) => {
      // Colours the step and the line that leads to it. With steps 1 and 2 active and 3 not, the
      // line to 2 is strong and the line to 3 pale, and `aria-current` falls on 2, whose follower
      // is inactive.
      const color = isActive ? 'text-brand' : 'text-[#fbcbcb]'
      return (
        <Fragment key={number}>
          {index > 0 && (
            <li
              aria-hidden="true"
              className={`mx-8 h-2 w-16 shrink bg-current max-[340px]:mx-4 max-[340px]:w-8 ${color}`}
            />
          )}
          <li
            aria-current={isActive && !steps[index + 1]?.isActive ? 'step' : undefined}
            className={`flex min-w-0 items-center gap-4 ${color}`}
          >
            <span className="flex size-16 shrink-0 items-center justify-center rounded-full bg-current">
              <span className="text-10 text-white">{number}</span>
            </span>
            <span className="truncate">{text}</span>
          </li>
        </Fragment>
      )
    })}
  </ol>
)
