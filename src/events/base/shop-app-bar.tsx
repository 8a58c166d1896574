import { type ReactNode, useState } from 'react'
import { useCartCount } from '@/common/services/cart-count'
import { Domain } from '@/common/services/domain'
import { AppBar } from '@/common/ui/frame/app-bar'
import { BackButton } from '@/common/ui/frame/back-button'
import { Toolbar } from '@/common/ui/frame/toolbar'
import { actionShareZorvo } from '@/platform/host/native-methods'
import { router } from '@/platform/navigation/router'
import { Throttling } from '@/platform/time/throttling'

interface ShopAppBarProps {
  title?: ReactNode
  /** A CSS background, also behind the status bar. */
  decoration?: string
  /** Without it there is nothing to share. */
  shareUrl?: string | undefined
  /** In place of share and cart. */
  actions?: ReactNode
  centerTitle?: boolean
  /** The way out of the module's first page. */
  onExit?: () => unknown
}

/** The bar of the event, sale and shop pages, with the way to the cart. */
export const ShopAppBar = ({
  shareUrl,
  actions = <AppBarActions share={shareUrl} />,
  ...bar
}: ShopAppBarProps) => <AppBar {...bar} actions={[actions]} />

interface ShopAppBarTransProps {
  actions?: ReactNode
  onExit?: () => unknown
}

/** Lies over the picture at a page's top; its buttons stand on dark circles. */
export const ShopAppBarTrans = ({
  actions = <AppBarActions actionDecoration={darkCircle} />,
  onExit,
}: ShopAppBarTransProps) => (
  <header className="absolute inset-x-0 top-0 z-1 pt-[env(safe-area-inset-top)] text-white">
    <Toolbar
      leading={
        <span className={`ml-4 ${darkCircle}`}>
          <BackButton className="size-44" {...(onExit && { onExit })} />
        </span>
      }
      actions={[actions]}
      className="h-50 supports-[-webkit-touch-callout:none]:h-45"
    />
  </header>
)

interface AppBarActionsProps {
  /** Without it there is nothing to share. */
  share?: string | undefined
  /** The classes of the ground behind each button. */
  actionDecoration?: string
  /** Hears of taps, before they do their work. */
  onTap?: (what: 'cart' | 'share') => void
  hasCart?: boolean
}

/** The ways to the marketplace's cart and to the app's sharing. */
export function AppBarActions({ share, actionDecoration, onTap, hasCart = true }: AppBarActionsProps) {
  const count = useCartCount()
  return (
    <div className="flex">
      {hasCart && (
        <AppBarAction
          label={count > 0 ? `Giỏ hàng, ${count} sản phẩm` : 'Giỏ hàng'}
          decoration={actionDecoration}
          onTap={() => {
            onTap?.('cart')
            void router.show(cartAddress())
          }}
        >
          <CartIcon count={count} />
        </AppBarAction>
      )}
      {share && (
        <AppBarAction
          label="Chia sẻ"
          decoration={actionDecoration}
          onTap={() => {
            onTap?.('share')
            void actionShareZorvo(share)
          }}
        >
          <Sign path="M8.6 10.6l6.8-4M8.6 13.4l6.8 4M9 12a3 3 0 1 1-6 0a3 3 0 0 1 6 0zM21 5a3 3 0 1 1-6 0a3 3 0 0 1 6 0zM21 19a3 3 0 1 1-6 0a3 3 0 0 1 6 0z" />
        </AppBarAction>
      )}
    </div>
  )
}

interface AppBarActionProps {
  label: string
  decoration?: string | undefined
  onTap: () => void
  children: ReactNode
}

export function AppBarAction({ label, decoration = '', onTap, children }: AppBarActionProps) {
  // The app takes a moment to show what it was asked for.
  const [taps] = useState(() => new Throttling(1000))
  return (
    <button
      type="button"
      aria-label={label}
      className={`flex size-44 items-center justify-center ${decoration}`}
      onClick={() => taps.throttle(onTap)}
    >
      {children}
    </button>
  )
}

export const CartIcon = ({ count = 0 }: { count?: number }) => (
  <span className="relative flex size-30 items-center justify-center">
    <Sign path="M2.5 4h3l2.6 11.5h10.4L21 7.5H6.3M10 19.5a1 1 0 1 1-2 0a1 1 0 0 1 2 0zM18.5 19.5a1 1 0 1 1-2 0a1 1 0 0 1 2 0z" />
    {count > 0 && (
      <span className="absolute top-0 left-16 flex h-15 min-w-15 items-center justify-center rounded-full bg-[#f7941d] px-3 text-11 leading-none text-white">
        {count > 99 ? '99+' : count}
      </span>
    )}
  </span>
)

const Sign = ({ path }: { path: string }) => (
  <svg
    viewBox="0 0 24 24"
    className="size-24"
    fill="none"
    stroke="currentColor"
    strokeWidth="1.8"
    strokeLinecap="round"
    strokeLinejoin="round"
    aria-hidden="true"
  >
    <path d={path} />
  </svg>
)

export const cartAddress = () => `${Domain.WEB_URL()}gio-hang`

const darkCircle = 'rounded-full bg-[#2222222a]'
