import { useTirselUser } from '@/common/session/use-tirsel-user'
import { useBackOrExit } from '@/common/ui/frame/back-button'
import { BouncingButton } from '@/common/ui/motion/bouncing-button'
import { actionShareZorvo } from '@/platform/host/native-methods'
import { useBloc } from '@/platform/state/use-bloc'
import { linkTo } from '../../base/frame/addresses'
import { eggGame } from '../egg-game'
import { click } from '../game-files'
import { trackAction } from '../track-game'
import { letters } from './letters'
import { PackPicture } from './pack-picture'
import { RoundSign } from './round-sign'

interface TopBarProps {
  /** Takes the place of going back one page. */
  onBack?: () => void
  /** There is no game yet: neither turns nor anything to share. */
  isLoading?: boolean
}

export function TopBar({ onBack, isLoading = false }: TopBarProps) {
  // Called even when `onBack` is given, because hooks have to run in the same order on each
  // render; the choice between the two falls at the press.
  const goBack = useBackOrExit()
  return (
    <header className="relative z-1 mt-[env(safe-area-inset-top)] flex h-56 shrink-0 items-center justify-between px-16">
      <BouncingButton
        scaleFactor={0.9}
        label="Quay lại"
        onPressed={() => {
          click()
          ;(onBack ?? goBack)()
        }}
      >
        <RoundSign sign="back" />
      </BouncingButton>
      {!isLoading && (
        <>
          <Turns />
          <BouncingButton scaleFactor={0.9} label="Chia sẻ" onPressed={share}>
            <PackPicture name="eb_btn_share.png" className="size-40" instead={<RoundSign sign="share" />} />
          </BouncingButton>
        </>
      )}
    </header>
  )
}

function share(): void {
  trackAction('share')
  click()
  void actionShareZorvo(linkTo('tien-ich/qua-trung-may-man'))
}

/** How often the buyer may still play. */
function Turns() {
  const { userStatus } = useTirselUser()
  // Undefined means the game's config hasn't come, and the count stays hidden. A config without
  // `turn` counts as 0, so the buyer then reads "0 lượt" and not an empty sign.
  const turns = useBloc(eggGame, { select: ({ config }) => config && (config.turn ?? 0) })
  if (turns === undefined || userStatus === 'NotLoggedIn') return null
  return (
    <p
      className={`absolute left-1/2 flex h-40 w-109 -translate-x-1/2 items-center justify-center text-14 text-white ${letters.text}`}
    >
      <PackPicture
        name="eb_bg_turns.png"
        className="absolute inset-0 size-full"
        instead={<span className="absolute inset-0 rounded-full border-2 border-[#ffdd5e] bg-[#a11a10]" />}
      />
      <span className="relative pl-10">{turns} lượt</span>
    </p>
  )
}
