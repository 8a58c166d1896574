import { useLayoutEffect, useRef, useState } from 'react'
import { BigButton } from '@/common/ui/kit/buttons'
import { showOGDialog } from '@/grocery/base/dialogs/show-og-dialog'
import type { DeliveryPopupEntity } from '@/grocery/base/orders/delivery-records'
import { GroceryPicture } from '@/grocery/base/ui/grocery-picture'
import { useClose } from '@/platform/navigation/use-route'

/** Tells what a change of the day means for some products. Answers with the value of the tapped button. */
export const showDeliveryPopup = (popup: DeliveryPopupEntity) =>
  showOGDialog<string>(<DeliveryPopup {...popup} />, { label: popup.title })

function DeliveryPopup({ title, images, message, actions }: DeliveryPopupEntity) {
  const close = useClose<string>()
  const row = useRef<HTMLUListElement>(null)
  const [fitting, setFitting] = useState(images.length)
  useLayoutEffect(() => setFitting(Math.floor(((row.current?.clientWidth ?? 0) + 8) / 68)), [])
  const hidden = images.length - fitting
  return (
    <div className="p-16">
      {title && <h2 className="mb-8 text-16 font-medium">{title}</h2>}
      <ul ref={row} className="flex gap-2">
        {images.slice(0, fitting).map((image, place) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: products may share a picture
          <li key={place} className="relative">
            <GroceryPicture url={image} alt="" width={60} height={60} fit="cover" className="rounded-4" />
            {hidden > 0 && place === fitting - 1 && (
              <span className="absolute inset-0 flex items-center justify-center rounded-4 bg-muted/40 font-bold text-white">
                +{hidden}
              </span>
            )}
          </li>
        ))}
      </ul>
      <p className="mt-16 leading-20 whitespace-pre-line text-body">{message}</p>
      <div className="mt-24 flex gap-8">
        {actions.slice(0, 2).map(({ style, label, value }) => (
          <BigButton
            key={label}
            style={style === 'secondary' ? 'Secondary' : 'Primary'}
            label={label}
            onTap={() => close(value)}
            className="min-w-0 flex-1"
          />
        ))}
      </div>
    </div>
  )
}
