import { type ReactNode, useRef, useState } from 'react'
import { BackButton, useBackOrExit } from '@/common/ui/frame/back-button'
import { Toolbar } from '@/common/ui/frame/toolbar'
import { CircularLoading } from '@/common/ui/kit/circular-loading'
import { useKeyboardInset } from '@/common/ui/popup/use-keyboard-inset'
import { Scroller } from '@/common/ui/scroll/scroller'
import { useBackHandler } from '@/platform/navigation/use-route'
import { cancelWallet } from '../session/leave-wallet'
import { AboveKeyboard } from './above-keyboard'

interface PageFrameProps {
  title?: string
  /** What stands at the right end of the bar. */
  actions?: readonly ReactNode[]
  /** Takes the place of going back, by the arrow and by the phone. */
  onBack?: (() => void) | undefined
  /** Covers the page and its bar, and takes no taps. */
  isLoading?: boolean
  /** Stands below what scrolls, above the keyboard: the button that goes on. */
  footer?: ReactNode
  /** White, or the wallet's blue with white writing over a page with round corners. */
  bar?: 'white' | 'blue' | 'none'
  /** A CSS background in place of the bar's own; it reaches down behind what scrolls. */
  band?: string
  /** The ground of what scrolls, and how that is laid out. */
  className?: string
  /** What stands in it brings its own scrollers. */
  isStill?: boolean
  children: ReactNode
}

/**
 * The frame of the wallet's pages: its bar, what scrolls below it, and a foot. From the wallet's first page the arrow
 * leads back to whoever opened the wallet.
 */
export function PageFrame({
  title = '',
  actions = [],
  onBack,
  isLoading = false,
  footer,
  bar = 'white',
  band,
  className = band ? '' : 'bg-white',
  isStill = false,
  children,
}: PageFrameProps) {
  const frame = useRef<HTMLElement>(null)
  const header = useRef<HTMLElement>(null)
  const [aboveKeyboard, setAboveKeyboard] = useState<HTMLElement | null>(null)
  const back = useBackOrExit(cancelWallet)
  useBackHandler(() => {
    onBack?.()
    return onBack !== undefined
  })
  useKeyboardInset(frame)

  const ground = band ? '' : bar === 'blue' ? 'bg-wallet' : 'bg-white'
  const body = `min-h-0 grow ${bar === 'blue' && !band ? 'rounded-t-8' : ''} ${className}`
  return (
    <main
      ref={frame}
      aria-busy={isLoading}
      className={`relative isolate flex size-full flex-col pb-(--keyboard) ${ground}`}
    >
      {band && <div className="absolute inset-x-0 top-0 -z-1 h-300" style={{ background: band }} />}
      {bar !== 'none' && (
        <header
          ref={header}
          className={`z-1 shrink-0 pt-[env(safe-area-inset-top)] shadow-[0_1px_4px_rgb(0_0_0/calc(20%*var(--lift,0)))] ${bar === 'blue' ? 'text-white' : ''} ${ground}`}
        >
          <Toolbar
            centerTitle
            className="h-56"
            leading={<BackButton onClick={onBack ?? back} className="size-44" />}
            title={<h1 className="truncate font-bold">{title}</h1>}
            actions={actions}
          />
        </header>
      )}
      <AboveKeyboard value={aboveKeyboard}>
        {isStill ? (
          <div className={`relative ${body}`}>{children}</div>
        ) : (
          <Scroller
            className={`${body} ${footer ? '' : 'pb-[env(safe-area-inset-bottom)]'}`}
            onScroll={({ currentTarget: { scrollTop } }) =>
              // The bar lifts off the page with the first pixels.
              header.current?.style.setProperty('--lift', `${Math.min(Math.max(scrollTop, 0) / 8, 1)}`)
            }
          >
            {children}
          </Scroller>
        )}
      </AboveKeyboard>
      {footer && (
        <footer className="shrink-0 bg-white px-16 pt-12 pb-[max(16px,env(safe-area-inset-bottom))]">
          {footer}
        </footer>
      )}
      <div ref={setAboveKeyboard} className="shrink-0" />
      {isLoading && (
        <div className="absolute inset-0 z-2 flex items-center justify-center bg-[#9e9e9e]/50">
          <CircularLoading size={36} lineWidth={2} color="white" />
        </div>
      )}
    </main>
  )
}
