import { FramedImage } from '../kit/framed-image'
import { assetAddress } from './picture-address'

/** An illustration across the whole width for an empty list, a result or a fault. */
export const WideBanner = ({ status }: { status: WideBannerStatus }) => (
  <FramedImage ratio="ZvdsImage169" imageUrl={assetAddress(`banners/${status}.png`, 'zv_components')} />
)

export type WideBannerStatus = (typeof bannerStatuses)[number]

export const bannerStatuses = [
  'thanh_toan_that_bai',
  'chua_co_san_pham_yeu_thich',
  'flash_sale_da_ket_thuc',
  'OTP',
  'goi_hoa_toc',
  'dat_hang_thanh_cong',
  'chua_co_shop_yeu_thich',
  'khong_co_thong_bao',
  'san_pham_chua_co_danh_gia',
  'chua_co_don_cho_xac_nhan',
  'loi_ket_noi',
  'chua_co_voucher',
  'khong_co_don_da_huy',
  'khong_co_don_van_chuyen',
  'san_pham_khong_ton_tai',
  'san_pham_chua_hoi_dap',
  'dang_anh_san_pham',
  'thanh_toan_thanh_cong',
  'khong_co_don_da_giao',
  'khong_co_don_da_xac_nhan',
  'gio_hang_trong',
  'khong_co_don_hang_da_tra',
  'flash_chua_toi',
  'welcome',
  'danh_gia_thanh_cong',
  'khong_co_ma_giam_gia',
  'dang_xu_ly',
  'khong_tim_thay_ket_qua',
  'het_han_thanh_toan',
  'khong_co_san_pham',
  'seller_chia_se_kenh_rieng',
] as const
