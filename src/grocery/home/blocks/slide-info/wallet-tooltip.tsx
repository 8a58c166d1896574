/*
 * Shows the home's wallet prompt as a bubble and closes it through the same bloc. It keeps no
 * state of its own: closing asks the bloc to hide this kind of prompt.
 */
import { CloseButton } from '@/common/ui/kit/close-button'
import { useProvided } from '@/platform/state/provide'
import { useBloc } from '@/platform/state/use-bloc'
import { HomeBloc } from '../../home-bloc'

/** Hangs under the wallet, in whose place it stands, and says what is new about it. */
export function WalletTooltip() {
  const home = useProvided(HomeBloc)
  const prompt = useBloc(home, { select: (state) => state.prompt })
  // The bloc holds one prompt of several kinds. This check also narrows the type, which is what
  // makes `tooltip` readable below.
  if (prompt?.kind !== 'GrelbyWalletTooltipVisible') return null
  const { title, description } = prompt.tooltip
  return (
    <div
      role="status"
      className="absolute top-full left-0 z-1 mt-8 flex w-240 items-start gap-12 rounded-8 bg-white p-12 text-14 font-normal text-ink shadow-[0_2px_12px_rgb(15_30_41/24%)] before:absolute before:-top-6 before:left-16 before:size-12 before:rotate-45 before:bg-white"
    >
      <div className="min-w-0 grow whitespace-normal">
        {title && <p className="mb-4 font-bold">{title}</p>}
        <p>{description}</p>
      </div>
      <CloseButton onClose={() => home.hidePrompt(prompt.kind)} size={16} />
    </div>
  )
}
