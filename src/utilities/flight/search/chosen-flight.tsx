/*
 * Shows the flight already chosen in a strip that slides in, beside a button for choosing again.
 * `SelectedFlight` draws the flight, and the strip keeps no state of its own: a tap goes straight
 * to `onChange`. Without that callback the button is disabled but stays in place, so the layout
 * doesn't jump.
 */
import { Icon } from '@/common/ui/media/icon'
import { SlideIn } from '@/common/ui/motion/appear'
import type { Flight } from '../flight'
import { SelectedFlight } from '../views/selected-flight'

interface ChosenFlightProps {
  flight: Flight
  /** Nothing while flights are on their way. */
  onChange: (() => void) | undefined
}

/** The flight there, above those back. */
export const ChosenFlight = ({ flight, onChange }: ChosenFlightProps) => (
  <SlideIn duration={300} offset={{ x: -0.3, y: -0.2 }} easing="ease-out">
    <section aria-label="Chiều đi" className="flex items-center gap-4 border-line border-b bg-white px-12">
      <div className="min-w-0 grow">
        <SelectedFlight flight={flight} />
      </div>
      <button
        type="button"
        disabled={!onChange}
        onClick={onChange}
        className="flex shrink-0 flex-col items-center whitespace-nowrap py-8 text-11 text-info disabled:text-faint"
      >
        <Icon name="chevronDown" className="size-16" />
        Thay đổi
      </button>
    </section>
  </SlideIn>
)
