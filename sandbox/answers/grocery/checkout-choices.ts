/*
 * Answers two questions that come up around the checkout: which ways of delivery there are, and
 * what is to be known of one product. The delivery methods are fixed, while the product is looked
 * up among the sample goods and widened with fixed labels and benefits.
 */
import { http } from 'msw'
import { emoji, icon } from '../../pictures'
import { ogAnswer, ogRefusal } from './core'
import { asInCart, goodOf } from './goods'

/**
 * The type goes out twice, as a field and inside params, so both name the same method.
 */
const method = (type: string, upper_text: string, lower_text: string, icon_image: string) => ({
  type,
  upper_text,
  lower_text,
  icon_image,
  next_image: icon('caret-right'),
  params: `delivery_method=${type}`,
})

export default [
  /** How the order can reach a buyer without a station. */
  http.post('*/api/v2/onboarding/delivery-method', () =>
    ogAnswer({
      title: 'Bạn muốn nhận hàng ở đâu?',
      delivery_methods: [
        method('D2D', 'Giao tận nơi', 'Phí từ 15.000đ, nhận trong ngày', emoji('house-with-garden')),
        method('STATION', 'Nhận tại điểm gần bạn', 'Miễn phí giao hàng', emoji('convenience-store')),
      ],
    }),
  ),

  /** A product of the order, with all that there is to know of it. */
  http.get<{ id: string }>('*/api/v1/product/:id/detail', ({ params }) => {
    const good = goodOf(params.id)
    if (!good) return ogRefusal('Sản phẩm không còn được bán.')
    // The good's own fields come first, so the images and texts below win where names coincide.
    // The limit message quotes the good's quantity as it stands.
    return ogAnswer({
      ...asInCart(good),
      images: [good.image, emoji('package', { width: 640, background: '#fef6f1' })],
      list_label: [{ text: 'Giữ lạnh', background_color: '#e7effe', text_color: '#0f62fe' }],
      benefits: [
        {
          icon_url: emoji('delivery-truck'),
          text: 'Giao trong ngày',
          label: { text: 'Miễn phí', background_color: '#eaf6ee', text_color: '#1c8717' },
        },
        {
          icon_url: emoji('counterclockwise-arrows-button'),
          text: 'Đổi trả trong 24 giờ nếu hàng không tươi',
        },
      ],
      exceeded_limit_message: {
        title: 'Bạn đã chọn hết hàng',
        message: `Chỉ còn ${good.quantity} sản phẩm.`,
      },
    })
  }),
]
