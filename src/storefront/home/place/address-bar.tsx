import type { ReactNode } from 'react'
import { BackButton } from '@/common/ui/frame/back-button'
import { Toolbar } from '@/common/ui/frame/toolbar'

/** The bar of the pages that ask for an address, with the field below its title. */
export const AddressBar = ({ children }: { children: ReactNode }) => (
  <header className="shrink-0 border-b border-line bg-white pt-[env(safe-area-inset-top)]">
    <Toolbar
      centerTitle
      className="h-48"
      leading={<BackButton className="size-48" />}
      title={<h1 className="font-medium">Nhập địa chỉ</h1>}
    />
    <div className="px-16 pb-12">{children}</div>
  </header>
)
