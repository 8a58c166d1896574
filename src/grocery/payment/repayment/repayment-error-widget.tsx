import { ZvdsBtnWide } from '@/common/ui/kit/zvds-buttons'
import { ZVResourceImage } from '@/common/ui/media/zv-resource-image'
import { goToUrl } from '@/grocery/core/links/go-to-url'
import { pushAndRemoveUtilPage } from '@/grocery/core/og-router'
import type { ErrorEntity } from '@/grocery/shared/dialogs/error-entity'
import { OGImage } from '@/grocery/shared/kit/og-image'

/** Stands in place of a payment that the server doesn't allow any more. */
export function RepaymentErrorWidget({ error }: { error: ErrorEntity | undefined }) {
  const { image = '', title, message, errorAction = [] } = error ?? {}
  const isAlone = errorAction.length === 1
  return (
    <div role="alert" className="flex flex-col gap-16 p-16 text-center">
      {image ? (
        <OGImage url={image} alt="" width={200} height={200} className="mx-auto" />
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
            <ZvdsBtnWide
              key={label}
              label={label}
              style={isAlone || isPrimaryBtn ? 'Primary' : 'Secondary'}
              className={isAlone || isPrimaryBtn ? '' : 'border border-line'}
              onTap={() => runAction(action)}
            />
          ))}
        </div>
      )}
    </div>
  )
}

function runAction(action: string): void {
  if (action === 'back-to-home') void pushAndRemoveUtilPage('ogHomeV2')
  else if (action) void goToUrl(action)
}
