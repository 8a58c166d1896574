/*
 * Answers with a strip of goods to buy along with a product: one for hotpot when the dish is
 * "lau", else one of greens.
 */
import { http } from 'msw'
import { emoji } from '../../pictures'
import { ogAnswer } from './core'
import { asInCart, goods } from './goods'

/** What goes with a product, in strips. */
export default [
  http.get('*/product/cross-sell', ({ request }) => {
    const isSoup = new URL(request.url).searchParams.get('dish') === 'lau'
    // Hotpot takes the goods at places 0, 4, 8 and so on, the other strip those at 2, 6, 10, so
    // the two never share an entry.
    return ogAnswer({
      algo: 'sample',
      title: {
        icon_image: emoji(isSoup ? 'pot-of-food' : 'green-salad', { width: 56 }),
        text_name: isSoup ? 'Mua kèm <b>nấu lẩu</b> ngon' : 'Rau ăn kèm',
        text_color: '#0F1E29',
        more_text: isSoup ? 'Xem thêm' : '',
        more_text_link: '/grelby/danh-sach-san-pham?shelf=104',
      },
      background_color: isSoup ? '#FFF4EC' : '',
      list: goods.filter((_, place) => place % 4 === (isSoup ? 0 : 2)).map(asInCart),
    })
  }),
]
