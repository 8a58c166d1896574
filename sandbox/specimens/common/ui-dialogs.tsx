/*
 * Offers a button for each variant of two dialog functions and prints what the dialog answered.
 * The variants sit in a two-level table, from the name of the function to a caption to an opener.
 * The default export turns each group into one specimen, whose Openers component awaits the chosen
 * opener and shows its result.
 */
import { useState } from 'react'
import { showBilvoDialog } from '@/common/ui/dialog/show-bilvo-dialog'
import { showBilvoDialogTitleContent } from '@/common/ui/dialog/show-bilvo-dialog-title-content'
import { BasicHtml } from '@/common/ui/media/basic-html'
import { emoji } from '../../pictures'
import { SpecimenButton } from '../../specimen-button'

const train = emoji('high-speed-train')
const seats = emoji('seat', { width: 640, height: 280, background: '#fef2f2' })
/**
 * Used as an ordinary body in both groups, and repeated 24 times, one copy to a line, to make
 * content that is far too long for a dialog.
 */
const lost = 'Chỗ ngồi của bạn không còn được giữ. Vui lòng chọn lại chỗ khác để tiếp tục đặt vé.'

/**
 * Holds functions and not promises, so no dialog opens until its button is tapped. The result is
 * typed unknown because it is only ever turned into a string.
 */
const dialogs: Record<string, Record<string, () => Promise<unknown>>> = {
  showBilvoDialog: {
    'Một nút': () =>
      showBilvoDialog({
        title: 'Thông báo',
        content: lost,
        singleButtonBuilder: { buttonText: 'Đã hiểu' },
      }),
    'Hai nút, hình': () =>
      showBilvoDialog({
        topImage: train,
        title: 'Hủy tìm kiếm?',
        content: 'Các chuyến tàu tốt nhất đang được tìm.',
        leftButtonBuilder: { buttonText: 'Bỏ qua' },
        rightButtonBuilder: { buttonText: 'Tiếp tục tìm kiếm' },
      }),
    'FullImage, HTML': () =>
      showBilvoDialog({
        type: 'FullImage',
        image: seats,
        imageHeight: 150,
        title: 'Giữ chỗ trong 10 phút',
        content: <BasicHtml data="Vé được giữ đến <b>18:30</b> hôm nay." />,
        barrierDismissible: true,
        singleButtonBuilder: { buttonText: 'Thanh toán ngay' },
      }),
    'Không nút': () => showBilvoDialog({ title: 'Đang bảo trì', content: 'Mời bạn quay lại sau 22:00.' }),
    'Rất dài': () =>
      showBilvoDialog({
        title: 'Điều khoản',
        content: `${lost}\n`.repeat(24),
        singleButtonBuilder: { buttonText: 'Đồng ý' },
      }),
  },
  showBilvoDialogTitleContent: {
    'Một nút': () =>
      showBilvoDialogTitleContent({ title: 'Thông báo', content: lost, primaryButtonText: 'Đồng ý' }),
    'Hai nút, không hỏi lại': () =>
      showBilvoDialogTitleContent({
        title: 'Xóa nhắc hóa đơn định kỳ',
        content: 'Hóa đơn sẽ không còn được nhắc thanh toán định kỳ. Tiếp tục xóa?',
        // The choice is reported but not kept, so each opening starts from the same props.
        onAskAgainChanged: () => {},
        secondaryButtonText: 'Thoát',
        primaryButtonText: 'Xóa',
      }),
    'HTML, liên kết': () =>
      showBilvoDialogTitleContent({
        title: 'Thể lệ',
        content: 'Mỗi vé được dự thưởng một lần. <a href="https://zorvo.example/the-le">Xem thể lệ</a>',
        isHtml: true,
        highlightClassName: 'text-14 text-[#4a90e2]',
        primaryButtonText: 'Đóng',
      }),
  },
}

function Openers({ of }: { of: Record<string, () => Promise<unknown>> }) {
  // Each group has its own answer. The dots stand until the first dialog of the group is closed,
  // and while a later one is open the previous answer remains. String() makes every result
  // printable: a dialog that resolves without a value shows as "undefined".
  const [answer, setAnswer] = useState('…')
  return (
    <div className="flex flex-wrap items-center gap-8">
      {Object.entries(of).map(([name, open]) => (
        <SpecimenButton key={name} onTap={async () => setAnswer(String(await open()))}>
          {name}
        </SpecimenButton>
      ))}
      <span className="text-muted">Trả lời: {answer}</span>
    </div>
  )
}

/**
 * Keeps the order of the table, so a group added there becomes a specimen without any change here:
 * showBilvoDialog yields one with five buttons, showBilvoDialogTitleContent one with three.
 */
export default Object.fromEntries(
  Object.entries(dialogs).map(([name, group]) => [name, <Openers key={name} of={group} />]),
)
