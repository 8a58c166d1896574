/*
 * Asks in a bottom sheet how the buyer liked a station's orders, showing their products and five
 * faces. A face, or a tap on the sheet's empty area, opens the rating page for all those orders at
 * once, and that page's result decides whether the sheet closes. The station is remembered as
 * offered before the sheet appears.
 */
import { useState } from 'react'
import { CloseButton } from '@/common/ui/kit/close-button'
import type { NameImage } from '@/common/ui/media/name-image'
import { ZVResourceImage } from '@/common/ui/media/zv-resource-image'
import { openPage } from '@/grocery/base/grocery-pages'
import { GroceryPicture } from '@/grocery/base/ui/grocery-picture'
import { showOGBottomSheet } from '@/grocery/base/ui/show-og-bottom-sheet'
import { useClose } from '@/platform/navigation/use-route'
import { type OrderRatingStationHome, rememberOffered } from './order-rating'

/** Asks how the buyer liked the orders of a station. */
export function showOrderRating(station: OrderRatingStationHome): void {
  rememberOffered(station)
  // Neither a tap beside the sheet nor a drag puts it away; the buyer closes it with its button or
  // by way of the rating page.
  void showOGBottomSheet(<HomeRatingBottomSheet {...station} />, {
    label: station.title,
    isDismissible: false,
    enableDrag: false,
    barrierColor: 'rgb(15 30 41 / 50%)',
  })
}

function HomeRatingBottomSheet({ title, deliveryText, ratingOrders }: OrderRatingStationHome) {
  const close = useClose()
  // -1 means that no face was chosen: the faces stand for 1 to 5, so none appears pressed. A tap
  // on the empty area passes this value on as it is.
  const [stars, setStars] = useState(-1)
  // Products of all orders in one row, repeats included. Orders with 2 and 1 products give 3
  // pictures, the first one's name and "và 2 sản phẩm khác". With a single product `others` is 0
  // and with none it is -1, and both leave that ending out.
  const products = ratingOrders.flatMap((order) => order.products)
  const others = products.length - 1

  // Marks the face at once, then waits for the rating page to return. Orders 11 and 12 go there
  // together as "11,12". Two results close the sheet, and `back-to-my-rating` also opens the
  // buyer's ratings; after any other result the sheet stays open with the face still marked.
  const rate = async (totalStars: number) => {
    setStars(totalStars)
    const orderNumber = ratingOrders.map((order) => order.orderNumber).join(',')
    const result = await openPage('ogOrderRating', { orderNumber, totalStars })
    if (result === 'did_taped_close' || result === 'back-to-my-rating') close()
    if (result === 'back-to-my-rating') void openPage('ogUserRatingPage')
  }

  // A button as large as the sheet lies beneath the content. The content lets taps through to it,
  // while its own buttons and lists take theirs back, so scrolling the products or tapping between
  // two faces doesn't open the rating page.
  return (
    <section className="relative flex min-h-0 flex-col overflow-y-auto overscroll-contain pb-32">
      {/* The sheet itself leads there, too; what is read or tapped on it lies above. */}
      <button type="button" aria-label="Đánh giá" onClick={() => rate(stars)} className="absolute inset-0" />
      <div className="pointer-events-none relative **:[button]:pointer-events-auto **:[ul]:pointer-events-auto">
        <CloseButton className="m-12 text-muted" />
        <div className="px-16">
          <h2 className="text-16 font-bold">{title}</h2>
          <p className="my-12 text-body">{deliveryText}</p>
        </div>
        <ul className="mx-16 flex gap-8 overflow-x-auto border-t border-line pt-16">
          {products.map(({ productImage, productName }, index) => (
            // biome-ignore lint/suspicious/noArrayIndexKey: the same product may stand in several orders
            <li key={index} className="shrink-0">
              <GroceryPicture url={productImage} alt={productName} width={48} height={48} fit="cover" />
            </li>
          ))}
        </ul>
        <p className="px-16 py-8 text-12 text-body">
          <span className="font-bold">{products[0]?.productName}</span>
          {others > 0 && ` và ${others} sản phẩm khác`}
        </p>
        <ul className="flex justify-center gap-8 py-8">
          {faces.map((face, index) => (
            <li key={face}>
              <button
                type="button"
                aria-label={`${index + 1} sao`}
                aria-pressed={stars === index + 1}
                onClick={() => rate(index + 1)}
                className="flex size-56 items-center justify-center rounded-full bg-surface aria-pressed:bg-[#bbf3b9]"
              >
                <ZVResourceImage image={face} width={24} height={24} />
              </button>
            </li>
          ))}
        </ul>
        <p className="mt-8 text-center text-12 text-muted">Chạm vào biểu tượng để đánh giá</p>
      </div>
    </section>
  )
}

/**
 * The order matters: a face's index plus one is the number of stars sent.
 */
const faces = [
  'icon24_1_star',
  'icon24_2_star',
  'icon24_3_star',
  'icon24_4_star',
  'icon24_5_star',
] satisfies readonly NameImage[]
