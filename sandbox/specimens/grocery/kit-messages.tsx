/*
 * Shows message bars and snack bars in two ways: as elements drawn straight into the specimen, and
 * as buttons that call a function to show something over the page. One `message` with a link in
 * its HTML goes to several bars, so their looks compare on equal text. The station snack bar takes
 * another path: its button calls `show` on a cubit, and the bar sits under the `Provide` that
 * offers that same cubit.
 */
import { useState } from 'react'
import { BigButton } from '@/common/ui/kit/buttons'
import { showSpinner, withSpinner } from '@/common/ui/state/with-spinner'
import { MessageEntity } from '@/grocery/base/core/message-entity'
import { NoticeBar } from '@/grocery/base/ui/notice-bar'
import { ServerMessage } from '@/grocery/base/ui/server-message'
import { showSnackBar } from '@/grocery/base/ui/show-snack-bar'
import { StationSnackBar } from '@/grocery/base/ui/station-snack-bar'
import { StationSnackBarCubit } from '@/grocery/base/ui/station-snack-bar-cubit'
import { Provide } from '@/platform/state/provide'

const act = () => {}
/**
 * `as const` keeps the four literals; as plain strings they would not fit a `type` prop that takes
 * a fixed set.
 */
const types = ['info', 'warning', 'error', 'success'] as const
const message = 'Chưa thể giao đến điểm này. <a href="/grelby/diem-nhan">Chọn điểm khác</a>'

/**
 * The two spinner buttons end their wait differently. One hands `withSpinner` a promise that
 * resolves after 2000 ms; the other calls `showSpinner` right on the tap and gives the function it
 * returns to `setTimeout`, which calls it 2000 ms later.
 */
export default {
  'NoticeBar: the types, inside a page': (
    <div className="flex flex-col gap-12">
      {types.map((type) => (
        <NoticeBar key={type} type={type} message={message} />
      ))}
    </div>
  ),
  'NoticeBar: the types, dark': (
    <div className="flex flex-col gap-12">
      {types.map((type) => (
        <NoticeBar key={type} type={type} snackBarStyle="dark" message={message} />
      ))}
    </div>
  ),
  'NoticeBar: whole': (
    <div className="flex flex-col gap-12">
      <NoticeBar
        type="warning"
        title="Điểm nhận hàng tạm ngưng"
        message={message}
        buttonTitle="Đổi điểm nhận"
        onTapButton={act}
        onClose={act}
      />
      <NoticeBar type="success" snackBarStyle="dark" title="Đã thêm vào giỏ hàng" onClose={act} />
    </div>
  ),
  ServerMessage: (
    <ServerMessage
      message={MessageEntity.make({
        type: 'error',
        title: 'Thanh toán thất bại',
        description: 'Bạn vui lòng <b>thanh toán lại</b> trước 20:00 hôm nay.',
      })}
    />
  ),
  'showSnackBar, showSpinner: above everything': (
    <div className="flex flex-wrap gap-8">
      <BigButton label="Thông báo" onTap={() => showSnackBar({ type: 'info', message, bottomPadding: 64 })} />
      <BigButton
        label="Lỗi"
        onTap={() => showSnackBar({ type: 'error', title: 'Có lỗi xảy ra', message: 'Vui lòng thử lại.' })}
      />
      <BigButton
        style="Secondary"
        label="Đang tải 2 giây"
        onTap={() => void withSpinner(new Promise((resolve) => setTimeout(resolve, 2000)))}
      />
      <BigButton
        style="Secondary"
        label="Trên nền tối"
        onTap={() => setTimeout(showSpinner({ isShowBackground: true }), 2000)}
      />
    </div>
  ),
  StationSnackBar: <StationMessages />,
}

function StationMessages() {
  // Built in the initializer so that one cubit lasts as long as the component. The button and
  // `Provide` must hold the same instance, or `show` would reach a cubit that the bar doesn't
  // listen to.
  const [cubit] = useState(() => new StationSnackBarCubit())
  return (
    <Provide blocs={[cubit]}>
      <BigButton
        label="Chọn điểm nhận"
        onTap={() =>
          cubit.show(
            { type: 'info', message: 'Điểm nhận hàng này đang đầy tủ lạnh.', duration: 5000 },
            { snackBarStyle: 'blue' },
          )
        }
        className="mb-16"
      />
      <StationSnackBar animateOnShow />
    </Provide>
  )
}
