import type { ReactNode } from 'react'

export type TitleBarStyle =
  'TITLE_01' | 'TITLE_02' | 'TITLE_03' | 'TITLE_04' | 'TITLE_05' | 'TITLE_06' | 'Action_01' | 'Action_02'

interface NavToolbarNormalTitleProps {
  style?: TitleBarStyle
  title: string
  /** The control at the start, with its own action: the way back or out. */
  leading?: ReactNode
  /** The control at the end, in the styles that have one. */
  notification?: ReactNode
  /** The text at the end, in the action styles. */
  actionText?: string
  onTapAction?: () => void
}

/** The white bar on top of a sheet or a small page. A centred title keeps the middle whatever stands beside it. */
export function TitleBar({
  style = 'TITLE_03',
  title,
  leading,
  notification,
  actionText,
  onTapAction,
}: NavToolbarNormalTitleProps) {
  const { leadingSlots, isCentred } = layouts[style]
  const isAction = style === 'Action_01' || style === 'Action_02'
  return (
    <div className="grid min-h-44 w-full shrink-0 bg-white px-16 *:col-start-1 *:row-start-1">
      <h2
        className={`pt-9 pb-13 text-16 font-medium ${isCentred ? 'text-center' : ''}`}
        style={{ paddingLeft: leadingSlots * 32, paddingRight: isCentred ? leadingSlots * 32 : 0 }}
      >
        {title}
      </h2>
      {leadingSlots > 0 && <div className="mt-8 mb-12 size-24">{leading}</div>}
      <div className="flex gap-8 justify-self-end">
        {isAction ? (
          <button
            type="button"
            className="self-start pt-9 font-bold text-muted"
            onClick={() => onTapAction?.()}
          >
            {actionText}
          </button>
        ) : (
          <Notifications style={style} notification={notification} />
        )}
      </div>
    </div>
  )
}

const layouts: Record<TitleBarStyle, { leadingSlots: number; isCentred: boolean }> = {
  TITLE_01: { leadingSlots: 1, isCentred: false },
  TITLE_02: { leadingSlots: 1, isCentred: true },
  TITLE_03: { leadingSlots: 1, isCentred: true },
  TITLE_04: { leadingSlots: 0, isCentred: false },
  TITLE_05: { leadingSlots: 0, isCentred: true },
  TITLE_06: { leadingSlots: 2, isCentred: false },
  Action_01: { leadingSlots: 1, isCentred: true },
  Action_02: { leadingSlots: 0, isCentred: true },
}

function Notifications({ style, notification }: Pick<NavToolbarNormalTitleProps, 'style' | 'notification'>) {
  switch (style) {
    case 'TITLE_01':
      return (
        <>
          <Slot>{notification}</Slot>
          <Slot>{unfilled}</Slot>
        </>
      )
    case 'TITLE_02':
    case 'TITLE_04':
      return <Slot>{notification ?? unfilled}</Slot>
    case 'TITLE_06':
      return (
        <>
          <Slot>{notification ?? <Receipt />}</Slot>
          <Slot>{unfilled}</Slot>
        </>
      )
  }
}

const Slot = ({ children }: { children: ReactNode }) => (
  <div className="mt-8.5 mr-8.5 size-24">{children}</div>
)

// Shows that a control is missing here.
const unfilled = <div className="size-full bg-[#ffeb3b]" />

const Receipt = () => (
  <svg viewBox="0 0 24 24" aria-hidden="true">
    <path
      d="M5 3l1.75 1.25L8.5 3l1.75 1.25L12 3l1.75 1.25L15.5 3l1.75 1.25L19 3v18l-1.75-1.25L15.5 21l-1.75-1.25L12 21l-1.75-1.25L8.5 21l-1.75-1.25L5 21zM8 9h8M8 12h8M8 15h8"
      fill="none"
      stroke="currentColor"
      strokeWidth="1.5"
      strokeLinejoin="round"
    />
  </svg>
)
