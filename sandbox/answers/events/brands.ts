/*
 * Answers for the brand pages: one brand's details with its product sections, the categories, the
 * paged brand lists and the products. Brands are computed from their place, so the lists can be
 * longer than the ten names. Only the brand key, the page and the category id in the address
 * influence an answer.
 */
import { HttpResponse, http } from 'msw'
import { emoji } from '../../pictures'

const web = 'https://zorvo.example/'

/**
 * The place in this list is the category's id, both in the category answer and when the brand list
 * looks a name up, so reordering it changes the ids.
 */
const categories = ['Tất cả', 'Điện tử', 'Nhà cửa', 'Mẹ và bé', 'Thời trang', 'Làm đẹp', 'Thể thao']
const brands = ['Lumo', 'Taro', 'Vireo', 'Nami', 'Ocara', 'Belto', 'Fumi', 'Kirra', 'Sola', 'Ravi']
const logos = ['sun', 'tulip', 'bird', 'water-wave', 'tangerine', 'ribbon', 'teapot', 'gem-stone']
const products = ['headphone', 'watch', 'camera', 'light-bulb', 'laptop', 'mobile-phone']
// Pictures are found by the names that are written out here.
const picture = (name = '', background = '#FFFFFF', width = 240) => emoji(name, { background, width })

/**
 * Names and logos repeat at different paces, after ten and after eight. Place 12 gives id 13, the
 * name Vireo 2 and the tangerine, while its url is the same as that of the first Vireo.
 */
const brand = (place: number) => ({
  brand_id: place + 1,
  name: `${brands[place % brands.length]}${place < brands.length ? '' : ` ${Math.floor(place / brands.length) + 1}`}`,
  logo: picture(logos[place % logos.length]),
  url: `/thuong-hieu/${brands[place % brands.length]?.toLowerCase()}`,
})

/**
 * Cuts one page of 24 out of total; p has to be given and starts at 1. With a total of 55, page 3
 * starts at 48 and holds 7 brands, and page 4 has a count of 0 and an empty list.
 */
const brandPage = (request: Request, total: number, category = '') => {
  const from = (Number(new URL(request.url).searchParams.get('p')) - 1) * 24
  const count = Math.max(Math.min(24, total - from), 0)
  return { total, category, brands_list: Array.from({ length: count }, (_, place) => brand(from + place)) }
}

/**
 * The sections carry queries rather than products. The product handler doesn't look at the query,
 * so those that ask it show the same six items.
 */
const sections = [
  {
    type: 'slider',
    category_data: { title: 'Bán chạy nhất', text_color: '#FFFFFF', link_more: `${web}lumo-ban-chay` },
    query_data: { url: '', query: 'list=best&brand=lumo' },
  },
  {
    type: 'slider',
    category_data: { title: 'Mới về', text_color: '#FFFFFF', link_more: `${web}lumo-moi` },
    query_data: { url: '', query: 'list=new&brand=lumo' },
  },
  {
    type: 'category',
    category_data: {
      title: 'Âm thanh',
      link_more: `${web}lumo-am-thanh`,
      categories: ['Tai nghe', 'Loa', 'Micro', 'Phụ kiện'].map((title, place) => ({
        title,
        url: `${web}am-thanh-${place}`,
      })),
    },
    query_data: {
      url: 'https://api.zorvo.example/onsite-services/product/list?sort=hot',
      query: 'list=audio',
    },
    load_more: { button_title: 'Xem tất cả Âm thanh' },
  },
]

/**
 * Each key gets the same brand; only taro adds the address of an official store. Among the
 * products the third has no discount, its two prices being equal.
 */
export default [
  http.get('*/onsite-services/brand/detail/:key', ({ params }) =>
    HttpResponse.json({
      status: 1,
      data: {
        brand_info: {
          name: 'Lumo',
          description:
            'Lumo làm đồ điện tử gọn nhẹ cho gia đình trẻ từ năm 2009. Mọi sản phẩm được bảo hành 24 tháng và đổi mới trong 30 ngày đầu.',
          logo: picture('sun'),
          primary_color: '#0B5FA5',
          cover: picture('cityscape', '#9CC9F0', 750),
          official_store_url: params.key === 'taro' ? 'shop/lumo' : '',
        },
        products: sections,
      },
    }),
  ),
  http.get('*/onsite-services/category/list', () =>
    HttpResponse.json({ status: 1, data: categories.map((label, id) => ({ id, label })) }),
  ),
  http.get('*/onsite-services/brand/list/home', ({ request }) =>
    HttpResponse.json({ status: 1, data: brandPage(request, 55) }),
  ),
  http.get('*/onsite-services/brand/list', ({ request }) => {
    // A missing id reads as 0, which is the first category.
    const id = Number(new URL(request.url).searchParams.get('category_id'))
    // An id beyond the list finds no name, and the default of brandPage puts an empty one in its
    // place. The page comes inside a list here, unlike in the home answer.
    return HttpResponse.json({ status: 1, data: [brandPage(request, 7, categories[id])] })
  }),
  http.get('*/onsite-services/product/list', () =>
    HttpResponse.json({
      status: 1,
      data: {
        num_of_paging: 1,
        products: products.map((name, place) => ({
          product_id: place + 1,
          name: `Sản phẩm ${place + 1} của Lumo, bảo hành 24 tháng, giao trong ngày`,
          image: picture(name, '#F2F3F4', 320),
          price: 200_000,
          final_price: place === 2 ? 200_000 : 150_000 + place * 1000,
          promotion_percent: place === 2 ? 0 : 25,
          rating_percent: 4.5,
          total_rated: place * 7,
          url_key: `${web}lumo-${place + 1}.html`,
        })),
      },
    }),
  ),
]
