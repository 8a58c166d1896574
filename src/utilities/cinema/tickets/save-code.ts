import { showToast } from '@/common/ui/toast/show-toast'
import { savePhoto } from '@/platform/device/photos'
import { download } from '@/platform/http/download'
import { askPermission } from './ask-permission'
import type { CinemaTicket } from './cinema-ticket'

/** Puts the picture that the cinema scans into the phone's gallery. */
export async function saveCode(ticket: CinemaTicket): Promise<void> {
  const mayBeSaved = await askPermission('photos', {
    title: 'Cho phép Zorvo truy cập\nthư viện ảnh?',
    content: 'Ứng dụng yêu cầu quyền truy cập thư viện ảnh để lưu thành công thông tin đặt vé',
    topImage: 'assets/payment/cinema/ic_gallery.png',
  })
  if (mayBeSaved === undefined) return
  const isSaved = mayBeSaved && (await save(ticket))
  if (isSaved) showToast('Mã đặt chỗ đã được lưu')
  else showToast('Mã đặt chỗ không thể lưu vào thư viện ảnh', { status: 'error' })
}

async function save(ticket: CinemaTicket): Promise<boolean> {
  const picture = await download(ticket.qrCode ?? '', { timeout: 30_000 })
  return picture.ok && savePhoto(fileNameOf(ticket), picture.value)
}

/** A film's name may hold anything: none of it may lead out of the gallery's folder. */
export const fileNameOf = ({ code = '', film }: Pick<CinemaTicket, 'code' | 'film'>): string =>
  `${`${code}_${film}`.replace(/[^\p{L}\p{M}\p{N}_-]+/gu, ' ').trim()}.png`
