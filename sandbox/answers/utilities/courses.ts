/*
 * Serves a small course shop through msw: search by page, one course by slug, categories, a wish
 * list and booked courses. The categories and 23 courses are built once from the subjects table
 * when the module loads, and the handlers pick from them. The wish list is the one thing that
 * changes, and it lasts as long as the module does. The exported goods function adds course
 * details and codes to a paid order.
 */
import { delay, HttpResponse, http } from 'msw'
import { normalizeString } from '@/platform/format/search-text'
import type { JsonObject } from '@/platform/json/json-object'
import { readMap, readText } from '@/platform/json/readers'
import { emoji } from '../../pictures'

const good = (data: unknown) => HttpResponse.json({ error: { status: 1 }, data })

const subjects = [
  ['Ngoại ngữ', 'globe-with-meridians', ['Tiếng Anh', 'Tiếng Nhật', 'Tiếng Hàn']],
  ['Kinh doanh', 'briefcase', ['Bán hàng', 'Khởi nghiệp']],
  ['Thiết kế', 'artist-palette', ['Đồ hoạ', 'Chụp ảnh']],
] as const

/**
 * Sub-category ids carry their category in the tens: the second part of the second subject gets
 * 21. They therefore stay distinct over all categories while a subject has at most ten parts.
 */
const categories = subjects.map(([name, picture, parts], place) => ({
  id: place + 1,
  name,
  image: emoji(picture, { width: 96 }),
  subCategories: parts.map((part, number) => ({
    id: (place + 1) * 10 + number,
    name: part,
    description: part,
  })),
}))

/**
 * With pages of ten, 23 courses make two full pages and a last one of three.
 */
const courses = Array.from({ length: 23 }, (_, place): JsonObject => {
  const { subCategories, ...category } = categories[place % 3] ?? categories[0] ?? { subCategories: [] }
  const subCategory = subCategories[place % subCategories.length]
  // The price below is three quarters of this: course 502 is listed at 500,000 and sold at
  // 375,000.
  const originalPrice = 400_000 + place * 50_000
  return {
    id: 500 + place,
    cbId: `course-${500 + place}`,
    name: `${subCategory?.name} cho người bận rộn, phần ${place + 1}`,
    slug: `${normalizeString(subCategory?.name ?? '').replaceAll(' ', '-')}-${9000 + place}`,
    category,
    subCategory,
    imageUrl: emoji(subjects[place % 3]?.[1] ?? 'globe-with-meridians', {
      width: 750,
      height: 600,
      background: '#DCE8FB',
    }),
    ...(place % 2 === 0 && { videoUrl: 'https://videos.zorvo.example/khoa-hoc' }),
    supplier: { name: 'Học Vui' },
    subject: {
      blockTitle: 'Giảng viên',
      title: 'Thạc sĩ',
      name: 'Nguyễn Minh Anh',
      description: '<p>Mười năm đứng lớp, hơn <b>20.000</b> học viên.</p>',
    },
    description: `<p>${'Mỗi bài mười phút, học lúc nào cũng được. '.repeat(30)}</p>`,
    usage: '<p>Dùng mã tại trang <b>hocvui.example</b>.</p>',
    article: 'https://help.zorvo.example/vi/articles/115009-kich-hoat-khoa-hoc',
    originalPrice,
    price: originalPrice * 0.75,
    sKU: 9000 + place,
    inventory: place === 1 ? 0 : 3 + place,
  }
})

const code = (place: number, status = 'ACTIVE') => ({
  code: `HV-${4410 + place}`,
  serial: `${77_120 + place}`,
  expiredAt: '2027-12-31T17:00:00Z',
  status,
})

/**
 * Reassigned, never changed in place, so the courses list it was sliced from stays untouched. It
 * starts with courses 503 and 504.
 */
let liked = courses.slice(3, 5)

/**
 * Pages count from 1: page 3 slices from 20 to 30. The total is the length of the whole list, not
 * of the page. A page that is not a number gives an empty list, since slice takes NaN as 0 at both
 * ends.
 */
const pageOf = (list: readonly JsonObject[], page: unknown) =>
  good({ total: list.length, list: list.slice((Number(page) - 1) * 10, Number(page) * 10) })

export default [
  http.post('*/courses/1.0/courses', async ({ request }) => {
    const { filter, page } = readMap(await request.json())
    // An empty filter value lets each course through. Ids are compared strictly, so a category id
    // sent as text matches nothing.
    const { name, categoryId, subCategoryId } = readMap(filter)
    await delay(300)
    return pageOf(
      courses.filter(
        (course) =>
          (!name || normalizeString(readText(course.name)).includes(normalizeString(readText(name)))) &&
          (!categoryId || readMap(course.category).id === categoryId) &&
          (!subCategoryId || readMap(course.subCategory).id === subCategoryId),
      ),
      page,
    )
  }),

  http.get('*/courses/1.0/courses/:slug', ({ params }) =>
    good(courses.find(({ slug }) => slug === params.slug) ?? null),
  ),

  http.get('*/courses/1.0/categories', () => good(categories)),

  http.post('*/courses/1.0/wishlist', () => good({ list: liked })),

  http.post('*/courses/1.0/wishlist/updateWishList', async ({ request }) => {
    const { itemId, status } = readMap(await request.json())
    // Removing the item first keeps it from appearing twice when it is liked again; it then moves
    // to the front. Status 0 stops after the removal.
    liked = liked.filter(({ id }) => id !== itemId)
    if (status !== 0) liked = [...courses.filter(({ id }) => id === itemId), ...liked]
    return good({})
  }),

  http.post('*/courses/1.0/courses/getCoursesBooked', async ({ request }) =>
    pageOf(
      [
        {
          ...courses[5],
          code: 'HV',
          payment: { totalAmount: 1_250_000 },
          codes: [1, 2, 3, 4, 5].map((place) => code(place)),
        },
        { ...courses[6], code: 'HV', payment: { totalAmount: 525_000 }, codes: [code(9, 'INACTIVE')] },
        { ...courses[7], codes: [] },
      ],
      readMap(await request.json()).page,
    ),
  ),
]

/** What a paid order tells of its course; nothing for others. */
export function goods(url: string, { itemId, quantity }: JsonObject): JsonObject {
  if (!url.includes('/courses/2.0/orders/')) return {}
  const course = courses.find(({ id }) => id === itemId)
  // Each unit bought gets its own code: a quantity of 2 gives HV-4410 and HV-4411.
  return {
    category: 'course',
    categoryName: 'Khóa học',
    metadata: { ...course, codes: Array.from({ length: Number(quantity) }, (_, place) => code(place)) },
  }
}
