/*
 * Plays a group-buying backend: a landing page with groups, a group's detail page, its members,
 * and the purchase that creates or joins a group. Pages are sent as a layout of typed blocks, and
 * list blocks carry a url, a total and a limit beside their first items, so that further pages can
 * be fetched. Groups and members are computed from their place, so the block and the paged route
 * give the same entry for it. Two module variables, ending and purchases, live across requests and
 * make answers change.
 */
import { HttpResponse, http } from 'msw'
import { readMap, readReal } from '@/platform/json/readers'
import { emoji } from '../../pictures'

const web = 'https://zorvo.example/'
const names = ['Minh Anh', 'Quốc Bảo', 'Thu Hà', 'Đức Huy', 'Ngọc Lan', 'Hoàng Nam', 'Phương Thảo']
const faces = ['cat-face', 'dog-face', 'panda', 'fox', '']
/**
 * Faces repeat after five and names after seven, so the pairs vary. The fifth face is empty and
 * gives an empty string without calling emoji: a person with no picture.
 */
const face = (place: number) => {
  const name = faces[place % faces.length]
  return name ? emoji(name, { background: '#FFE9D6', width: 96 }) : ''
}

const product = {
  type: 'gb_product_info',
  data: {
    product_id: 7,
    product_name: 'Nồi chiên không dầu 6 lít, bảo hành 24 tháng',
    product_image: emoji('cooking', { background: '#FFFFFF', width: 160 }),
    price: 1_890_000,
    groupbuy_price: 1_290_000,
    product_link: `${web}noi-chien-khong-dau.html`,
    buy_limit: 3,
  },
}

const rules = {
  type: 'gb_rule',
  data: {
    title: 'Mua theo nhóm thế nào?',
    items: [
      ['handshake', 'Tạo nhóm hoặc tham gia', 'Chọn số lượng và thanh toán để giữ chỗ trong nhóm.'],
      ['megaphone', 'Mời bạn bè', 'Nhóm cần đủ người trước khi hết giờ.'],
      ['package', 'Nhận hàng', 'Đủ người, đơn hàng của cả nhóm được giao ngay.'],
    ].map(([icon = '', title, description]) => ({ icon: emoji(icon, { width: 48 }), title, description })),
  },
}

const question = (url: string) => ({
  title: 'Mua cùng nhóm',
  description: ['Bạn sẽ giữ chỗ khi thanh toán xong.', 'Nhóm không đủ người thì được hoàn tiền.'],
  button: { confirm: 'Tiếp tục', cancel: 'Để sau', url },
})

/**
 * The clock goes by place % 4: plenty of time, 95 seconds, ended, and more than time_total.
 * Members run from 1 to 4, below max_customer, so place 2 has run out with 3 of 5.
 */
const group = (place: number) => ({
  group_id_hash: `nhom-${place}`,
  name: `Nhóm của ${names[place % names.length]}`,
  owner_avatar: face(place),
  time_total: 86_400,
  time_remain: [52_000, 95, 0, 190_000][place % 4],
  max_customer: 5,
  current_customer: 1 + (place % 4),
  link_detail: `${web}nhom-mua/chi-tiet?group_id=nhom-${place}`,
  is_invited: place === 1,
  is_owner: place === 0,
})

const member = (place: number) => ({
  name: names[place % names.length],
  avatar: face(place),
  sumary: `Đã tham gia ${place + 1} giờ trước`,
  is_invited: place % 3 === 1,
})

/**
 * The upper end is left out: range(20, 24) gives 20 to 23. A page past the end, such as range(30,
 * 24), gives an empty list.
 */
const range = (from: number, to: number) =>
  Array.from({ length: Math.max(to - from, 0) }, (_, place) => from + place)

/** The group "sap-het-gio" ends after some seconds, and then has got its last member. */
let ending = 0

