/*
 * Shows a distance rounded to one decimal on a button, and passes the cinema's coordinates to
 * openDirections when it is pressed.
 */
import { BouncingButton } from '@/common/ui/motion/bouncing-button'
import { openDirections } from '@/platform/device/open-directions'
import type { Cinema } from '../cinema'

interface LocationDistanceProps {
  /**
   * Gives the label its name and the directions their goal. The distance isn't worked out from it
   * but comes from the caller: 1.26 is shown as "1.3 km".
   */
  cinema: Cinema
  /** In kilometres. */
  distance: number
}

/** How far a cinema is. A tap shows the way. */
export const LocationDistance = ({ cinema, distance }: LocationDistanceProps) => (
  <BouncingButton
    scaleFactor={0.9}
    label={`Chỉ đường đến ${cinema.name}, ${distance.toFixed(1)} km`}
    onPressed={() => void openDirections(cinema.latitude ?? 0, cinema.longitude ?? 0)}
    className="flex shrink-0 items-center gap-6 whitespace-nowrap py-12 text-14 text-utility-muted"
  >
    {distance.toFixed(1)} km
    <svg viewBox="0 0 14 18" className="w-14" aria-hidden="true">
      <path
        fillRule="evenodd"
        d="M7 0a7 7 0 0 1 7 7c0 5-7 11-7 11S0 12 0 7a7 7 0 0 1 7-7zm0 4.2a2.8 2.8 0 1 0 0 5.6 2.8 2.8 0 0 0 0-5.6z"
        fill="#4a90e2"
      />
    </svg>
  </BouncingButton>
)
