import { saveImage } from '../resources/save-image'
import { showSnackBar } from './show-snack-bar'

/** Puts a picture into the phone's gallery, and tells the buyer whether that went well. */
export async function savePicture(url: string): Promise<void> {
  showSnackBar(
    (await saveImage(url))
      ? { type: 'success', message: 'Lưu vào thiết bị thành công' }
      : { type: 'error', message: 'Lưu vào thiết bị thất bại' },
  )
}
