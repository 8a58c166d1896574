import { ZVResourceImage } from '@/common/ui/media/zv-resource-image'
import { gender } from '../../core/grocery-shared'
import { GroceryPicture } from '../../ui/grocery-picture'
import type { ErrorInfo } from './promotion-campaign'

/** Why there are no gifts, in the server's words or else in ours. */
export const BuyAGetBError = ({ errorInfo }: { errorInfo: ErrorInfo | undefined }) => (
  <div role="alert" className="flex min-h-full flex-col items-center justify-center px-16 py-24 text-center">
    {errorInfo?.image ? (
      <GroceryPicture url={errorInfo.image} width={140} height={140} />
    ) : (
      <ZVResourceImage image="img_asset_mascot_error" width={140} height={140} />
    )}
    <h3 className="mt-24 text-16 font-medium">{errorInfo?.title || 'Có lỗi xảy ra, vui lòng thử lại'}</h3>
    <p className="mt-8 text-muted">
      {errorInfo?.description || `Vẫn còn nhiều chương trình khác để ${gender()} khám phá nhé.`}
    </p>
  </div>
)
