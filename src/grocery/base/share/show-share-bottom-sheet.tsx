import { showSheet } from '@/common/ui/popup/show-sheet'
import { useClose } from '@/platform/navigation/use-route'
import { GroceryPicture } from '../ui/grocery-picture'
import { SheetHeading } from '../ui/sheet-heading'
import type { SharingMethod } from './sharing-method'
import { SharingMethodRow } from './sharing-method-row'

interface ShareBottomSheetProps {
  title: string
  methods: readonly SharingMethod[]
  /** Stands above the methods. */
  image?: string
}

/** Asks how a link is to be shared, for web pages and games that bring their own ways. `share` then does it. */
export const showShareBottomSheet = (props: ShareBottomSheetProps) =>
  showSheet<SharingMethod>(<ShareBottomSheet {...props} />, {
    label: props.title,
    background: 'transparent',
    barrierColor: 'rgb(15 30 41 / 80%)',
    enableDrag: false,
    duration: 200,
  })

function ShareBottomSheet({ title, methods, image = '' }: ShareBottomSheetProps) {
  const close = useClose<SharingMethod>()
  return (
    <section className="flex h-dvh min-h-0 flex-col">
      <button
        type="button"
        aria-label="Đóng"
        onClick={() => close()}
        className="flex min-h-0 grow items-end justify-center"
      >
        {image && <GroceryPicture url={image} placeholder={null} className="max-h-full" />}
      </button>
      <div className="flex shrink-0 flex-col gap-16 rounded-t-8 bg-white pt-16 pb-32">
        <SheetHeading title={title} showBottomBorder />
        <SharingMethodRow methods={methods} onTap={close} />
      </div>
    </section>
  )
}
