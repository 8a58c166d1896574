/*
 * Builds a map of dialog specimens, where tapping a button opens a dialog with sample texts and a
 * line below shows what its promise resolved to. The `dialogs` table holds functions, not
 * elements, so nothing opens until a tap. On import, the default export turns each group into an
 * `Openers` element, which draws one button per entry and keeps the last answer in its own state.
 * The age check and the update dialogs first remove a stored key, so that a value left by an
 * earlier run has no say in the next one.
 */
import { useState } from 'react'
import { buyerPreferences } from '@/common/session/buyer'
import { BigButton } from '@/common/ui/kit/buttons'
import { AppUpdate } from '@/grocery/base/core/app-config'
import { checkOver18 } from '@/grocery/base/dialogs/check-over-18'
import { RegionSelectionEntity } from '@/grocery/base/dialogs/region-selection-entity'
import {
  showActionDialog,
  showActionDialogWithHtmlContent,
  showActionWithImageDialog,
} from '@/grocery/base/dialogs/show-action-dialog'
import { showConfirmDialog } from '@/grocery/base/dialogs/show-confirm-dialog'
import { showProductPopup } from '@/grocery/base/dialogs/show-product-popup'
import { showRegionSelectionDialog } from '@/grocery/base/dialogs/show-region-selection-dialog'
import UpdateAppDialog from '@/grocery/base/dialogs/update-app-dialog'
import { ProductPopupEntity, WarningPopup } from '@/grocery/base/goods/offer-records'
import { rootNavigator } from '@/platform/navigation/navigator'
import { preferences } from '@/platform/storage/preferences'
import { emoji } from '../../pictures'

/**
 * One 16:9 shape and one pale background for the dialog pictures; only the emoji's name differs
 * from call to call.
 */
const wide = (name: string) => emoji(name, { width: 640, height: 360, background: '#fef6f1' })

/**
 * The outer key becomes the specimen's name, and the inner key is both button label and React key.
 * `satisfies` checks that each entry returns a promise, which `Openers` awaits.
 */
const dialogs = {
  showActionDialog: {
    'Xác nhận': () =>
      showActionDialog({
        title: 'Xác nhận',
        message: 'Xóa sản phẩm khỏi giỏ hàng?',
        labelNegative: 'Bỏ qua',
        labelPositive: 'Xóa',
      }),
    'Một nút': () =>
      showActionDialog({
        title: 'Gói tiết kiệm đã ngừng bán',
        message: 'Mời bạn xem các gói khác.',
        labelPositive: 'Về trang chủ',
        buttonRowStyle: 'expanded',
        barrierDismissible: false,
      }),
    'Ưu đãi': () =>
      showActionDialogWithHtmlContent(
        'Bạn sẽ mất ưu đãi <b>Mua 2 tặng 1</b> nếu giảm số lượng sản phẩm này.',
      ),
    'Xin lỗi': () =>
      showActionWithImageDialog({
        htmlContent: 'Địa chỉ của bạn <b>chưa hỗ trợ giao tận nơi</b>.',
        labelNegative: 'Đóng',
        labelPositive: 'Chọn điểm nhận',
      }),
  },
  showConfirmDialog: {
    'Có hình': () =>
      showConfirmDialog({
        image: wide('party-popper'),
        title: 'Đã gửi yêu cầu',
        description: 'Hóa đơn sẽ được gửi qua email trong 3 ngày làm việc.',
        buttonText: 'Đã hiểu',
      }),
    'Không hình': () =>
      showConfirmDialog({ title: 'Đã hết hạn yêu cầu hóa đơn', buttonText: 'Đóng', isPrimary: false }),
  },
  'checkOver18, showProductPopup': {
    Bia: async () => {
      // Has to come before the check, so that each tap starts with nothing stored under this key.
      buyerPreferences.remove('already_over_18')
      return checkOver18({
        warningPopup: WarningPopup.make({
          text: 'Sản phẩm này chỉ dành cho người <b>từ 18 tuổi</b>. Bạn đã đủ 18 tuổi?',
          btnText: 'Đã đủ',
          secondaryBtnText: 'Để sau',
          isShow: true,
        }),
      })
    },
    'Tạm hết hàng': () =>
      showProductPopup(
        ProductPopupEntity.read({
          image: wide('carrot'),
          title: 'Sản phẩm tạm hết hàng',
          message: 'Bạn có thể đặt trước để nhận vào <b>ngày mai</b>.',
          action: [{ label: 'Sản phẩm tương tự', value: 'choose-similar-product' }, { label: 'Đặt trước' }],
        }),
      ),
  },
  'showRegionSelectionDialog, UpdateAppDialog': {
    'Khu vực': () =>
      showRegionSelectionDialog(
        RegionSelectionEntity.make({
          image: emoji('world-map', { width: 343, height: 257, background: '#e7effe' }),
          description: 'Bạn đang ở khu vực nào? Mỗi khu vực có sản phẩm và giá riêng.',
          regions: [
            { id: '1', name: 'Thành phố Hồ Chí Minh' },
            { id: '2', name: 'Hà Nội' },
          ],
        }),
      ),
    'Cập nhật': () => update('suggestion'),
    'Bắt buộc cập nhật': () => update('force'),
  },
} satisfies Record<string, Record<string, () => Promise<unknown>>>

/**
 * Runs once, on import. The names pass through unchanged and in order, and each group gets its own
 * `Openers`, so an answer in one group doesn't overwrite that of another.
 */
export default Object.fromEntries(
  Object.entries(dialogs).map(([name, openers]) => [name, <Openers key={name} openers={openers} />]),
)

/**
 * Both update buttons end here and differ only in `type`, 'suggestion' or 'force'. The raw object
 * goes through `AppUpdate.read`, and the entity's fields are then spread as the dialog's props.
 */
function update(type: string) {
  preferences.remove('last_shown_update_suggestion')
  const entity = AppUpdate.read({
    type,
    content: {
      title: 'Đã có phiên bản mới',
      description: 'Cập nhật để mua sắm nhanh hơn và nhận ưu đãi mới nhất.',
      image: wide('rocket'),
      button: 'Cập nhật ngay',
    },
  })
  // The push is returned, not dropped, so that `Openers` can wait for its result as it does for
  // the `show…` functions.
  return rootNavigator.push(<UpdateAppDialog {...entity} />, {
    kind: 'dialog',
    align: 'fill',
    barrier: 'transparent',
  })
}

function Openers({ openers }: { openers: Record<string, () => Promise<unknown>> }) {
  // Empty until a first dialog closes, which also hides the line. `?? null` is needed because
  // `JSON.stringify(undefined)` gives undefined and not a string: a dialog closed without a result
  // shows `Trả lời: null`, while `false` stays `false`. If the promise rejects, the previous
  // answer stays.
  const [answer, setAnswer] = useState('')
  return (
    <>
      <div className="flex flex-wrap gap-8">
        {Object.entries(openers).map(([label, open]) => (
          <BigButton
            key={label}
            label={label}
            onTap={async () => setAnswer(JSON.stringify((await open()) ?? null))}
          />
        ))}
      </div>
      <p className="mt-8 text-12 text-muted">{answer && `Trả lời: ${answer}`}</p>
    </>
  )
}
