/*
 * Renders the gallery and list product cards with fixed sample data, exported as a map from
 * caption to example. The second product is spread from the first, so it still carries a price,
 * promotion, progress and action when it is shown with an empty layout. That makes the layout the
 * thing under test in the paired examples, while the sold-out, video and no-picture cases change
 * the data instead.
 */
import type { ZVDSProductCardData } from '@/events/base/product-card/layout-product-card-gallery'
import { ProductCardGallery, ProductCardList } from '@/events/base/product-card/product-card-gallery'
import { emoji } from '../../pictures'

/**
 * The prices are ready-made text, so nothing here recalculates them: 150.000 less 15 percent is
 * 127.500, and the three strings must be changed together.
 */
const rice: ZVDSProductCardData = {
  image: emoji('cooked-rice', { background: '#fef6f1', width: 320 }),
  name: 'Gạo thơm lài túi 5kg, hạt dài, dẻo và thơm nhẹ, thu hoạch vụ mới',
  price: '150.000đ',
  finalPrice: '127.500đ',
  percent: '15',
  minorInfo: '1.240 lượt quan tâm',
  promotion: (
    <span className="flex h-full items-center rounded-4 bg-warning-tint px-8 text-12 text-warning">
      Mua theo nhóm
    </span>
  ),
  progress: <span className="block h-16 rounded-8 bg-brand text-center text-11 text-white">Đã bán 24</span>,
  action: (
    <button type="button" className="rounded-4 border border-brand text-13 font-medium text-brand">
      Nhắc tôi
    </button>
  ),
}
/**
 * The spread comes first, so only the picture and the name differ from the rice.
 */
const milk = {
  ...rice,
  image: emoji('glass-of-milk', { background: '#e7effe', width: 320 }),
  name: 'Sữa tươi 1 lít',
}
const all = {
  hasPromotion1: true,
  hasPromotion2: true,
  hasPriceOld: true,
  hasMinorInfo: true,
  hasAction: true,
}

export default {
  'ProductCardGallery: every row, and none': (
    <div className="-m-16 grid grid-cols-2 items-start gap-8 bg-surface p-8">
      <ProductCardGallery layout={all} data={rice} />
      <ProductCardGallery layout={{}} data={milk} />
    </div>
  ),
  'ProductCardGallery: sold out, with a video, without a picture': (
    <div className="-m-16 grid grid-cols-3 gap-8 bg-surface p-8">
      <ProductCardGallery layout={{}} data={{ ...rice, outOfStock: true }} />
      <ProductCardGallery layout={{}} data={{ ...milk, hasVideo: true }} />
      <ProductCardGallery layout={{}} data={{ ...milk, image: '' }} />
    </div>
  ),
  'ProductCardList: every row, and none': (
    <div className="-m-16 flex flex-col gap-8 bg-surface p-8">
      <ProductCardList layout={all} data={rice} />
      <ProductCardList layout={{}} data={milk} />
    </div>
  ),
}
