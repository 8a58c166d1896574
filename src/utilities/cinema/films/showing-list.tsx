/*
 * Lays out showings in one row for each version: a badge on the left, the times in four columns
 * beside it. `versionsOf` does the grouping, and a tap hands the whole showing to the caller.
 * Whether a showing has begun isn't checked here, so the caller must do that.
 */
import { DashedBorderContainer } from '@/common/ui/media/dashed-border-container'
import { BouncingButton } from '@/common/ui/motion/bouncing-button'
import { type Showing, timeText, type Version, versionsOf } from '../showing'

interface ShowingListProps {
  showings: readonly Showing[]
  onTap: (showing: Showing) => void
}

/** The times of a film at a cinema, by the versions in which it is shown. */
export const ShowingList = ({ showings, onTap }: ShowingListProps) => (
  <ul className="flex flex-col gap-16">
    {versionsOf(showings).map((version) => (
      <li key={`${version.id} ${version.isDubbed}`} className="flex">
        <VersionBadge {...version} />
        <div className="grid min-w-0 grow grid-cols-4 gap-x-12 gap-y-10">
          {version.showings.map((showing) => (
            <BouncingButton
              key={showing.id}
              onPressed={() => onTap(showing)}
              className="text-14 text-utility-ink"
            >
              <DashedBorderContainer color="#4a4a4a" radius={4} width="100%" height={48}>
                {timeText(showing)}
              </DashedBorderContainer>
            </BouncingButton>
          ))}
        </div>
      </li>
    ))}
  </ul>
)

/** "3D", and below whether it is spoken in Vietnamese. */
function VersionBadge({ id, isDubbed }: Version) {
  // An id that isn't in the map, or none at all, still gets a badge, with the plain name "Phim".
  const { name, kind } = versions.get(id) ?? { name: 'Phim', kind: '' }
  // Dubbing takes the place of the kind: id 2 gives "2D" above "Digital", or above "Lồng tiếng"
  // when dubbed. IMAX has nothing below it, dubbed or not.
  const below = name === 'IMAX' ? '' : isDubbed ? 'Lồng tiếng' : kind
  return (
    <span className="mt-9 mr-12 flex h-30 w-48 shrink-0 flex-col items-center justify-center rounded-4 border border-utility-ink font-bold text-13 text-utility-ink leading-13">
      {name}
      {below && <span className="whitespace-nowrap font-medium text-8 leading-10">{below}</span>}
    </span>
  )
}

const versions = new Map<number | undefined, { name: string; kind: string }>([
  [1, { name: 'IMAX', kind: '' }],
  [2, { name: '2D', kind: 'Digital' }],
  [3, { name: '3D', kind: 'Digital' }],
  [4, { name: '4D', kind: 'Digital' }],
  [41, { name: '4DX', kind: '' }],
])
