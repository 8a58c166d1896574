import type { ReactNode } from 'react'
import { CloseButton } from '@/common/ui/kit/close-button'
import { showSheet } from '@/common/ui/popup/show-sheet'

interface SheetOptions {
  title: string
  /** A part of the screen's height, for texts to read; by default the sheet is as high as its content. */
  share?: number
  /** The cross stands at the left, as above choices. */
  isCloseLeft?: boolean
  /** Only its own buttons and the phone's way back close it, no tap beside it. */
  isFirm?: boolean
  /** For colours of its own. */
  className?: string
}

/**
 * Shows one of the wallet's sheets, with its title and a cross, above the keyboard. It completes with what the content
 * closes it with, by `useClose`.
 */
export const showWalletSheet = <T = unknown>(
  content: ReactNode,
  { title, share, isCloseLeft = false, isFirm = false, className = '' }: SheetOptions,
): Promise<T | undefined> =>
  showSheet<T>(
    <section
      className={`flex min-h-0 grow flex-col ${className}`}
      style={share ? { height: `${share * 100}dvh` } : undefined}
    >
      <header className="grid h-56 shrink-0 grid-cols-[48px_1fr_48px] items-center border-line border-b">
        <CloseButton
          className={`row-start-1 justify-self-center text-muted ${isCloseLeft ? '' : 'col-start-3'}`}
        />
        <h2 className="col-start-2 row-start-1 truncate text-center text-16 font-bold">{title}</h2>
      </header>
      <div className="min-h-0 grow overflow-y-auto overscroll-contain">{content}</div>
    </section>,
    { label: title, radius: 12, isDismissible: !isFirm },
  )
