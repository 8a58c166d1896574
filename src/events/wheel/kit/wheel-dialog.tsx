/*
 * Builds the board dialogs of both wheels and pushes them on the root navigator, whose promise
 * carries the answer back to the caller. The buttons, the area around the board and the content
 * itself end a dialog through useClose, and the value given there becomes the result. Pictures
 * come through the wheel's pack, with a drawn board and a plain text title where one is missing.
 */
import { type ReactNode, useEffect, useEffectEvent, useRef } from 'react'
import { PopIn } from '@/common/ui/motion/appear'
import { useKeyboardInset } from '@/common/ui/popup/use-keyboard-inset'
import { rootNavigator } from '@/platform/navigation/navigator'
import { useClose } from '@/platform/navigation/use-route'
import type { WheelKind } from '../base/wheel-kind'
import { TextButton } from './text-button'
import { useWheelPicture, WheelPicture } from './wheel-picture'
import { useWheelLifecycle } from './wheel-routes'

export interface WheelDialogOptions {
  content: ReactNode
  /** What it is about: a picture over the board's edge, or its text where there is none. */
  title?: { text: string; picture: string }
  button?: string
  /**
   * Closes the dialog with 'second' even when onPressed is given, and its press is not told to
   * track.
   */
  secondButton?: string
  /**
   * Used on the wheel with missions only; the sales' wheel keeps TextButton's own size of 28.
   */
  buttonTextSize?: number
  /** Rays behind the board, for what was won. */
  hasLight?: boolean
  /** Closes when the buyer comes back from another page or app: what it says may have passed. */
  closesOnReturn?: boolean
  /** What the main button does instead of closing the dialog. The content closes it, with `useClose`. */
  onPressed?: () => unknown
  /** Told for analytics; by "back" it closes untold. */
  track?: ((action: 'view' | 'click' | 'close') => void) | undefined
}

/**
 * Shows a board with one or two buttons. Completes with the button that closed it, with what its content closed it with,
 * or with nothing when it was dismissed.
 */
export const showWheelDialog = <T = never>(
  wheel: WheelKind,
  options: WheelDialogOptions,
): Promise<'first' | 'second' | T | undefined> =>
  rootNavigator.push<'first' | 'second' | T>(<WheelDialog wheel={wheel} {...options} />, {
    kind: 'dialog',
    name: 'wheelDialog',
    align: 'fill',
    barrier: barriers[wheel],
    duration: 150,
    ...(options.title && { label: options.title.text }),
  })

/** Says something in a line or two. */
export const showWheelAlert = (wheel: WheelKind, text: string, options: Partial<WheelDialogOptions> = {}) =>
  showWheelDialog(wheel, { title: noticeTitle, content: <BoardText>{text}</BoardText>, ...options })

/**
 * Line breaks in a string are kept, so a "\n" in a caller's text starts a new line, and overlong
 * words are broken instead of leaving the board.
 */
export const BoardText = ({ children }: { children: ReactNode }) => (
  <p className="text-center font-bold text-20 leading-26 whitespace-pre-line text-black wrap-anywhere">
    {children}
  </p>
)

/** What lies between a wheel and its dialogs. */
export const barriers: Record<WheelKind, string> = {
  sale: 'rgb(15 30 41 / 80%)',
  missions: 'rgb(0 0 0 / 70%)',
}

/**
 * May stand below showWheelAlert, since it is read when that is called and not while the module
 * loads.
 */
const noticeTitle = { text: 'Thông báo', picture: 'graphic_elements/title_notice.png' }

