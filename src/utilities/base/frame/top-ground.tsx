import { redGradient } from '@/common/ui/frame/app-bar'
import { ImageEx } from '@/common/ui/media/image-ex'

/** The picture behind a home's white title and buttons: they stand on red until it has come, or if it can't be had. */
export const TopGround = ({
  url = 'assets/bg_top_home.png',
  className,
}: {
  url?: string
  className: string
}) => (
  <ImageEx
    url={url}
    fit="fill"
    className={className}
    loadingPlaceHolder={<span className="block size-full" style={{ background: redGradient }} />}
  />
)
