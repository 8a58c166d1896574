/*
 * Shows the grocery's messages in two ways: snack bars drawn inside the page in their types and
 * styles, and bars and spinners that buttons raise above everything. The station's bar is the
 * exception, as it sits in the page but appears only after its cubit is told to show a message.
 * That example therefore keeps its own cubit and provides it to the bar.
 */
import { useState } from 'react'
import { ZvdsBigBtnLabel } from '@/common/ui/kit/zvds-buttons'
import { MessageEntity } from '@/grocery/core/message-entity'
import { OGMessage } from '@/grocery/shared/kit/og-message'
import { showSpinner, withSpinner } from '@/grocery/shared/kit/og-spinner'
import { showSnackBar } from '@/grocery/shared/kit/show-snack-bar'
import { StationSnackBarCubit } from '@/grocery/shared/kit/station-snack-bar-cubit'
import { WidgetOGSnackBar } from '@/grocery/shared/kit/widget-og-snack-bar'
import { WidgetStationSnackBar } from '@/grocery/shared/kit/widget-station-snack-bar'
import { Provide } from '@/platform/state/provide'

const act = () => {}
/**
 * Without "as const" these would widen to plain strings, which a prop limited to certain types
 * wouldn't accept. Each one is also the key of its bar.
 */
const types = ['info', 'warning', 'error', 'success'] as const
/**
 * The text holds markup, so the examples also show how a link looks within a message.
 */
const message = 'Chưa thể giao đến điểm này. <a href="/grelby/diem-nhan">Chọn điểm khác</a>'

/**
 * The two spinners end differently. The first lasts as long as the promise it wraps, which
 * resolves after 2 seconds. The second appears at once, because showSpinner runs before setTimeout
 * does, and the function it returns is what the timer calls 2 seconds later; wrapping that call in
 * an arrow function would delay the spinner's appearance instead.
 */
export default {
  'WidgetOGSnackBar: the types, inside a page': (
    <div className="flex flex-col gap-12">
      {types.map((type) => (
        <WidgetOGSnackBar key={type} type={type} message={message} />
      ))}
    </div>
  ),
  'WidgetOGSnackBar: the types, dark': (
    <div className="flex flex-col gap-12">
      {types.map((type) => (
        <WidgetOGSnackBar key={type} type={type} snackBarStyle="dark" message={message} />
      ))}
    </div>
  ),
  'WidgetOGSnackBar: whole': (
    <div className="flex flex-col gap-12">
      <WidgetOGSnackBar
        type="warning"
        title="Điểm nhận hàng tạm ngưng"
        message={message}
        buttonTitle="Đổi điểm nhận"
        onTapButton={act}
        onClose={act}
      />
      <WidgetOGSnackBar type="success" snackBarStyle="dark" title="Đã thêm vào giỏ hàng" onClose={act} />
    </div>
  ),
  OGMessage: (
    <OGMessage
      message={MessageEntity.make({
        type: 'error',
        title: 'Thanh toán thất bại',
        description: 'Bạn vui lòng <b>thanh toán lại</b> trước 20:00 hôm nay.',
      })}
    />
  ),
  'showSnackBar, showSpinner: above everything': (
    <div className="flex flex-wrap gap-8">
      <ZvdsBigBtnLabel
        label="Thông báo"
        onTap={() => showSnackBar({ type: 'info', message, bottomPadding: 64 })}
      />
      <ZvdsBigBtnLabel
        label="Lỗi"
        onTap={() => showSnackBar({ type: 'error', title: 'Có lỗi xảy ra', message: 'Vui lòng thử lại.' })}
      />
      <ZvdsBigBtnLabel
        style="Secondary"
        label="Đang tải 2 giây"
        onTap={() => void withSpinner(new Promise((resolve) => setTimeout(resolve, 2000)))}
      />
      <ZvdsBigBtnLabel
        style="Secondary"
        label="Trên nền tối"
        onTap={() => setTimeout(showSpinner({ isShowBackground: true }), 2000)}
      />
    </div>
  ),
  WidgetStationSnackBar: <StationMessages />,
}

/**
 * The button calls the cubit directly, while the bar is given nothing but its animation flag, so
 * it has to stay inside the provider.
 */
function StationMessages() {
  // One cubit serves for the life of the example; a new one at each render would drop the message
  // being shown.
  const [cubit] = useState(() => new StationSnackBarCubit())
  return (
    <Provide blocs={[cubit]}>
      <ZvdsBigBtnLabel
        label="Chọn điểm nhận"
        onTap={() =>
          cubit.show(
            { type: 'info', message: 'Điểm nhận hàng này đang đầy tủ lạnh.', duration: 5000 },
            { snackBarStyle: 'blue' },
          )
        }
        className="mb-16"
      />
      <WidgetStationSnackBar animateOnShow />
    </Provide>
  )
}
