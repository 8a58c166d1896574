import { BackButton } from '@/common/ui/frame/back-button'
import { BannerPage } from '@/common/ui/frame/banner-page'
import { ImageEx } from '@/common/ui/media/image-ex'
import { RuleInfo, type RuleInfoProps } from './rule-info'

/** A promotion's rules as a page. */
export const RuleInfoScreen = (props: RuleInfoProps) => (
  <BannerPage title="Điều kiện" leading={<BackButton />}>
    <div className="flex size-full flex-col bg-white">
      {props.banner.webBanner && (
        <ImageEx url={props.banner.webBanner} fit="cover" fadeIn className="max-h-1/2 w-full shrink-0" />
      )}
      <RuleInfo {...props} />
    </div>
  </BannerPage>
)
