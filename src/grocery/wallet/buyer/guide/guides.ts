/*
 * Holds the content of the top-up guides as plain data: texts, picture paths and the `way` each
 * one stands for. The small helpers build the paths while the module loads, so they have to be
 * declared above the list that calls them. The order of the list is the order of the tabs on the
 * help screen.
 */
import type { TopUpWay } from '../top-up-ways'

export interface Guide {
  /**
   * Handed back when the guide's button is tapped. It also keys the panel, so each way may have
   * one guide only.
   */
  way: TopUpWay
  /**
   * Text and key of the tab, hence different in every guide.
   */
  title: string
  introduction: string
  /** What can be used. */
  sources?: readonly string[]
  advantages: readonly string[]
  /** Whose signs are shown; they are pictures of the firm's, as are those of the steps. */
  logos: { pictures: readonly string[]; width: number }
  /**
   * Left out where there is nothing to show step by step, which also drops the heading. `picture`
   * is the key of a step, so a guide can't use the same one twice.
   */
  steps?: readonly { picture: string; text: string }[]
  button: string
}

const picture = (name: string) => `packages/grelby_wallet/${name}.png`
/**
 * Counts from 1: `numbered('logo_station', 7)` gives the paths from `logo_station_1` to
 * `logo_station_7`. A higher count needs a picture for each added number.
 */
const numbered = (name: string, count: number) =>
  Array.from({ length: count }, (_, index) => picture(`${name}_${index + 1}`))

/**
 * The first step of both the online and the transfer guide shows this picture.
 */
const chooseWay = picture('guide_choose_way')

/** How each way of topping up works. */
export const guides: readonly Guide[] = [
  {
    way: 'online',
    title: 'Nạp trực tuyến',
    introduction: 'Liên kết và sử dụng các nguồn tiền như sau để trực tiếp nạp nhanh chóng vào Ví Grelby:',
    sources: ['Thẻ ngân hàng', 'Tài khoản ngân hàng', 'Ví điện tử'],
    advantages: ['Chỉ cần liên kết một lần để thoải mái nạp về sau', 'Nạp miễn phí, nhanh chóng, tiện lợi'],
    logos: { pictures: numbered('logo_online', 10), width: 24 },
    steps: [
      { picture: chooseWay, text: 'Chọn Nạp trực tuyến' },
      {
        picture: picture('guide_online_amount'),
        text: 'Nhập số tiền cần nạp và chọn Nạp tiền. Lưu ý: Bạn có thể nạp cho ví Grelby khác qua số điện thoại',
      },
      {
        picture: picture('guide_online_confirm'),
        text: 'Chọn Xác nhận để nạp tiền vào ví. Nếu chưa có nguồn tiền, bạn có thể chọn ở Bước 4',
      },
      {
        picture: picture('guide_online_methods'),
        text: 'Thêm phương thức thanh toán mới đa dạng nguồn tiền như Ví điện tử, Ngân hàng, Thẻ VISA/ JCB/ MasterCard',
      },
    ],
    button: 'Nạp trực tuyến',
  },
  {
    way: 'transfer',
    title: 'Nạp từ chuyển khoản',
    introduction:
      'Chỉ cần sao chép số tài khoản đã được cấp sẵn, thực hiện chuyển khoản từ bất kỳ ngân hàng nào đến số tài khoản trên',
    advantages: [
      'Không cần liên kết thẻ / tài khoản / Ví điện tử',
      'Nạp nhanh chóng, tiện lợi',
      'Có thể nhờ người thân, bạn bè nạp hộ',
    ],
    logos: { pictures: numbered('logo_bank', 10), width: 24 },
    steps: [
      { picture: chooseWay, text: 'Chọn Nạp tiền từ chuyển khoản' },
      {
        picture: picture('guide_transfer_account'),
        text: 'Chuyển tiền từ tài khoản ngân hàng đến Số tài khoản Tirsel hoặc Tải QR và nhập lên App Ngân hàng mà không cần phải nhớ số tài khoản.',
      },
    ],
    button: 'Nạp từ chuyển khoản',
  },
  {
    way: 'station',
    title: 'Nạp tại điểm nạp nội bộ',
    introduction:
      'Đến điểm nạp hộ gần bạn nhất, đọc số điện thoại để được nhân viên hỗ trợ nạp vào Ví Grelby (Grelby)',
    advantages: ['Hàng nghìn địa điểm nạp tiền gần bạn', 'Giao dịch miễn phí, nhanh chóng'],
    logos: { pictures: numbered('logo_station', 7), width: 76 },
    button: 'Nạp tại điểm nạp hộ',
  },
]
