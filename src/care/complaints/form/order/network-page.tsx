/*
 * Offers the phone networks as a `ChoicePage`, drawing each as its logo beside its name. The
 * chosen `Choice`, or the message when there is none, is handled by `ChoicePage`.
 */
import { ImageEx } from '@/common/ui/media/image-ex'
import type { Choice } from '../../base/claim-detail'
import { ChoicePage } from './choice-page'
import { networkLogo } from './refund'

interface NetworkPageProps {
  networks: readonly Choice[]
  chosen?: Choice | undefined
}

/** Whose network the phone belongs to that gets the refund. */
export default function NetworkPage({ networks, chosen }: NetworkPageProps) {
  // The function child replaces the plain text of a choice, so it has to write `network.text`
  // itself. The thicker brand border marks the chosen logo.
  return (
    <ChoicePage
      title="Chọn nhà mạng"
      name="cec_choose_card_type_screen"
      choices={networks}
      chosen={chosen}
      missing="Hãy chọn 1 nhà mạng để hoàn tiền."
    >
      {(network, isChosen) => (
        <>
          <span
            className={`flex h-30 w-70 shrink-0 items-center justify-center overflow-hidden rounded-4 ${isChosen ? 'border-2 border-brand' : 'border border-line-strong'}`}
          >
            <ImageEx url={networkLogo(network)} className="size-full" />
          </span>
          {network.text}
        </>
      )}
    </ChoicePage>
  )
}
