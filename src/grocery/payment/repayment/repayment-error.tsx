import { WideButton } from '@/common/ui/kit/buttons'
import { ZVResourceImage } from '@/common/ui/media/zv-resource-image'
import type { ErrorEntity } from '@/grocery/base/dialogs/error-entity'
import { openPageAlone } from '@/grocery/base/grocery-pages'
import { goToUrl } from '@/grocery/base/links/go-to-url'
import { GroceryPicture } from '@/grocery/base/ui/grocery-picture'

/** Stands in place of a payment that the server doesn't allow any more. */
export function RepaymentError({ error }: { error: ErrorEntity | undefined }) {
  const { image = '', title, message, errorAction = [] } = error ?? {}
  const isAlone = errorAction.length === 1
  return (
    <div role="alert" className="flex flex-col gap-16 p-16 text-center">
      {image ? (
        <GroceryPicture url={image} alt="" width={200} height={200} className="mx-auto" />
      ) : (
        <div className="mx-auto">
          <ZVResourceImage image="img_chi1" width={200} height={200} />
        </div>
      )}
      {title && <h2 className="text-16 font-medium">{title}</h2>}
      <p className="text-muted">{message}</p>
      {errorAction.length <= 2 && (
        <div className="flex gap-8">
          {errorAction.map(({ label, action, isPrimaryBtn }) => (
            <WideButton
              key={label}
              label={label}
              style={isAlone || isPrimaryBtn ? 'Primary' : 'Secondary'}
              onTap={() => runAction(action)}
            />
          ))}
        </div>
      )}
    </div>
  )
}

function runAction(action: string): void {
  if (action === 'back-to-home') void openPageAlone('ogHomeV2')
  else if (action) void goToUrl(action)
}
