import type { NameImage } from '@/common/ui/media/name-image'
import { ZVResourceImage } from '@/common/ui/media/zv-resource-image'
import { SheetHeading } from '@/grocery/base/ui/sheet-heading'
import { showOGBottomSheet } from '@/grocery/base/ui/show-og-bottom-sheet'
import { useClose } from '@/platform/navigation/use-route'
import { copyCode } from '../invitation/copy-code'
import { getShareContent, getShareLink } from '../invitation/invitation'
import { type ShareTarget, shareInvitation } from '../invitation/share-invitation'
import type { ReferralBuyerConfig } from './buyer-config'
import type { TrackInvitation } from './track-invitation'

/** Offers ways to send friends an invitation. */
export const showShareReferralCodePopup = (config: ReferralBuyerConfig, track: TrackInvitation) =>
  showOGBottomSheet(<ShareReferralCodePopup config={config} track={track} />, { label: title })

const title = 'Giới thiệu ngay'

interface ShareReferralCodePopupProps {
  config: ReferralBuyerConfig
  track: TrackInvitation
}

function ShareReferralCodePopup({ config, track }: ShareReferralCodePopupProps) {
  const close = useClose()
  const copyLink = () => {
    const link = getShareLink(config)
    const text = getShareContent(config, link)
    if (text === '') return
    track({ action: 'copy_link', code: link })
    void copyCode(text)
    close()
  }
  const shareWith = async (target: ShareTarget) => {
    close()
    const isShared = await shareInvitation(config, target, { isPartner: false, zaloTitle: 'Zorvo' })
    if (isShared) track({ action: 'share', code: '', cta: target })
  }
  return (
    <section className="pt-8 pb-24">
      <SheetHeading title={title} showBottomBorder />
      <ul className="grid grid-cols-3 gap-y-8 px-16 pt-16">
        <ShareButton icon="icon36_share_facebook" label="Facebook" onTap={() => shareWith('facebook')} />
        <ShareButton icon="icon36_share_zalo" label="Zalo" onTap={() => shareWith('zalo')} />
        <ShareButton icon="icon36_share_messenger" label="Messenger" onTap={() => shareWith('messenger')} />
        <ShareButton icon="icon36_copy_link" label="Sao chép link giới thiệu" onTap={copyLink} />
        <ShareButton icon="icon36_more" label="Khác" onTap={() => shareWith('system')} />
      </ul>
    </section>
  )
}

const ShareButton = ({ icon, label, onTap }: { icon: NameImage; label: string; onTap: () => void }) => (
  <li>
    <button type="button" onClick={onTap} className="flex min-h-80 w-full flex-col items-center gap-8 px-8">
      <ZVResourceImage image={icon} width={36} height={36} />
      <span className="text-12 leading-16 text-body">{label}</span>
    </button>
  </li>
)
