/*
 * Shows the product page for a range of goods, and the parts of that page on sample records. Each
 * page button searches the sample goods by name and opens the first match. The parts are built by
 * small helpers that hold ordinary values and let a case override some of them, so a price case
 * states only the members that make it different.
 */
import type { ReactNode } from 'react'
import { MediumButton } from '@/common/ui/kit/buttons'
import { Benefit, ProductDetail, WarningInfo } from '@/grocery/base/goods/product-detail'
import { openPage } from '@/grocery/base/grocery-pages'
import { BenefitItem } from '@/grocery/product/page/info/benefit-item'
import { PDPrice } from '@/grocery/product/page/info/pd-price'
import { ProductNotice } from '@/grocery/product/page/info/product-notice'
import { PromotionBanner } from '@/grocery/product/page/info/promotion-banner'
import { PDBloc } from '@/grocery/product/page/pd-bloc'
import { ProductDescription } from '@/grocery/product/page/product-description'
import type { JsonObject } from '@/platform/json/json-object'
import { rootNavigator } from '@/platform/navigation/navigator'
import { findGoods } from '../../answers/grocery/goods'
import { choose } from '../../choices'
import { emoji } from '../../pictures'

/**
 * Keys are the button labels and values the words given to the goods search. The values also serve
 * as React keys, so no two entries may share one.
 */
const products: Record<string, string> = {
  'Flash sale, 45 giây': 'ba roi',
  'Có video': 'tao do',
  'Có quà': 'bo sap',
  'Mua kèm, combo': 'mi bo',
  'Nhiều quy cách': 'sua tuoi',
  'Giá theo số lượng': 'xoai cat',
  'Khách hàng mới': 'cai ngot',
  'Chia sẻ có thưởng': 'tom the',
  'Trên 18 tuổi': 'bia lon',
  'Hết hàng': 'nam rom',
}

/**
 * The defaults agree with each other: from 89000 down to 69000 is 20000 off, about 22 percent. A
 * case that changes final_price alone keeps the percent, as the plain one does with 89000.
 */
const detail = (members: JsonObject) =>
  ProductDetail.read({ price: '89000', final_price: '69000', promotion_percent: '22', ...members })

/**
 * Two more may be bought at the offer price. The third price case has 3 in the cart, which is over
 * that limit, so it also supplies base_promotion: 79000, or 11 percent off 89000.
 */
const promotion = (members: JsonObject) => ({ promotion_remain: '9', buy_limit_remain: '2', ...members })
/**
 * Shared by the three notices, which require a page object; it belongs to no product.
 */
const page = new PDBloc({ productId: '' })

/**
 * Leaving out label_button gives the notice without a way on, as the call with type 5 does.
 */
const warning = (type: number, title: string, label_button = '') =>
  WarningInfo.read({ type, title, content: 'Hàng mới về mỗi sáng.', label_button })

/**
 * The button that closes everything passes popUntil a condition that never holds, so no page stops
 * the popping. The two benefit items are keyed by the length of their lists, 2 and 0; a third list
 * would need a different length or another key.
 */
export default {
  'ProductDetailPage: opens on the right, each page above the last one': (
    <div className="flex flex-wrap gap-8">
      {Object.entries(products).map(([label, name]) => (
        <MediumButton key={name} style="Ghost" label={label} onTap={() => open(name)} />
      ))}
      <MediumButton
        label="Không tải được"
        onTap={() => {
          // Arranges the failure before the page opens and requests its details; failsOnce limits
          // it to one request, leaving a retry free to succeed.
          choose({ failing: '/detail', failsOnce: true })
          open('tao do')
        }}
      />
      <MediumButton label="Đóng hết" onTap={() => rootNavigator.popUntil(() => false)} />
    </div>
  ),
  'PDPrice: reduced, plain, beyond the offer': (
    <div className="-mx-16 flex flex-col gap-16">
      <PDPrice
        detail={detail({
          promotion_info: promotion({ promotion_label: 'Giá chỉ hôm nay' }),
          label_order_count: '<b>4,8 ★</b> | Đã bán 1.234',
        })}
      />
      <PDPrice detail={detail({ final_price: '89000' })} />
      <PDPrice
        detail={detail({
          quantity_in_cart: '3',
          promotion_info: promotion({}),
          base_promotion: { promotion_price: '79000', promotion_percent: '11' },
        })}
      />
    </div>
  ),
  PromotionBanner: (
    <div className="-mx-16">
      <PromotionBanner
        detail={detail({
          promotion_info: promotion({
            banner: {
              remaining_time: '3725',
              background_image: emoji('fire', { background: '#FFB35C', width: 686, height: 96 }),
              overlay_image: emoji('high-voltage'),
            },
          }),
        })}
        onEnd={() => {}}
      />
    </div>
  ),
  'ProductNotice: with and without a way on': (
    <div className="flex flex-col gap-16">
      <ProductNotice page={page} warning={warning(1, 'Sản phẩm tạm hết hàng', 'Xem món khác')} />
      <ProductNotice page={page} warning={warning(2, 'Chưa có điểm nhận hàng', 'Chọn điểm nhận')} />
      <ProductNotice page={page} warning={warning(5, 'Đã hết suất đặt trước')} />
    </div>
  ),
  'BenefitItem: with more to say, and without': (
    <ul className="flex flex-col gap-12">
      {[['Miễn phí giao cho đơn từ 99.000đ', 'Nhận trong ngày'], []].map((item_dropdown) => (
        <BenefitItem
          key={item_dropdown.length}
          benefit={Benefit.read({
            icon_url: emoji('delivery-truck'),
            text: 'Giao nhanh đến điểm nhận gần nhà',
            label: { text: '2 giờ', background_color: '#E8F1FF', text_color: '#0F62FE' },
            item_dropdown,
          })}
        />
      ))}
    </ul>
  ),
  ProductDescription: (
    <div className="-mx-16">
      <ProductDescription html='<p><b>Tươi</b> mỗi ngày</p><iframe src="https://www.youtube.com/embed/sample-video"></iframe>' />
    </div>
  ),
} satisfies Record<string, ReactNode>

/**
 * With no match the id falls back to an empty string and the page is still opened. Being a const
 * below the map, it can be used there only inside tap handlers, which run after the module has
 * loaded. It also shadows the browser's global open, which the handlers would silently call if
 * this were removed.
 */
const open = (name: string) =>
  void openPage('ogProductDetail', { productId: findGoods(name)[0]?.product_id ?? '' })
