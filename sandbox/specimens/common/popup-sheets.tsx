/*
 * Opens the various sheets on a tap and shows what each one answers. Opener calls the function it
 * was given, waits for its promise and prints the result on the button. Networks is the usual
 * content and closes its sheet with the chosen name, so the path from a tap inside the sheet back
 * to the caller can be followed.
 */
import { type ReactNode, useState } from 'react'
import {
  showActionSheet,
  showActionSheetWithFadeTransition,
  showTopupActionSheet,
} from '@/common/ui/popup/action-sheets'
import { type SheetOptions, showSheet } from '@/common/ui/popup/show-sheet'
import { useClose } from '@/platform/navigation/use-route'
import { BaseTopupBottomSheet } from '@/utilities/base/pickers/base-topup-bottom-sheet'

/**
 * The answer passes through String, so a sheet closed without a value still prints something, such
 * as "undefined".
 */
function Opener({ open }: { open: () => Promise<unknown> }) {
  const [answer, setAnswer] = useState('…')
  return (
    <button
      type="button"
      className="h-48 w-full rounded-8 bg-brand-tint px-16 text-left text-14 text-brand"
      onClick={async () => setAnswer(String(await open()))}
    >
      Mở ra. Trả lời: {answer}
    </button>
  )
}

/**
 * Repeats the four names until count is reached, to make short and long sheets: index 5 gives
 * Mobifone again, and 40 gives ten rounds. The divisor must match the length of the list.
 */
function Networks({ count = 4 }: { count?: number }) {
  // Taken from the place where Networks is rendered, so this content belongs inside a sheet or
  // page that can be closed.
  const close = useClose()
  const networks = ['Viettel', 'Mobifone', 'Vinaphone', 'Vietnamobile']
  return (
    <ul className="px-20 pb-20">
      {Array.from({ length: count }, (_, index) => networks[index % 4]).map((network, index) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: the same names come again
        <li key={index}>
          <button
            type="button"
            className="h-48 w-full border-line border-b text-left text-14"
            onClick={() => close(network)}
          >
            {network}
          </button>
        </li>
      ))}
    </ul>
  )
}

/**
 * Has a text field to try typing inside a sheet. The text is not read, and nothing in here closes
 * the sheet.
 */
const Code = () => (
  <div className="p-16">
    <p className="mb-12 text-16 font-bold">Nhập mã giới thiệu</p>
    <input className="h-48 w-full rounded-8 border border-line px-12" aria-label="Mã giới thiệu" />
  </div>
)

/**
 * Wraps showSheet in a function, so the sheet opens on the tap; calling it directly would open it
 * while the module loads.
 */
const sheet = (content: ReactNode, options?: SheetOptions) => (
  <Opener open={() => showSheet(content, options)} />
)

/**
 * One element can be shown again on each opening, since it is only a description and React mounts
 * it afresh.
 */
const list = (
  <BaseTopupBottomSheet title="Thay đổi nhà mạng">
    <Networks />
  </BaseTopupBottomSheet>
)

/**
 * The options are tried from loose to strict: the long list uses the defaults, the next specimen
 * turns off dragging and tapping outside, and the third refuses the back button too, which leaves
 * choosing a network as the way out. The last one fills the title and right-hand slots of
 * BaseTopupBottomSheet and gives it 30 rows to scroll.
 */
export default {
  'showSheet, danh sách dài': sheet(<Networks count={40} />),
  'showSheet, hiện ngay, không kéo, không chạm ra ngoài': sheet(<Networks />, {
    entrance: { duration: 0 },
    enableDrag: false,
    isDismissible: false,
    duration: 200,
  }),
  'showSheet, chỉ đóng bằng nút': sheet(<Networks />, {
    enableDrag: false,
    isDismissible: false,
    closesOnBack: false,
  }),
  'showActionSheet, có ô nhập': <Opener open={() => showActionSheet(<Code />)} />,
  showActionSheetWithFadeTransition: (
    <Opener open={() => showActionSheetWithFadeTransition(<Networks count={8} />)} />
  ),
  'showTopupActionSheet, BaseTopupBottomSheet': <Opener open={() => showTopupActionSheet(list)} />,
  'BaseTopupBottomSheet, hai nút': (
    <Opener
      open={() =>
        showTopupActionSheet(
          <BaseTopupBottomSheet
            title="Sắp xếp theo"
            titleFontSize={18}
            titleColor="var(--color-ink)"
            rightButton={<span className="p-8 text-14 text-info">Xoá</span>}
          >
            <Networks count={30} />
          </BaseTopupBottomSheet>,
        )
      }
    />
  ),
}
