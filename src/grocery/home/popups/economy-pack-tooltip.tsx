/*
 * Renders a bubble above the payment bar while the home's prompt is of the saving-pack kind.
 * Message and kind both come from the prompt held by HomeBloc, which the membership_package step
 * in fixed-popups.ts sets and takes down after three seconds, so this component needs neither
 * state nor a timer of its own.
 */
import { CloseButton } from '@/common/ui/kit/close-button'
import { ZVResourceImage } from '@/common/ui/media/zv-resource-image'
import { useProvided } from '@/platform/state/provide'
import { useBloc } from '@/platform/state/use-bloc'
import { HomeBloc } from '../home-bloc'

/** Points at the saving packs from above the payment bar, for a moment. */
export function EconomyPackTooltip() {
  const home = useProvided(HomeBloc)
  const prompt = useBloc(home, { select: (state) => state.prompt })
  // Prompts of other kinds are drawn by other components; past this check the type is narrowed, so
  // that `message` is there.
  if (prompt?.kind !== 'HomeEconomyPackTooltipVisible') return null
  return (
    <div
      role="status"
      className="absolute bottom-[calc(72px+env(safe-area-inset-bottom))] left-24 z-1 flex w-200 items-start rounded-8 bg-ink-soft text-white after:absolute after:-bottom-8 after:left-16 after:h-8 after:w-16 after:bg-ink-soft after:[clip-path:polygon(0_0,100%_0,50%_100%)]"
    >
      <ZVResourceImage
        image="icon16_info_solid"
        width={16}
        height={16}
        iconColor="white"
        className="m-12 shrink-0"
      />
      <p className="min-w-0 grow py-12">{prompt.message}</p>
      <CloseButton onClose={() => home.hidePrompt(prompt.kind)} size={16} className="m-12" />
    </div>
  )
}
