/*
 * Answers the onboarding question of where to receive goods with two fixed choices; the request's
 * content plays no part.
 */
import { http } from 'msw'
import { emoji, icon } from '../../pictures'
import { ogAnswer } from './core'

/**
 * The type goes out twice, so 'D2D' also yields the params 'delivery_method=D2D'.
 */
const method = (type: string, upper_text: string, lower_text: string, icon_image: string) => ({
  type,
  upper_text,
  lower_text,
  icon_image,
  next_image: icon('caret-right'),
  params: `delivery_method=${type}`,
})

/** How an order can reach a buyer who has no station. */
export default [
  http.post('*/api/v2/onboarding/delivery-method', () =>
    ogAnswer({
      title: 'Bạn muốn nhận hàng ở đâu?',
      delivery_methods: [
        method('D2D', 'Giao tận nơi', 'Phí từ 15.000đ, nhận trong ngày', emoji('house-with-garden')),
        method('STATION', 'Nhận tại điểm gần bạn', 'Miễn phí giao hàng', emoji('convenience-store')),
      ],
    }),
  ),
]
