/*
 * Draws the share button and builds the address it sends. The link carries airports, days and
 * passenger counts as query parameters, so opening it can fill in the same search; whether the
 * flight is international is told by the path alone.
 */
import { BouncingButton } from '@/common/ui/motion/bouncing-button'
import { shareToSystem } from '@/platform/device/social-share'
import { linkTo } from '../../base/frame/addresses'
import type { FlightSearch } from '../flight-search'

/** Sends a link that makes the same search. */
export const ShareButton = ({ search }: { search: FlightSearch }) => (
  <BouncingButton
    label="Chia sẻ"
    scaleFactor={0.9}
    onPressed={() => void shareToSystem(linkOf(search))}
    className="flex p-4"
  >
    <svg
      viewBox="0 0 24 24"
      className="size-24"
      fill="none"
      stroke="currentColor"
      strokeWidth="2"
      strokeLinecap="round"
      strokeLinejoin="round"
      aria-hidden="true"
    >
      <circle cx="18" cy="5" r="3" />
      <circle cx="6" cy="12" r="3" />
      <circle cx="18" cy="19" r="3" />
      <path d="M8.600 10.500l6.800-4M8.600 13.500l6.800 4" />
    </svg>
  </BouncingButton>
)

export function linkOf({
  from,
  to,
  departure,
  passengers,
  isInternational,
  ...search
}: FlightSearch): string {
  // A search may still hold a return day after it became one-way; isRoundTrip decides, so that day
  // doesn't slip into the link.
  const wayBack = search.isRoundTrip ? search.return : undefined
  const link = new URL(linkTo(`tien-ich/${isInternational ? 've-may-bay-quoc-te' : 've-may-bay'}/`))
  // URLSearchParams does the escaping: the slashes of a day such as 05/03/2027 are written as %2F.
  link.search = new URLSearchParams({
    ref: 'homebutton_web',
    diemdi: from,
    diemden: to,
    ngaydi: departure.format('dd/MM/yyyy'),
    // The site takes this day for none.
    ngayve: wayBack?.format('dd/MM/yyyy') ?? '01/01/1990',
    slnguoilon: String(passengers.adult),
    sltreem: String(passengers.child),
    slembe: String(passengers.infant),
  }).toString()
  return link.href
}
