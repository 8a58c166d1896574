/*
 * Puts help pages into one banner page with a back button and a button that opens the buyer's
 * requests. The children scroll in the space that is left, while the footer is laid out after the
 * scroller and so stays in view.
 */
import type { ReactNode } from 'react'
import { BackButton } from '@/common/ui/frame/back-button'
import { BannerPage } from '@/common/ui/frame/banner-page'
import { ImageEx } from '@/common/ui/media/image-ex'
import { BouncingButton } from '@/common/ui/motion/bouncing-button'
import { Scroller } from '@/common/ui/scroll/scroller'
import { openPage } from '../base/utility-pages'

interface HelpFrameProps {
  /**
   * Goes to centerTitle as it is and to isLeftTitle negated, so exactly one of the two holds; the
   * title is on the left when this is absent.
   */
  isCentred?: boolean
  /** Stands still at the bottom. */
  footer?: ReactNode
  children: ReactNode
}

/** The pages with questions, from where the buyer gets to the requests they have sent. */
export const HelpFrame = ({ isCentred = false, footer, children }: HelpFrameProps) => (
  <BannerPage
    title="Liên hệ hỗ trợ"
    centerTitle={isCentred}
    isLeftTitle={!isCentred}
    leading={<BackButton />}
    actions={[
      <BouncingButton
        key="requests"
        label="Quản lý yêu cầu"
        onPressed={() => void openPage('helpRequests')}
        className="flex size-40 items-center justify-center"
      >
        <ImageEx url="assets/faq/ic_faq_mail.png" color="white" className="size-24" />
      </BouncingButton>,
    ]}
  >
    <div className="flex size-full flex-col">
      <Scroller className="min-h-0 grow">{children}</Scroller>
      {footer}
    </div>
  </BannerPage>
)
