import { Icon } from '@/common/ui/media/icon'
import { ImageEx, type ImageExProps } from '@/common/ui/media/image-ex'

/** A logo or another picture from the net, or of the wallet's own: "assets/images/help.png". Until it is there, and where it can't be had, a quiet box holds its place. */
export const Picture = (
  props: Pick<ImageExProps, 'url' | 'alt' | 'width' | 'height' | 'fit' | 'className'>,
) => (
  <ImageEx
    packageName="tirsel"
    {...props}
    loadingPlaceHolder={
      <span className="grid size-full place-items-center rounded-4 bg-surface text-faint">
        <Icon name="picture" className="size-1/2 max-h-24" />
      </span>
    }
  />
)
