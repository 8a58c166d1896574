import { useEffect, useRef, useState } from 'react'
import { imageUrl } from '@/common/ui/media/resource-images'
import { withSpinner } from '@/common/ui/state/with-spinner'
import type { JsonObject } from '@/platform/json/json-object'
import { useRoute } from '@/platform/navigation/use-route'
import { MetaData } from '../goods/meta-data'
import type { MissionContent } from '../goods/offer-records'
import { trackClick } from '../tracking/product-events'
import { GroceryPicture } from '../ui/grocery-picture'
import { LoadingFailed } from '../ui/nothing-found'
import { SheetHeading } from '../ui/sheet-heading'
import { Shimmer } from '../ui/shimmer'
import { showOGBottomSheet } from '../ui/show-og-bottom-sheet'
import { showSnackBar } from '../ui/show-snack-bar'
import { fetchProductQRCode } from './fetch-product-qr-code'
import { fetchShortLink } from './fetch-short-link'
import { share } from './share'
import { SharingMessage } from './sharing-message'
import { SharingMethod, SharingType } from './sharing-method'
import { SharingMethodRow } from './sharing-method-row'
import { showProductQRCode } from './show-product-qr-code'
import { withOwnCode } from './with-own-code'

interface ShareProductProps {
  content: MissionContent
  productId: string
  /** The product's long link, with all that the service for short links wants back. */
  deeplink?: string
  rawData?: JsonObject
  /** Where it is known already. */
  shortLink?: string
}

/** Lets the buyer send a product to friends. Without a link there is nothing to share. */
export async function showShareProduct(props: ShareProductProps): Promise<void> {
  if (!props.shortLink && !props.deeplink) return
  await showOGBottomSheet(<ShareProductBottomSheet {...props} />, { label: props.content.title })
}

function ShareProductBottomSheet({ content, productId, rawData = {}, ...links }: ShareProductProps) {
  const route = useRoute()
  /** Empty when there is none; nothing while it is on its way. */
  const [shortLink, setShortLink] = useState<string | undefined>(links.shortLink || undefined)
  const qrCode = useRef('')

  const load = async () => {
    setShortLink(undefined)
    setShortLink(await fetchShortLink(await withOwnCode(MetaData.read(rawData))))
  }
  // biome-ignore lint/correctness/useExhaustiveDependencies: once for each sheet
  useEffect(() => {
    if (shortLink === undefined) void load()
  }, [])

  const showQRCode = async (link: string) => {
    if (qrCode.current === '') {
      // Who closes the sheet meanwhile doesn't want the code any more.
      const closing = route.answer.then(() => undefined)
      const answer = await withSpinner(
        Promise.race([closing, fetchProductQRCode({ productId, shortLink: link })]),
      )
      if (!answer) return
      if (!answer.ok) return showSnackBar({ type: 'error', message: 'Có lỗi xảy ra vui lòng thử lại sau!' })
      qrCode.current = answer.value
    }
    if (qrCode.current !== '') showProductQRCode(qrCode.current, content)
  }
  const choose = ({ name, type }: SharingMethod) => {
    trackClick({ clickType: 'share_ruban_bottom_sheet', button: name })
    if (!shortLink) return
    if (type === SharingType.qrCode) void showQRCode(shortLink)
    else void share(shortLink, type)
  }
  return (
    <section className="pt-16 pb-32">
      <SheetHeading title={content.title} showBottomBorder />
      {shortLink === '' ? (
        <LoadingFailed onRetry={() => void load()} />
      ) : (
        <>
          <ShareProductContent content={content} />
          <div className="flex flex-col gap-16">
            {shortLink === undefined ? (
              <Loading />
            ) : (
              rows.map((methods) => (
                <SharingMethodRow key={methods[0]?.name} methods={methods} onTap={choose} />
              ))
            )}
          </div>
        </>
      )}
    </section>
  )
}

const method = (name: string, type: number, icon: Parameters<typeof imageUrl>[0]) =>
  SharingMethod.make({ name, type, iconUrl: imageUrl(icon) })

const rows = [
  [method('Zalo', SharingType.zalo, 'icon36_share_zalo')],
  [
    method('Hiển thị mã QR', SharingType.qrCode, 'icon24_qr_code'),
    method('Sao chép Link', SharingType.copy, 'icon36_copy_link'),
    method('App Khác', SharingType.others, 'icon36_more'),
  ],
]

const Loading = () => (
  <div role="status" aria-label="Đang tạo liên kết" className="flex flex-col gap-16">
    {[3, 4].map((count) => (
      <div key={count} className="flex gap-12 px-16">
        {Array.from({ length: count }, (_, place) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: they are all alike
          <div key={place} className="flex w-70 flex-col items-center gap-8">
            <Shimmer className="size-60 rounded-full" />
            <Shimmer className="h-12 w-50 rounded-4" />
          </div>
        ))}
      </div>
    ))}
  </div>
)

const ShareProductContent = ({ content }: { content: MissionContent }) => (
  <div className="px-16">
    <SharingMessage content={content} />
    <div className="flex gap-12 border-b border-line py-16">
      <GroceryPicture url={content.product.image} width={68} height={68} className="shrink-0 rounded-8" />
      <p className="line-clamp-3 text-16 leading-22">{content.product.title}</p>
    </div>
    <p className="py-16">Chọn phương thức chia sẻ:</p>
  </div>
)
