import type { ReactNode } from 'react'
import { Divider } from '@/common/ui/kit/divider'
import { TitleBar } from '@/common/ui/kit/title-bar'
import { Icon } from '@/common/ui/media/icon'
import { useClose } from '@/platform/navigation/use-route'

/** A sheet over the whole screen, with its title and a way out. */
export function OfferSheet({ title, children }: { title: string; children: ReactNode }) {
  const close = useClose()
  return (
    <section
      aria-label={title}
      className="relative flex h-[calc(100dvh-env(safe-area-inset-top))] min-h-0 flex-col overflow-hidden rounded-t-8 bg-white pt-16 pb-[env(safe-area-inset-bottom)]"
    >
      <TitleBar
        title={title}
        leading={
          <button
            type="button"
            aria-label="Đóng"
            data-testid="cart_close"
            onClick={() => close()}
            className="relative text-body after:absolute after:-inset-10"
          >
            <Icon name="close" />
          </button>
        }
      />
      <Divider />
      {children}
    </section>
  )
}