const detail = (id: string) => {
  const isEnding = id === 'sap-het-gio'
  // The first request for this id starts a 15-second countdown, since ending is still 0. Once it
  // has run out the group stays full for 60 seconds, and the next request after that starts a new
  // countdown.
  if (isEnding && Date.now() > ending + 60_000) ending = Date.now() + 15_000
  // Rounding up shows the last fraction of a second as 1, so the group isn't full before its end;
  // the clamp then holds it at 0.
  const left = isEnding ? Math.max(Math.ceil((ending - Date.now()) / 1000), 0) : 52_000
  const isFull = left === 0
  // The count follows the clock like the blocks below: 4 of 5 members while time is left, 5 of 5
  // at zero. Other ids stay at 24 of 30.
  const total = isEnding ? 4 + Number(isFull) : 24
  return {
    info: { title: 'Nhóm của Minh Anh', link_back: `${web}nhom-mua?promotion_id=7`, is_shared: true },
    layout: [
      product,
      {
        type: 'gb_attr_group',
        data: {
          time_total: 86_400,
          time_remain: left,
          max_customer: isEnding ? 5 : 30,
          current_customer: total,
        },
      },
      {
        type: 'gb_noti',
        data: {
          icon: emoji(isFull ? 'party-popper' : 'alarm-clock', { width: 48 }),
          title: isFull ? 'Nhóm đã đủ người' : 'Nhóm còn thiếu người',
          description: isFull ? 'Đơn hàng đang được chuẩn bị.' : 'Mời thêm bạn bè để cùng được giá tốt.',
          bg_color: isFull ? '#EAF6EE' : '#FFF4E5',
        },
      },
      {
        type: 'gb_customer',
        data: { ...member(0), sumary: 'Trưởng nhóm', button: { text: 'Xem hồ sơ', link: `${web}minh-anh` } },
      },
      {
        type: 'gb_list_customer',
        data: {
          url: `group-buy/group/${id}/customers`,
          total,
          limit: 10,
          items: range(0, Math.min(total, 10)).map(member),
        },
      },
      isFull
        ? {
            type: 'gb_buttons',
            data: {
              buttons: [
                { text: 'Nhóm khác', type: 'secondary', link: `${web}nhom-mua?promotion_id=7` },
                {
                  text: 'Khoe với bạn bè',
                  type: 'primary',
                  link_share: `${web}nhom-mua/chi-tiet?group_id=${id}`,
                  popover: { title: 'Rủ thêm bạn bè lập nhóm mới nhé!', time: 0 },
                },
              ],
            },
          }
        : {
            type: 'gb_button_buy',
            data: {
              text: 'Tham gia',
              type: 'primary',
              url: `group-buy/group/${id}/join`,
              product_price: '1290000',
            },
          },
    ],
  }
}

/** Every other purchase is refused, so that both can be seen. */
let purchases = 0

const purchase = async ({ request }: { request: Request }) => {
  const { quantity } = readMap(await request.json())
  // The counter rises before the test, so the first purchase is refused and the second gets a
  // payment link. Creating and joining share the counter.
  return ++purchases % 2 === 1
    ? HttpResponse.json({ status: 0, message: 'Nhóm vừa đủ người. Bạn thử lại sau ít phút nhé!' })
    : HttpResponse.json({
        status: 200,
        data: { link: `${web}thanh-toan?product_hash=a7c&groupbuy=nhom-1&quantity=${readReal(quantity)}` },
      })
}

export default [
  http.get('*/group-buy/landing/:id/info', () =>
    HttpResponse.json({
      status: 1,
      data: {
        layout: [
          product,
          {
            type: 'gb_button_popup',
            data: {
              text: 'Tạo nhóm mới',
              type: 'primary',
              popup: question('group-buy/group/create'),
              popover: { title: 'Tạo nhóm để mua với giá 1.290.000đ', time: 0 },
            },
          },
          {
            type: 'gb_list_group',
            data: {
              url: 'group-buy/landing/7/groups',
              title: 'Tham gia nhóm',
              total: 9,
              limit: 4,
              items: range(0, 4).map(group),
            },
          },
          rules,
        ],
      },
    }),
  ),
  http.get('*/group-buy/landing/:id/groups', ({ request }) => {
    const page = Number(new URL(request.url).searchParams.get('page'))
    // Pages count from 1: page 3 becomes range(8, 9), the ninth group alone. The 4 and 9 must
    // match limit and total in the landing's gb_list_group block.
    return HttpResponse.json({ status: 1, data: range((page - 1) * 4, Math.min(page * 4, 9)).map(group) })
  }),
  http.get('*/group-buy/group/:id/detail', ({ params }) =>
    HttpResponse.json({ status: 1, data: detail(String(params.id)) }),
  ),
  http.get('*/group-buy/group/:id/customers', ({ request }) => {
    const page = Number(new URL(request.url).searchParams.get('page'))
    // Page 3 gives places 20 to 23. The 10 matches the limit in gb_list_customer.
    return HttpResponse.json({ status: 1, data: range((page - 1) * 10, Math.min(page * 10, 24)).map(member) })
  }),
  http.post('*/group-buy/group/create', purchase),
  http.post('*/group-buy/group/:id/join', purchase),
]
