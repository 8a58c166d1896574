/*
 * Fills the page with the server's message: a picture, or a stock one if none was sent, then
 * title, description and buttons that open their deep links.
 */
import { WideButton } from '@/common/ui/kit/buttons'
import { ZVResourceImage } from '@/common/ui/media/zv-resource-image'
import { goToUrl } from '@/grocery/base/links/go-to-url'
import { GroceryPicture } from '@/grocery/base/ui/grocery-picture'
import type { FlashSaleErrorInfoEntity } from './flash-sale'

/** What the server has to say in place of the sale. */
export const FlashSaleErrorInfo = ({ errorInfo }: { errorInfo: FlashSaleErrorInfoEntity }) => {
  // With three or more actions no button is drawn. A single action looks primary even if its
  // `isPrimary` is false. Labels serve as React keys, so two actions need different ones.
  const { image, title, description, actions } = errorInfo
  return (
    <div className="size-full overflow-y-auto bg-white px-16 py-24 text-center">
      <div className="flex justify-center">
        {image ? (
          <GroceryPicture url={image} alt="" width={200} height={200} placeholder={null} />
        ) : (
          <ZVResourceImage image="img_chi1" width={200} height={200} alignment="top" />
        )}
      </div>
      {title && <h2 className="mt-16 text-16 font-medium">{title}</h2>}
      <p className="mt-16 mb-28">{description}</p>
      {/* The design knows one button, or two beside each other. */}
      {actions.length <= 2 && (
        <div className="flex gap-8">
          {actions.map(({ label, deepLink, isPrimary }) => (
            <WideButton
              key={label}
              label={label}
              style={isPrimary || actions.length === 1 ? 'Primary' : 'Secondary'}
              onTap={() => void goToUrl(deepLink)}
            />
          ))}
        </div>
      )}
    </div>
  )
}
