import type { ReactNode } from 'react'
import { CloseButton } from '@/common/ui/kit/close-button'
import { Divider } from '@/common/ui/kit/divider'
import { TitleBar } from '@/common/ui/kit/title-bar'

/** A sheet over the whole screen, with its title and a way out. */
export function OfferSheet({ title, children }: { title: string; children: ReactNode }) {
  return (
    <section
      aria-label={title}
      className="relative flex h-[calc(100dvh-env(safe-area-inset-top))] min-h-0 flex-col overflow-hidden rounded-t-8 bg-white pt-16 pb-[env(safe-area-inset-bottom)]"
    >
      <TitleBar title={title} leading={<CloseButton data-testid="cart_close" />} />
      <Divider />
      {children}
    </section>
  )
}
