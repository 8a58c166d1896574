import { useEffect, useEffectEvent, useState } from 'react'
import { WideButton } from '@/common/ui/kit/buttons'
import { Divider } from '@/common/ui/kit/divider'
import { ImageEx } from '@/common/ui/media/image-ex'
import { ZVResourceImage } from '@/common/ui/media/zv-resource-image'
import { Scroller } from '@/common/ui/scroll/scroller'
import { ExpandedSection } from '@/grocery/base/ui/expanded-section'
import { SliderBanner } from '../banners/slider-banner'
import type { ReferralBuyerConfig } from './buyer-config'
import { InviteUserListBlock } from './invite-user-list-block'
import { InviteUserShareReferralBlock } from './invite-user-share-referral-block'
import type { ReferralBuyerBloc } from './referral-buyer-bloc'
import { showQrCodePopup } from './show-qr-code-popup'
import { showShareReferralCodePopup } from './show-share-referral-code-popup'
import type { TrackInvitation } from './track-invitation'

interface ReferralInviteUserTabScreenProps {
  bloc: ReferralBuyerBloc
  config: ReferralBuyerConfig
  track: TrackInvitation
}

/** The buyer's code, ways to hand it on, and who has used it. */
export function ReferralInviteUserTabScreen({ bloc, config, track }: ReferralInviteUserTabScreenProps) {
  const { referralCode, referralType, referralGuidelineImage } = config
  const isBuyer = referralType === 'buyer'
  const start = useEffectEvent(() => {
    track({ action: 'view' })
    if (isBuyer) void bloc.friends.open()
  })
  useEffect(() => start(), [])

  return (
    <div className="flex size-full flex-col bg-white">
      <div className="min-h-0 grow">
        <Scroller>
          <SliderBanner pageId="og_invite_user" buyer={config} />
          <InviteUserShareReferralBlock
            code={referralCode}
            onCopy={() => track({ action: 'copy_code', code: referralCode })}
            onOpenQrCode={() => {
              track({ action: 'open_qr', code: '' })
              void showQrCodePopup(config)
            }}
          />
          {isBuyer && referralGuidelineImage && <InviteUserInstructionBlock image={referralGuidelineImage} />}
          {isBuyer && <InviteUserListBlock friends={bloc.friends} />}
        </Scroller>
      </div>
      <div className="shrink-0 border-t border-line px-16 pt-8 pb-[calc(8px+env(safe-area-inset-bottom))]">
        <WideButton label="Giới thiệu ngay" onTap={() => void showShareReferralCodePopup(config, track)} />
      </div>
    </div>
  )
}

function InviteUserInstructionBlock({ image }: { image: string }) {
  const [isExpanded, setIsExpanded] = useState(true)
  return (
    <section>
      <Divider size="HorizontalFilled" />
      <div className="flex h-48 items-center pl-16">
        <h2 className="grow truncate font-bold">Hướng dẫn tham gia</h2>
        <button
          type="button"
          aria-label={isExpanded ? 'Thu gọn hướng dẫn' : 'Mở hướng dẫn'}
          aria-expanded={isExpanded}
          onClick={() => setIsExpanded(!isExpanded)}
          className="px-16 py-12"
        >
          <ZVResourceImage
            image={isExpanded ? 'icon24_chevron_top' : 'icon24_chevron_bottom'}
            width={24}
            height={24}
          />
        </button>
      </div>
      <ExpandedSection isExpanded={isExpanded}>
        <ImageEx url={image} alt="Các bước mời bạn" className="w-full" />
      </ExpandedSection>
    </section>
  )
}
