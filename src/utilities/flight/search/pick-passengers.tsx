/*
 * Opens a bottom sheet where the numbers of adults, children and babies are stepped up and down,
 * and completes with the count when the buyer confirms. The sheet keeps its own copy of the count,
 * so the caller's stays as it was until then. Steps go through withStep, which also decides which
 * stepper buttons still have room.
 */
import { useState } from 'react'
import { Stepper } from '@/common/ui/input/stepper'
import { AnimatedSize } from '@/common/ui/kit/animated-size'
import { WideButton } from '@/common/ui/kit/buttons'
import { showTopupActionSheet } from '@/common/ui/popup/action-sheets'
import { useClose } from '@/platform/navigation/use-route'
import { BaseTopupBottomSheet } from '../../base/pickers/base-topup-bottom-sheet'
import type { PassengerCount } from '../flight-search'
import { withStep } from './passenger-steps'

/** Lets the buyer tell how many fly; completes with nothing when they turn back. */
export const pickPassengers = (count: PassengerCount) =>
  showTopupActionSheet<PassengerCount>(<PassengersSheet first={count} />)

/**
 * The given count is only the starting value: the state takes it on the first render and later
 * values of the prop are not read.
 */
function PassengersSheet({ first }: { first: PassengerCount }) {
  const close = useClose<PassengerCount>()
  const [count, setCount] = useState(first)
  const [showsRules, setShowsRules] = useState(false)
  return (
    <BaseTopupBottomSheet
      title="Số lượng hành khách"
      titleFontSize={16}
      rightButton={<RulesSign />}
      onRightButtonTap={() => setShowsRules(!showsRules)}
    >
      <div className="px-12 pt-10 pb-[calc(12px+env(safe-area-inset-bottom))] text-14">
        <AnimatedSize>
          {showsRules && (
            <div className="px-34 text-utility-muted">
              Lưu ý
              <ul className="list-disc pl-16">
                <li>Số em bé chỉ được phép bằng số người lớn</li>
                <li>1 người lớn được đặt cùng tối đa 4 trẻ em</li>
              </ul>
            </div>
          )}
        </AnimatedSize>
        <ul>
          {types.map(({ type, name, ages }) => {
            // Tries a step without keeping it. Downwards, a refused step returns the very same
            // object, so identity tells that the minus must stop. Upwards the numbers are compared
            // instead: from 1 adult and 4 children, one more child is cut from 5 back to 4, which
            // can come back as a new object with nothing gained. One adult less may also lower the
            // other two rows, since the whole count is replaced.
            const after = (step: 1 | -1) => withStep(count, type, step)
            return (
              <li key={type} aria-label={name} className="flex items-center px-20 py-15 text-utility-ink">
                <Figure height={heights[type]} />
                <p className="grow">
                  {name}
                  <span className="mt-4 block text-12 text-utility-muted">{ages}</span>
                </p>
                <Stepper
                  value={count[type]}
                  min={after(-1) === count ? count[type] : 0}
                  max={after(1)[type] === count[type] ? count[type] : Infinity}
                  onStep={(isMore) => setCount(after(isMore ? 1 : -1))}
                  testIds={{ minus: 'subPassengerBtn', plus: 'plusPassengerBtn' }}
                />
              </li>
            )
          })}
        </ul>
        <div className="p-12">
          <WideButton label="Xác nhận" onTap={() => close(count)} />
        </div>
      </div>
    </BaseTopupBottomSheet>
  )
}

/**
 * The rows appear in this order. The const assertion keeps the type names literal, so they can
 * index a PassengerCount and be passed to withStep.
 */
const types = [
  { type: 'adult', name: 'Người lớn', ages: 'Trên 12 tuổi' },
  { type: 'child', name: 'Trẻ em', ages: 'Từ 2-11 tuổi' },
  { type: 'infant', name: 'Em bé', ages: 'Dưới 2 tuổi' },
] as const

/**
 * A Record over the keys of PassengerCount makes the compiler ask for a height when another kind
 * of passenger is added.
 */
const heights: Readonly<Record<keyof PassengerCount, number>> = { adult: 44, child: 34, infant: 24 }

/**
 * One drawing serves all three, scaled by its height. The box around it has a fixed size and
 * aligns to the bottom, so the figures stand on one line and the names beside them start at the
 * same place.
 */
const Figure = ({ height }: { height: number }) => (
  <span className="mr-26 flex h-50 w-26 items-end justify-center text-utility-muted">
    <svg viewBox="0 0 20 44" height={height} fill="currentColor" aria-hidden="true">
      <circle cx="10" cy="6" r="5" />
      <path d="M5 13h10a3 3 0 0 1 3 3v12h-3.500v15h-4V30h-1v13h-4V28H2V16a3 3 0 0 1 3-3z" />
    </svg>
  </span>
)

/**
 * The title inside the drawing is its accessible name, as the sign has no text beside it.
 */
const RulesSign = () => (
  <span className="flex p-8 text-utility-muted">
    <svg viewBox="0 0 24 24" className="size-24" fill="none" stroke="currentColor" strokeWidth="2" role="img">
      <title>Lưu ý</title>
      <circle cx="12" cy="12" r="10" />
      <path d="M12 11v6M12 7v.5" strokeLinecap="round" />
    </svg>
  </span>
)
