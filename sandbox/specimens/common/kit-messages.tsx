/*
 * Shows message boxes, warnings and confirmation dialogs. The list of styles drives two specimens,
 * one with the description alone and one with title, button and close handler too, so each style
 * can be compared in its smallest and its fullest form. The dialogs are rendered directly in the
 * page, not opened as popups, and their buttons close nothing.
 */
import { ConfirmationDialog } from '@/common/ui/kit/confirmation-dialog'
import { MessageBox, type MessageBoxStyle } from '@/common/ui/kit/message-box'
import { MessageSectionWarning, WarningMessage, WarningText } from '@/common/ui/kit/warning-messages'

/**
 * The order here is the order on screen in both MessageBox specimens. Each name is also the React
 * key, so a style may be listed once only. A new MessageBoxStyle does not appear until it is
 * added.
 */
const styles: MessageBoxStyle[] = [
  'snackbarDarkWarning',
  'snackbarDarkSuccess',
  'sectionInformation',
  'sectionError',
  'sectionWarning',
  'pageWarning',
  'pageError',
  'globalError',
]
/**
 * Shared by the buttons, close handlers and tappable warning; it does nothing, so a tap leaves the
 * specimen as it was.
 */
const act = () => {}

/**
 * WarningMessage appears first without a colour, to show its default, and then with two colours
 * passed in. The one-button dialog leaves out the title and everything about the second button.
 */
export default {
  'MessageBox, one line': (
    <div className="flex flex-col gap-12">
      {styles.map((style) => (
        <MessageBox key={style} style={style} description="Theo dõi không thành công. Vui lòng thử lại." />
      ))}
    </div>
  ),
  'MessageBox, whole': (
    <div className="flex flex-col gap-12">
      {styles.map((style) => (
        <MessageBox
          key={style}
          style={style}
          title="Chưa có sản phẩm nào trong giỏ"
          description="Thêm sản phẩm vào giỏ để đặt mua bạn nhé."
          buttonLabel="Mua sắm ngay"
          onTapButton={act}
          onClose={act}
        />
      ))}
    </div>
  ),
  'WarningMessage, WarningText, MessageSectionWarning': (
    <div className="flex flex-col gap-12">
      <WarningMessage message="Chú ý: Họ tên phải đúng với họ tên trong sổ hộ chiếu." />
      <WarningMessage
        message="Chú ý: Họ tên phải đúng với họ tên trong sổ hộ chiếu."
        color="var(--color-warning)"
      />
      <WarningMessage message="Ga đến phải khác ga đi." color="var(--color-primary)" />
      <WarningText message="Số điện thoại không đúng với nhà mạng đã chọn." onTap={act} />
      <MessageSectionWarning title="Lưu ý" message="Dịch vụ chưa hỗ trợ thanh toán trên ứng dụng." />
    </div>
  ),
  'ConfirmationDialog, two buttons': (
    <div className="-m-16 flex justify-center bg-muted p-24">
      <ConfirmationDialog
        title="Xoá sản phẩm"
        content="Bạn muốn xoá sản phẩm này?"
        firstButtonLabel="Giữ lại"
        secondButtonLabel="Xoá"
        onTapFirstButton={act}
        onTapSecondButton={act}
      />
    </div>
  ),
  'ConfirmationDialog, one button': (
    <div className="-m-16 flex justify-center bg-muted p-24">
      <ConfirmationDialog
        style="Three"
        content="Không tải được bản đồ. Bạn thử lại sau nhé."
        firstButtonLabel="Đã hiểu"
        onTapFirstButton={act}
      />
    </div>
  ),
}
