import type { ReactNode } from 'react'
import { GroceryPicture } from '@/grocery/base/ui/grocery-picture'
import { showDialog } from '@/platform/navigation/show-dialog'

/** Shows a popup that covers the page, which shines through. */
export const showPopupLayer = (content: ReactNode, label: string) =>
  showDialog(content, { overlay: true, align: 'fill', transition: 'fade', duration: 150, label })

interface PopupLayerProps {
  /** A picture behind everything; plain dark without one. */
  backgroundImage?: string
  /** Where that picture stands, as classes. */
  backgroundClassName?: string
  /** A tap beside the content. */
  onClose: () => void
  children: ReactNode
}

/** The dark layer of a popup, with its content in the middle. */
export const PopupLayer = ({
  backgroundImage = '',
  backgroundClassName = 'inset-0',
  onClose,
  children,
}: PopupLayerProps) => (
  <div className="relative flex size-full flex-col items-center justify-center">
    <button
      type="button"
      aria-hidden="true"
      tabIndex={-1}
      onClick={onClose}
      className={`absolute inset-0 overflow-hidden opacity-70 ${backgroundImage ? 'bg-black' : 'bg-ink'}`}
    >
      {backgroundImage && (
        <>
          <GroceryPicture
            url={backgroundImage}
            fit="cover"
            placeholder={null}
            className={`absolute ${backgroundClassName}`}
          />
          <span className="absolute inset-0 bg-linear-to-b from-ink to-body mix-blend-screen" />
        </>
      )}
    </button>
    {children}
  </div>
)