function WheelDialog({
  wheel,
  content,
  title,
  button = 'HIỂU RỒI NHA',
  secondButton,
  buttonTextSize = 16,
  hasLight = false,
  closesOnReturn = false,
  onPressed,
  track,
}: WheelDialogOptions & { wheel: WheelKind }) {
  const close = useClose<'first' | 'second'>()
  const screen = useRef<HTMLDivElement>(null)
  useKeyboardInset(screen)
  // Pages and dialogs named "wheel…" above this one do not count as leaving, so coming back from
  // them keeps it open. It closes without a value, which callers cannot tell from a dismissal.
  useWheelLifecycle({ onResume: () => closesOnReturn && close() })
  // As an effect event it reads the current track while the effect below has no dependencies.
  // Callers pass a new function on each render, and 'view' must not be told again for that.
  const viewed = useEffectEvent(() => track?.('view'))
  useEffect(() => viewed(), [])

  // With onPressed the dialog stays open and its promise pending until something else closes it;
  // 'click' is told in both cases.
  const answer = () => {
    track?.('click')
    return onPressed ? onPressed() : close('first')
  }
  const isSale = wheel === 'sale'
  const buttons = isSale ? (
    <div className="-mt-50 -space-y-24 relative flex flex-col items-center">
      <TextButton wheel={wheel} text={button} onPressed={answer} />
      {secondButton && <TextButton wheel={wheel} text={secondButton} onPressed={() => close('second')} />}
    </div>
  ) : (
    <div className="mx-auto mt-21 flex w-[80cqw] justify-center gap-24 px-20">
      {[button, secondButton].map((text, place) => {
        // Skipping here instead of filtering the list keeps place fixed: 0 is the main button, 1
        // the second one, and onPressed below depends on that.
        if (text === undefined) return null
        // The text is the key as well, so the two buttons need different texts. Side by side, each
        // takes half the row less 12px, which leaves 24px between them.
        return (
          <TextButton
            key={text}
            wheel={wheel}
            isFlat
            text={text}
            textSize={buttonTextSize}
            width={secondButton === undefined ? 128 : 'calc(50% - 12px)'}
            height="max(8.1cqw, 29px)"
            onPressed={place === 0 ? answer : () => close('second')}
          />
        )
      })}
    </div>
  )

  // The order of the children matters: the closing button fills the whole screen and comes first,
  // so the board and its buttons lie above it and take their own touches.
  return (
    <div
      ref={screen}
      className="@container pointer-events-none! relative flex size-full flex-col justify-center pb-(--keyboard)"
    >
      <button
        type="button"
        tabIndex={-1}
        aria-label="Đóng"
        className="pointer-events-auto absolute inset-0 cursor-default"
        onClick={() => {
          // Only a tap beside the board is told as 'close'. The second button, the return from
          // elsewhere and closing by the content go untold.
          track?.('close')
          close()
        }}
      />
      {hasLight && (
        <WheelPicture
          wheel={wheel}
          name={isSale ? 'graphic_elements/dialog_bg_lightning.png' : 'graphic_elements/wc_img_lightning.png'}
          fit="cover"
          className="-translate-y-1/2 pointer-events-none absolute top-1/2 h-[calc(100cqw+120px)] w-full"
        />
      )}
      <PopIn>
        <div className="pointer-events-auto relative mx-auto flex min-h-[60.5cqw] w-[89cqw] flex-col justify-center">
          <Board wheel={wheel} />
          <div className={`relative ${isSale ? 'p-60 max-[340px]:px-30' : 'px-32 pt-30 pb-18'}`}>
            {content}
          </div>
          {title && <Title wheel={wheel} {...title} />}
          {isSale && (
            <WheelPicture
              wheel={wheel}
              name="graphic_elements/dialog_bg_voucher.png"
              className="-translate-x-10 -translate-y-30 pointer-events-none absolute inset-0 size-full scale-120"
              instead={null}
            />
          )}
        </div>
        {buttons}
      </PopIn>
    </div>
  )
}

function Title({ wheel, text, picture }: { wheel: WheelKind; text: string; picture: string }) {
  // Shared by the picture and its text replacement, so both are centred alike.
  const place = '-translate-x-1/2 pointer-events-none absolute left-1/2'
  // 13.8cqw is half the picture's height, so its middle stands 4.5cqw above the board's edge. In a
  // container 400px wide it is 110.4px high and begins 73.2px above the edge, with its middle 18px
  // above.
  return (
    <WheelPicture
      wheel={wheel}
      name={picture}
      alt={text}
      className={`-top-[calc(4.5cqw+13.8cqw)] h-[27.6cqw] w-[80cqw] max-w-none ${place}`}
      instead={
        <p
          className={`-top-28 w-max max-w-[80cqw] rounded-full border-3 border-[#ffde39] bg-[#d3220f] px-24 py-8 text-center font-black text-18 text-white uppercase leading-24 ${place}`}
        >
          {text}
        </p>
      }
    />
  )
}

/** The ground of a dialog's content. */
export function Board({ wheel }: { wheel: WheelKind }) {
  const url = useWheelPicture(wheel, 'graphic_elements/dialog_board.png')
  // Only null means that there is no picture. While the address is still undefined the picture
  // below is used and stays empty, so the drawn board does not flash up before the pack's own.
  if (url === null)
    return (
      <div className="absolute inset-0 rounded-24 border-6 border-[#ffb22e] bg-[#fff6dc] shadow-[inset_0_0_0_3px_#fff]" />
    )
  return (
    <WheelPicture
      wheel={wheel}
      name="graphic_elements/dialog_board.png"
      fit="fill"
      className="absolute inset-0 size-full"
    />
  )
}
