import type { ReactNode } from 'react'
import { CloseButton } from '@/common/ui/kit/close-button'
import { showDialog } from '@/platform/navigation/show-dialog'

/** Shows how to get a code from a bank: a card that is scrolled when it is long. */
export const showCodeHelp = (content: ReactNode, title = 'Hướng dẫn lấy mã xác thực') =>
  show(
    <div className="flex max-h-[calc(100dvh-160px)] min-h-[50dvh] flex-col rounded-8 bg-white pb-24">
      <h2 className="shrink-0 border-line border-b px-32 py-16 text-center text-16 font-bold">{title}</h2>
      <div className="min-h-0 grow overflow-y-auto overscroll-contain">{content}</div>
    </div>,
    title,
  )

/** Shows a picture of where something stands: the customer's code on a bill, for instance. */
export const showPictureHelp = (picture: ReactNode, title = 'Hướng dẫn lấy mã khách hàng') =>
  show(
    <>
      <h2 className="px-32 pb-24 text-center text-14 font-medium text-white">{title}</h2>
      {picture}
    </>,
    title,
  )

const show = (content: ReactNode, label: string): Promise<unknown> =>
  showDialog(
    <div className="mx-16 my-auto" style={{ pointerEvents: 'none' }}>
      <div className="pointer-events-auto">{content}</div>
      <div className="pointer-events-auto mx-auto mt-16 w-fit text-white">
        <CloseButton className="mx-auto" />
        <p className="mt-4 text-14 font-medium">Đóng</p>
      </div>
    </div>,
    { overlay: true, align: 'fill', label, barrier: 'rgb(0 0 0 / 54%)' },
  )
